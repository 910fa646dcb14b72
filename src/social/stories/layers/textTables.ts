/**
 * Lists the fonts, colours, emojis and ready-made words on offer for story text and stickers.
 * `family` is the font's name, `label` what it is called in short.
 */
export const TEXT_FONTS = [
  { family: 'Anton-Regular', label: 'Anton' },
  { family: 'Inter-Regular', label: 'Classic' },
  { family: 'JetBrainsMono-Regular', label: 'Mono' },
  { family: 'Pacifico-Regular', label: 'Pacifico' },
  { family: 'BebasNeue-Regular', label: 'Bebas' },
  { family: 'DancingScript-Regular', label: 'Script' },
  { family: 'AbrilFatface-Regular', label: 'Abril' },
  { family: 'Fredoka-Regular', label: 'Fredoka' },
] as const;

/**
 * The same fonts with Poppins Bold put in front, which makes nine.
 */
export const STORY_FONTS = [{ family: 'Poppins-Bold', label: 'Bold' }, ...TEXT_FONTS] as const;

export const TEXT_COLORS = [
  '#FFFFFF',
  '#0B0B0B',
  '#DC001E',
  '#FABE00',
  '#F5F0E8',
  '#2F80ED',
  '#27AE60',
  '#9B51E0',
  '#FF6FB5',
  '#FF8A00',
] as const;

/**
 * Rows are split at each space, so emojis need exactly one between them: two would add an empty
 * entry.
 */
export const EMOJIS: readonly string[] = [
  '😀 😂 🥹 😍 🥰 😎 🤩 😜 🤔 😴 😭 😡 🔥 ❤️ 💛 💯 ✨ ⭐️ 🎉 🎊',
  '👏 🙌 👍 🙏 💪 👀 💥 ⚡️ 🌈 ☀️ 🌙 🌊 🌸 🌴 🍕 🍷 ☕️ 🎵 🎧 📸',
  '🎬 🚀 ✈️ 🏖️ 🏔️ 🏙️ 🚗 ⚽️ 🏀 🎮 💻 📱 💎 💰 🛍️ 🎁 🇮🇹 🇫🇷 🇪🇸 🇬🇧',
].flatMap((row) => row.split(' '));

export const TEXT_STICKERS = [
  'CORVANTA',
  'NEW',
  'SALE',
  'HELLO',
  'LOVE',
  'WOW',
  'GOOD VIBES',
  'OOTD',
] as const;

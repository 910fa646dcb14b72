/*
 * Picks the colour and icon of a track's cover from its genre, or from its id when the genre is
 * not in the palette.
 */
import { cycleAt } from '@/lib/cycleAt';
import type { IconSource } from '@/ui/icons/Icon';
import { brightnessOf } from '@/ui/theme/brightnessOf';

const PALETTE = new Map<string, [color: string, icon: IconSource]>([
  ['calm', ['#7FB7BE', 'moon']],
  ['chill', ['#6C8EBF', 'coffee']],
  ['electronic', ['#7A3CFF', 'cpu']],
  ['energetic', ['#DC001E', 'zap']],
  ['fun', ['#FF7A00', 'smile']],
  ['funk', ['#E6007E', 'disc']],
  ['happy', ['#FABE00', 'sun']],
  ['inspiring', ['#3DBE6A', 'trending-up']],
  ['lounge', ['#8B5E3C', 'headphones']],
  ['mystery', ['#3A3A5C', 'eye']],
  ['epic', ['#1A1918', 'award']],
]);
/**
 * The id picks one of these six in turn, so id 7 gets the second, '#FABE00'.
 */
const FALLBACK_COLORS = ['#DC001E', '#FABE00', '#1A1918', '#3DBE6A', '#7A3CFF', '#FF7A00'] as const;

/** `dark` says that the colour is light enough to need a dark glyph. */
export function genreStyle(genre = '', id = 0): { color: string; icon: IconSource; dark: boolean } {
  // The palette keys are lower case, so ' Happy ' has to become 'happy' first. `|| 0` catches a
  // NaN id, and Math.abs a negative one.
  const [color, icon] = PALETTE.get(genre.trim().toLowerCase()) ?? [
    cycleAt(FALLBACK_COLORS, Math.abs(id || 0)),
    'music',
  ];
  return { color, icon, dark: brightnessOf(color) > 150 };
}

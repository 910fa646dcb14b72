export type ThemeMode = 'dark' | 'pink';

export interface PaletteColors {
  /** Screen background. */
  bg: string;
  /** Cards, sheets and panels. */
  surface: string;
  /** Sunken surfaces: chips, inputs, skeletons. */
  surfaceAlt: string;
  /** Main text and icons. */
  ink: string;
  /** Secondary text and icons. */
  mute: string;
  /** Dividers and light borders. */
  line: string;
  /** Strong borders and hard shadows. */
  edge: string;
  /** Primary actions and accents. */
  red: string;
  onRed: string;
  /** The brand red, tuned to stay readable as small text. */
  redText: string;
  redSoft: string;
  /** A fill. It is unreadable as text in the light theme: use `accent` there. */
  yellow: string;
  onYellow: string;
  yellowSoft: string;
  /** Highlighted text and icons on `bg` or `surface`. */
  accent: string;
  /** Selected chips and the member's own chat bubbles. */
  inkBg: string;
  onInkBg: string;
  placeholder: string;
  backdrop: string;
  unreadBg: string;
  success: string;
  successSoft: string;
  warning: string;
  warningSoft: string;
  danger: string;
  dangerSoft: string;
  /** Links and information. */
  info: string;
  infoSoft: string;
  /** White and black in every theme: over photos, on a QR code, behind a video. */
  white: string;
  black: string;
}

export type ColorRole = keyof PaletteColors;

export interface Palette extends PaletteColors {
  mode: ThemeMode;
  statusBar: 'light-content' | 'dark-content';
}

// No role may equal a colour of the light design, or the style passes would rewrite it a second time.
// That is why several values stand one step beside the round number.
const FIXED = { white: '#FFFFFE', black: '#000001', onRed: '#FFFFFE' };

export const DARK_PALETTE: Palette = {
  ...FIXED,
  mode: 'dark',
  statusBar: 'light-content',
  bg: '#0B0B0C',
  surface: '#1A1918',
  surfaceAlt: '#262421',
  ink: '#F5F0E9',
  mute: '#A8A298',
  line: '#2E2C29',
  edge: '#46423C',
  red: '#E8142E',
  redText: '#FF5A6B',
  redSoft: '#341419',
  yellow: '#FABE00',
  onYellow: '#14110A',
  yellowSoft: '#2B2412',
  accent: '#FABE00',
  inkBg: '#3A3733',
  onInkBg: '#F5F0E9',
  placeholder: '#948E85',
  backdrop: 'rgba(0,0,0,0.66)',
  unreadBg: '#211D12',
  success: '#45C97A',
  successSoft: '#12291B',
  warning: '#FFB454',
  warningSoft: '#33240F',
  danger: '#FF7066',
  dangerSoft: '#361715',
  info: '#6FB1FF',
  infoSoft: '#12233A',
};

export const PINK_PALETTE: Palette = {
  ...FIXED,
  mode: 'pink',
  statusBar: 'dark-content',
  bg: '#FFF3F7',
  surface: '#FFFDFE',
  surfaceAlt: '#FCE6EE',
  ink: '#33101F',
  mute: '#7D5668',
  line: '#F3D7E2',
  edge: '#E3B0C5',
  red: '#D1145F',
  redText: '#BF0F55',
  redSoft: '#FDDDE9',
  yellow: '#FFD166',
  onYellow: '#33101F',
  yellowSoft: '#FFF1CF',
  accent: '#9C2AA8',
  inkBg: '#4A1730',
  onInkBg: '#FFF3F7',
  placeholder: '#8F6A7B',
  backdrop: 'rgba(51,16,31,0.45)',
  unreadBg: '#FFE4EF',
  success: '#14763F',
  successSoft: '#DFF4E6',
  warning: '#8F5400',
  warningSoft: '#FFEDD1',
  danger: '#B9271C',
  dangerSoft: '#FFE3DF',
  info: '#1A5FC4',
  infoSoft: '#E2EDFD',
};

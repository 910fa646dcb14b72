/*
 * Lists the light design's colours by role and turns the lists into lookup tables from colour to
 * role. Keys must be written as `colorKey` returns them, in upper case and without blanks, or a
 * lookup misses. Backgrounds, texts and borders have separate tables because one colour can play
 * different roles: #D3D3D3 is `edge` as a background but `line` as a border.
 */
import type { ColorRole } from './themes';

/** The colours of the light design, by the role that they play. Both themes build their tables from these. */
type ColorsByRole = Partial<Record<ColorRole, string>>;

function toTable(colorsByRole: ColorsByRole): ReadonlyMap<string, ColorRole> {
  const groups = Object.entries(colorsByRole) as [ColorRole, string][];
  // Exactly one blank separates two colours; a second would add an empty key. Should a colour
  // stand under two roles, the later one wins.
  return new Map(
    groups.flatMap(([role, colors]) => colors.split(' ').map((color) => [color, role] as const)),
  );
}

/**
 * Each spelling needs its own entry, since `colorKey` does not expand #000 to #000000.
 */
export const BLACKS = ['#000', '#000000', 'BLACK'];
const INKS =
  '#0B0B0B #0A0A0A #010101 #020202 #070707 #111 #111111 #222 #222222 #232323 #242424 #2A2A2A #323232 #333 #333333';

export const LIGHT_BACKGROUNDS = toTable({
  bg: '#F5F0E8 #F4EFE7 #F9F9F9 #FAFAFA #FFF8EC',
  surface: '#FFFFFF #FFF WHITE #FEFEFE #FCFCFC',
  surfaceAlt: '#EDE8DF #E8E2D6 #F0F0F0 #F2F2F2 #F4F4F4 #F4F4F8 #F5F5F5 #F0F9F9 #EEE #EEEEEE #ECECEC',
  line: '#EBEBEB #E5E5E5 #E2E2E2 #E0E0E0 #F0F0F4 #DDD #DDDDDD',
  edge: '#D3D3D3 #CBCBCB #CCC #CCCCCC #BFBFBF',
  inkBg: '#0B0B0B',
  yellowSoft: '#FFF6D6 #FCF3D4 #FFF8E6',
  redSoft: '#F7D5D4 #FAE6E7 #F7EAEE',
  dangerSoft: '#FFF1EE',
  warningSoft: '#FFF4E6 #FFEBDB #FFE0B2',
  successSoft: '#ECF5EC #EDF7F0 #F1F8F0 #DBF2DE',
  infoSoft: '#E6F5FF #E1F0FF #DBE3F0',
});

export const LIGHT_TEXT_COLORS = toTable({
  ink: `${INKS} ${BLACKS.join(' ')}`,
  mute: '#444 #4D4D4D #555 #5C574F #656565 #666 #666666 #6B665E #707070 #727272 #777 #7C7C7C #7F7F7F #888 #888888 #8A857C #919191 #999 #999999',
  placeholder: '#9A948A',
  success: '#0A7A33 #1E4620 #1F8A4C #388E3C #3D8130 #009900',
  warning: '#663C00 #6D4C00 #7A5A00',
  danger: '#B53C20 #611A15 #6B1815',
  info: '#1A73E8 #1976D2 #003366 #0D3C61',
});

export const LIGHT_BORDER_COLORS = toTable({
  edge: `${INKS} ${BLACKS.join(' ')} #707070 #919191 #BFBFBF #CBCBCB #CCC #CCCCCC #CDD4D9`,
  line: '#D3D3D3 LIGHTGRAY #DDD #DDDDDD #E0E0E0 #E0E0E5 #E2E2E2 #E5E5E5 #E8E2D6 #EBEBEB #ECECEC #EDE8DF #EEE #EEEEEE #F0F0F0 #F0F0F4 #F2F2F2',
});

/**
 * `darkCounterpart` tests this set before the table it is given, so these become the dark
 * palette's `red` in text, fills and borders alike.
 */
export const RED_FAMILY: ReadonlySet<string> = new Set(
  '#DC001E #ED1C24 #E90019 #D72E2A #D72D2A #D93A37 #DA433F #E53E3E #EC483D'.split(' '),
);

export const YELLOW_BACKGROUNDS: ReadonlySet<string> = new Set(['#FABE00', '#FFDB00', '#FFD800', '#FADA32']);

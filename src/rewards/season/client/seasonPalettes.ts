/*
 * Builds one ready palette for each season theme and hands it out by theme name. Each table of raw
 * colours goes through palette, which runs the colours and the confetti through mediaColor and
 * adds the key and the kind of sphere. That happens once, as the module loads, so paletteFor only
 * looks up a finished object and gives the same one for the same theme.
 */
import { mapValues } from 'es-toolkit';

import { HALLOWEEN_ORANGE } from '@/config/season/season';
import { mediaColor } from '@/ui/theme/pinkColors';

/**
 * The other two tables are typed by this one and spread it, so a colour added here reaches them as
 * well until they set their own.
 */
const HALLOWEEN = {
  bg: '#170B2B',
  skyTop: '#120824',
  skyBottom: '#3A1A5E',
  text: '#FFF4E6',
  textMute: '#CBB8E6',
  accent: HALLOWEEN_ORANGE,
  accent2: '#FFC24B',
  ribbon: HALLOWEEN_ORANGE,
  ribbonDark: '#A93C0C',
  ribbonText: '#1A0B05',
  chipBg: 'rgba(255,244,230,0.12)',
  chipText: '#FFF4E6',
  cabinetTop: '#5B2A92',
  cabinetBottom: '#2C1050',
  cabinetEdge: '#0E0519',
  cabinetInner: '#3E1A6B',
  woodTop: '#B07A44',
  woodFront: '#7A4A22',
  woodDark: '#4B2A10',
  glassLight: '#F2FDFF',
  glassMid: '#7FD6FF',
  glassDark: '#2363C9',
  metal: '#D9A441',
  metalDark: '#7C5216',
  shard: '#B8ECFF',
  shardEdge: '#FFFFFF',
  card: '#24123F',
  cardText: '#FFF4E6',
  done: '#3DBE6A',
};

/**
 * What is not set here stays as in HALLOWEEN: the wood colours and done.
 */
const CHRISTMAS: typeof HALLOWEEN = {
  ...HALLOWEEN,
  bg: '#0A1B2E',
  skyTop: '#08162A',
  skyBottom: '#123F3A',
  text: '#FFF8EC',
  textMute: '#BFD6CF',
  accent: '#E2273C',
  accent2: '#F2C14E',
  ribbon: '#D21F35',
  ribbonDark: '#7E0B1A',
  ribbonText: '#FFF8EC',
  chipBg: 'rgba(255,248,236,0.12)',
  chipText: '#FFF8EC',
  cabinetTop: '#1C6B4F',
  cabinetBottom: '#0B3326',
  cabinetEdge: '#04140E',
  cabinetInner: '#145440',
  glassLight: '#FFB3B3',
  glassMid: '#E2273C',
  glassDark: '#6E0A18',
  metal: '#F2C14E',
  metalDark: '#8A6413',
  shard: '#FF7A85',
  shardEdge: '#FFE3A3',
  card: '#0F2A2A',
  cardText: '#FFF8EC',
};

/**
 * Text, chips, wood, glass, metal and shards stay as in HALLOWEEN.
 */
const ORDINARY: typeof HALLOWEEN = {
  ...HALLOWEEN,
  bg: '#0B0B0B',
  skyTop: '#0B0B0B',
  skyBottom: '#262421',
  textMute: '#BDB6AA',
  accent: '#DC001E',
  accent2: '#FABE00',
  ribbon: '#FABE00',
  ribbonDark: '#A07800',
  ribbonText: '#0A0A0A',
  cabinetTop: '#3A3733',
  cabinetBottom: '#1A1918',
  cabinetEdge: '#000000',
  cabinetInner: '#262421',
  card: '#1A1918',
};

/** The game keeps its season's colours in every theme. */
const palette = <Key extends string>(
  key: Key,
  sphere: 'crystal' | 'ornament',
  colors: typeof HALLOWEEN,
  confetti: string[],
) => ({
  key,
  sphere,
  ...mapValues(colors, (color) => mediaColor(color)),
  confetti: confetti.map(mediaColor),
});

const PALETTES = {
  halloween: palette('halloween', 'crystal', HALLOWEEN, [
    HALLOWEEN_ORANGE,
    '#FFC24B',
    '#9B5DE5',
    '#8BE04E',
    '#FFF4E6',
  ]),
  christmas: palette('christmas', 'ornament', CHRISTMAS, [
    '#E2273C',
    '#F2C14E',
    '#FFFFFF',
    '#2FA36B',
    '#FF9AA5',
  ]),
  default: palette('default', 'crystal', ORDINARY, ['#DC001E', '#FABE00', '#F5F0E8', '#3DBE6A']),
};

export type SeasonPalette = (typeof PALETTES)[keyof typeof PALETTES];

/**
 * The theme is a plain string, so an unknown or empty one must end somewhere: it gets the default
 * palette.
 */
export const paletteFor = (theme: string): SeasonPalette =>
  theme === 'halloween' || theme === 'christmas' ? PALETTES[theme] : PALETTES.default;

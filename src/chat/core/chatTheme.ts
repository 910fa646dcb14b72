import { isDarkTheme, P } from '@/ui/theme/P';
import { pk, pkBg } from '@/ui/theme/pinkColors';

import { BRAND } from './BRAND';

const DARK = {
  isDark: true,
  bg: '#0A1222',
  header: '#1A73E8',
  headerText: P.white,
  text: P.white,
  mute: '#90A0BE',
  mine: '#1A73E8',
  mineText: P.white,
  theirs: '#121C30',
  theirsText: P.white,
  theirsBorder: '#2B3A57',
  composer: '#121C30',
  input: '#1B2740',
  inputText: P.white,
  sheet: '#121C30',
  quoteBg: 'rgba(255,255,255,0.10)',
};

export type ChatTheme = typeof DARK;

const LIGHT: ChatTheme = {
  ...DARK,
  isDark: false,
  bg: BRAND.cream,
  text: BRAND.ink,
  mute: pk('#6B665E'),
  mine: BRAND.yellow,
  // White does not read on that yellow.
  mineText: BRAND.ink,
  theirs: pkBg('#FFFFFF'),
  theirsText: BRAND.ink,
  theirsBorder: BRAND.ink === '#0B0B0B' ? 'rgba(11,11,11,0.12)' : 'rgba(43,10,47,0.16)',
  composer: pkBg('#FFFFFF'),
  input: BRAND.cream,
  inputText: BRAND.ink,
  sheet: pkBg('#FFFFFF'),
  quoteBg: 'rgba(11,11,11,0.07)',
};

/** A change of theme restarts the app, so style sheets may use these at module scope. */
export const chatTheme = isDarkTheme() ? DARK : LIGHT;

/*
 * Works out from the app's skin what to show at a given moment: a banner with its text in the
 * reader's language, and button colours for the current mode. Both resolvers take the clock as
 * `now` and ask `inWindow` first, so a piece outside its window counts as absent.
 */
import { parseLanguage } from '@/i18n/languages';

import {
  type ButtonColours,
  DEFAULT_BANNER_TEXT,
  type FeedBanner,
  type Habillage,
  type HabillageLang,
  type SkinBanner,
  type TimeWindow,
} from './Habillage';

export function inWindow(piece: TimeWindow | undefined, now: number): piece is TimeWindow {
  if (!piece) return false;
  const { startAt, endAt } = piece;
  // The start belongs to the window and the end does not, so of two windows that meet at one
  // instant only the later is open then. A missing bound is open; a date that does not parse gives
  // NaN, which keeps the window shut.
  return (!startAt || now >= Date.parse(startAt)) && (!endAt || now < Date.parse(endAt));
}

export function habillageLang(code: string | undefined): HabillageLang {
  const language = parseLanguage(code) ?? 'en';
  return language === 'cn' ? 'zh' : language;
}

export function describeBanner(banner: SkinBanner, language: string): FeedBanner {
  const { visible = true, texts, bgColor, textColor, dotColor, icon, action } = banner;
  const text = texts?.[habillageLang(language)] ?? texts?.en ?? DEFAULT_BANNER_TEXT;
  return { visible, text, bgColor, textColor, dotColor, icon, action };
}

export function resolveFennikBanner(skin: Habillage | undefined, language: string, now: number): FeedBanner {
  const banner = skin?.fennikBanner;
  // Outside the window `{}` still yields a visible banner, with the default text.
  return describeBanner(inWindow(banner, now) ? banner : {}, language);
}

export function resolveButtonColors(
  skin: Habillage | undefined,
  mode: string,
  now: number,
): ButtonColours | null {
  const buttons = skin?.buttons;
  if (!inWindow(buttons, now) || buttons.enabled === false) return null;
  return (mode === 'dark' ? buttons.dark : buttons.pink) ?? null;
}

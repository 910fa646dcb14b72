export const HABILLAGE_LANGS = ['en', 'it', 'fr', 'es', 'hi', 'ru', 'zh', 'ar'] as const;
export const MAX_BANNER_TEXT = 40;
export const DEFAULT_BANNER_TEXT = 'GROW YOUR NETWORK';

export type HabillageLang = (typeof HABILLAGE_LANGS)[number];

export type HabillageAction =
  | { type: 'url'; url: string }
  | { type: 'screen'; screen: string; params?: Record<string, string | number | boolean> };

/** From `startAt` up to, but not including, `endAt`. A missing bound leaves that side open. */
export interface TimeWindow {
  startAt?: string;
  endAt?: string;
}

interface BannerLook {
  bgColor?: string;
  textColor?: string;
  dotColor?: string;
  icon?: string;
  action?: HabillageAction;
}

export interface SkinBanner extends BannerLook, TimeWindow {
  visible?: boolean;
  texts?: Partial<Record<HabillageLang, string>>;
}

export interface ButtonColours {
  bg?: string;
  text?: string;
  border?: string;
}

export interface SkinButtons extends TimeWindow {
  enabled?: boolean;
  pink?: ButtonColours;
  dark?: ButtonColours;
}

/** The seasonal skin that the server can put on the app without a release. */
export interface Habillage {
  fennikBanner?: SkinBanner;
  buttons?: SkinButtons;
}

export interface FeedBanner extends BannerLook {
  visible: boolean;
  text: string;
  blink?: boolean;
}

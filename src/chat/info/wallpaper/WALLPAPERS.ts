/*
 * Lists the built-in chat backgrounds and resolves an id to one of them. A photo has no entry in
 * the list: its id is the prefix followed by its URI, so a single string can name either kind.
 */
import { BRAND } from '@/chat/core/BRAND';
import { isDarkTheme, P } from '@/ui/theme/P';

export interface Wallpaper {
  id: string;
  label: string;
  bg: string;
  dark?: boolean;
  /** From top to bottom. */
  gradient?: [string, string];
}

const PHOTO_PREFIX = 'photo:';
/**
 * The theme is read here once, as the module loads.
 */
export const DEFAULT_WALLPAPER: Wallpaper = { id: 'default', label: 'Cipria', bg: P.bg, dark: isDarkTheme() };

export const WALLPAPERS: readonly Wallpaper[] = [
  DEFAULT_WALLPAPER,
  { id: 'zwip', label: 'Zwip', bg: P.bg },
  { id: 'zwip-night', label: 'Zwip notte', bg: BRAND.ink, dark: true },
  { id: 'zwip-confetti', label: 'Zwip pop', bg: P.surface },
  { id: 'bubbles', label: 'Bolle', bg: P.surface },
  { id: 'hearts', label: 'Cuori', bg: P.bg },
  { id: 'loops', label: 'Corvanta', bg: P.surface },
  { id: 'confetti', label: 'Coriandoli', bg: P.bg },
  { id: 'dots', label: 'Puntini', bg: P.surface },
  { id: 'waves', label: 'Onde', bg: P.bg },
  { id: 'blush', label: 'Sfumatura', bg: P.bg, gradient: [P.surfaceAlt, P.bg] },
  { id: 'sunset', label: 'Tramonto', bg: P.surface, gradient: [BRAND.yellow, P.surface] },
  { id: 'night', label: 'Notte', bg: BRAND.ink, dark: true },
  { id: 'night-loops', label: 'Notte Corvanta', bg: '#17121A', dark: true },
];

/**
 * An unknown, missing or photo id gives the default, so ask isPhotoWallpaper first where a photo
 * is possible.
 */
export const wallpaperById = (id: string | null | undefined) =>
  WALLPAPERS.find((wallpaper) => wallpaper.id === id) ?? DEFAULT_WALLPAPER;

export const makePhotoWallpaperId = (uri: string) => PHOTO_PREFIX + uri;

export const isPhotoWallpaper = (id: string | null | undefined): id is `photo:${string}` =>
  id?.startsWith(PHOTO_PREFIX) ?? false;

/**
 * 'photo:a.jpg' gives 'a.jpg'; 'dots' or null gives null.
 */
export const photoUriOf = (id: string | null | undefined) =>
  isPhotoWallpaper(id) ? id.slice(PHOTO_PREFIX.length) : null;

/*
 * Gives the two social screens their names and one-call openers; the import screen may be opened
 * with a link or with no params at all.
 */
import { extraScreens } from '@/navigation/extraScreens';
import { navigate } from '@/navigation/navigate';
import type { ParamsOf } from '@/navigation/RouteParams';

export const SOCIAL_ACCOUNTS_SCREEN = extraScreens.socialAccounts;
export const SOCIAL_IMPORT_SCREEN = extraScreens.socialImport;

export const openSocialAccounts = () => navigate(SOCIAL_ACCOUNTS_SCREEN);

export const openSocialImport = (params: ParamsOf<typeof SOCIAL_IMPORT_SCREEN> = {}) =>
  navigate(SOCIAL_IMPORT_SCREEN, params);

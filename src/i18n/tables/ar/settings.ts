/*
 * Gives the Arabic word for the language setting, keyed by the English table.
 */
import type { Translation } from '@/i18n/definePack';
import type { settings as english } from '@/i18n/tables/en/settings';

export const settings: Translation<typeof english> = {
  language: 'اللغة',
};

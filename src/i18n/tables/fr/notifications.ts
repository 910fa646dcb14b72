/*
 * Gives the French label, spelt as in English, so the fallback would read the same.
 */
import type { Translation } from '@/i18n/definePack';
import type { notifications as english } from '@/i18n/tables/en/notifications';

export const notifications: Translation<typeof english> = {
  notifications: 'Notifications',
};

/*
 * Gives the Arabic title for a new post, keyed by the English table.
 */
import type { Translation } from '@/i18n/definePack';
import type { compose as english } from '@/i18n/tables/en/compose';

export const compose: Translation<typeof english> = {
  newPostTitle: 'منشور جديد',
};

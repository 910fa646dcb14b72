/*
 * Gives the Hindi feed labels; "AI" stays in Latin letters.
 */
import type { Translation } from '@/i18n/definePack';
import type { feed as english } from '@/i18n/tables/en/feed';

export const feed: Translation<typeof english> = {
  aivBadge: 'AI से बना',
  comments: 'टिप्पणियाँ',
};

/*
 * Gives the Chinese word for a story, keyed by the English table.
 */
import type { Translation } from '@/i18n/definePack';
import type { stories as english } from '@/i18n/tables/en/stories';

export const stories: Translation<typeof english> = {
  story: '故事',
};

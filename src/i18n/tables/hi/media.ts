/*
 * Gives the Hindi media labels, with the keys of the English table.
 */
import type { Translation } from '@/i18n/definePack';
import type { media as english } from '@/i18n/tables/en/media';

export const media: Translation<typeof english> = {
  music: 'संगीत',
  mediaViewer: 'मीडिया व्यूअर',
};

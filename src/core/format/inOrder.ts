import { direction } from '@/platform/direction';

/**
 * Keeps a text of figures and Latin words left to right. Among words that read from the right, "04:05 AM" would come
 * out as "AM 04:05".
 */
export const inOrder = (text: string) => (direction.isRTL ? `\u2066${text}\u2069` : text);

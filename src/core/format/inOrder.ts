import { direction } from '@/platform/direction';

/**
 * Keeps the order of a text's own language. Among words that read from the right, "04:05 AM" would come out as
 * "AM 04:05".
 */
export const inOrder = (text: string) => (direction.isRTL ? `\u2068${text}\u2069` : text);

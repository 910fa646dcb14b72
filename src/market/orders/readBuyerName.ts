import { readText } from '@/lib/read';

/**
 * Empty for somebody without a name. The service joins two names, and writes "null" for each that is missing. A username
 * such as "dev.null" stays.
 */
export const readBuyerName = (name: unknown): string =>
  (readText(name) ?? '').replace(/^null(?!\S)|(?<!\S)null$/g, '').trim();

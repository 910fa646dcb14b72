import { readText } from '@/lib/read';

/** Empty for somebody without a name. The service joins two names, and writes "null" for each that is missing. */
export const readBuyerName = (name: unknown): string =>
  (readText(name) ?? '').replace(/^null\b|\bnull$/g, '').trim();

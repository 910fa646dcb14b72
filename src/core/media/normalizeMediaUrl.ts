import { escapeRegExp } from 'es-toolkit';

import { env } from '@/env';

const STORAGE_PORT = 9000;

/** The public form of an address that may still name the back end's internal storage. */
export function normalizeMediaUrl(url: string): string;
export function normalizeMediaUrl(url: string | undefined): string | undefined;
export function normalizeMediaUrl(url: string | undefined) {
  const host = escapeRegExp(env.internalStorageOrigin.replace(/^https?:\/\/|:\d+$/g, ''));
  return url?.replace(new RegExp(`^https?://${host}(:${STORAGE_PORT})?(?=/|$)`, 'i'), env.mediaOrigin);
}

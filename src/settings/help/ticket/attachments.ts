/*
 * Turns picked files into ticket attachments and holds the list to its limits on size and number.
 * Neither input list is changed; the caller gets a new one.
 */
import { partition } from 'es-toolkit';

import type { PickedFile } from '@/platform/pickers';

export const SUPPORT_MAX_FILES = 5;
/**
 * 200 MiB, which is 209,715,200 bytes. A file of exactly this size is still accepted.
 */
export const SUPPORT_MAX_FILE_BYTES = 200 * 1024 * 1024;

export interface SupportAttachment {
  uri: string;
  type: string;
  name: string;
  size?: number;
}

/**
 * video/quicktime gives mov and any other video mp4; image/png gives png, and a type without a
 * slash gives jpg.
 */
function extensionOf(type: string) {
  if (type.startsWith('video/')) return type.includes('quicktime') ? 'mov' : 'mp4';
  return type.split('/')[1] ?? 'jpg';
}

/**
 * Files of one pick can share the same Date.now(), so `place` is what keeps their made-up names
 * apart.
 */
function toAttachment(file: PickedFile, place: number): SupportAttachment {
  const { uri, mimeType: type, size } = file;
  const madeUp = `attachment-${Date.now()}-${place}`;
  const name = file.isUnnamed ? `${madeUp}.${extensionOf(type)}` : file.name || madeUp;
  return { uri, type, size, name };
}

/** The list with the picked files that fit, and how many were refused for their size. */
export function addFiles(current: readonly SupportAttachment[], picked: readonly PickedFile[]) {
  // A file whose size is unknown counts as 0 bytes and is accepted.
  const [tooBig, accepted] = partition(
    picked.map(toAttachment),
    ({ size = 0 }) => size > SUPPORT_MAX_FILE_BYTES,
  );
  // Files already in the list come first, so the cut falls on the new ones: with 4 present and 3
  // picked, just the first of the 3 is kept. Files lost to this cut are not part of tooBigCount.
  return { attachments: [...current, ...accepted].slice(0, SUPPORT_MAX_FILES), tooBigCount: tooBig.length };
}

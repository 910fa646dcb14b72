import { partition } from 'es-toolkit';

import type { PickedFile } from '@/platform/pickers';

export const SUPPORT_MAX_FILES = 5;
export const SUPPORT_MAX_FILE_BYTES = 200 * 1024 * 1024;

export interface SupportAttachment {
  uri: string;
  type: string;
  name: string;
  size?: number;
}

function toAttachment({ uri, mimeType: type, name, size }: PickedFile, place: number): SupportAttachment {
  return { uri, type, size, name: name || `attachment-${Date.now()}-${place}` };
}

/** The list with the picked files that fit, and how many were refused for their size. */
export function addFiles(current: readonly SupportAttachment[], picked: readonly PickedFile[]) {
  const [tooBig, accepted] = partition(
    picked.map(toAttachment),
    ({ size = 0 }) => size > SUPPORT_MAX_FILE_BYTES,
  );
  return { attachments: [...current, ...accepted].slice(0, SUPPORT_MAX_FILES), tooBigCount: tooBig.length };
}

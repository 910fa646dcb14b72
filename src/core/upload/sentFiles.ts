import { createAccountStore } from '@/lib/createAccountStore';

import type { MediaFile } from './MediaFile';

type Named = Partial<Pick<MediaFile, 'url' | 'filename'>>;

/** By form, while the app runs. */
const sentFiles = createAccountStore(() => new Map<string, readonly Named[]>());

export function noteSentFiles(formId: string | undefined, files: readonly Named[]) {
  if (formId) sentFiles.get().set(formId, [...(sentFiles.get().get(formId) ?? []), ...files]);
}

/** Without files on either side nothing speaks against it. The server can give a video a new address. */
export const sharesFile = (made: readonly Named[], sent: readonly Named[]) =>
  made.length === 0 ||
  sent.length === 0 ||
  made.some((file) => sent.some(({ url, filename }) => url === file.url || filename === file.filename));

/** Tells what a form has made from what another phone of the member has published meanwhile. */
export const canBeOf = (formId: string | undefined, made: readonly Named[]) =>
  sharesFile(made, (formId && sentFiles.get().get(formId)) || []);

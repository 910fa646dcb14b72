/*
 * Sends a support ticket in two stages: the attachments are uploaded one by one, each giving a
 * url, and then a single request files the trimmed fields together with those urls. An upload that
 * fails throws before that request, so a ticket is not filed with some of its files missing.
 */
import { mapValues, noop } from 'es-toolkit';

import { Helpcenter } from '@/core/api/Helpcenter';
import { CodedError } from '@/core/http/CodedError';
import { sanitizeUploadFilename } from '@/core/upload/sanitizeUploadFilename';
import { readId, readRecord, readText, unwrapData } from '@/lib/read';
import { transfer } from '@/platform/transfer';

import type { SupportAttachment } from './attachments';

export type TicketFields = Record<'username' | 'email' | 'device' | 'topic' | 'message', string>;

export const UPLOAD_FAILED = 'UPLOAD_FAILED';

async function uploadAttachment({ uri, type, name }: SupportAttachment): Promise<string> {
  const form = await transfer.createForm({
    media: { uri, type, name: sanitizeUploadFilename(name) },
    mediaType: 'help-center',
  });
  // A rejected request becomes undefined and its own error is dropped; the check on `url` below
  // decides whether the upload worked.
  const answer = await Helpcenter.uploadFileHelpCenter(form).catch(noop);
  const url = readText(readRecord(unwrapData(answer)).url);
  // The ticket itself has not been sent.
  if (!url) throw new CodedError(UPLOAD_FAILED);
  return url;
}

/** Uploads the attachments in order, then files the ticket. Answers its number, which may be empty. */
export async function sendTicket(
  fields: TicketFields,
  attachments: readonly SupportAttachment[],
): Promise<string> {
  // Uploading in turn keeps the urls in the order of the attachments, and the first failure ends
  // the loop before later files are sent.
  const files: string[] = [];
  for (const attachment of attachments) files.push(await uploadAttachment(attachment));

  // `file` repeats the first entry of `files`; without attachments the two are undefined and an
  // empty list.
  const answer = await Helpcenter.contactus({
    ...mapValues(fields, (text: string) => text.trim()),
    files,
    file: files[0],
  });
  // The fallback is '' rather than undefined, because Getintouch takes an undefined ticket to mean
  // that none has been filed.
  return readId(readRecord(unwrapData(answer)).ticket) ?? '';
}

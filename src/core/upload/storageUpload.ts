/*
 * Puts files into storage in two steps: the main API issues a ticket, and the file then goes to
 * the ticket's `uploadUrl`. `uploadVideoDirect` sends the raw file with headers, whereas
 * `registerFile` posts a form with the ticket's fields. Both ways read the ticket with
 * `readTicket` and answer its `fileUrl` once the upload has succeeded.
 */
import { EndPoints } from '@/core/api/EndPoints';
import { mainApi } from '@/core/http/apiClient';
import { bearerHeader } from '@/core/http/bearerHeader';
import { plainHttp } from '@/core/http/plainHttp';
import type { PickedMedia } from '@/core/media/PickedMedia';
import { sanitizeUploadFilename } from '@/core/upload/sanitizeUploadFilename';
import { startUploadRun } from '@/core/upload/uploadRun';
import { isRecord, readRecord, readText, unwrapData } from '@/lib/read';
import { type FormFile, transfer } from '@/platform/transfer';

type LocalFile = Pick<PickedMedia, 'path' | 'type' | 'fileName' | 'size'>;

/** Leave from the main API to put one file straight into storage. */
export interface UploadTicket {
  uploadUrl: string;
  fileUrl: string;
  headers?: Record<string, string>;
  fields?: Record<string, string>;
}

const TICKET_TIMEOUT_MS = 20_000;

/**
 * Makes each value text, so that a number 5 becomes "5". Anything but a record gives undefined,
 * which lets callers fall back to a default.
 */
function readTextMap(value: unknown): Record<string, string> | undefined {
  return isRecord(value)
    ? Object.fromEntries(Object.entries(value).map(([key, text]) => [key, String(text)]))
    : undefined;
}

export function readTicket(answer: unknown): UploadTicket {
  const data = readRecord(unwrapData(answer));
  const uploadUrl = readText(data.uploadUrl);
  const fileUrl = readText(data.fileUrl);
  // Without both addresses the upload has no target or no result, so it fails before any file is
  // sent. Headers and fields may be absent.
  if (!uploadUrl || !fileUrl) throw new Error('gen-upload-url: risposta non valida');
  return { uploadUrl, fileUrl, headers: readTextMap(data.headers), fields: readTextMap(data.fields) };
}

export async function genUploadUrl(
  file: { filename: string; mimetype: string; filesize?: number },
  run = startUploadRun(),
): Promise<UploadTicket> {
  // The token comes from the run that also supplies the abort signal, so a caller that passes its
  // own run can cancel the request.
  const headers = bearerHeader(await run.token('gen-upload-url'));
  return readTicket(
    await mainApi.post('post/gen-upload-url', file, {
      headers,
      signal: run.signal,
      timeoutMs: TICKET_TIMEOUT_MS,
    }),
  );
}

/** Puts a video into storage without passing through the API, and answers its address. */
export async function uploadVideoDirect(
  item: LocalFile,
  filename: string,
  onProgress?: (progress: number) => void,
  run = startUploadRun(),
): Promise<string> {
  const mimetype = item.type || 'video/mp4';
  const ticket = await genUploadUrl({ filename, mimetype, filesize: item.size }, run);
  // Headers from the ticket replace this default as a whole; the two are not merged.
  const headers = ticket.headers ?? { 'x-amz-acl': 'public-read' };
  // Header names ignore case, so a ticket's `content-type` must count, or the type would be set
  // twice under two spellings.
  const namesType = Object.keys(headers).some((name) => name.toLowerCase() === 'content-type');

  const { status } = await transfer.uploadRaw(ticket.uploadUrl, item.path, {
    headers: namesType ? headers : { ...headers, 'Content-Type': mimetype },
    signal: run.signal,
    onProgress(sent, total) {
      // A total of 0 would make the share NaN or Infinity. With 50 of 200 bytes sent, the caller
      // gets 0.25.
      if (total > 0) onProgress?.(sent / total);
    },
  });
  // A refusal by storage can arrive as an ordinary result, and its status must become an error
  // before the address is handed out.
  if (status < 200 || status > 299) throw new Error(`HTTP ${status}`);
  return ticket.fileUrl;
}

export async function handleGetUrlForS3({ fileName, type, size }: LocalFile): Promise<UploadTicket> {
  const headers = bearerHeader(await startUploadRun().token('handleGetUrlForS3'));
  const file = {
    filename: sanitizeUploadFilename(fileName),
    mimetype: `${type.split('/')[0]}/*`,
    filesize: size,
  };
  return readTicket(await mainApi.post(EndPoints.genUploadFileUrl, file, { headers }));
}

export async function handleUploadFileToS3(
  uploadUrl: string,
  fields: UploadTicket['fields'],
  file: FormFile,
): Promise<void> {
  // Storage ignores every field that follows the file.
  const form = await transfer.createForm({ ...fields, file });
  await plainHttp.post(uploadUrl, form, { headers: { 'Content-Type': 'multipart/form-data' } });
}

/** Puts a file into storage with a signed form, and answers its address. */
export async function registerFile(item: LocalFile): Promise<string> {
  // The fields belong to this ticket's `uploadUrl`, so the three values must be used together.
  const { uploadUrl, fields, fileUrl } = await handleGetUrlForS3(item);
  await handleUploadFileToS3(uploadUrl, fields, {
    uri: item.path,
    type: item.type,
    name: sanitizeUploadFilename(item.fileName),
  });
  return fileUrl;
}

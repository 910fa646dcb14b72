import { bearerHeader } from '@/core/http/bearerHeader';
import { isCorvantaOwnedUrl } from '@/core/http/isCorvantaOwnedUrl';
import { getLivingToken } from '@/core/session/silentRefresh';
import { sanitizeUploadFilename } from '@/core/upload/sanitizeUploadFilename';
import { files } from '@/platform/files';
import { transfer } from '@/platform/transfer';

import { BankError } from './bankApi';

const LONGEST_PREAMBLE = 1024;

/** A gateway may send a page in the document's place. */
async function isPdf(uri: string) {
  const start = (await files.readBytes(uri)).subarray(0, LONGEST_PREAMBLE);
  return String.fromCharCode(...start).includes('%PDF-');
}

/** Answers the address of the downloaded file. Only the app's own servers are given the token. */
export async function downloadPdf(url: string, name: string): Promise<string> {
  const uri = files.uriIn('cache', sanitizeUploadFilename(`CorvantaPay-${name}.pdf`));
  const token = isCorvantaOwnedUrl(url) ? await getLivingToken() : null;
  const { status } = await transfer.download(url, uri, { headers: bearerHeader(token) });
  if (status !== 200) throw new BankError(`HTTP ${status}`, { status });
  if (await isPdf(uri)) return uri;
  await files.remove(uri);
  throw new BankError('ERROR');
}

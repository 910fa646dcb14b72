import { bearerHeader } from '@/core/http/bearerHeader';
import { isCorvantaOwnedUrl } from '@/core/http/isCorvantaOwnedUrl';
import { getAuthTokenAsync } from '@/core/session/sessionTokens';
import { sanitizeUploadFilename } from '@/core/upload/sanitizeUploadFilename';
import { files } from '@/platform/files';
import { transfer } from '@/platform/transfer';

import { BankError } from './bankApi';

/** Answers the address of the downloaded file. Only the app's own servers are given the token. */
export async function downloadPdf(url: string, name: string): Promise<string> {
  const uri = files.uriIn('cache', sanitizeUploadFilename(`CorvantaPay-${name}.pdf`));
  const token = isCorvantaOwnedUrl(url) ? await getAuthTokenAsync() : null;
  const { status } = await transfer.download(url, uri, { headers: bearerHeader(token) });
  if (status !== 200) throw new BankError(`HTTP ${status}`);
  return uri;
}

import { FennikBaseUrl } from '@/core/http/baseUrls';
import { bearerHeader } from '@/core/http/bearerHeader';
import { CodedError } from '@/core/http/CodedError';
import { createCodedApi } from '@/core/http/createCodedApi';
import { getLivingToken } from '@/core/session/silentRefresh';
import { files } from '@/platform/files';
import { transfer } from '@/platform/transfer';

/** The section's own codes begin with "CIN_". */
export class CorvInError extends CodedError {
  override name = 'CorvInError';
}

const ROOT = 'corvin/';

/** For calls that send files. */
export const MULTIPART = {
  headers: { 'Content-Type': 'multipart/form-data' },
  timeoutMs: 120_000,
};

export const corvinApi = createCodedApi({ root: ROOT, Failed: CorvInError });

/** Puts a PDF among the phone's temporary files and answers its address. `path` is written with `apiPath`. */
export async function downloadPdf(path: string, name: string): Promise<string> {
  const uri = files.uriIn('cache', `${name.replace(/[^\w-]/g, '_')}.pdf`);
  const headers = bearerHeader(await getLivingToken());
  const { status } = await transfer.download(FennikBaseUrl + ROOT + path, uri, { headers });
  if (status === 200) return uri;
  await files.remove(uri).catch(() => {});
  throw new CorvInError(`HTTP ${status}`, { status });
}

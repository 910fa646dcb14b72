/*
 * Downloads a picture into the cache folder and describes it as a file for a form. The picture's
 * own address is tried first, without a token; only if that fails does the service fetch it, with
 * the member's token. Both tries write to the same `uri`.
 */
import { FennikBaseUrl } from '@/core/http/baseUrls';
import { bearerHeader } from '@/core/http/bearerHeader';
import { CodedError } from '@/core/http/CodedError';
import { getLivingToken } from '@/core/session/silentRefresh';
import { safeName } from '@/lib/fileNames';
import { files } from '@/platform/files';
import { type FormFile, transfer } from '@/platform/transfer';

/**
 * The order counts: the last pattern matches any path, so it must stay last, and whatever is
 * neither PNG nor WebP passes as JPEG.
 */
const TYPES = [
  { ending: /\.png$/i, extension: 'png', type: 'image/png' },
  { ending: /\.webp$/i, extension: 'webp', type: 'image/webp' },
  { ending: /(?:)/, extension: 'jpg', type: 'image/jpeg' },
] as const;

/** Copies a picture to the phone, for the marketplace's forms. The service hands out what cannot be read directly. */
export async function localImage(url: string, name: string): Promise<FormFile> {
  // Without the query, `logo.png?w=200` still ends in `.png`.
  const path = url.split('?')[0] ?? '';
  const { extension, type } = TYPES.find(({ ending }) => ending.test(path)) ?? TYPES[2];
  const label = safeName(name);
  const uri = files.uriIn('cache', `zibboai-${label}-${Date.now()}.${extension}`);

  const download = async (address: string, headers?: Record<string, string>) => {
    // A rejected download becomes status 0, so it leads on to the second try.
    const { status } = await transfer.download(address, uri, { headers }).catch(() => ({ status: 0 }));
    return status >= 200 && status < 300;
  };
  const throughService = async () =>
    download(
      `${FennikBaseUrl}ai-store/file?url=${encodeURIComponent(url)}`,
      bearerHeader(await getLivingToken()),
    );
  if (!(await download(url)) && !(await throughService())) throw new CodedError('AIS_FILE_NOT_FOUND');
  return { uri, type, name: `${label}.${extension}` };
}

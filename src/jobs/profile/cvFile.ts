import { codeText } from '@/core/http/codeText';
import { isRefusal } from '@/core/http/readFailure';
import { CorvIn } from '@/jobs/client/CorvIn';
import type { CorvInCvFile } from '@/jobs/client/CorvInProfile';
import type { CorvInStrings } from '@/jobs/kit/corvinStrings';
import { discardPapers } from '@/jobs/kit/papers';
import { type PickedFile, pickers } from '@/platform/pickers';

const PDF = 'application/pdf';
const MAX_BYTES = 10 * 1024 * 1024;
const KILO = 1024;

const REFUSALS = { CIN_CV_FILE_TOO_LARGE: 'cvTooLarge', CIN_CV_FILE_INVALID: 'cvInvalid' } as const;

/**
 * Lets the member choose the PDF that takes the place of the profile's CV. Null when none is chosen. It rejects with
 * the text to show.
 */
export async function pickAndUploadCv(strings: CorvInStrings): Promise<CorvInCvFile | null> {
  const picked = await pickers
    .pickDocuments({ mimeTypes: [PDF] })
    .catch(() => failAs(strings.cvUploadFailed));
  const [file] = picked ?? [];
  return file?.uri ? uploadCv(file, strings).finally(() => discardPapers(file)) : null;
}

function failAs(text: string): never {
  throw new Error(text);
}

async function uploadCv({ uri, name, mimeType, size = 0 }: PickedFile, strings: CorvInStrings) {
  const isTyped = mimeType.includes('pdf');
  if (!isTyped && !/\.pdf$/i.test(name)) return failAs(strings.cvInvalid);
  if (size > MAX_BYTES) return failAs(strings.cvTooLarge);
  try {
    return await CorvIn.uploadCvFile({ uri, name, type: isTyped ? mimeType : PDF });
  } catch (error) {
    // Without an answer it may have taken the old one's place all the same.
    const stored = isRefusal(error) ? null : (await CorvIn.me().catch(() => null))?.cvFile;
    if (stored?.name === name && stored.size === size) return stored;
    return failAs(codeText(error, strings, REFUSALS) ?? strings.cvUploadFailed);
  }
}

/** "480 KB", "2,5 MB". The comma stands in every language. */
export function cvSizeLabel(bytes = 0): string {
  const kilobytes = bytes / KILO;
  if (!(kilobytes > 0)) return '';
  if (kilobytes < KILO) return `${Math.round(kilobytes)} KB`;
  return `${(Math.round((kilobytes / KILO) * 10) / 10).toFixed(1).replace('.', ',')} MB`;
}

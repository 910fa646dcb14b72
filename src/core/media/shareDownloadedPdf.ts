import { watchScreen } from '@/navigation/watchScreen';
import { share } from '@/platform/share';

/** Hands the PDF that `getPath` downloads to another app, unless the member has left the screen meanwhile. */
export async function shareDownloadedPdf(getPath: () => Promise<string>): Promise<void> {
  const isStillHere = watchScreen();
  const uri = await getPath();
  if (isStillHere()) await share.file({ uri, mimeType: 'application/pdf' });
}

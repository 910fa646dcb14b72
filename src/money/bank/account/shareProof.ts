import { getLanguage } from '@/i18n/appLanguage';
import { Bank } from '@/money/bank/client/Bank';
import { share } from '@/platform/share';

/** Makes the document that proves whose account it is, and hands it to the share sheet. */
export async function shareProof() {
  const uri = await Bank.proofOfAccountPdf(getLanguage());
  await share.file({ uri, mimeType: 'application/pdf' });
}

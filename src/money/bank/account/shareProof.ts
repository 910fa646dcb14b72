import { shareDownloadedPdf } from '@/core/media/shareDownloadedPdf';
import { getLanguage } from '@/i18n/appLanguage';
import { Bank } from '@/money/bank/client/Bank';

/** Makes the document that proves whose account it is, and hands it to the share sheet. */
export const shareProof = () => shareDownloadedPdf(() => Bank.proofOfAccountPdf(getLanguage()));

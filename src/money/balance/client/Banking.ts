import { apiPath } from '@/lib/apiPath';
import { readRecord } from '@/lib/read';

import { readActivityRows } from './WalletActivityRow';
import { walletRequest } from './walletRequest';

const ACTIVITY_LIMIT = 300;

/** The wallet service's activity, deposit yield and loans. Coin prices and payouts are in `core/api/Banking`. */
export const Banking = {
  activity: async () =>
    readActivityRows(readRecord(await walletRequest.get('activity', { limit: ACTIVITY_LIMIT })).items),
  depositYield: () => walletRequest.get('deposit-yield'),

  loans: () => walletRequest.get('loans'),
  requestLoan: (form: object) => walletRequest.post('loans', form),
  previewLoan: (form: object) => walletRequest.post('loans/preview', form),
  previewPdfUrl: (form: object) => walletRequest.post('loans/preview-pdf', form),
  loanPdfUrl: (id: string, lang: string) => walletRequest.get(apiPath`loans/${id}/pdf-url`, { lang }),
  acceptLoan: (id: string, hash: string) =>
    walletRequest.post(apiPath`loans/${id}/accept`, { hash, consent: true }),
  cancelLoan: (id: string) => walletRequest.post(apiPath`loans/${id}/cancel`, {}),
  payInstallment: (id: string) => walletRequest.post(apiPath`loans/${id}/pay`, {}),
};

import { apiPath } from '@/lib/apiPath';
import { readRecord } from '@/lib/read';

import { readActivityRows } from './WalletActivityRow';
import { walletApi } from './walletApi';

const ACTIVITY_LIMIT = 300;

/** The wallet service's activity, deposit yield and loans. Coin prices and payouts are in `core/api/Banking`. */
export const Banking = {
  activity: async () =>
    readActivityRows(
      readRecord(await walletApi.get('activity', { params: { limit: ACTIVITY_LIMIT } })).items,
    ),
  depositYield: () => walletApi.get('deposit-yield'),

  loans: () => walletApi.get('loans'),
  requestLoan: (form: object) => walletApi.post('loans', form),
  previewLoan: (form: object) => walletApi.post('loans/preview', form),
  previewPdfUrl: (form: object) => walletApi.post('loans/preview-pdf', form),
  loanPdfUrl: (id: string, lang: string) => walletApi.get(apiPath`loans/${id}/pdf-url`, { params: { lang } }),
  acceptLoan: (id: string, hash: string) =>
    walletApi.post(apiPath`loans/${id}/accept`, { hash, consent: true }),
  cancelLoan: (id: string) => walletApi.post(apiPath`loans/${id}/cancel`, {}),
  payInstallment: (id: string) => walletApi.post(apiPath`loans/${id}/pay`, {}),
};

import { answerOr } from '@/core/sending/answerOr';
import { sendOnce } from '@/core/sending/sendOnce';
import { apiPath } from '@/lib/apiPath';
import { readRecord } from '@/lib/read';

import { readDepositYield } from './DepositYield';
import { type Loan, type LoanRequestBody, readLoanPreview, readLoansInfo, readPdfUrl } from './Loan';
import { readActivityRows } from './WalletActivityRow';
import { walletApi } from './walletApi';

/** The service tells of the newest movements only. */
export const ACTIVITY_LIMIT = 300;

const fetchLoans = () => walletApi.get('loans', { read: readLoansInfo });

/** For a request or its withdrawal whose answer was lost. */
const findLoan = async (isIt: (loan: Loan) => boolean) => (await fetchLoans()).loans.find(isIt);

/** The wallet service's activity, deposit yield and loans. Coin prices and payouts are in `core/api/Banking`. */
export const Banking = {
  activity: async () =>
    readActivityRows(
      readRecord(await walletApi.get('activity', { params: { limit: ACTIVITY_LIMIT } })).items,
    ),
  depositYield: () => walletApi.get('deposit-yield', { read: readDepositYield }),

  loans: fetchLoans,
  /** One at a time is under review. */
  requestLoan: (form: LoanRequestBody) =>
    sendOnce(
      ['loan'],
      form,
      () => walletApi.post('loans', form),
      () =>
        findLoan(
          ({ status, amount, months }) =>
            status === 'submitted' && amount === form.amount && months === form.months,
        ),
    ),
  previewLoan: (form: LoanRequestBody) => walletApi.post('loans/preview', form, { read: readLoanPreview }),
  /** The addresses of the documents. */
  previewPdfUrl: (form: LoanRequestBody) => walletApi.post('loans/preview-pdf', form, { read: readPdfUrl }),
  loanPdfUrl: (id: string, lang: string) =>
    walletApi.get(apiPath`loans/${id}/pdf-url`, { params: { lang }, read: readPdfUrl }),
  acceptLoan: (id: string, hash: string) =>
    walletApi.post(apiPath`loans/${id}/accept`, { hash, consent: true }),
  cancelLoan: (id: string) =>
    answerOr(
      walletApi.post(apiPath`loans/${id}/cancel`, {}),
      () => findLoan((loan) => loan.id === id && loan.status === 'cancelled'),
      { afterRefusal: true },
    ),
  payInstallment: (id: string) => walletApi.post(apiPath`loans/${id}/pay`, {}),
};

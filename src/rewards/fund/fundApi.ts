import { mainApi } from '@/core/http/apiClient';
import { readId, readRecord, readTexts, unwrapData } from '@/lib/read';

const BANK_FIELDS = [
  'reference',
  'accountName',
  'beneficiary',
  'iban',
  'bankCode',
  'branchCode',
  'accountNumber',
  'ribKey',
  'bic',
  'intermediaryBic',
  'bankDomiciliation',
  'bank',
  'beneficiaryAddress',
  'currency',
] as const;

/** Where the transfer goes, as the server writes it. What it leaves out is empty. */
export type FundBankDetails = Record<(typeof BANK_FIELDS)[number], string>;

export interface FundJoinReply {
  requestId: string;
  bank: FundBankDetails;
}

/** Opens a request to buy the token by bank transfer. Null when the answer is empty. */
export async function joinCorvantaFund(amount: number | null = null): Promise<FundJoinReply | null> {
  const { requestId, bank } = readRecord(unwrapData(await mainApi.post('fund/join', { amount })));
  const id = readId(requestId);
  return id ? { requestId: id, bank: readTexts(bank, BANK_FIELDS) } : null;
}

/** Tells the server that the member has made the transfer. */
export async function markFundSent(requestId: string): Promise<void> {
  await mainApi.post('fund/mark-sent', { requestId });
}

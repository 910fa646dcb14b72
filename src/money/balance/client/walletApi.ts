import { CodedError } from '@/core/http/CodedError';
import { createCodedApi } from '@/core/http/createCodedApi';
import { readRecord } from '@/lib/read';

/** Its message and its `code` are one text: the service's code, or else the transport's words. */
export class WalletError extends CodedError {
  override name = 'WalletError';
}

/** The off-chain wallet service. An answer without `data` answers nothing. */
export const walletApi = createCodedApi({
  root: 'wallet-offline/',
  Failed: WalletError,
  unwrap: (body) => readRecord(body).data,
  words: ['error'],
});

import { mainApi, type QueryParams } from '@/core/http/apiClient';
import { readFailure } from '@/core/http/readFailure';
import { readRecord, readText } from '@/lib/read';

const ROOT = 'wallet-offline/';
const TIMEOUT_MS = 30_000;

/** Its message and its `code` are one text: the service's code, or else the transport's words. */
export class WalletError extends Error {
  override name = 'WalletError';
  readonly code = this.message;
}

async function dataOf(request: Promise<unknown>): Promise<unknown> {
  try {
    return readRecord(await request).data;
  } catch (cause) {
    const code = readText(readFailure(cause).body.error) ?? readText(readRecord(cause).message) ?? 'Errore';
    throw new WalletError(code, { cause });
  }
}

/** Calls the off-chain wallet service and answers the body's `data`. */
export const walletRequest = {
  get: (path: string, params?: QueryParams) =>
    dataOf(mainApi.get(ROOT + path, { params, timeoutMs: TIMEOUT_MS })),
  post: (path: string, body?: object) => dataOf(mainApi.post(ROOT + path, body, { timeoutMs: TIMEOUT_MS })),
};

import { mainApi } from '@/core/http/apiClient';
import { requireRecord } from '@/core/http/requireRecord';
import { readNumber, unwrapData } from '@/lib/read';

const TIMEOUT_MS = 20_000;

interface SwapRequest {
  fromToken: string;
  /** Decimal text. */
  amount: string;
  requestId?: string;
}

/** Turns a virtual token into the real one. A failure is the request's own: read it with `readFailure`. */
export async function swapVToken(request: SwapRequest) {
  const answer = await mainApi.post('user/me/swap-vtoken', request, { timeoutMs: TIMEOUT_MS });
  const { received, fee } = requireRecord(unwrapData(answer));
  return { received: readNumber(received), fee: readNumber(fee) };
}

import { StoreBaseUrl } from '@/core/http/baseUrls';
import { bearerHeader } from '@/core/http/bearerHeader';
import { CodedError } from '@/core/http/CodedError';
import { plainHttp } from '@/core/http/plainHttp';
import { refusePage } from '@/core/http/requireRecord';
import { sendAwake } from '@/core/http/sendAwake';
import { getAuthTokenAsync } from '@/core/session/sessionTokens';
import { endWithAccount } from '@/lib/endWithAccount';
import { isRecord, readId, readRecord } from '@/lib/read';

const FIRST_REFUSAL = 400;
/** Long enough for a picture on a slow line. */
const TIMEOUT_MS = 180_000;

export interface MarketAnswer {
  ok: boolean;
  status: number;
  /** The body; a text where it is no JSON. */
  data: unknown;
  /** The marketplace's own words, or empty. */
  message: string;
}

function messageOf(data: unknown): string {
  const { message, error } = readRecord(data);
  const words = message ?? error;
  return readId(Array.isArray(words) ? words[0] : words) ?? '';
}

/** What to throw for an answer that is not ok. A refusal may have come with a status of 200. */
export const marketRefusal = ({ status, message, data }: MarketAnswer, code = message || `HTTP_${status}`) =>
  new CodedError(code, { status: Math.max(status, FIRST_REFUSAL), body: { message, ...readRecord(data) } });

export const { market } = endWithAccount({
  /**
   * A marketplace request that answers a refusal rather than rejecting with it. The marketplace also refuses with a
   * status of 200. It rejects only when no readable answer came.
   */
  async market(method: 'GET' | 'POST' | 'PUT', path: string, body?: FormData): Promise<MarketAnswer> {
    const token = await getAuthTokenAsync();
    const { status, data } = await plainHttp.request<unknown>({
      method,
      url: StoreBaseUrl + path,
      data: body,
      adapter: body && sendAwake,
      headers: { ...bearerHeader(token), ...(body && { 'Content-Type': 'multipart/form-data' }) },
      timeout: TIMEOUT_MS,
      maxBodyLength: Infinity,
      validateStatus: () => true,
    });
    const isAccepted = status >= 200 && status < 300;
    if (isAccepted) refusePage(data);
    const isRefused = isRecord(data) && Number(data.statusCode) >= FIRST_REFUSAL;
    return { ok: isAccepted && !isRefused, status, data, message: messageOf(data) };
  },
});

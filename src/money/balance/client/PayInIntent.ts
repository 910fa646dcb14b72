import { undoubtedNow } from '@/core/http/serverClock';
import { readId, readRecord, readText } from '@/lib/read';

/** A payment in USDC that the service is waiting for. */
export interface PayInIntent {
  id: string;
  /** The service recognises the payment by this amount, so it is never reformatted. */
  amountExact: string;
  gatewayAddress: string;
  expiresAt: string;
}

/** Nobody waits for the money any more, and it would be credited to nobody. */
export const hasExpired = ({ expiresAt }: PayInIntent, now = undoubtedNow()) => Date.parse(expiresAt) <= now;

export function readPayInIntent(value: unknown): PayInIntent | undefined {
  const intent = readRecord(value);
  const id = readId(intent.id);
  const amountExact =
    typeof intent.amountExact === 'number' ? String(intent.amountExact) : readText(intent.amountExact);
  if (!id || !amountExact) return undefined;
  return {
    id,
    amountExact,
    gatewayAddress: readText(intent.gatewayAddress) ?? '',
    expiresAt: readText(intent.expiresAt) ?? '',
  };
}

import { readId, readRecord, readText } from '@/lib/read';

/** A payment in USDC that the service is waiting for. */
export interface PayInIntent {
  id: string;
  /** The service recognises the payment by this amount, so it is never reformatted. */
  amountExact: string;
  gatewayAddress: string;
  expiresAt: string;
}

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

import { readNumber, readRecord, readText } from '@/lib/read';

/** What an item would cost, before anything is ordered. */
export interface PaymentQuote {
  itemName?: string;
  amountEur: number;
  /** For a top-up. */
  creditRavud?: number;
}

export function readPaymentQuote(value: unknown): PaymentQuote | undefined {
  const quote = readRecord(value);
  const amountEur = readNumber(quote.amountEur);
  if (amountEur === undefined) return undefined;
  return { itemName: readText(quote.itemName), amountEur, creditRavud: readNumber(quote.creditRavud) };
}

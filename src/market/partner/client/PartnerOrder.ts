import { readId, readIfRecord, readNumber, readRecord, readText, readTexts } from '@/lib/read';

const TIMES = ['createdAt', 'paidAt', 'purchasedAt', 'shippedAt', 'deliveredAt', 'refundedAt'] as const;

const ADDRESS = ['firstName', 'lastName', 'address', 'postalCode', 'city', 'province', 'country'] as const;

type Texts<Name extends string> = Record<Name, string>;

/** One item that Corvanta buys in an outside shop for the member. A text that is missing is empty. */
export interface PartnerOrder
  extends
    Texts<(typeof TIMES)[number]>,
    Texts<'title' | 'image' | 'shopName' | 'currency' | 'carrier' | 'trackingNumber' | 'trackingUrl'> {
  id: string;
  /** "QUOTED", "EXPIRED", "PAYING", "PAID", "PURCHASED", "SHIPPED", "DELIVERED" or "REFUNDED". */
  status: string;
  quantity: number;
  /** The shop's own amounts, in `currency`. */
  subtotal?: number;
  shipping?: number;
  tax?: number;
  total?: number;
  /** What was charged, in the unit of `payToken`. */
  tokenAmount?: number;
  feeTokenAmount: number;
  /** "QVR", "USDC" or "GIFT"; empty before the payment. */
  payToken: string;
  address?: Texts<(typeof ADDRESS)[number]>;
}

/** Paid for, and not refunded since. */
export const isBought = ({ status }: PartnerOrder) =>
  ['PAID', 'PURCHASED', 'SHIPPED', 'DELIVERED'].includes(status);

export function readPartnerOrder(value: unknown): PartnerOrder | undefined {
  const raw = readRecord(value);
  const id = readId(raw.id);
  if (!id) return undefined;
  return {
    ...readTexts(raw, TIMES),
    ...readTexts(raw, ['title', 'image', 'shopName', 'carrier', 'trackingNumber', 'trackingUrl', 'payToken']),
    id,
    status: readText(raw.status) ?? '',
    currency: readText(raw.currency) ?? 'EUR',
    quantity: readNumber(raw.quantity) ?? 1,
    subtotal: readNumber(raw.subtotal),
    shipping: readNumber(raw.shipping),
    tax: readNumber(raw.tax),
    total: readNumber(raw.total),
    tokenAmount: readNumber(raw.tokenAmount),
    feeTokenAmount: readNumber(raw.feeTokenAmount) ?? 0,
    address: readIfRecord(raw.address, (address) => readTexts(address, ADDRESS)),
  };
}

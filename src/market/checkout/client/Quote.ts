import { isRecord, readNumber, readRecord, readText } from '@/lib/read';

import { tokenOf } from './payTokens';
import type { ShippingMethods } from './shippingMethods';

/** What every way to pay is told of an order. The server prices the cart that it holds. */
export interface OrderInput {
  addressId?: string;
  shippingMethods: ShippingMethods;
  driveDropoff?: { lat: number; lng: number };
  /** The carrier option's key by store id. */
  shippoChoices?: Record<string, string>;
  promoCode?: string;
}

export interface OrderBody extends OrderInput {
  payWith: ReturnType<typeof tokenOf>;
}

export interface PromoResult {
  applied: boolean;
  reason?: string;
  savedUsd: number;
}

export interface Quote {
  /** In the token of `payWith`. */
  totalToken: number;
  totalUsd: number;
  subtotalUsd?: number;
  shippingUsd?: number;
  promo?: PromoResult;
}

/** An answer without both totals is no quote: it must not read as a free order. */
export function readQuote(answer: unknown): Quote | null {
  const raw = readRecord(answer);
  const totalToken = readNumber(raw.totalToken);
  const totalUsd = readNumber(raw.totalUsd);
  if (totalToken === undefined || totalUsd === undefined) return null;
  const { promo } = raw;
  return {
    totalToken,
    totalUsd,
    subtotalUsd: readNumber(raw.subtotalUsd),
    shippingUsd: readNumber(raw.shippingUsd),
    promo: isRecord(promo)
      ? {
          applied: promo.applied === true,
          reason: readText(promo.reason),
          savedUsd: readNumber(promo.savedUsd) ?? 0,
        }
      : undefined,
  };
}

import {
  readId,
  readIfRecord,
  readList,
  readNumber,
  readNumbers,
  readRecord,
  readText,
  readTexts,
} from '@/lib/read';

export interface GiftProduct {
  id: string;
  currency: string;
  faceAmount: number;
  totalValue: number;
  /** 0 for none. */
  bonusPercent: number;
  bonusAmount: number;
  /** A special offer. */
  promo?: { theme: string; badge: string };
}

export interface GiftCatalog {
  currency: string;
  products: GiftProduct[];
  kycThreshold?: number;
}

export interface GiftQuote {
  product?: GiftProduct;
  /** Absent for a token that cannot pay for this card. */
  balancePrices: { rAVUD?: number; vCVQ?: number };
  kycRequired: boolean;
  kycStatus?: string;
  kycReviewNote?: string;
  bankTransferAvailable: boolean;
}

function readProduct(value: unknown): GiftProduct | undefined {
  const product = readRecord(value);
  const id = readId(product.id);
  if (!id) return undefined;
  return {
    id,
    currency: readText(product.currency) ?? 'USD',
    ...readNumbers(product, ['faceAmount', 'totalValue', 'bonusPercent', 'bonusAmount']),
    promo: readIfRecord(product.promo, (promo) => readTexts(promo, ['theme', 'badge'])),
  };
}

export function readGiftCatalog(value: unknown): GiftCatalog {
  const catalog = readRecord(value);
  return {
    currency: readText(catalog.currency) ?? 'USD',
    products: readList(catalog.products, readProduct),
    kycThreshold: readNumber(catalog.kycThreshold),
  };
}

export function readGiftQuote(value: unknown): GiftQuote {
  const quote = readRecord(value);
  const { rAVUD, vCVQ } = readRecord(quote.balancePrices);
  return {
    product: readProduct(quote.product),
    balancePrices: { rAVUD: readNumber(rAVUD), vCVQ: readNumber(vCVQ) },
    kycRequired: Boolean(quote.kycRequired),
    kycStatus: readText(quote.kycStatus),
    kycReviewNote: readText(quote.kycReviewNote),
    bankTransferAvailable: Boolean(quote.bankTransferAvailable),
  };
}

/*
 * Turns the service's answers about the store and about a single card's price into typed values.
 * Both readers share `readProduct`, so a product looks the same in the catalog and in a quote.
 * Missing fields are not all treated alike: some get a default, some stay undefined so that a
 * screen can tell them from 0, and the flags differ in which way they fall.
 */
import {
  readId,
  readIfRecord,
  readList,
  readNumber,
  readNumbers,
  readRecord,
  readText,
  readTexts,
  type UnknownRecord,
} from '@/lib/read';

export interface GiftProduct {
  id: string;
  currency: string;
  faceAmount: number;
  totalValue: number;
  /** 0 for none. */
  bonusPercent: number;
  bonusAmount: number;
  image?: string;
  /** A special offer. */
  promo?: { theme: string; badge: string };
}

/** What a season adds to the store. */
export interface GiftEdition {
  /** A limited card, of which `remaining` are left. */
  special?: {
    /**
     * Empty when the answer has no id for the card, so check it before asking for a quote.
     */
    productId: string;
    total: number;
    remaining: number;
    /**
     * Read from the answer as it is, not worked out from `remaining`.
     */
    soldOut: boolean;
    /** How many the member has bought already. */
    mine: number;
    perUser: number;
  };
  hasTreat: boolean;
  /** Cards can be given by link; `welcomeVcvq` is what a newcomer gets, or 0. */
  gift?: { welcomeVcvq: number };
}

export interface GiftCatalog {
  /** Sales are open. */
  enabled: boolean;
  currency: string;
  products: GiftProduct[];
  /**
   * Undefined when the service names no period, which is not the same as 0.
   */
  validityMonths?: number;
  kycThreshold?: number;
  halloween?: GiftEdition;
  blackFriday?: GiftEdition;
}

export interface GiftQuote {
  /**
   * Undefined when the answer holds no product with an id; check it before buying.
   */
  product?: GiftProduct;
  /** Absent for a token that cannot pay for this card. */
  balancePrices: { rAVUD?: number; vCVQ?: number };
  /** Dollars for one euro. */
  eurUsdRate?: number;
  usdcPayInAvailable: boolean;
  kycRequired: boolean;
  kycStatus?: string;
  kycReviewNote?: string;
  bankTransferAvailable: boolean;
}

function readProduct(value: unknown): GiftProduct | undefined {
  const product = readRecord(value);
  const id = readId(product.id);
  // Quotes and purchases are addressed by product id, so a product without one is of no use and
  // reads as undefined.
  if (!id) return undefined;
  return {
    id,
    currency: readText(product.currency) ?? 'USD',
    ...readNumbers(product, ['faceAmount', 'totalValue', 'bonusPercent', 'bonusAmount']),
    image: readText(product.image),
    promo: readIfRecord(product.promo, (promo) => readTexts(promo, ['theme', 'badge'])),
  };
}

/**
 * An edition's parts are independent: it may have a treat and no special card. `gift` is kept only
 * when its `enabled` is exactly true, so an amount sent with a disabled gift is ignored.
 */
function readEdition({ special, treat, gift }: UnknownRecord): GiftEdition {
  return {
    special: readIfRecord(special, (card) => ({
      productId: readId(card.productId) ?? '',
      ...readNumbers(card, ['total', 'remaining', 'mine', 'perUser']),
      soldOut: card.soldOut === true,
    })),
    hasTreat: readRecord(treat).enabled === true,
    gift: readRecord(gift).enabled === true ? readNumbers(gift, ['welcomeVcvq']) : undefined,
  };
}

/**
 * Sales count as open only on an explicit true; an empty or malformed answer gives a closed store.
 * An edition that is absent stays undefined.
 */
export function readGiftCatalog(value: unknown): GiftCatalog {
  const catalog = readRecord(value);
  return {
    enabled: catalog.enabled === true,
    currency: readText(catalog.currency) ?? 'USD',
    products: readList(catalog.products, readProduct),
    validityMonths: readNumber(catalog.validityMonths),
    kycThreshold: readNumber(catalog.kycThreshold),
    halloween: readIfRecord(catalog.halloween, readEdition),
    blackFriday: readIfRecord(catalog.blackFriday, readEdition),
  };
}

export function readGiftQuote(value: unknown): GiftQuote {
  const quote = readRecord(value);
  // An absent price stays undefined, so a token that cannot pay is never mistaken for one with a
  // price of 0.
  const { rAVUD, vCVQ } = readRecord(quote.balancePrices);
  // Payment in USDC is on unless the answer says false, while bank transfer is off unless the
  // answer holds a truthy value.
  return {
    product: readProduct(quote.product),
    balancePrices: { rAVUD: readNumber(rAVUD), vCVQ: readNumber(vCVQ) },
    eurUsdRate: readNumber(quote.eurUsdRate),
    usdcPayInAvailable: quote.usdcPayInAvailable !== false,
    kycRequired: Boolean(quote.kycRequired),
    kycStatus: readText(quote.kycStatus),
    kycReviewNote: readText(quote.kycReviewNote),
    bankTransferAvailable: Boolean(quote.bankTransferAvailable),
  };
}

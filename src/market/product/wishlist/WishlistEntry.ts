import { wholeVcvq } from '@/core/format/money/money';
import { readId, readNumber, readRecord, readText } from '@/lib/read';
import { defaultCurrency } from '@/market/catalogue/storeTokens';
import type { VariantCombination } from '@/market/product/ProductRecord';
import { ownPrice } from '@/market/product/productRules';
import {
  readGallery,
  readPartnerData,
  readPictureUrl,
  readVariantCombination,
} from '@/market/product/readProductParts';

export interface WishlistEntry {
  id: string;
  productId?: string;
  /** In place of `productId`, for an item of the wholesale catalogue. */
  bigbuyProductId?: string;
  productName: string;
  storeName?: string;
  /** May be a video. */
  thumbnail?: string;
  variant?: VariantCombination;
  /** In `productCurrency`. */
  price: number;
  productCurrency: string;
  /** The token that the entry was saved with. */
  currency: string;
  /** Saved for later from the cart, where it may no longer be. */
  isInCart: boolean;
}

export function readWishlistEntry(value: unknown, position: number): WishlistEntry {
  const raw = readRecord(value);
  const variant = readVariantCombination(raw.variant);
  const prices = {
    price: readNumber(raw.price),
    productData: readPartnerData(raw.productData),
    defaultPrice: readNumber(raw.defaultPrice),
  };
  return {
    id: readId(raw.id) ?? `at-${position}`,
    productId: readId(raw.productId),
    bigbuyProductId: readId(raw.bigbuyProductId),
    productName: readText(raw.productName) ?? '',
    storeName: readText(raw.storeName),
    thumbnail: readGallery(raw.gallery)[0]?.url ?? readPictureUrl(raw.image),
    variant,
    price: variant?.price || ownPrice(prices),
    productCurrency: readText(raw.productCurrency) ?? 'EURO',
    currency: readText(raw.currency) ?? defaultCurrency,
    isInCart: Boolean(raw.isInCart),
  };
}

/** The price in the entry's token: "≈ 1,350 vCVQ". Nothing for a free item or an unusable rate. */
export function tokenLine(token: string, { usdc, vcvq }: { usdc: number; vcvq: number }): string | undefined {
  const isUsdc = token.toUpperCase() === 'USDC';
  const amount = isUsdc ? usdc : vcvq;
  if (amount <= 0 || !Number.isFinite(amount)) return undefined;
  return isUsdc ? `≈ ${amount.toFixed(2)} USDC` : `≈ ${wholeVcvq(amount)}`;
}

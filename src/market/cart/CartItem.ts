import { readId, readIfRecord, readNumber, readRecord, readText } from '@/lib/read';
import type { ProductRecord, VariantCombination } from '@/market/product/ProductRecord';
import { readPartnerData, readPictureUrl, readVariantCombination } from '@/market/product/readProductParts';

export interface CartItem {
  id: string;
  cartId?: string;
  productId: string;
  productVariantCombinationId?: string;
  storeId?: string;
  /** As the server sent it. Count and price with `quantityOf`. */
  total_qty?: number;
  /** The token chosen for the item. The currency of its price is the product's. */
  currency?: string;
  shippingType?: string;
  /** Of the wholesale partner. Nobody can keep it on the wishlist. */
  isBigBuy?: boolean;
  product: Pick<
    ProductRecord,
    'name' | 'price' | 'defaultPrice' | 'currency' | 'image' | 'remained' | 'status'
  >;
  productVariantCombination?: VariantCombination;
}

export interface CartRecord {
  cartdata: CartItem[];
  /** False when the cart holds digital goods only. */
  isShipping: boolean;
}

export function readCartItem(value: unknown, position: number): CartItem {
  const raw = readRecord(value);
  const product = readRecord(raw.product);
  // A wholesale listing has its own name, price and picture empty.
  const partner = readPartnerData(product.productData);
  const remained = readNumber(product.remained);
  return {
    id: readId(raw.id) ?? `at-${position}`,
    cartId: readId(raw.cartId),
    productId: readId(raw.productId) ?? '',
    productVariantCombinationId: readId(raw.productVariantCombinationId),
    storeId: readId(raw.storeId) ?? readId(product.storeId),
    total_qty: readNumber(raw.total_qty),
    currency: readText(raw.currency),
    shippingType: readText(raw.shippingType),
    isBigBuy: partner !== undefined,
    product: {
      name: readText(product.name) ?? partner?.name ?? '',
      price: readNumber(product.price) || partner?.retailPrice,
      defaultPrice: readNumber(product.defaultPrice),
      currency: readText(product.currency) ?? 'USD',
      image: readPictureUrl(product.image) ?? partner?.imageData.images[0]?.url,
      // A wholesale listing has no stock of ours.
      remained: partner && !remained ? undefined : remained,
      status: readText(product.status),
    },
    // The line names its variant, which need not hold its own id.
    productVariantCombination: readIfRecord(raw.productVariantCombination, (variant) =>
      readVariantCombination({ id: raw.productVariantCombinationId, ...variant }),
    ),
  };
}

export function readCart(answer: unknown): CartRecord {
  const { cartdata, isShipping } = readRecord(answer);
  return {
    cartdata: Array.isArray(cartdata) ? cartdata.map(readCartItem) : [],
    isShipping: isShipping !== false,
  };
}

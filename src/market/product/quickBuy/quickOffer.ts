import { shopPriceText } from '@/core/format/money/shopPrices';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { askedPrice, coverOf, isOffSale, isSoldByCart } from '@/market/product/productRules';
import { stockLeft } from '@/market/product/variantRules';

const MAX_QUANTITY = 99;

export interface ProductSummary {
  id: string;
  name?: string;
  image?: string;
  price?: number;
  currency?: string;
}

/** What the sheet offers. The opener's summary stands in until the details are there. */
export function quickOffer(summary: ProductSummary, details: ProductRecord | undefined, isDeleted = false) {
  const stock = details && stockLeft(details);
  const asked = details && askedPrice(details);
  const price = asked?.price || summary.price;
  const currency = asked?.currency ?? summary.currency ?? 'USD';
  return {
    stock,
    /** It has variants to choose from, or is not sold by the cart at all. */
    needsPage:
      details !== undefined && (details.productVariantCombination.length > 0 || !isSoldByCart(details)),
    isSoldOut: isDeleted || (details && isOffSale(details)) || (stock !== undefined && stock <= 0),
    limit: stock !== undefined && stock > 0 ? Math.min(stock, MAX_QUANTITY) : MAX_QUANTITY,
    // A post may name its product by the id alone.
    name: summary.name || details?.name,
    picture: summary.image ?? (details && coverOf(details)),
    /** None until somebody tells it: "€0.00" would be an offer. */
    priceText: price === undefined ? undefined : shopPriceText(price, currency),
  };
}

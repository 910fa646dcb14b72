import { parseAmount, toDecimalText } from '@/lib/amount';
import type { Category } from '@/market/catalogue/Category';
import type { ProductReview } from '@/market/product/ProductReview';
import { displayedPrice } from '@/market/product/productRules';
import { hasVariantPrices, hasVariantStock, stockLeft } from '@/market/product/variantRules';
import { availableOf, type ProductDraft } from '@/seller/products/form/ProductDraft';
import type { ProductMedium, SellerProduct } from '@/seller/products/SellerProduct';

/** A product as its form stands, for the page that shows it as buyers will see it. */
export interface ProductPreviewData {
  name: string;
  description: string;
  /** The sale price, as typed. */
  price: string;
  /** The full price, as typed. */
  defaultPrice: string;
  currency: string;
  total: string;
  condition: string;
  category?: Pick<Category, 'name'>;
  storeId?: string;
  store?: { id: string; name: string };
  gallery: ProductMedium[];
  /** Those below are a stored product's only. Null while the server has yet to count the reviews. */
  rating?: number | null;
  reviews?: ProductReview[];
  variantColor?: { color: string }[];
  variantSize?: { size: string }[];
}

interface Context {
  product?: SellerProduct;
  category?: Category;
  store?: { id: string; name: string };
  currency: string;
}

const optionsOf = (values: (string | undefined)[]) => [
  ...new Set(values.filter((value) => value !== undefined)),
];

export function previewOf(
  draft: ProductDraft,
  { product, category, store, currency }: Context,
): ProductPreviewData {
  const { name, description, price, defaultPrice, condition, storeId, gallery } = draft;
  const variants = product?.productVariantCombination ?? [];
  return {
    name,
    description,
    ...(product && hasVariantPrices(product)
      ? { price: '', defaultPrice: toDecimalText(displayedPrice(product)) }
      : { price, defaultPrice }),
    currency,
    total: product && hasVariantStock(product) ? String(stockLeft(product)) : availableOf(draft),
    condition,
    category,
    storeId,
    store: store && { id: store.id, name: store.name },
    gallery,
    rating: product?.rating,
    reviews: product?.reviews,
    variantColor: optionsOf(variants.map(({ colorValue }) => colorValue)).map((color) => ({ color })),
    variantSize: optionsOf(variants.map(({ sizeValue }) => sizeValue)).map((size) => ({ size })),
  };
}

const amountOf = (typed: string) => parseAmount(typed)?.toNumber() ?? 0;

/** What is asked for it, and the full price where it is a reduced one. */
export function pricesOf({ price, defaultPrice }: Pick<ProductPreviewData, 'price' | 'defaultPrice'>) {
  const [sale, full] = [amountOf(price), amountOf(defaultPrice)];
  return sale > 0 ? { main: sale, struck: full } : { main: full };
}

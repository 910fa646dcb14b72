import { compact } from 'es-toolkit';

import { isUnclearPrice, parseAmount, toDecimalText } from '@/lib/amount';
import type { Id } from '@/lib/sameId';
import { type StoreToken, ZIBBO_TOKENS } from '@/market/catalogue/storeTokens';
import { mediaName, type ProductForm } from '@/market/product/ProductForm';
import { hasVariantPrices, hasVariantStock } from '@/market/product/variantRules';
import { mediaOf } from '@/seller/products/resentProduct';
import type { ProductMedium, SellerProduct } from '@/seller/products/SellerProduct';

import type { WeightRange } from './parcelChoices';

/** The form as it stands. Numbers are texts as typed, empty where nothing is. */
export interface ProductDraft extends WeightRange {
  gallery: ProductMedium[];
  name: string;
  description: string;
  brand: string;
  defaultPrice: string;
  /** The sale price. */
  price: string;
  costPerItem: string;
  /** That of the last price typed. `typedCurrencyOf` tells whether it still counts. */
  currency?: string;
  /** All that was ever stocked. The form shows `availableOf`. */
  total: string;
  /** How many of those have left. */
  gone: number;
  sku: string;
  status: string;
  condition: string;
  storeId?: string;
  categoryId?: string;
  /** Of the chosen store. */
  acceptedTokens: readonly StoreToken[];
  isDigital: boolean;
  packageSize: string;
  /** Those tapped, in that order. Only the ones that suit the category count. */
  sizes: string[];
}

const NEW_PRODUCT: ProductDraft = {
  gallery: [],
  name: '',
  description: '',
  brand: '',
  defaultPrice: '',
  price: '',
  costPerItem: '',
  total: '',
  gone: 0,
  sku: '',
  status: '',
  condition: '',
  acceptedTokens: ZIBBO_TOKENS,
  isDigital: false,
  packageSize: '',
  sizes: [],
};

/** A price of 0 means that there is none. */
const amountText = (amount: number | undefined) => (amount ? toDecimalText(amount) : '');

export function startDraft(product: SellerProduct | undefined, teamStoreId?: Id): ProductDraft {
  if (!product)
    return { ...NEW_PRODUCT, storeId: teamStoreId === undefined ? undefined : String(teamStoreId) };
  return {
    ...NEW_PRODUCT,
    gallery: mediaOf(product),
    name: product.name,
    description: product.description ?? '',
    brand: product.brand ?? '',
    defaultPrice: amountText(product.defaultPrice),
    // Quick listings have the full price as both, and a new full price must not leave the old one behind.
    price: product.price === product.defaultPrice ? '' : amountText(product.price),
    costPerItem: amountText(product.costPerItem),
    total: product.total === undefined ? '' : String(product.total),
    gone: (product.total ?? 0) - (product.remained ?? product.total ?? 0),
    sku: product.sku ?? '',
    status: product.status ?? '',
    condition: product.condition ?? '',
    storeId: product.store?.id,
    categoryId: product.categoryId,
    isDigital: ['digital', 'no'].includes(product.shipping?.toLowerCase() ?? ''),
    packageSize: product.packageSize?.toUpperCase() ?? '',
    weightMin: product.weightMin,
    weightMax: product.weightMax || undefined,
  };
}

/** What can still be sold, as a text. */
export const availableOf = ({ total, gone }: ProductDraft) =>
  total && String(Math.max(0, Number(total) - gone));

/** The stock that makes `typed` available. */
export const stockWith = (typed: string, { gone }: ProductDraft): Partial<ProductDraft> => ({
  total: typed && String(Number(typed) + gone),
});

/** Prices stay in the currency in which they were typed, whatever the region's is by then. */
export const typedCurrencyOf = ({ defaultPrice, price, costPerItem, currency }: ProductDraft) =>
  defaultPrice || price || costPerItem ? currency : undefined;

const isPositive = (typed: string) => parseAmount(typed)?.gt(0) ?? false;

export const isAboveFullPrice = ({ price, defaultPrice }: ProductDraft) =>
  parseAmount(price)?.gt(parseAmount(defaultPrice) ?? 0) ?? false;

type Problem = 'needed' | 'unclear' | 'saleTooHigh';

/**
 * What keeps the form from being sent, by field, in the order of the screen. `opened` is the form of a product that is
 * changed. A price that is as it was is clear: those of outside shops come with many digits. Quick listings may go on
 * without a description.
 */
export function problemsOf(draft: ProductDraft, opened?: ProductDraft) {
  const isShipped = !draft.isDigital;
  const needed = (isThere: unknown): Problem | undefined => (isThere ? undefined : 'needed');
  const priceProblem = (name: 'defaultPrice' | 'price' | 'costPerItem', isNeeded = true) =>
    draft[name] !== opened?.[name] && isUnclearPrice(draft[name])
      ? 'unclear'
      : needed(!isNeeded || isPositive(draft[name]));

  return {
    gallery: needed(draft.gallery.length > 0),
    name: needed(draft.name.trim()),
    description: needed(draft.description.trim() || opened?.description === ''),
    defaultPrice: priceProblem('defaultPrice'),
    price: priceProblem('price', false) ?? (isAboveFullPrice(draft) ? 'saleTooHigh' : undefined),
    costPerItem: priceProblem('costPerItem'),
    total: needed(draft.total.trim()),
    sku: needed(draft.sku.trim()),
    storeId: needed(draft.storeId),
    categoryId: needed(draft.categoryId),
    condition: needed(draft.condition),
    status: needed(draft.status),
    packageSize: needed(!isShipped || draft.packageSize),
    weight: needed(!isShipped || draft.weightMax),
  };
}

export const PRICES = ['defaultPrice', 'price'] as const;
const STOCK = ['total'] as const;
export type UncountedField = (typeof PRICES | typeof STOCK)[number];

/** What buyers never get, and the form does not show: an auction has bids, and each size and colour its own figures. */
export function uncountedFields(product: SellerProduct | undefined): UncountedField[] {
  if (!product) return [];
  return [
    ...(product.auction || hasVariantPrices(product) ? PRICES : []),
    ...(hasVariantStock(product) ? STOCK : []),
  ];
}

const sentAmount = (typed: string) => toDecimalText(parseAmount(typed) ?? 0);

/** What an edit makes of the stock: what is sold by now stays sold, and the rest follows a new total. */
export function stockOf(typed: string, latest?: SellerProduct) {
  if (!latest) return { total: typed, sold: 0, remained: typed };
  const { total: before = 0, remained, sold = 0 } = latest;
  const total = Number(typed);
  return {
    total,
    sold,
    remained: remained === undefined ? undefined : Math.max(0, remained + total - before),
  };
}

/** `product` is the one that is changed, as it is by now. Its stored media are kept by their ids. */
export function formOf(draft: ProductDraft, currency: string, product?: SellerProduct): ProductForm {
  const { weightMin, weightMax, brand } = draft;
  const sent = product ? draft.gallery.filter(({ path }) => path) : draft.gallery;
  const keptIds = compact(draft.gallery.map(({ id }) => id)).join(',');

  return {
    name: draft.name,
    description: draft.description,
    price: sentAmount(draft.price),
    defaultPrice: sentAmount(draft.defaultPrice),
    costPerItem: sentAmount(draft.costPerItem),
    currency,
    status: draft.status,
    tax: 0,
    shipping: draft.isDigital ? 'Digital' : 'Yes',
    condition: draft.condition,
    ...stockOf(draft.total, product),
    storeId: draft.storeId,
    categoryId: draft.categoryId,
    // An edit keeps what is left out, so only an empty text takes a brand away.
    brand: brand.trim() || (product?.brand ? '' : undefined),
    sku: draft.sku,
    ...(!draft.isDigital && {
      packageSize: draft.packageSize,
      weightMin,
      weightMax,
      weight: weightMax ?? 0,
      units: '{"weight":"kg"}',
    }),
    ...(product && { variantColorIds: '', variantSizeIds: '', imageIds: keptIds || undefined }),
    images: sent.map(({ path, url, mime = 'image/jpeg' }, index) => ({
      uri: path ?? url,
      type: mime,
      name: mediaName(index, mime),
    })),
  };
}

import { compact } from 'es-toolkit';

import { Product } from '@/core/api/Product';
import { CodedError } from '@/core/http/CodedError';
import type { Query } from '@/lib/queryText';
import { readId, readList, readRecord, readRows, readText } from '@/lib/read';
import { readNewest } from '@/lib/readNewest';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { readProduct } from '@/market/product/readProduct';

/** A picture or video of a product: one that the server keeps, with its `id`, or one just picked. */
export interface ProductMedium {
  id?: string;
  /** "IMAGE", "IMAGES" or "VIDEO". */
  type?: string;
  /** Empty until it was uploaded. */
  url: string;
  altText?: string;
  /** The local file of one just picked. */
  path?: string;
  mime?: string;
}

/** A product as its seller reads it, with what editing it needs. */
export interface SellerProduct extends ProductRecord {
  gallery: ProductMedium[];
  /** Where the marketplace's review stands. */
  verificationStatus?: string;
  country?: string;
  note?: string;
}

function readMedium(value: unknown): ProductMedium | undefined {
  const raw = readRecord(value);
  const url = readText(value) ?? readText(raw.url);
  if (!url) return undefined;
  return {
    id: readId(raw.id),
    type: readText(raw.type),
    url,
    altText: readText(raw.altText),
    mime: readText(raw.mime),
  };
}

export function readSellerProduct(value: unknown): SellerProduct | undefined {
  const product = readProduct(value);
  if (!product) return undefined;
  const raw = readRecord(value);
  return {
    ...product,
    gallery: readList(raw.gallery, readMedium),
    verificationStatus: readText(raw.verificationStatus),
    country: readText(raw.country),
    note: readText(raw.note),
  };
}

/** The products of all the seller's stores, or of the one that `storeId` names. One that is unreadable keeps its place. */
export async function fetchSellerProductRows(query: Query, signal?: AbortSignal) {
  const answer = await Product.sellerProducts(query, signal);
  return readRows(readRecord(answer).items, readSellerProduct);
}

export const fetchSellerProducts = async (query: Query, signal?: AbortSignal) =>
  compact(await fetchSellerProductRows(query, signal));

export async function fetchProduct(
  id: string,
  known?: SellerProduct,
  signal?: AbortSignal,
): Promise<SellerProduct> {
  const answer = await Product.productDetails(id, { action: false }, signal);
  const product = readNewest(known, readSellerProduct)(readRecord(answer).productDetails);
  if (!product) throw new CodedError('PRODUCT_UNREADABLE');
  return product;
}

/** The product with what buyers and other screens have made of it since. Rejects where that cannot be read. */
export async function fetchLatest(known: SellerProduct): Promise<SellerProduct> {
  const latest = await fetchProduct(known.id, known);
  // An edit drops the media whose ids it does not know.
  const hasIds = latest.gallery.length > 0 && latest.gallery.every(({ id }) => id);
  return { ...latest, gallery: hasIds ? latest.gallery : known.gallery };
}

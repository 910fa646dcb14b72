import { readId, readList, readNumber, readRecord, readText } from '@/lib/read';
import { normalizeAcceptedTokens, type StoreToken } from '@/market/catalogue/storeTokens';
import type { GalleryEntry, ProductRecord } from '@/market/product/ProductRecord';
import { readProduct } from '@/market/product/readProduct';
import { readGallery, readPictureUrl } from '@/market/product/readProductParts';

/** A store as searches and the top sellers list it. */
export interface StoreSummary {
  id: string;
  name: string;
  description?: string;
  /** The logo. */
  avatar?: string;
  /** The banner. */
  image?: string;
  productCount?: number;
}

export interface StoreRecord extends StoreSummary {
  images: GalleryEntry[];
  /** The owner. */
  userId?: string;
  acceptedToken: StoreToken[];
  numberOfFollower: number;
  isFollowed: boolean;
  isverifyByAdmin: boolean;
  isDeleted: boolean;
  /** Its products, whatever their status. Lists of stores leave it empty. */
  Product: ProductRecord[];
}

export function readStore(value: unknown): StoreRecord | undefined {
  const raw = readRecord(value);
  const id = readId(raw.id);
  if (!id) return undefined;
  return {
    id,
    name: readText(raw.name) ?? '',
    description: readText(raw.description),
    avatar: readPictureUrl(raw.avatar),
    image: readPictureUrl(raw.image),
    productCount: readNumber(raw.productCount),
    images: readGallery(raw.images),
    userId: readId(raw.userId),
    acceptedToken: normalizeAcceptedTokens(raw.acceptedToken),
    numberOfFollower: readNumber(raw.numberOfFollower) ?? 0,
    isFollowed: raw.isFollowed === true,
    isverifyByAdmin: Boolean(raw.isverifyByAdmin),
    isDeleted: Boolean(raw.isDeleted),
    Product: readList(raw.Product, readProduct),
  };
}

/** A list of stores arrives bare, or under one of three names. */
export function readStores(answer: unknown): StoreRecord[] {
  const { items, data, stores } = readRecord(answer);
  return readList(items ?? data ?? stores ?? answer, readStore);
}

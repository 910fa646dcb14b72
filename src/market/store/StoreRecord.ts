import { requireList } from '@/core/http/requireRecord';
import {
  readBoolean,
  readId,
  readIfRecord,
  readList,
  readNumber,
  readRecord,
  readText,
  readTexts,
} from '@/lib/read';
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

/** Where a store's parcels leave from. */
export interface StoreAddress {
  address: string;
  city: string;
  province: string;
  /** Written as `postalCode`. */
  PostalCode: string;
  countryId?: string;
  country?: string;
}

export interface StoreRecord extends StoreSummary {
  images: GalleryEntry[];
  /** The owner. */
  userId?: string;
  acceptedToken: StoreToken[];
  numberOfFollower: number;
  isFollowed: boolean;
  /** Only a false means that it waits for its review. */
  isverifyByAdmin?: boolean;
  isDeleted: boolean;
  /** "Active", "Invisible" or "Close"; any other one counts as archived. */
  status?: string;
  /** How many products it has. */
  ProductLength: number;
  StoreAddress?: StoreAddress;
  categoryId?: string;
  /** "Dhl" or "Personal". */
  shipping?: string;
  /** Its products, whatever their status. Lists of stores leave it empty. */
  Product: ProductRecord[];
}

/** Whether buyers find it, and what it sells. */
export const isOnMarket = ({ status, isverifyByAdmin }: Pick<StoreRecord, 'status' | 'isverifyByAdmin'>) =>
  status === 'Active' && isverifyByAdmin !== false;

export function readStoreAddress(value: unknown): StoreAddress | undefined {
  return readIfRecord(value, (raw) => ({
    ...readTexts(raw, ['address', 'city', 'province', 'PostalCode']),
    countryId: readId(raw.countryId),
    country: readText(raw.country) ?? readText(readRecord(raw.country).name),
  }));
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
    isverifyByAdmin: readBoolean(raw.isverifyByAdmin),
    isDeleted: Boolean(raw.isDeleted),
    status: readText(raw.status),
    ProductLength: readNumber(raw.ProductLength) ?? 0,
    StoreAddress: readStoreAddress(raw.StoreAddress),
    categoryId: readId(raw.categoryId) ?? readId(readRecord(raw.category).id),
    shipping: readText(raw.shipping),
    Product: readList(raw.Product, readProduct),
  };
}

/** A list of stores arrives bare, or under one of three names. */
function listIn(answer: unknown) {
  const { items, data, stores } = readRecord(answer);
  return items ?? data ?? stores ?? answer;
}

export const readStores = (answer: unknown, read = readStore): StoreRecord[] =>
  readList(listIn(answer), read);

/** For whoever concludes something from a store that is not among them. */
export const requireStores = (answer: unknown, read = readStore): StoreRecord[] =>
  requireList(listIn(answer), read);

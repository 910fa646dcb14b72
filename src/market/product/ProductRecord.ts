import type { Category } from '@/market/catalogue/Category';
import type { StoreToken } from '@/market/catalogue/storeTokens';

import type { Auction } from './auction/Auction';
import type { BookInfo } from './digital/BookInfo';
import type { DigitalFileMeta } from './digital/DigitalFileMeta';
import type { ProductReview } from './ProductReview';

/** A picture, or a video when its address ends in ".mp4". */
export interface GalleryEntry {
  url: string;
}

/** One sellable pairing of a colour and a size. */
export interface VariantCombination {
  id: string;
  /** Missing when the product has no colours; the server writes that as "Not". */
  colorValue?: string;
  sizeValue?: string;
  /** Missing when the product's own price applies. */
  price?: number;
  remained?: number;
  Image?: string;
  productVariantCombinationImage: GalleryEntry[];
}

export interface VariantColor {
  id: string;
  color: string;
  productVariantSize: { id: string; size: string }[];
}

/** What the wholesale partner's catalogue knows of a listing. */
export interface PartnerData {
  id?: string;
  name?: string;
  description?: string;
  retailPrice?: number;
  imageData: { images: GalleryEntry[] };
}

export interface SaleOffer {
  pct: number;
  price: number;
  /** The price before the sale. */
  referencePrice: number;
}

export interface ProductStore {
  id: string;
  name?: string;
  avatar?: string;
  /** Never empty. */
  acceptedToken: StoreToken[];
}

/** A marketplace listing, as every product screen reads it. */
export interface ProductRecord {
  id: string;
  name: string;
  /** May hold HTML. */
  description?: string;
  sku?: string;
  /** "Active" while it is on sale. */
  status?: string;
  condition?: string;
  brand?: string;
  categoryId?: string;
  category?: Category;
  createdAt?: string;

  /** It passed the marketplace's review. Cards draw nothing without it. */
  isverifyByAdmin: boolean;
  isAdvertise: boolean;
  isActiveToday: boolean;
  /** Missing when the server did not look at the member's wishlist. */
  isWishlist?: boolean;

  isBigBuy: boolean;
  bigBuy?: boolean;
  bigbuyProductId?: string;
  productData?: PartnerData;

  /** Present together with `store`. */
  storeId?: string;
  store?: ProductStore;

  /** A reduced price; 0 or missing when the list price applies. Show `displayedPrice`. */
  price?: number;
  defaultPrice?: number;
  costPerItem?: number;
  tax?: number;
  /** Of every price here: euro when it begins with "EUR", else dollars. */
  currency: string;
  blackFriday?: SaleOffer;

  total?: number;
  /** Missing when the stock is not tracked. */
  remained?: number;
  sold?: number;

  /** The first entry is the cover. */
  gallery: GalleryEntry[];
  image?: string;

  productVariantColor: VariantColor[];
  productVariantCombination: VariantCombination[];
  /** The combination that a list preselects. */
  productVariantCombinationId?: string;

  /** "Digital" or "No", in any letter case, when nothing ships. */
  shipping?: string;
  weight?: number;
  width?: number;
  height?: number;
  length?: number;
  units?: Partial<Record<'weight' | 'length' | 'width' | 'height', string>>;
  packageSize?: string;
  weightMin?: number;
  weightMax?: number;

  digitalFile?: DigitalFileMeta;
  bookInfo?: BookInfo;
  auction?: Auction;
  reviews: ProductReview[];
  rating?: number;
}

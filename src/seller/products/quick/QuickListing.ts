import { isUnclearPrice, parsePrice, toDecimalText } from '@/lib/amount';
import { mediaName, type ProductForm } from '@/market/product/ProductForm';
import { isOnMarket, type StoreRecord } from '@/market/store/StoreRecord';
import type { ProductMedium } from '@/seller/products/SellerProduct';

export interface QuickListing {
  photos: ProductMedium[];
  name: string;
  price: string;
  description: string;
  categoryId?: string;
  isAuction: boolean;
  durationDays: string;
  buyNowPrice: string;
}

export const NEW_LISTING: QuickListing = {
  photos: [],
  name: '',
  price: '',
  description: '',
  isAuction: false,
  durationDays: '7',
  buyNowPrice: '',
};

/** Whether everything is there. What a price means is told when it is to be published. */
export const isFilled = ({ name, photos, price, categoryId }: QuickListing) =>
  Boolean(name.trim() && photos.length > 0 && categoryId) &&
  (isUnclearPrice(price) || Boolean(parsePrice(price)?.gt(0)));

/** The texts for what is wrong with the prices. Without auctions nothing of theirs counts. */
export function priceProblems({ price, buyNowPrice, isAuction }: QuickListing, hasAuctions: boolean) {
  const least = parsePrice(price) ?? 0;
  const wantsBuyNow = hasAuctions && isAuction && buyNowPrice !== '';
  const buyNowProblem = isUnclearPrice(buyNowPrice) ? 'priceUnclear' : 'buyNowTooLow';
  return {
    price: isUnclearPrice(price) ? 'priceUnclear' : undefined,
    buyNowPrice: wantsBuyNow && !parsePrice(buyNowPrice)?.gt(least) ? buyNowProblem : undefined,
  } as const;
}

/** The first store that buyers find, and rather one whose parcels have a place to leave from. */
export function listingStore(stores: readonly StoreRecord[]): StoreRecord | undefined {
  const open = stores.filter(isOnMarket);
  return open.find(({ StoreAddress }) => StoreAddress) ?? open[0] ?? stores[0];
}

interface Terms {
  storeId?: string;
  hasAuctions: boolean;
}

/** Everything that the short form does not ask is filled in. Without a store it is a personal listing. */
export function quickForm(listing: QuickListing, { storeId, hasAuctions }: Terms): ProductForm {
  const price = toDecimalText(parsePrice(listing.price) ?? 0);
  const buyNowPrice = listing.buyNowPrice ? toDecimalText(parsePrice(listing.buyNowPrice) ?? 0) : undefined;
  return {
    name: listing.name.trim(),
    description: listing.description.trim(),
    price,
    defaultPrice: price,
    costPerItem: price,
    currency: 'EURO',
    ...(hasAuctions &&
      listing.isAuction && {
        isAuction: 'true',
        startPrice: price,
        auctionDurationDays: listing.durationDays,
        buyNowPrice,
      }),
    status: 'Active',
    quickListing: 'true',
    condition: 'New',
    sku: 'CVQ-',
    total: '1',
    remained: '1',
    sold: 0,
    tax: 0,
    shipping: 'Yes',
    ...(storeId ? { storeId } : { personalListing: 'true' }),
    categoryId: listing.categoryId,
    packageSize: 'S',
    weightMax: 1,
    weight: 1,
    units: '{"weight":"kg"}',
    images: listing.photos.map(({ path, url, mime = 'image/jpeg' }, index) => ({
      uri: path ?? url,
      type: mime,
      name: mediaName(index, mime),
    })),
  };
}

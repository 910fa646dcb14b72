/*
 * Turns an untyped server answer into a ProductRecord, field by field, so that screens can rely on
 * its shape. readProduct is the centre: it turns away a value without an id, then gathers the
 * store, the parcel measures and the nested parts from their own readers into one record.
 * readProductItems hands it to readList for a whole answer. Nothing here waits or keeps state
 * between calls.
 */
import {
  readBoolean,
  readId,
  readList,
  readNumber,
  readRecord,
  readText,
  type UnknownRecord,
} from '@/lib/read';
import { readCategory } from '@/market/catalogue/Category';
import { readCondition } from '@/market/catalogue/conditions';
import { normalizeAcceptedTokens } from '@/market/catalogue/storeTokens';

import { readAuction } from './auction/Auction';
import { normBookInfo } from './digital/BookInfo';
import { readDigitalFile } from './digital/DigitalFileMeta';
import type { ProductRecord, ProductStore } from './ProductRecord';
import { readReview } from './ProductReview';
import {
  readGallery,
  readPartnerData,
  readPictureUrl,
  readSaleOffer,
  readVariantColor,
  readVariantCombination,
} from './readProductParts';

/** Some lists name the store only by `storeId`, others only embed it. */
function readStoreLink(raw: UnknownRecord): ProductStore | undefined {
  const store = readRecord(raw.store);
  // The id of the embedded store wins, and `storeId` counts only where that gives none. With
  // neither there is no store at all, and the product's own `storeId` stays undefined too.
  const id = readId(store.id) ?? readId(raw.storeId);
  if (!id) return undefined;
  return {
    id,
    name: readText(store.name),
    avatar: readText(store.avatar),
    acceptedToken: normalizeAcceptedTokens(store.acceptedToken),
  };
}

/**
 * The result is spread into the product, so its keys share one level with `price` and the rest. A
 * key added here replaces one of the same name written above the spread, and loses to one written
 * below it.
 */
function readParcel(raw: UnknownRecord) {
  const units = readRecord(raw.units);
  return {
    shipping: readText(raw.shipping),
    weight: readNumber(raw.weight),
    width: readNumber(raw.width),
    height: readNumber(raw.height),
    length: readNumber(raw.length),
    units: {
      weight: readText(units.weight),
      length: readText(units.length),
      width: readText(units.width),
      height: readText(units.height),
    },
    packageSize: readText(raw.packageSize),
    weightMin: readNumber(raw.weightMin),
    weightMax: readNumber(raw.weightMax),
  };
}

export function readProduct(value: unknown): ProductRecord | undefined {
  const raw = readRecord(value);
  const id = readId(raw.id);
  if (!id) return undefined;
  // Read ahead of the record, since the product's name may have to come from it.
  const productData = readPartnerData(raw.productData);
  const store = readStoreLink(raw);

  // The name ends in '', so it is a string even when nothing names the product: { id: 5, title:
  // 'Flask' } gives 'Flask', and { id: 5 } gives ''. The flags differ in strictness: `isAdvertise`
  // and `isActiveToday` need a literal true, so a 1 gives false, while `isverifyByAdmin` and
  // `isBigBuy` take whatever is truthy, so a 1 gives true.
  return {
    id,
    name: readText(raw.name) ?? readText(raw.title) ?? productData?.name ?? '',
    description: readText(raw.description),
    sku: readText(raw.sku),
    status: readText(raw.status),
    condition: readCondition(raw.condition),
    brand: readText(raw.brand),
    categoryId: readId(raw.categoryId),
    category: readCategory(raw.category),
    createdAt: readText(raw.createdAt),
    isverifyByAdmin: Boolean(raw.isverifyByAdmin),
    isAdvertise: raw.isAdvertise === true,
    isActiveToday: raw.isActiveToday === true,
    isWishlist: readBoolean(raw.isWishlist),
    isBigBuy: Boolean(raw.isBigBuy),
    bigBuy: readBoolean(raw.bigBuy),
    bigbuyProductId: readId(raw.bigbuyProductId),
    productData,
    storeId: store?.id,
    store,
    price: readNumber(raw.price),
    defaultPrice: readNumber(raw.defaultPrice),
    costPerItem: readNumber(raw.costPerItem),
    tax: readNumber(raw.tax),
    currency: readText(raw.currency) ?? 'USD',
    blackFriday: readSaleOffer(raw.blackFriday),
    total: readNumber(raw.total),
    remained: readNumber(raw.remained),
    sold: readNumber(raw.sold),
    gallery: readGallery(raw.gallery),
    image: readPictureUrl(raw.image) ?? readText(raw.imageUrl),
    productVariantColor: readList(raw.productVariantColor, readVariantColor),
    productVariantCombination: readList(raw.productVariantCombination, readVariantCombination),
    productVariantCombinationId: readId(raw.productVariantCombinationId),
    ...readParcel(raw),
    digitalFile: readDigitalFile(raw.digitalFile),
    bookInfo: normBookInfo(raw.bookInfo) ?? undefined,
    auction: readAuction(raw.auction),
    reviews: readList(raw.reviews, readReview),
    rating: readNumber(raw.rating),
  };
}

/** The `items` of a list or search answer. */
export const readProductItems = (answer: unknown) => readList(readRecord(answer).items, readProduct);

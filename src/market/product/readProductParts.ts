/*
 * Readers for the nested parts of a product, shared by the product reader and the wishlist entry.
 * Variants, colours and sizes are told apart by their id, so one without it gives undefined.
 * Partner data and sale offers need only be a record, and their missing fields stay undefined or
 * become 0.
 */
import { isRecord, readId, readList, readNumber, readRecord, readText } from '@/lib/read';

import type { GalleryEntry, PartnerData, SaleOffer, VariantColor, VariantCombination } from './ProductRecord';

/** A picture arrives as its address or as a record that holds it. */
export const readPictureUrl = (value: unknown) => readText(value) ?? readText(readRecord(value).url);

/**
 * Both forms of a picture end in one shape: ['/a.jpg', { url: '/b.jpg' }] gives [{ url: '/a.jpg'
 * }, { url: '/b.jpg' }].
 */
export function readGallery(value: unknown): GalleryEntry[] {
  return readList(value, readPictureUrl).map((url) => ({ url }));
}

/**
 * The exact text 'Not' means that the variant lacks this dimension. With colorValue 'Not' and
 * sizeValue 'M' only the size remains, so no colour called "Not" is offered.
 */
const readDimension = (value: unknown) => (value === 'Not' ? undefined : readId(value));

export function readVariantCombination(value: unknown): VariantCombination | undefined {
  const raw = readRecord(value);
  const id = readId(raw.id);
  if (!id) return undefined;
  return {
    id,
    colorValue: readDimension(raw.colorValue),
    sizeValue: readDimension(raw.sizeValue),
    price: readNumber(raw.price),
    remained: readNumber(raw.remained),
    Image: readPictureUrl(raw.Image),
    productVariantCombinationImage: readGallery(raw.productVariantCombinationImage),
  };
}

function readVariantSize(value: unknown) {
  const raw = readRecord(value);
  const id = readId(raw.id);
  return id ? { id, size: readId(raw.size) ?? '' } : undefined;
}

export function readVariantColor(value: unknown): VariantColor | undefined {
  const raw = readRecord(value);
  const id = readId(raw.id);
  if (!id) return undefined;
  return {
    id,
    color: readText(raw.color) ?? '',
    productVariantSize: readList(raw.productVariantSize, readVariantSize),
  };
}

export function readPartnerData(raw: unknown): PartnerData | undefined {
  if (!isRecord(raw)) return undefined;
  return {
    id: readId(raw.id),
    name: readText(raw.name),
    description: readText(raw.description),
    retailPrice: readNumber(raw.retailPrice),
    imageData: { images: readGallery(readRecord(raw.imageData).images) },
  };
}

export function readSaleOffer(raw: unknown): SaleOffer | undefined {
  // Undefined means no offer, which differs from an offer with gaps: { pct: 20 } gives pct 20 with
  // price and referencePrice 0.
  if (!isRecord(raw)) return undefined;
  return {
    pct: readNumber(raw.pct) ?? 0,
    price: readNumber(raw.price) ?? 0,
    referencePrice: readNumber(raw.referencePrice) ?? 0,
  };
}

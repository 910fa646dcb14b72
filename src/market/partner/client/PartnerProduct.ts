import { isRecord, readId, readList, readNumber, readRecord, readText } from '@/lib/read';

import { type PartnerPrice, readPartnerPrice } from './partnerPrices';

/** A product as a search finds it. */
export interface PartnerHit extends PartnerPrice {
  id: string;
  title: string;
  image: string;
  shopName: string;
  /** `value` is 0 without a rating. */
  rating: { value: number; count: number };
}

export interface PartnerSearchPage {
  items: PartnerHit[];
  total?: number;
  /** The marketplace's own store that stands for the outside shops. */
  storeId?: string;
  /** Asks for the next page; null at the end. */
  cursor: string | null;
}

export interface PartnerChoice {
  label: string;
  available: boolean;
  exists: boolean;
}

export interface PartnerOption {
  name: string;
  values: string[];
  /** What can still be bought beside the other chosen values. Empty when the server does not say. */
  choices: PartnerChoice[];
}

export interface SelectedOption {
  name: string;
  value: string;
}

export interface PartnerVariant extends PartnerPrice {
  id: string;
  image: string;
}

export interface PartnerProduct {
  id: string;
  title: string;
  media: string[];
  options: PartnerOption[];
  /** The one that matches the chosen options. */
  variant?: PartnerVariant;
  shopName: string;
  /** On the shop's own site. */
  url: string;
  description: string;
  features: string[];
}

const readShopName = ({ shop }: Record<string, unknown>) => readText(readRecord(shop).name) ?? '';

export function readPartnerHit(value: unknown): PartnerHit | undefined {
  const raw = readRecord(value);
  const id = readId(raw.id);
  if (!id) return undefined;
  const rating = readRecord(raw.rating);
  return {
    ...readPartnerPrice(raw),
    id,
    title: readText(raw.title) ?? '',
    image: readText(raw.image) ?? '',
    shopName: readShopName(raw),
    rating: { value: readNumber(rating.value) ?? 0, count: readNumber(rating.count) ?? 0 },
  };
}

function readOption(value: unknown): PartnerOption | undefined {
  const raw = readRecord(value);
  const name = readText(raw.name);
  if (!name) return undefined;
  return {
    name,
    values: readList(raw.values, readId),
    choices: readList(raw.choices, (choice) => {
      const { label, available, exists } = readRecord(choice);
      const text = readId(label);
      return text ? { label: text, available: available !== false, exists: exists !== false } : undefined;
    }),
  };
}

function readVariant(value: unknown): PartnerVariant | undefined {
  const raw = readRecord(value);
  const id = readId(raw.id);
  return id ? { ...readPartnerPrice(raw), id, image: readText(raw.image) ?? '' } : undefined;
}

export function readPartnerProduct(value: unknown): PartnerProduct | undefined {
  if (!isRecord(value)) return undefined;
  const id = readId(value.id);
  if (!id) return undefined;
  return {
    id,
    title: readText(value.title) ?? '',
    media: readList(value.media, readText),
    options: readList(value.options, readOption),
    variant: readVariant(value.variant),
    shopName: readShopName(value),
    url: readText(value.url) ?? '',
    description: readText(value.description) ?? '',
    features: readList(value.features, readText),
  };
}

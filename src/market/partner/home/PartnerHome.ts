/*
 * Defines the shape of the home's data and turns an unknown response body into it. normalizeHome
 * finds the right record in the body and reads its cards and rows; these read their sections, and
 * the sections their items. Optional texts fall back to an empty string, an entry without its
 * required fields yields undefined, and a home without sections yields null.
 */
import { isRecord, readId, readList, readNumber, readOneOf, readText, type UnknownRecord } from '@/lib/read';
import { type PartnerPrice, readPartnerPrice } from '@/market/partner/client/partnerPrices';

/** A product of the outside shops ("explore"), or one of the marketplace's own ("zibbo"). */
export interface PartnerHomeItem extends PartnerPrice {
  id: string;
  source: 'explore' | 'zibbo';
  zibboProductId?: string;
  title: string;
  image: string;
  /** Before the discount. */
  listPrice?: number;
  displayListPrice?: number;
  discountPct: number;
}

export interface PartnerHomeSection {
  key: string;
  title: string;
  subtitle: string;
  /** The text of the card's link. */
  cta: string;
  /** What "see all" searches for. Without it there is no such link. */
  seeAllQuery: string;
  items: PartnerHomeItem[];
}

export interface PartnerHomeCard extends PartnerHomeSection {
  layout: 'hero' | 'grid4' | 'single';
}

/** What the outside shops offer in one country. */
export interface PartnerHome {
  /** The marketplace's own store that stands for them. */
  storeId?: string;
  showDiscount: boolean;
  campaign?: { title: string; subtitle: string };
  cards: PartnerHomeCard[];
  rows: PartnerHomeSection[];
}

function readItem(value: unknown): PartnerHomeItem | undefined {
  if (!isRecord(value)) return undefined;
  const id = readText(value.id);
  const source = readOneOf(value.source, ['explore', 'zibbo'] as const);
  // Both are required: the source decides how a press is handled, and the id says what it opens.
  if (!id || !source) return undefined;
  // The price fields are spread first, so the fields named after them win.
  return {
    ...readPartnerPrice(value),
    id,
    source,
    zibboProductId: readId(value.zibboProductId),
    title: readText(value.title) ?? '',
    image: readText(value.image) ?? '',
    listPrice: readNumber(value.listPrice),
    displayListPrice: readNumber(value.displayListPrice),
    discountPct: readNumber(value.discountPct) ?? 0,
  };
}

function readSection(value: unknown): PartnerHomeSection | undefined {
  // For key and title only the type is checked, so an empty title passes.
  if (!isRecord(value) || typeof value.key !== 'string' || typeof value.title !== 'string') return undefined;
  const items = readList(value.items, readItem);
  // A section without a readable item counts as absent, so no card or row with a bare title is
  // drawn.
  if (items.length === 0) return undefined;
  return {
    key: value.key,
    title: value.title,
    subtitle: readText(value.subtitle) ?? '',
    cta: readText(value.cta) ?? '',
    seeAllQuery: readText(value.seeAllQuery) ?? '',
    items,
  };
}

function readCard(value: unknown): PartnerHomeCard | undefined {
  const section = readSection(value);
  const { layout } = value as UnknownRecord;
  // An unknown or absent layout becomes hero, which needs no more than one item.
  return section && { ...section, layout: readOneOf(layout, ['grid4', 'single'] as const) ?? 'hero' };
}

/** Null when there is nothing to show in this country. */
export function normalizeHome(body: unknown): PartnerHome | null {
  const inner = isRecord(body) ? body.data : undefined;
  // The home may be the body itself or stand one level down under data. {data: {enabled: true,
  // rows: [...]}} is read from data; where data has no filled cards or rows and no enabled, the
  // body itself is taken as the home.
  const isHome = isRecord(inner) && (inner.cards || inner.rows || 'enabled' in inner);
  const raw = isHome ? inner : body;
  // Nothing but the boolean true counts: 1 or "true" gives null.
  if (!isRecord(raw) || raw.enabled !== true) return null;

  const cards = readList(raw.cards, readCard);
  const rows = readList(raw.rows, readSection);
  if (cards.length === 0 && rows.length === 0) return null;
  const campaign = isRecord(raw.campaign) ? raw.campaign : {};
  // The campaign hangs on its title; without one the subtitle is dropped too.
  const title = readText(campaign.title);
  return {
    storeId: readId(raw.storeId),
    showDiscount: raw.showDiscount === true,
    campaign: title ? { title, subtitle: readText(campaign.subtitle) ?? '' } : undefined,
    cards,
    rows,
  };
}

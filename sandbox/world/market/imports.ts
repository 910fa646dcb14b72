import { createState } from '../../kit/state.ts';
import { CATEGORIES } from './categories.ts';
import type { Listing } from './Listing.ts';
import { addListing } from './listingChanges.ts';
import { storedMedium } from './listingMedia.ts';
import type { FeedRow } from './outsideShops.ts';
import { listings } from './products.ts';

/** Which connection a listing came through, and what it is called over there. */
interface Import {
  connectionId: number;
  listingId: number;
  /** The same product of the same source, also after a new connection. */
  sourceKey: string;
  siteCategory: string;
}

/** Terra Ceramics has had two of its own from its shop since the beginning. */
const imports = createState((): Import[] => [
  { connectionId: 1, listingId: 542, sourceKey: 'terra.example 542', siteCategory: 'Cups' },
  { connectionId: 1, listingId: 561, sourceKey: 'terra.example 561', siteCategory: 'Vases' },
]);

const listingOf = ({ listingId }: Import) => listings().find(({ id }) => id === listingId);

export const importedThrough = (connectionId: number) =>
  imports().flatMap((entry) => {
    const listing = entry.connectionId === connectionId && listingOf(entry);
    return listing ? [{ ...entry, listing }] : [];
  });

export function hideImported(connectionId: number): number {
  const shown = importedThrough(connectionId).filter(({ listing }) => listing.status === 'Active');
  for (const { listing } of shown) listing.status = 'Archived';
  return shown.length;
}

const EUROS_PER_POUND = 1.15;

/** By the site's own name for it. */
export type CategoryMatches = Record<string, number | null>;

/** The category that a site's category of this name goes to. */
export function categoryFor(siteCategory: string, matches: CategoryMatches) {
  const chosen = CATEGORIES.find(({ id }) => id === matches[siteCategory]);
  const alike = CATEGORIES.find(({ name }) => name.toLowerCase() === siteCategory.toLowerCase());
  return chosen ?? alike ?? { id: 1, name: 'Home' as const };
}

interface Source {
  connectionId: number;
  storeId: number;
  /** The site's host, or what stands for a file. */
  origin: string;
  currency: string;
  matches: CategoryMatches;
}

function contentOf(row: FeedRow, price: number, source: Source) {
  const currency = row.currency ?? source.currency;
  const rate = currency === 'GBP' ? EUROS_PER_POUND : 1;
  const category = categoryFor(row.category ?? '', source.matches);
  const stock = Number(row.stock ?? 1);
  return {
    name: row.title ?? '',
    description: row.description ?? '',
    defaultPrice: price * rate,
    price: Number(row.sale_price ?? 0) * rate,
    currency: currency === 'USD' ? 'USD' : 'EURO',
    categoryId: category.id,
    category,
    brand: row.brand,
    remained: stock,
    total: stock,
    status: 'Active',
  } satisfies Partial<Listing>;
}

export interface FailedProduct {
  id: string;
  name: string;
  code: string;
  message: string;
}

/** Puts a source's products on sale in a store, or brings those that are there up to date. */
export function importRows(rows: FeedRow[], source: Source) {
  const stats = { total: rows.length, created: 0, updated: 0, hidden: 0, errors: 0, skipped: 0 };
  const failed: FailedProduct[] = [];

  for (const row of rows) {
    const price = Number.parseFloat(row.price ?? '');
    if (!row.id || !row.title || !(price > 0)) {
      failed.push({
        id: row.id || String(failed.length),
        name: row.title ?? '',
        code: 'PRODUCT_INVALID',
        message: 'PRODUCT_INVALID',
      });
      continue;
    }
    const sourceKey = `${source.origin} ${row.id}`;
    const known = imports().find(
      (entry) => entry.sourceKey === sourceKey && listingOf(entry)?.storeId === source.storeId,
    );
    const content = contentOf(row, price, source);
    const origin = { connectionId: source.connectionId, siteCategory: row.category ?? '' };
    if (known) {
      Object.assign(listingOf(known) ?? {}, content);
      Object.assign(known, origin);
      stats.updated++;
    } else {
      const listing = addListing({
        ...content,
        storeId: source.storeId,
        sku: row.sku ?? '',
        condition: 'New',
        shipping: 'Yes',
        packageSize: 'S',
        weightMax: 1,
        gallery: row.image ? [storedMedium(row.image)] : [],
        isverifyByAdmin: true,
      });
      imports().push({ ...origin, listingId: listing.id, sourceKey });
      stats.created++;
    }
  }
  return { stats: { ...stats, errors: failed.length }, failed };
}

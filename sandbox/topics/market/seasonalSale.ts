/*
 * Runs the seasonal sale from enrolment to its end. A manager enters a product, the entry waits as
 * PENDING, and an approval turns it into an offer with lowered prices on the listing itself. The
 * usual prices are kept aside, and endOffer puts them back on withdrawal, on a new decision or
 * when the sale is over. Code that needs the state of the sale goes through event(), which also
 * closes it once its time has passed.
 */
import type { SaleEntry } from '@/market/home/sale/SaleEntry';
import type { SaleEvent } from '@/market/home/sale/SaleEvent';

import { found, refuse } from '../../kit/refuse.ts';
import { control, market } from '../../kit/routes.ts';
import { createState, later } from '../../kit/state.ts';
import { ago, fromNow, hasPassed, now } from '../../kit/time.ts';
import { showWaiting } from '../../kit/waiting.ts';
import type { Listing } from '../../world/market/Listing.ts';
import { activeListings, getListing, listings, priceOf, productsFor } from '../../world/market/products.ts';
import { getStore } from '../../world/market/stores.ts';
import { mayIn } from '../../world/market/storeTeams.ts';

const SALE_DAYS = 4;

/** Black Friday is today, and Cyber Monday still to come. */
const stored = createState((): SaleEvent => {
  // The prices go back also where nobody asks for the sale.
  later(SALE_DAYS * 86_400_000, event);
  // The first special day began 10 hours ago and has 14 left, a full day. Enrolment closes in 2
  // days, before the second one starts on day 3.
  return {
    status: 'live',
    endsAt: fromNow({ days: SALE_DAYS }),
    specialDays: [
      { key: 'blackfriday', startsAt: ago({ hours: 10 }), endsAt: fromNow({ hours: 14 }) },
      { key: 'cybermonday', startsAt: fromNow({ days: 3 }), endsAt: fromNow({ days: 4 }) },
    ],
    minDiscountPct: 10,
    maxDiscountPct: 70,
    enrollOpensAt: ago({ days: 40 }),
    enrollClosesAt: fromNow({ days: 2 }),
  };
});

/** The sale ends by itself, and its offers with it. */
function event() {
  const sale = stored();
  // Only the first call after the end gets past this line and takes back the offers. Later calls
  // find the status already ended.
  if (sale.status === 'ended' || !hasPassed(sale.endsAt)) return sale;
  sale.status = 'ended';
  listings().forEach(endOffer);
  return sale;
}

/** By product id. The seeded sale items are approved and running. */
const entries = createState(
  () =>
    new Map(
      listings().flatMap(({ id, blackFriday: offer }): [number, SaleEntry][] =>
        offer
          ? [
              [
                id,
                {
                  ...newEntry(id, offer.referencePrice, offer.pct, 'event'),
                  status: 'APPROVED',
                  canWithdraw: false,
                },
              ],
            ]
          : [],
      ),
    ),
);

/**
 * The price times the remaining percent is an amount in cents, which is rounded before the
 * division: 19.99 at 30 percent gives 1399.3, then 1399, then 13.99.
 */
const reduced = (price: number, discountPct: number) => Math.round(price * (100 - discountPct)) / 100;

/**
 * The entry takes the product's id, as a product has one entry at a time. The seeded entries
 * override the status and the right to withdraw.
 */
function newEntry(productId: number, referencePrice: number, discountPct: number, scope: string): SaleEntry {
  const salePrice = reduced(referencePrice, discountPct);
  return {
    id: String(productId),
    status: 'PENDING',
    discountPct,
    scope,
    referencePrice,
    salePrice,
    canWithdraw: true,
  };
}

/** Whether the event keeps the product's price from going up. */
export const holdsPrice = ({ id }: Listing) =>
  ['PENDING', 'APPROVED'].includes(entries().get(id)?.status ?? '') && event().status !== 'ended';

const eventAnswer = () => ({ active: event().status !== 'ended', event: event() });
/**
 * The times are compared as text, which works as long as both are written in the same sortable
 * format.
 */
const isEnrollOpen = () => (event().enrollClosesAt ?? '') > now();
const isEligible = (listing: Listing) =>
  listing.status === 'Active' && listing.isverifyByAdmin && !listing.auction && priceOf(listing) > 0;
const isManagedBy = (memberId: number, { storeId }: Listing) =>
  mayIn(memberId, getStore(storeId), 'products');
/**
 * A day counts as started even after it has ended. A key that is no special day, such as the scope
 * event, never counts as started.
 */
const hasStarted = (key: string) =>
  event().specialDays.some((day) => day.key === key && day.startsAt <= now());

function managedListing(memberId: number, productId: number | string) {
  const listing = getListing(productId);
  return isManagedBy(memberId, listing) ? listing : refuse(403, 'NOT_STORE_MANAGER');
}

market.get('black-friday/event', () => ({ data: eventAnswer() }));

market.get('black-friday/showcase', ({ me, query }) => {
  const day = query.optional.text('day');
  const categoryId = query.optional.number('categoryId');
  // A day that is still to come shows no offers yet.
  const offers = activeListings().filter(({ blackFriday }) => blackFriday && (!day || hasStarted(day)));
  // Counted before the category filter, so the other categories keep their numbers when one is
  // chosen.
  const categories = [...Map.groupBy(offers, (offer) => offer.categoryId)].map(([id, members]) => ({
    id,
    name: members[0]?.category?.name,
    count: members.length,
  }));
  const items = offers
    .filter((offer) => !categoryId || offer.categoryId === categoryId)
    .slice(0, query.number('limit'));
  return { data: { ...eventAnswer(), categories, items: productsFor(me.id, items) } };
});

// Lists each product the member manages, also those that cannot enter, with the flag and the
// current entry side by side.
market.get('black-friday/seller', ({ me }) => ({
  data: {
    event: event(),
    enrollOpen: isEnrollOpen(),
    products: listings()
      .filter((listing) => isManagedBy(me.id, listing))
      .map((listing) => ({
        id: listing.id,
        name: listing.name,
        image: (listing.productData?.imageData.images ?? listing.gallery).map(({ url }) => url),
        price: priceOf(listing),
        currency: listing.currency,
        eligible: isEligible(listing),
        entry: entries().get(listing.id) ?? null,
      })),
  },
}));

market.post('black-friday/seller/entries', ({ me, body }) => {
  const listing = managedListing(me.id, body.number('productId'));
  const discountPct = body.number('discountPct');
  const scope = body.text('scope');
  if (!isEnrollOpen()) refuse(400, 'BF_ENROLL_CLOSED');
  if (!isEligible(listing)) refuse(400, 'BF_PRODUCT_NOT_ELIGIBLE');
  if (discountPct < event().minDiscountPct || discountPct > event().maxDiscountPct)
    refuse(400, 'BF_DISCOUNT_RANGE');
  if (hasStarted(scope)) refuse(400, 'BF_SCOPE_STARTED');
  // Only an approved entry blocks a new one. A pending, rejected or withdrawn entry is replaced
  // below.
  if (entries().get(listing.id)?.status === 'APPROVED') refuse(409, 'BF_ALREADY_APPROVED');

  // A variant without a price of its own, or with 0, sells at the product's price.
  const asked = listing.productVariantCombination.map(({ price }) => price || priceOf(listing));
  // The cheapest variant sets the reference: variants at 40 and 55 give 40. The check for an empty
  // list matters, because Math.min without arguments gives Infinity.
  const reference = asked.length > 0 ? Math.min(...asked) : priceOf(listing);
  const entry = newEntry(listing.id, reference, discountPct, scope);
  entries().set(listing.id, entry);
  return { data: entry };
});

/** What each product on offer cost before, and each of its sizes and colours, by their ids. */
const usualPrices = createState(() => new Map<number, number | undefined>());

function endOffer(listing: Listing) {
  // Makes the call harmless for a listing without an offer, so callers need not check first.
  if (!listing.blackFriday) return;
  // A product with no price on record, such as a seeded offer, is left with an undefined price,
  // while a variant with no record keeps the price it has.
  Object.assign(listing, { price: usualPrices().get(listing.id), blackFriday: undefined });
  for (const variant of listing.productVariantCombination)
    if (usualPrices().has(variant.id)) variant.price = usualPrices().get(variant.id);
}

market.delete('black-friday/seller/entries/:id', ({ me, params }) => {
  const listing = managedListing(me.id, params.id);
  const entry = found(entries().get(listing.id));
  if (!entry.canWithdraw) refuse(409, 'BF_WITHDRAW_LOCKED');
  // A pending entry has no offer yet, so this changes prices only for an approved one.
  endOffer(listing);
  // The entry stays in the map as withdrawn. It no longer holds the price, and the manager may
  // enter the product again.
  return { data: Object.assign(entry, { status: 'WITHDRAWN', canWithdraw: false }) };
});

/** An approved entry becomes the offer that buyers see. */
function decide(listing: Listing, status: string, reason?: string) {
  const entry = found(entries().get(listing.id));
  Object.assign(entry, { status, reason, canWithdraw: status === 'PENDING' || status === 'APPROVED' });
  const { discountPct: pct, salePrice: price, referencePrice } = entry;
  // Has to come before the prices are recorded. A second approval would otherwise store the
  // reduced prices as the usual ones and reduce them again.
  endOffer(listing);
  if (status === 'APPROVED') {
    // Recorded before the next step overwrites it, and as the raw price, so that a product without
    // one gets none back.
    usualPrices().set(listing.id, listing.price);
    // The listing's price falls from its own price, but the offer shows the entry's figures. With
    // a product at 60, variants at 40 and 55 and 25 percent off, the listing costs 45 and the
    // offer says 30, down from 40.
    Object.assign(listing, {
      price: reduced(priceOf(listing), pct),
      blackFriday: { pct, price, referencePrice },
    });
    for (const variant of listing.productVariantCombination) {
      usualPrices().set(variant.id, variant.price);
      // A variant without a price, or with 0, is left alone, as it follows the product's price.
      variant.price &&= reduced(variant.price, pct);
    }
  }
  return entry;
}

// The decision is offered to the store's own managers, and only while the entry is pending. Either
// answer changes the status, so the action then disappears.
showWaiting((me) =>
  listings()
    .filter((listing) => isManagedBy(me.id, listing) && entries().get(listing.id)?.status === 'PENDING')
    .map((listing) => ({
      title: `Sale entry of ${listing.name}`,
      answers: {
        'Approve the entry': () => decide(listing, 'APPROVED'),
        'Reject the entry': () => decide(listing, 'REJECTED', 'The picture does not show the product.'),
      },
    })),
);

// Replaces members of the event, such as `status` or `enrollClosesAt`.
control.post('black-friday/event', ({ body }) => Object.assign(event(), body.raw));

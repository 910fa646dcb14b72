/*
 * Creates, changes and deletes products, and holds the review switch that decides whether a saved
 * one must wait for approval. New and changed products share one form reader and one SKU check,
 * then differ in how they treat pictures, missing fields and followers. Routes check rights and
 * the form before they store media or touch a listing. Approval goes through a waiting item, which
 * sets the same two fields that the form reader fills.
 */
import { pickBy, uniq } from 'es-toolkit';

import type { Fields } from '../../kit/fields.ts';
import { matches } from '../../kit/paging.ts';
import { found, refuse } from '../../kit/refuse.ts';
import { control, market } from '../../kit/routes.ts';
import { createState } from '../../kit/state.ts';
import { fromNow } from '../../kit/time.ts';
import { showWaiting } from '../../kit/waiting.ts';
import { CATEGORIES } from '../../world/market/categories.ts';
import type { Listing, StoredAuction } from '../../world/market/Listing.ts';
import { addListing, deleteListing } from '../../world/market/listingChanges.ts';
import { storeMedia } from '../../world/market/listingMedia.ts';
import { getListing, listings, priceOf } from '../../world/market/products.ts';
import { requireSellerGate } from '../../world/market/sellerGates.ts';
import { followedStoreIds, getStore, personalStoreOf, type Store } from '../../world/market/stores.ts';
import { storesWith, storeWith } from '../../world/market/storeTeams.ts';
import { activeMembers, getMember } from '../../world/members.ts';
import { notify } from '../../world/notifications.ts';
import { holdsPrice } from '../market/seasonalSale.ts';

/** Whether the marketplace looks at a product before buyers find it again. It usually approves at once. */
const review = createState(() => ({ isOn: false }));

const refuseForm = (message: string | string[]) => refuse(400, 'BAD_REQUEST', { statusCode: 400, message });

/**
 * Only the exact text 'Yes' means that something is shipped; 'yes' or an empty text counts as
 * digital.
 */
const isDigital = (shipping: string) => shipping !== 'Yes';

/**
 * A SKU must be unique among all stores of the same owner, not just within this one. The edited
 * listing is passed over so that it can keep its own SKU, and an empty SKU may repeat.
 */
function checkSku(sku: string, { userId }: Store, edited?: Listing) {
  const isTaken = listings().some(
    (other) => other !== edited && other.sku === sku && getStore(other.storeId).userId === userId,
  );
  if (sku && isTaken) refuseForm('SKU is already taken, try another one');
}

/** What both a new product and a changed one take from the form. */
function readForm(body: Fields) {
  const category = found(CATEGORIES.find(({ id }) => id === body.number('categoryId')));
  const { text, number } = body.optional;
  // The units arrive as JSON text inside the form. A missing field reads as an empty object, and
  // malformed text makes the parse throw.
  const units: unknown = JSON.parse(text('units') ?? '{}');
  return {
    name: body.text('name'),
    description: text('description') ?? '',
    price: body.number('price'),
    defaultPrice: body.number('defaultPrice'),
    costPerItem: number('costPerItem') ?? 0,
    currency: body.oneOf('currency', ['EURO', 'USD']),
    status: body.oneOf('status', ['Active', 'Draft', 'Archived']),
    tax: number('tax') ?? 0,
    shipping: body.text('shipping'),
    condition: text('condition'),
    total: number('total') ?? 0,
    sold: number('sold') ?? 0,
    remained: number('remained') ?? 0,
    categoryId: category.id,
    category,
    brand: text('brand'),
    sku: text('sku') ?? '',
    packageSize: text('packageSize'),
    weightMin: number('weightMin'),
    weightMax: number('weightMax'),
    weight: number('weight'),
    width: number('width'),
    height: number('height'),
    length: number('length'),
    units: units as Listing['units'],
    country: text('country'),
    note: text('note'),
    isverifyByAdmin: !review().isOn,
    verificationStatus: review().isOn ? 'Pending' : 'Success',
  };
}

/**
 * The duration and the start price are read only when the flag is set, so an ordinary product
 * needs neither.
 */
function readAuction(body: Fields): StoredAuction | undefined {
  if (!body.optional.flag('isAuction')) return undefined;
  return {
    auctionState: 'live',
    auctionEndsAt: fromNow({ days: body.number('auctionDurationDays') }),
    startPrice: body.number('startPrice'),
    buyNowPrice: body.optional.number('buyNowPrice') ?? null,
    paid: false,
    bids: [],
  };
}

/** The store's followers hear of what is new in it. */
function tellOfProduct({ id: storeId, userId }: Store, productId: number) {
  // Following is stored by member, so the followers are found by asking each active member's set
  // for this store.
  const followers = activeMembers().filter(({ id }) => followedStoreIds(id).has(storeId));
  // The push names the product in the place of an order.
  for (const { id } of followers)
    notify(id, getMember(userId), 'PRODUCT_NEW', { productId, orderId: productId });
}

market.post('products', async ({ me, body }) => {
  // A personal listing goes to the member's own personal store and needs no store id in the form.
  const store = body.optional.flag('personalListing')
    ? personalStoreOf(me)
    : storeWith(me.id, body.number('storeId'), 'products');
  // The owner's account counts, whoever adds the product.
  requireSellerGate(store.userId);
  if (!store.isverifyByAdmin) refuseForm(['need_admin_to_verify']);
  const form = readForm(body);
  // Only goods that are shipped need an address on the store, so a digital product passes without
  // one.
  if (!isDigital(form.shipping) && !store.StoreAddress) refuseForm('STORE_ADDRESS_REQUIRED');
  checkSku(form.sku, store);
  // Pictures are stored after the checks above, so a form which those refuse leaves none behind.
  const gallery = await storeMedia(body.files('images'));
  const { id } = addListing({ ...form, storeId: store.id, gallery, auction: readAuction(body) });
  // A draft or archived product is added silently. For a draft, followers hear when a later change
  // makes it active.
  if (form.status === 'Active') tellOfProduct(store, id);
  return { productId: id };
});

market.put('products/:id', async ({ me, params, body }) => {
  const listing = getListing(params.id);
  storeWith(me.id, listing.storeId, 'products');
  // The form may move the product to another store, so the member needs the right in the one it
  // leaves and in the one it enters.
  const store = storeWith(me.id, body.number('storeId'), 'products');
  const form = readForm(body);
  // Both sides go through priceOf, the new one with the form laid over the listing. While the
  // price is held, going from 20 to 25 is refused and going from 20 to 15 passes.
  if (holdsPrice(listing) && priceOf({ ...listing, ...form }) > priceOf(listing))
    refuse(400, 'BF_PRICE_LOCKED');
  checkSku(form.sku, store, listing);
  // `imageIds` names the old pictures to keep, and without it none stay. From pictures 4, 5 and 6
  // with ids 4 and 6 and one upload, the gallery becomes 4, 6 and the new one, and its first
  // picture becomes the listing's image.
  const kept = new Set(body.optional.numbers('imageIds'));
  const added = await storeMedia(body.optional.files('images') ?? []);
  const gallery = [...listing.gallery.filter(({ id = 0 }) => kept.has(id)), ...added];
  // What a form leaves out stays.
  const given = pickBy(form, (value) => value !== undefined);
  // Must be worked out before the assignment below replaces the old status. Going from Archived to
  // Active doesn't count as publishing.
  const isPublished = listing.status === 'Draft' && form.status === 'Active';
  Object.assign(listing, given, { storeId: store.id, gallery, image: gallery[0]?.url });
  if (isPublished) tellOfProduct(store, listing.id);
  return review().isOn ? 'PRODUCT_IN_REVIEW' : 'Product updated';
});

market.delete('products', ({ me, body }) => {
  const chosen = body.numbers('productIds').map(getListing);
  // All rights are checked before the first deletion, so one product from a store without the
  // right leaves the others in place too.
  for (const { storeId } of chosen) storeWith(me.id, storeId, 'products');
  chosen.forEach(deleteListing);
  return { message: 'Product deleted' };
});

/** Beside those of the products on sale. */
const KNOWN_BRANDS = [
  'Alder & Pine',
  'Fieldmark',
  'Halden',
  'Luma Works',
  'Marrow Bay',
  'Ostrava Shoes',
  'Tessel',
];

market.get('brand', ({ query }) => {
  const names = uniq([...listings().flatMap(({ brand }) => brand ?? []), ...KNOWN_BRANDS]);
  // The ids are positions in this filtered and sorted list, so the same brand can have another id
  // under another search.
  return names
    .filter((name) => matches(query.optional.text('search'), name))
    .toSorted()
    .map((name, index) => ({ id: index + 1, name }));
});

// Turns the review of every new and changed product on or off.
control.post('product-review', ({ body }) => {
  // Affects forms saved from now on. Products already pending stay so until they are approved or
  // saved again.
  review().isOn = body.flag('isOn');
  return review();
});

showWaiting((me) => {
  const storeIds = storesWith(me.id, 'products').map(({ id }) => id);
  return listings()
    .filter(
      ({ storeId, verificationStatus }) => storeIds.includes(storeId) && verificationStatus === 'Pending',
    )
    .map((listing) => ({
      title: `Review of ${listing.name}`,
      answers: {
        'Approve the product': () => {
          // The two fields go together, just as readForm sets them, and the new status takes the
          // product out of this list.
          Object.assign(listing, { isverifyByAdmin: true, verificationStatus: 'Success' });
          notify(me.id, null, 'PRODUCT_APPROVED', { productId: listing.id });
        },
      },
    }));
});

/*
 * Runs a seller's own stores: creating, editing, opening and closing, hiding, deleting, listing
 * followers and keeping the address parcels leave from. Handlers get the store through storeWith,
 * naming the area the caller needs ('store', 'customers' or 'shipping'), and then change that
 * shared object in place. Creating and editing both go through readForm, which clears the approval
 * flag, so the store turns up in the waiting list at the end until it is approved there.
 */
import type { Fields } from '../../kit/fields.ts';
import { storeFile } from '../../kit/files.ts';
import { found, refuse } from '../../kit/refuse.ts';
import { market } from '../../kit/routes.ts';
import { now } from '../../kit/time.ts';
import { showWaiting } from '../../kit/waiting.ts';
import { CATEGORIES } from '../../world/market/categories.ts';
import { COUNTRIES, countryOf } from '../../world/market/countries.ts';
import { startZones } from '../../world/market/shippingZones.ts';
import { followedStoreIds, getStore, type Store, stores } from '../../world/market/stores.ts';
import { ownStoresOf, storeWith } from '../../world/market/storeTeams.ts';
import { members } from '../../world/members.ts';
import { notify } from '../../world/notifications.ts';

/**
 * The status is repeated in the body, next to a message that may be one string or a list of them.
 */
const refuseForm = (message: string | string[]) => refuse(400, 'BAD_REQUEST', { statusCode: 400, message });

/**
 * Shared by creating and editing. When editing, the store itself is left out of the name check, so
 * it can keep its name; deleted stores are left out too, which frees theirs. Names are compared
 * without regard to capitals, so "Corner" clashes with "corner".
 */
async function readForm(body: Fields, edited?: Store) {
  const name = body.text('name').trim();
  const isTaken = stores().some(
    (store) => store !== edited && !store.isDeleted && store.name.toLowerCase() === name.toLowerCase(),
  );
  if (isTaken) refuseForm('Store name exist');
  // A picture is needed on edits as well as on new stores. The name is checked before the upload
  // is stored, so a taken name leaves no file behind.
  const avatar = body.optional.file('avatar') ?? refuseForm(['avatar should not be empty']);
  const { url } = await storeFile(avatar);
  return {
    name,
    description: body.text('description'),
    // A hidden store stays hidden as long as it was to be.
    status: body.text('status').replace('Invisible', edited?.status ?? ''),
    category: found(CATEGORIES.find(({ id }) => id === body.number('categoryId'))),
    shipping: body.oneOf('shipping', ['Dhl', 'Personal']),
    acceptedToken: body.text('acceptedToken'),
    avatar: url,
    image: { url },
    images: [{ url }],
    // Each save goes through a review.
    isverifyByAdmin: false,
  };
}

market.post('stores', async ({ me, body }) => {
  const form = await readForm(body);
  const sourceId = body.optional.number('copyStoreShipmentId');
  // The source store is looked up for this member before its id reaches startZones. With no id, or
  // 0, there is no source and the new store starts without an address.
  const source = sourceId ? storeWith(me.id, sourceId, 'store') : undefined;
  // One above the highest id: 3 and 7 give 8. Deleted stores stay in the list, so their ids aren't
  // handed out again. Nothing is awaited between here and the unshift, so two requests can't take
  // the same id.
  const id = Math.max(...stores().map((store) => store.id)) + 1;
  startZones(id, sourceId);
  stores().unshift({
    ...form,
    id,
    userId: me.id,
    city: '',
    country: countryOf('IT'),
    StoreAddress: source?.StoreAddress,
    numberOfFollower: 0,
    isDeleted: false,
    createdAt: now(),
  });
  return new Response('store Add successfully');
});

// Its origin and its courier settings stay.
market.put('stores/:id', async ({ me, params, body }) => {
  const store = storeWith(me.id, params.id, 'store');
  // The form is read in full before anything is assigned, so a refused form leaves the store as it
  // was.
  Object.assign(store, await readForm(body, store));
  return new Response('store update successfully');
});

/**
 * The explicit undefined matters: Object.assign copies it and so wipes an earlier hiding period.
 * Closing or drafting has no such key and leaves the period in place.
 */
const STATUS_CALLS: Record<string, Partial<Store>> = {
  active: { status: 'Active', hidden: undefined },
  restore: { status: 'Active', hidden: undefined },
  close: { status: 'Close' },
  draft: { status: 'Draft' },
};

for (const [call, changes] of Object.entries(STATUS_CALLS)) {
  market.put(`stores/:id/${call}`, ({ me, params }) => {
    Object.assign(storeWith(me.id, params.id, 'store'), changes);
    return { message: 'Store updated' };
  });
}

market.put('stores/:id/invisible', ({ me, params, body }) => {
  const store = storeWith(me.id, params.id, 'store');
  // Hiding sets a period and leaves the status alone.
  store.hidden = { from: body.text('startDate'), to: body.text('endDate') };
  return { message: 'Store updated' };
});

market.delete('stores/:id', ({ me, params }) => {
  // The store is marked, not removed, so code that lists stores has to check this flag itself.
  storeWith(me.id, params.id, 'store').isDeleted = true;
  return { message: 'Store deleted' };
});

market.get('stores/following/:id', ({ me, params }) => {
  const store = storeWith(me.id, params.id, 'customers');
  // Follows are looked up from the member's side, so finding one store's followers means going
  // through all members.
  const items = members()
    .filter(({ id }) => followedStoreIds(id).has(store.id))
    .map(({ id, username, avatarUrl, firstName, lastName }) => ({
      id,
      user: { id, userName: username, Profile: { avatarUrl, firstName, lastName } },
    }));
  return { items, total: items.length };
});

market.get('shipment/origin/:id', ({ me, params }) => ({
  data: storeWith(me.id, params.id, 'shipping').StoreAddress ?? null,
}));

market.put('shipment/origin/:id', ({ me, params, body }) => {
  const store = storeWith(me.id, params.id, 'shipping');
  const country = found(COUNTRIES.find(({ id }) => id === body.number('countryId')));
  // A whole new object is assigned, not edited field by field, because a store created from
  // another one shares its address object; editing in place would change both.
  store.StoreAddress = {
    address: body.text('address'),
    city: body.text('city'),
    province: body.optional.text('province') ?? '',
    PostalCode: body.text('postalCode'),
    countryId: country.id,
    country: country.name,
  };
  return { data: store.StoreAddress };
});

showWaiting((me) =>
  ownStoresOf(me.id)
    .filter(({ isverifyByAdmin }) => !isverifyByAdmin)
    .map(({ id, name }) => ({
      title: `Review of the store ${name}`,
      answers: {
        'Approve the store': () => {
          getStore(id).isverifyByAdmin = true;
          notify(me.id, null, 'STORE_APPROVED');
        },
      },
    })),
);

/*
 * Sells sponsorship time to stores and shows the stores that have some left. A single map of end
 * times is the whole state: a store is sponsored while its end lies ahead. Members pay either from
 * their balance or through a euro purchase, and both ways check the choice with choiceOf and add
 * the days with extend.
 */
import { found, refuse } from '../../kit/refuse.ts';
import { market } from '../../kit/routes.ts';
import { createState } from '../../kit/state.ts';
import { fromNow, now } from '../../kit/time.ts';
import { chargeOnce, RATES } from '../../world/ledger.ts';
import { listingsOf } from '../../world/market/products.ts';
import { getStore } from '../../world/market/stores.ts';
import { storeWith } from '../../world/market/storeTeams.ts';
import { toCents, purchaseKinds } from '../../world/purchases.ts';

const DAY_MS = 86_400_000;

const PLANS = [
  { id: '1d', days: 1, priceRavud: 2 },
  { id: '7d', days: 7, priceRavud: 10 },
  { id: '30d', days: 30, priceRavud: 35 },
];

/** When each store's sponsorship ends, by store id. */
const ends = createState(() => new Map([2, 4, 6, 7].map((storeId) => [storeId, fromNow({ days: storeId })])));

/**
 * A store that never had a sponsorship has no end time and counts as not sponsored. Ended ones
 * stay in the map and are told apart by the time alone.
 */
const isSponsored = (storeId: number) => (ends().get(storeId) ?? '') > now();

function sponsoredStore(storeId: number) {
  const { name, avatar, numberOfFollower } = getStore(storeId);
  // Shows the first picture of each product whose address ends in .jpg, and drops products that
  // have none.
  const products = listingsOf(storeId)
    .map(({ id, gallery }) => ({ id, image: gallery.find(({ url }) => url.endsWith('.jpg'))?.url }))
    .filter(({ image }) => image);
  return { storeId, name, avatar, followers: numberOfFollower, products };
}

market.open.get('store-sponsor/active', ({ query }) => ({
  items: [...ends().keys()].filter(isSponsored).slice(0, query.number('limit')).map(sponsoredStore),
}));

market.get('store-sponsor/:id', ({ params }) => {
  const { id } = getStore(params.id);
  return { plans: PLANS, active: isSponsored(id), endsAt: ends().get(id) ?? null };
});

/** The store and the plan that a member asks for, if they may. */
function choiceOf(memberId: number, storeId: string, planId: string) {
  // Rights come first, then the store's verification, then the plan, so an unknown plan is
  // reported only to members who may sponsor.
  const store = storeWith(memberId, storeId, 'sponsor');
  if (!store.isverifyByAdmin) refuse(403, 'STORE_NOT_VERIFIED');
  return { store, plan: found(PLANS.find(({ id }) => id === planId)) };
}

function extend(storeId: number, days: number) {
  // Time still left is kept: with 3 days to go, a plan of 7 ends in 10 days. A sponsorship that is
  // over or was never bought starts from now.
  const start = Math.max(Date.now(), Date.parse(ends().get(storeId) ?? now()));
  const endsAt = new Date(start + days * DAY_MS).toISOString();
  ends().set(storeId, endsAt);
  return { endsAt };
}

market.post('store-sponsor/:id', ({ me, params, body }) => {
  const { store, plan } = choiceOf(me.id, params.id, body.text('plan'));
  const booking = { kind: 'spend', label: 'sponsor', token: 'rAVUD', amount: plan.priceRavud } as const;
  // The extension is passed as a callback, so the ledger decides whether it runs for this request
  // id.
  return chargeOnce(me.id, body.text('requestId'), booking, () => extend(store.id, plan.days));
});

purchaseKinds.set('sponsor', (me, input) => {
  const { store, plan } = choiceOf(me.id, input.text('storeId'), input.text('plan'));
  return {
    itemName: store.name,
    amountEur: toCents(plan.priceRavud / RATES.EUR),
    // The new end is worked out on delivery, not when the purchase is set up, so waiting for the
    // payment costs the store no time.
    deliver: () => extend(store.id, plan.days),
  };
});

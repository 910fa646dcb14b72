import { found, refuse } from '../../kit/refuse.ts';
import { market } from '../../kit/routes.ts';
import { createState } from '../../kit/state.ts';
import { fromNow, now } from '../../kit/time.ts';
import { chargeOnce } from '../../world/ledger.ts';
import { listingsOf } from '../../world/market/products.ts';
import { getStore } from '../../world/market/stores.ts';

const DAY_MS = 86_400_000;

const PLANS = [
  { id: '1d', days: 1, priceRavud: 2 },
  { id: '7d', days: 7, priceRavud: 10 },
  { id: '30d', days: 30, priceRavud: 35 },
];

/** When each store's sponsorship ends, by store id. */
const ends = createState(() => new Map([2, 4, 6, 7].map((storeId) => [storeId, fromNow({ days: storeId })])));

const isSponsored = (storeId: number) => (ends().get(storeId) ?? '') > now();

function sponsoredStore(storeId: number) {
  const { name, avatar, numberOfFollower } = getStore(storeId);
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

market.post('store-sponsor/:id', ({ me, params, body }) => {
  const store = getStore(params.id);
  const plan = found(PLANS.find(({ id }) => id === body.text('plan')));
  if (!store.isverifyByAdmin) refuse(403, 'STORE_NOT_VERIFIED');
  if (store.userId !== me.id) refuse(403, 'NOT_STORE_MANAGER');

  const booking = { kind: 'STORE_SPONSOR', token: 'rAVUD', amount: plan.priceRavud };
  return chargeOnce(me.id, body.text('requestId'), booking, () => {
    const start = Math.max(Date.now(), Date.parse(ends().get(store.id) ?? now()));
    const endsAt = new Date(start + plan.days * DAY_MS).toISOString();
    ends().set(store.id, endsAt);
    return { endsAt };
  });
});

/*
 * Sells push credits to stores and sends their promotional messages. Each store has an account
 * with credits, an expiry date and past campaigns, which the store routes reach through accountOf.
 * A plan is paid either from the member's balance or through the shared purchase kinds, and both
 * ways end in deliver. Sending costs one credit, is limited to one message per calendar day, and
 * reaches followers who accept store offers. Opens are reported back by campaign id and counted
 * once per person.
 */
import type { PushCampaign, PushPlan } from '@/ads/push/ZibboPush';

import type { Fields } from '../../kit/fields.ts';
import { sendPush } from '../../kit/push.ts';
import { found, refuse } from '../../kit/refuse.ts';
import { market } from '../../kit/routes.ts';
import { createIds, createState } from '../../kit/state.ts';
import { ago, fromNow, hasPassed, now } from '../../kit/time.ts';
import { addInvoice } from '../../world/invoices.ts';
import { chargeOnce } from '../../world/ledger.ts';
import { followedStoreIds, type Store } from '../../world/market/stores.ts';
import { storeWith } from '../../world/market/storeTeams.ts';
import { members } from '../../world/members.ts';
import { purchaseKinds } from '../../world/purchases.ts';
import { storeOffers } from '../../world/storeOffers.ts';

const VAT_RATE = 22;
const VCVQ_BONUS = 0.1;
const VALID_DAYS = 180;
/**
 * Matches an address start, or a name with one of the listed endings: "clay.shop" is refused,
 * "visit our shop" passes.
 */
const LINK = /https?:|www\.|\b[\w-]+\.(com|it|net|org|shop|io)\b/i;

/**
 * Derives the other prices from the net one. Starter, at 9 net, costs 10.98 gross and 11.86 in
 * vusdc; its 5 credits become 6 with the bonus, as 5.5 rounds up. A plan without vcvq can't be
 * bought with that token.
 */
function plan(id: string, label: string, credits: number, priceEurNet: number, vcvq?: number): PushPlan {
  return {
    id,
    label,
    credits,
    creditsVcvq: Math.round(credits * (1 + VCVQ_BONUS)),
    vusdc: Number((priceEurNet * 1.22 * 1.08).toFixed(2)),
    vcvq,
    priceEurNet,
    priceEurGross: Number((priceEurNet * 1.22).toFixed(2)),
  };
}

/** The marketplace sells the one with the id "1000" as a product too. */
const PLANS = [
  plan('5', 'Starter', 5, 9, 1200),
  plan('20', 'Growth', 20, 29, 3900),
  plan('1000', 'Always on', 1000, 490),
];

interface PushAccount {
  credits: number;
  /**
   * Not set until credits are bought, and cleared again once it has passed.
   */
  expiresAt?: string;
  /** Newest first. */
  campaigns: (Omit<PushCampaign, 'id' | 'createdAt'> & { id: number; createdAt: string })[];
  /**
   * Campaign id to the ids of the members who opened it.
   */
  openedBy: Map<number, Set<number>>;
}

const nextCampaignId = createIds(901);

const accounts = createState(
  () =>
    new Map<number, PushAccount>([
      [
        1,
        {
          credits: 3,
          expiresAt: fromNow({ days: 120 }),
          campaigns: [
            {
              id: nextCampaignId(),
              title: 'The new glazes are here',
              body: 'Ash, moss and tide: thirty cups, signed and numbered.',
              createdAt: ago({ days: 9 }),
              status: 'sent',
              sent: 214,
              opened: 61,
            },
            {
              id: nextCampaignId(),
              title: 'Everything must go!!!',
              body: 'Free money for the first hundred.',
              createdAt: ago({ days: 30 }),
              status: 'blocked',
              sent: 0,
              opened: 0,
            },
          ],
          openedBy: new Map(),
        },
      ],
    ]),
);

/**
 * A store without an account gets an empty one, saved at once so that later changes to the
 * returned object last.
 */
function accountOf({ id }: Store): PushAccount {
  const account: PushAccount = accounts().get(id) ?? { credits: 0, campaigns: [], openedBy: new Map() };
  accounts().set(id, account);
  // Expiry is applied on access, not by a timer. It takes the credits but leaves the campaign
  // history.
  if (hasPassed(account.expiresAt)) Object.assign(account, { credits: 0, expiresAt: undefined });
  return account;
}

/**
 * Both conditions must hold: the member follows the store and has opted in to its offers.
 */
const audienceOf = ({ id }: Store) =>
  members().filter((member) => followedStoreIds(member.id).has(id) && storeOffers(member.id).optIn);

/**
 * Compares the date part only, so the daily limit ends when the date changes, not 24 hours after
 * the last message.
 */
const isToday = (time: string) => time.slice(0, 10) === now().slice(0, 10);

/**
 * Buying and sending need a verified store; looking at the account needs storeWith alone.
 */
function sellerOf(memberId: number, storeId: string) {
  const store = storeWith(memberId, storeId, 'products');
  if (!store.isverifyByAdmin) refuse(403, 'STORE_NOT_VERIFIED');
  return store;
}

market.get('store-push/plans', () => ({
  data: { plans: PLANS, vatRate: VAT_RATE, vcvqBonus: VCVQ_BONUS },
}));

market.get('store-push/store/:id', ({ me, params }) => {
  const store = storeWith(me.id, params.id, 'products');
  const { credits, expiresAt, campaigns } = accountOf(store);
  const canSendToday = !campaigns.some(({ createdAt }) => isToday(createdAt));
  return { data: { credits, expiresAt, campaigns, canSendToday, audience: audienceOf(store).length } };
});

/**
 * The number of pushes is passed apart from the plan because it depends on how the plan was paid.
 */
function deliver(memberId: number, store: Store, { priceEurGross, priceEurNet }: PushPlan, pushes: number) {
  const account = accountOf(store);
  account.credits += pushes;
  // Restarts the 180 days for the whole balance, including credits left from earlier plans.
  account.expiresAt = fromNow({ days: VALID_DAYS });
  addInvoice(memberId, { type: 'Push', vat: priceEurGross - priceEurNet, gross: priceEurGross });
  return { data: { credits: account.credits } };
}

const planNamed = (input: Fields) => found(PLANS.find(({ id }) => id === input.text('plan')));

market.post('store-push/store/:id/buy', ({ me, params, body }) => {
  const store = sellerOf(me.id, params.id);
  const bought = planNamed(body);
  const token = body.oneOf('token', ['rAVUD', 'vCVQ']);
  // "Always on" has no vcvq price, so paying for it with vCVQ is refused here, before any charge.
  const amount = token === 'rAVUD' ? bought.vusdc : (bought.vcvq ?? refuse(400, 'PAYMENT_UNAVAILABLE'));
  const pushes = token === 'rAVUD' ? bought.credits : bought.creditsVcvq;
  return chargeOnce(me.id, body.text('requestId'), { kind: 'spend', token, amount }, () =>
    deliver(me.id, store, bought, pushes),
  );
});

// Store and plan are checked when the purchase is described, so deliver works with values already
// found.
purchaseKinds.set('push', (me, input) => {
  const store = sellerOf(me.id, input.text('storeId'));
  const bought = planNamed(input);
  return {
    itemName: bought.label,
    amountEur: bought.priceEurGross,
    // Euro purchases get the plain credits; the bonus belongs to vCVQ payments.
    deliver: () => deliver(me.id, store, bought, bought.credits),
  };
});

market.post('store-push/store/:id/send', ({ me, params, body }) => {
  const store = sellerOf(me.id, params.id);
  const account = accountOf(store);
  const title = body.text('title');
  const text = body.text('body');
  // All refusals come before the first change, so a rejected message costs no credit and doesn't
  // use up the day.
  if (title.length > 50) refuse(400, 'PUSH_TITLE_INVALID');
  if (text.length > 180) refuse(400, 'PUSH_BODY_INVALID');
  if (LINK.test(`${title} ${text}`)) refuse(400, 'PUSH_NO_LINKS');
  if (account.campaigns.some(({ createdAt }) => isToday(createdAt))) refuse(409, 'PUSH_DAILY_LIMIT');
  // accountOf has already set expired credits to 0, so this covers them too.
  if (account.credits < 1) refuse(402, 'PUSH_NO_CREDITS');

  const id = nextCampaignId();
  const audience = audienceOf(store);
  // One credit pays for the whole message, whether the audience is 214 people or nobody.
  account.credits -= 1;
  account.campaigns.unshift({
    id,
    title,
    body: text,
    createdAt: now(),
    status: 'sent',
    sent: audience.length,
    opened: 0,
  });
  // The reference joins store and campaign id, as in "store:1:903".
  for (const { id: memberId } of audience) {
    sendPush(memberId, {
      notification: { title: `${store.name}: ${title}`, body: text },
      data: { type: 'store_promo', orderId: `store:${store.id}:${id}` },
    });
  }
  return { data: { sent: audience.length } };
});

/** Counts each person once, and accepts a report on a campaign that is gone. */
market.post('store-push/opened/:id', ({ me, params }) => {
  // The route gives a campaign id but no store, so every account is searched.
  for (const { campaigns, openedBy } of accounts().values()) {
    const campaign = campaigns.find(({ id }) => id === Number(params.id));
    if (!campaign) continue;
    const readers = openedBy.get(campaign.id) ?? new Set();
    // Must be tested before the reader is added below, or no open would ever count.
    if (!readers.has(me.id)) campaign.opened += 1;
    openedBy.set(campaign.id, readers.add(me.id));
  }
  return { data: true };
});

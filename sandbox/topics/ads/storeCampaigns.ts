/*
 * Runs paid advertising for marketplace listings and stores. Campaigns of all members share one
 * list, and code reads it through campaigns(), which first completes those whose last day is over.
 * The routes and the waiting answers change a status through move, which also updates the
 * promotion flags on the listings concerned. Product views and orders come in from elsewhere and
 * add to the figures of the active campaigns. A budget is taken when a campaign is created, and
 * again when one that isn't active is restarted with new terms.
 */
import { sumBy } from 'es-toolkit';

import type { Fields } from '../../kit/fields.ts';
import { found, refuse } from '../../kit/refuse.ts';
import { market } from '../../kit/routes.ts';
import { createIds, createState } from '../../kit/state.ts';
import { ago, fromNow, now } from '../../kit/time.ts';
import { showWaiting } from '../../kit/waiting.ts';
import { balanceOf, debit } from '../../world/ledger.ts';
import type { Listing } from '../../world/market/Listing.ts';
import { orderListeners } from '../../world/market/orders.ts';
import { getListing, listings, soldListing } from '../../world/market/products.ts';
import { getStore } from '../../world/market/stores.ts';
import { storeWith } from '../../world/market/storeTeams.ts';
import { idOf } from '../../world/members.ts';
import { toCents } from '../../world/purchases.ts';

type Status = 'Active' | 'Stop' | 'Daily Budget Achieved' | 'Completed' | 'Cancel';

interface Campaign {
  id: number;
  memberId: number;
  campaignName: string;
  status: Status;
  createdAt: string;
  startDate: string;
  /**
   * An empty string means no end date; hasEnded then answers false.
   */
  endDate: string;
  budget: number;
  keywords: string[];
  productIds: number[];
  storeIds: number[];
  sales: number;
  order: number;
  click: number;
  /**
   * Orders per hundred clicks, kept in step by count.
   */
  conversionRate: number;
}

const nextId = createIds(1);

/**
 * A null productId makes it a campaign for store 1 instead of for a product.
 */
type Seed = [name: string, status: Status, productId: number | null, click: number, order: number];

/** One in each status. */
const SEEDS: Seed[] = [
  ['Cups for every day', 'Active', 501, 812, 19],
  ['A shop to browse', 'Stop', null, 240, 3],
  ['Teapot week', 'Daily Budget Achieved', 501, 96, 2],
  ['Spring glazes', 'Completed', 501, 1930, 41],
  ['Clay for beginners', 'Cancel', null, 12, 0],
];

/**
 * A percentage with one decimal: 19 orders from 812 clicks give 2.3. Without clicks it is 0, which
 * avoids dividing by zero.
 */
const rateOf = ({ click, order }: Pick<Campaign, 'click' | 'order'>) =>
  click ? Number(((order / click) * 100).toFixed(1)) : 0;

/**
 * The index spreads the dates: the third seed (index 2) was created 22 days ago and started 21
 * days ago. Odd indexes end in 20 days, the others have no end. Sales count 26 per order, so 19
 * orders make 494.
 */
const stored = createState(() =>
  SEEDS.map(([campaignName, status, productId, click, order], index): Campaign => ({
    id: nextId(),
    memberId: idOf('sofia'),
    campaignName,
    status,
    createdAt: ago({ days: 4 + index * 9 }),
    startDate: ago({ days: 3 + index * 9 }),
    endDate: index % 2 ? fromNow({ days: 20 }) : '',
    budget: 6,
    keywords: ['ceramics', 'gift'],
    productIds: productId ? [productId] : [],
    storeIds: productId ? [] : [1],
    sales: order * 26,
    order,
    click,
    conversionRate: rateOf({ click, order }),
  })),
);

/** Whether its last day is over. One before the first day says nothing. */
const hasEnded = ({ startDate, endDate }: Campaign) =>
  endDate > startDate && endDate.slice(0, 10) < now().slice(0, 10);

/**
 * showTargets calls back into this function, so the order in the loop matters. Completed and
 * cancelled campaigns are skipped, which also keeps the nested call from handling the same one
 * again.
 */
function campaigns() {
  for (const campaign of stored()) {
    if (['Completed', 'Cancel'].includes(campaign.status) || !hasEnded(campaign)) continue;
    // Must come before showTargets; with the old status the nested call would pick this campaign
    // again without end.
    campaign.status = 'Completed';
    showTargets(campaign);
  }
  // This is the stored array itself, not a copy, so callers can push to it and splice it.
  return stored();
}

const ownOf = (memberId: number) => campaigns().filter((campaign) => campaign.memberId === memberId);

/**
 * The id is looked up among the member's own campaigns, so somebody else's campaign counts as not
 * found.
 */
const campaignOf = (memberId: number, id: string) =>
  found(ownOf(memberId).find((campaign) => String(campaign.id) === id));

/** A listing stands before the popular ones while a campaign for it, or for its store, runs. */
function showTargets({ productIds, storeIds }: Campaign) {
  // Looks at every active campaign, not just the given one: a listing whose product campaign stops
  // stays promoted while another campaign covers its store.
  const running = campaigns().filter(({ status }) => status === 'Active');
  for (const listing of listings()) {
    // Listings that this campaign doesn't touch keep their flags and their promotedAt.
    if (!productIds.includes(listing.id) && !storeIds.includes(listing.storeId)) continue;
    const isPromoted = running.some(
      (campaign) => campaign.productIds.includes(listing.id) || campaign.storeIds.includes(listing.storeId),
    );
    // Each pass sets a new promotedAt on a listing that is still promoted, and clears it on one
    // that no longer is.
    Object.assign(listing, {
      isAdvertise: isPromoted,
      isActiveToday: isPromoted,
      promotedAt: isPromoted ? now() : undefined,
    });
  }
}

/** The running campaigns for a listing or for its store. */
const campaignsFor = ({ id, storeId }: Listing) =>
  campaigns().filter(
    ({ status, productIds, storeIds }) =>
      status === 'Active' && (productIds.includes(id) || storeIds.includes(storeId)),
  );

/**
 * Figures left out count as 0. The rate is worked out last because it needs the new clicks and
 * orders.
 */
function count(campaign: Campaign, added: Partial<Pick<Campaign, 'click' | 'order' | 'sales'>>) {
  const { click = 0, order = 0, sales = 0 } = added;
  campaign.click += click;
  campaign.order += order;
  campaign.sales = toCents(campaign.sales + sales);
  campaign.conversionRate = rateOf(campaign);
}

export function countCampaignView(viewerId: number, listing: Listing): void {
  // Owners looking at their own listing add no clicks.
  for (const campaign of campaignsFor(listing))
    if (campaign.memberId !== viewerId) count(campaign, { click: 1 });
}

orderListeners.add(({ lines }) => {
  // Gives one entry for each pair of order line and active campaign, so a line can count for
  // several campaigns.
  const sold = lines.flatMap(({ productId, price }) =>
    campaignsFor(getListing(productId)).map((campaign) => ({ campaign, price })),
  );
  // Grouping by campaign makes several lines of one order count once: lines priced 26 and 30 add 1
  // order and 56 in sales.
  for (const [campaign, sales] of Map.groupBy(sold, (sale) => sale.campaign))
    count(campaign, { order: 1, sales: sumBy(sales, ({ price }) => price) });
});

/**
 * The status has to be set before showTargets, which decides from the statuses in the list.
 */
function move(campaign: Campaign, status: Status) {
  campaign.status = status;
  showTargets(campaign);
  return { data: { id: campaign.id, status } };
}

/** Takes the first day's budget. */
function payDay(memberId: number, budget: number) {
  // Written as a negation so that NaN, from a budget that isn't a number, is refused too.
  if (!(budget > 0)) refuse(400, 'INVALID', { message: ['budget must be a positive number'] });
  if (budget > balanceOf(memberId, 'rAVUD')) refuse(400, 'BALANCE_NOT_ENOUGH');
  debit(memberId, { kind: 'spend', token: 'rAVUD', amount: budget });
}

/**
 * Shared by creating and restarting. A decimal comma is accepted, so "7,5" becomes 7.5. A missing
 * budget becomes 0, which payDay refuses.
 */
function termsOf(body: Fields) {
  const campaignName = body.optional.text('campaignName') ?? '';
  if (!campaignName) refuse(400, 'INVALID', { message: ['campaignName should not be empty'] });
  return {
    campaignName,
    startDate: body.optional.text('startDate') ?? now(),
    endDate: body.optional.text('endDate') ?? '',
    budget: Number((body.optional.text('budget') ?? '').replace(',', '.')),
    keywords: body.texts('keywords'),
  };
}

/**
 * Leaves out the owner and the id lists, and shows one target in their place. A store goes before
 * a product, and only the first of each is used. Without a picture the gallery is empty.
 */
function viewOf({ memberId: _owner, productIds, storeIds, ...campaign }: Campaign) {
  const [storeId] = storeIds;
  const [productId] = productIds;
  const picture = (url: string | undefined) => (url ? [{ url, type: 'IMAGE' }] : []);
  if (storeId) {
    const { name, avatar } = getStore(storeId);
    return { ...campaign, store: { name, images: picture(avatar) } };
  }
  const gallery = (productId && soldListing(productId)?.gallery) || [];
  return { ...campaign, product: { gallery: picture(gallery.find(({ type }) => type === 'IMAGE')?.url) } };
}

// Newest first, by comparing the date strings as text, and cut to the limit after sorting.
market.get('advertise', ({ me, query }) =>
  ownOf(me.id)
    .toSorted((one, other) => other.createdAt.localeCompare(one.createdAt))
    .slice(0, query.number('limit'))
    .map(viewOf),
);

market.post('advertise', ({ me, body }) => {
  const terms = termsOf(body);
  const productIds = body.numbers('productIds');
  const storeIds = body.numbers('storeIds');
  // Products are traced to their stores, so storeWith is asked about every store involved before
  // any money is taken.
  for (const storeId of [...storeIds, ...productIds.map((id) => getListing(id).storeId)])
    storeWith(me.id, storeId, 'products');
  // Paid before the campaign is built, so a refused payment leaves nothing in the list.
  payDay(me.id, terms.budget);
  const figures = { sales: 0, order: 0, click: 0, conversionRate: 0 };
  const campaign: Campaign = {
    id: nextId(),
    memberId: me.id,
    createdAt: now(),
    status: 'Active',
    productIds,
    storeIds,
    ...terms,
    ...figures,
  };
  campaigns().push(campaign);
  // The status is Active already; the call is there to promote the listings and to build the
  // reply.
  return move(campaign, 'Active');
});

market.put('advertise/:id/stop', ({ me, params }) => move(campaignOf(me.id, params.id), 'Stop'));
market.put('advertise/:id/cancel', ({ me, params }) => move(campaignOf(me.id, params.id), 'Cancel'));
market.put('advertise/:id/active', ({ me, params }) => {
  const campaign = campaignOf(me.id, params.id);
  // Without this check the reply would say Active, although showTargets would complete the
  // campaign again at once.
  if (hasEnded(campaign)) refuse(409, 'CAMPAIGN_ENDED', { message: 'This campaign has ended' });
  return move(campaign, 'Active');
});

market.put('advertise/:id/reactive', ({ me, params, body }) => {
  const campaign = campaignOf(me.id, params.id);
  const terms = termsOf(body);
  // A repeat finds it running already.
  if (campaign.status !== 'Active') payDay(me.id, terms.budget);
  // Follows the payment, so a refused budget leaves the old terms in place.
  Object.assign(campaign, terms);
  return move(campaign, 'Active');
});

market.delete('advertise', ({ me, body }) => {
  for (const id of body.texts('campaignIds')) {
    const campaign = campaignOf(me.id, id);
    // Removed before showTargets runs, so that it no longer counts as a reason to promote its
    // listings.
    campaigns().splice(campaigns().indexOf(campaign), 1);
    showTargets(campaign);
  }
  return { message: 'Campaign deleted successfully' };
});

showWaiting(({ id }) =>
  ownOf(id)
    .filter(({ status }) => status === 'Active')
    .map((campaign) => ({
      title: `Campaign "${campaign.campaignName}"`,
      answers: {
        'The day’s budget is spent': () => move(campaign, 'Daily Budget Achieved'),
        'The campaign ends': () => move(campaign, 'Completed'),
      },
    })),
);

// The way back from a spent budget: the listings lose their promotion when the budget is used up
// and regain it here.
showWaiting(({ id }) =>
  ownOf(id)
    .filter(({ status }) => status === 'Daily Budget Achieved')
    .map((campaign) => ({
      title: `Campaign "${campaign.campaignName}"`,
      answers: { 'A new day begins': () => move(campaign, 'Active') },
    })),
);

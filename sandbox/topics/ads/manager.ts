/*
 * Runs the advertiser's side of the ads: accounts hold campaigns, campaigns hold sets, and sets
 * hold ads. Lookups start from the caller's member id, so an id that belongs to somebody else
 * matches nothing. They return the stored objects, which handlers change in place, while the view
 * functions pick what is sent. New ads wait for a review and some deposits for a confirmation;
 * both show up as waiting items that can be answered by hand.
 */
import type { AdSet } from '@/ads/manager/AdsManager';

import type { Fields } from '../../kit/fields.ts';
import { found, refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { createMemberState, createState, later } from '../../kit/state.ts';
import { showWaiting } from '../../kit/waiting.ts';
import {
  type Account,
  type Ad,
  adBalance,
  adPurse,
  adsManager,
  type Campaign,
  nextAdId,
  spentOf,
} from '../../world/ads.ts';
import { credit } from '../../world/ledger.ts';

const TREASURY = '0x2f9a6c40b1e87d35a9cc04e1f7b3d28e65a07c19';
const DEPOSIT_USDC = 50;
/** A hash that begins like this stands for a transaction that is not confirmed yet. */
const UNCONFIRMED_PREFIX = '0x0000';
/**
 * A hash that begins like this is rejected as having no transfer, and it is not recorded as used.
 */
const REFUSED_PREFIX = '0xdead';
/**
 * An ad that nobody has answered by hand is approved after this minute.
 */
const REVIEW_MS = 60_000;

const accountsOf = (memberId: number) =>
  adsManager().accounts.filter((account) => account.memberId === memberId);

/**
 * Ids arrive from the path or the body as text, so the stored id is turned into text to compare.
 */
const accountOf = (memberId: number, id: string) =>
  found(accountsOf(memberId).find((account) => String(account.id) === id));

const campaignsOf = (memberId: number) =>
  adsManager().campaigns.filter(({ account }) => account.memberId === memberId);

const campaignOf = (memberId: number, id: string) =>
  found(campaignsOf(memberId).find((campaign) => String(campaign.id) === id));

const adsOf = (campaign: Campaign) => campaign.sets.flatMap(({ ads }) => ads);

/**
 * Rounds to four decimals, not two, so that the cost of a few impressions does not vanish: 0.00256
 * becomes 0.0026.
 */
const cents = (amount: number) => Number(amount.toFixed(4));

function accountView(account: Account) {
  const { id, name, status, isHouse } = account;
  // Spending is not stored on the account. It is summed over all its campaigns, whatever their
  // status, and rounded once at the end.
  const spent = adsManager()
    .campaigns.filter((campaign) => campaign.account.id === id)
    .reduce((sum, campaign) => sum + spentOf(campaign), 0);
  return { id, name, status, isHouse, balanceUsdc: adBalance(account), spentUsdc: cents(spent) };
}

/**
 * Replaces the account object by its id and leaves out the sets, the daily figures and the people
 * reached.
 */
const campaignView = (campaign: Campaign) => {
  const { id, name, status, objective, budgetType, budgetUsdc, account } = campaign;
  const spentUsdc = cents(spentOf(campaign));
  return { id, name, status, objective, budgetType, budgetUsdc, spentUsdc, adAccountId: account.id };
};

api.get('ads/config', () => ({ data: { treasuryAddress: TREASURY } }));

api.get('ads/me/accounts', ({ me }) => ({ data: { accounts: accountsOf(me.id).map(accountView) } }));

api.post('ads/me/accounts', ({ me, body }) => {
  const name = body.text('name');
  const account = { id: nextAdId(), memberId: me.id, name, status: 'active', isHouse: false };
  // Only a member without an account gets one here. Asking again returns the first account, under
  // the name it already had.
  if (accountsOf(me.id).length === 0) adsManager().accounts.push(account);
  return { data: { account: accountView(found(accountsOf(me.id)[0])) } };
});

api.get('ads/me/accounts/:id', ({ me, params }) => {
  const account = accountOf(me.id, params.id);
  const campaigns = campaignsOf(me.id).filter((campaign) => campaign.account.id === account.id);
  // Campaigns are stored in the order of their creation, so reversing them puts the newest first.
  return { data: { account: accountView(account), campaigns: campaigns.map(campaignView).toReversed() } };
});

/**
 * Shared by all members, unlike the pending hashes, so a transfer that one member was credited for
 * cannot be credited to another.
 */
const usedHashes = createState(() => new Set<string>());
/** By hash: whether it has been confirmed meanwhile. */
const pendingHashes = createMemberState(() => new Map<string, boolean>());

/**
 * Credits a fixed 50 USDC, whatever the hash, to the purse of this account in its owner's ledger.
 * Callers must have checked the hash against the used ones first.
 */
function deposit(account: Account, hash: string) {
  usedHashes().add(hash);
  credit(account.memberId, { kind: 'topup', token: adPurse(account), amount: DEPOSIT_USDC });
}

api.post('ads/me/accounts/:id/deposits', ({ me, params, body }) => {
  const account = accountOf(me.id, params.id);
  // Lower case lets the prefixes match and makes two spellings of one hash count as the same.
  const hash = body.text('txHash').toLowerCase();
  if (usedHashes().has(hash)) return { data: { status: 'rejected', note: 'Already credited' } };
  if (hash.startsWith(REFUSED_PREFIX))
    return { data: { status: 'rejected', note: 'No USDC transfer found' } };
  const waiting = pendingHashes(me.id);
  // A hash such as 0x0000ab is stored as false and answered as pending, however often it is sent.
  // Once the waiting item below has set it to true, the next request gets past this test and is
  // credited.
  if (hash.startsWith(UNCONFIRMED_PREFIX) && !waiting.get(hash)) {
    waiting.set(hash, false);
    return { data: { status: 'pending', note: '2/5' } };
  }
  deposit(account, hash);
  return { data: { status: 'confirmed', amountUsdc: DEPOSIT_USDC } };
});

/**
 * Reads and checks the terms of a new campaign. The minimum holds for daily and total budgets
 * alike, and exactly 5 is accepted.
 */
function termsOf(body: Fields) {
  const budgetUsdc = body.number('budgetUsdc');
  if (budgetUsdc < 5) refuse(400, 'Minimum budget: 5 USDC');
  return {
    name: body.text('name'),
    objective: body.oneOf('objective', ['awareness', 'traffic', 'sales']),
    budgetType: body.oneOf('budgetType', ['daily', 'total']),
    budgetUsdc,
    endAt: body.text('endAt'),
  };
}

api.post('ads/me/campaigns', ({ me, body }) => {
  // The campaign holds the account object itself, through which campaignsOf finds its owner. It
  // starts as a draft without sets or figures.
  const campaign: Campaign = {
    id: nextAdId(),
    account: accountOf(me.id, body.text('adAccountId')),
    ...termsOf(body),
    status: 'draft',
    sets: [],
    days: [],
    byPlacement: {},
    reached: new Set(),
    reachedBefore: 0,
  };
  adsManager().campaigns.push(campaign);
  return { data: { id: campaign.id } };
});

api.patch('ads/me/campaigns/:id', ({ me, params, body }) => {
  const campaign = campaignOf(me.id, params.id);
  // A completed campaign is final; any other can be set to active or paused.
  if (campaign.status === 'completed') refuse(409, 'This campaign has ended');
  campaign.status = body.oneOf('status', ['active', 'paused']);
  return { data: campaignView(campaign) };
});

api.get('ads/me/campaigns/:id', ({ me, params, query }) => {
  const campaign = campaignOf(me.id, params.id);
  const { reached, reachedBefore, byPlacement } = campaign;
  // The window ends today, in UTC, and the later comparison excludes this day itself. Seven days
  // asked for on 15 June give 8 June here, which leaves 9 to 15 June. Dates in ISO form sort
  // correctly as text.
  const since = new Date(Date.now() - query.number('days') * 86_400_000).toISOString().slice(0, 10);
  const daily = campaign.days.filter(({ day }) => day > since);
  const sum = (name: 'impressions' | 'clicks' | 'spend') =>
    daily.reduce((total, day) => total + day[name], 0);
  const impressions = sum('impressions');
  const seenEver = campaign.days.reduce((total, day) => total + day.impressions, 0);
  // Placements have only lifetime figures, so they are scaled by the window's share of all
  // impressions. With 300 of 1200 the share is 0.25, and a placement with 800 impressions and 40
  // clicks shows 200 and 10. A campaign that was never seen gets 0 instead of a division by zero.
  const share = seenEver ? impressions / seenEver : 0;
  // Reach is known only for the campaign's whole life, so it is capped at the window's
  // impressions: 500 people reached and 120 impressions give 120. The click rate is a percentage
  // and cpm the price of a thousand impressions, so 3 clicks and 2 USDC on 400 impressions give
  // 0.75 and 5.
  const totals = {
    impressions,
    reach: Math.min(impressions, reachedBefore + reached.size),
    clicks: sum('clicks'),
    ctr: impressions ? Number(((sum('clicks') / impressions) * 100).toFixed(2)) : 0,
    spend: cents(sum('spend')),
    cpm: impressions ? cents((sum('spend') / impressions) * 1000) : 0,
  };
  return {
    data: {
      campaign: campaignView(campaign),
      stats: {
        totals,
        daily: daily.map(({ day, impressions: seen }) => ({ day, impressions: seen })),
        byPlacement: Object.entries(byPlacement).map(([placement, figures]) => ({
          placement,
          impressions: Math.round(figures.impressions * share),
          clicks: Math.round(figures.clicks * share),
        })),
      },
      // The media travel as text here, as the service may send them.
      ads: adsOf(campaign).map((ad) => ({ ...ad, media: JSON.stringify(ad.media) })),
    },
  };
});

api.post('ads/me/campaigns/:id/sets', ({ me, params, body }) => {
  // Only the placements are checked; the rest is stored as sent. The id and the empty list of ads
  // come last in the record, so they win over fields of the same name in the body.
  if (body.texts('placements').length === 0) refuse(400, 'Choose a placement');
  // The app's own record: what it leaves out is missing here too.
  const set = { ...(body.raw as unknown as AdSet), id: nextAdId(), ads: [] };
  campaignOf(me.id, params.id).sets.push(set);
  return { data: { id: set.id } };
});

const setOf = (memberId: number, id: string) =>
  found(
    campaignsOf(memberId)
      .flatMap(({ sets }) => sets)
      .find((set) => String(set.id) === id),
  );

api.patch('ads/me/sets/:id', ({ me, params, body }) => {
  // Merges into the stored set, so fields that the body leaves out keep their value.
  const set = Object.assign(setOf(me.id, params.id), body.raw);
  return { data: { id: set.id } };
});

/**
 * The timer may fire after somebody has already rejected or paused the ad. Approving only what is
 * still pending keeps that decision.
 */
const approve = (ad: Ad) => {
  if (ad.status === 'pending_review') ad.status = 'approved';
};

api.post('ads/me/sets/:id/ads', ({ me, params, body }) => {
  if (body.list('media').length === 0) refuse(400, 'Add a picture or a video');
  // The status follows the spread, so a new ad starts in review whatever the body says.
  const ad = { ...(body.raw as unknown as Ad), id: nextAdId(), status: 'pending_review' };
  setOf(me.id, params.id).ads.push(ad);
  // The timer holds the same object as the set, so its change shows there. It starts after the
  // lookup, so an unknown set leaves no timer behind.
  later(REVIEW_MS, () => approve(ad));
  return { data: { id: ad.id } };
});

api.patch('ads/me/ads/:id', ({ me, params, body }) => {
  const ad = found(
    campaignsOf(me.id)
      .flatMap(adsOf)
      .find(({ id }) => String(id) === params.id),
  );
  // The word resume names an action, not a status, and is stored as approved.
  ad.status = body.oneOf('status', ['paused', 'resume']) === 'paused' ? 'paused' : 'approved';
  return { data: { id: ad.id } };
});

// Offers each ad under review for an answer by hand. Either answer changes the status, which takes
// the ad off this list.
showWaiting(({ id }) =>
  campaignsOf(id).flatMap((campaign) =>
    adsOf(campaign)
      .filter(({ status }) => status === 'pending_review')
      .map((ad) => ({
        title: `Ad of "${campaign.name}"`,
        answers: {
          'Approve the ad': () => approve(ad),
          'Reject the ad': () => {
            Object.assign(ad, { status: 'rejected', reviewNote: 'The picture does not show what is sold.' });
          },
        },
      })),
  ),
);

// Confirming only flips the flag and moves no money; the credit follows when the app sends the
// hash again.
showWaiting(({ id }) =>
  [...pendingHashes(id)]
    .filter(([, isConfirmed]) => !isConfirmed)
    .map(([hash]) => ({
      title: `Deposit ${hash.slice(0, 12)}…`,
      answers: { 'Confirm the deposit': () => void pendingHashes(id).set(hash, true) },
    })),
);

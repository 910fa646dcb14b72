/*
 * Holds advertisers' accounts and campaigns, picks the ads for a placement and books impressions
 * and clicks. Both adsFor and countAdEvent start from adsManager, which first completes campaigns
 * whose time is over. An event is paid from the account's purse in the ledger, and isRunning reads
 * the same balance, so a campaign is no longer shown once its money is gone. Each event raises the
 * campaign's figures by day and by placement together.
 */
import type { AdItem } from '@/ads/delivery/AdItem';
import type { AdAccount, AdCampaign } from '@/ads/manager/AdCampaign';
import type { AdSet, NewAd } from '@/ads/manager/AdsManager';

import { sandboxUrl } from '../kit/address.ts';
import { scatter } from '../kit/seeding.ts';
import { createIds, createState } from '../kit/state.ts';
import { ago, hasPassed } from '../kit/time.ts';
import type { Wire } from '../kit/Wire.ts';
import { balanceOf, debit, purse } from './ledger.ts';
import { clip, photo, productPhoto } from './media.ts';
import { getMember, idOf } from './members.ts';
import type { Username } from './people.ts';

/**
 * The balance is left out because adBalance reads it from the ledger. memberId says whose ledger
 * is charged.
 */
export type Account = Omit<Wire<AdAccount>, 'balanceUsdc' | 'spentUsdc'> & { memberId: number };

export interface Ad extends Omit<NewAd, 'media'> {
  id: number;
  /**
   * An ad is served only while this is "approved".
   */
  status: string;
  reviewNote?: string;
  media: NewAd['media'];
}

interface Day {
  /**
   * The first ten characters of an ISO time, such as 2024-03-05. This is the UTC date, and
   * countAdEvent compares it as text.
   */
  day: string;
  impressions: number;
  clicks: number;
  /**
   * What was really debited on that day, which can be less than the price of its events.
   */
  spend: number;
}

/**
 * The amount spent is not stored, because spentOf adds it up from the days.
 */
export interface Campaign extends Omit<Wire<AdCampaign>, 'spentUsdc'> {
  /**
   * The same object as in the manager's list of accounts, so a change to the account shows in both
   * places.
   */
  account: Account;
  endAt: string;
  sets: (AdSet & { id: number; ads: Ad[] })[];
  /** Oldest first. */
  days: Day[];
  /**
   * A placement gets its entry with its first event, so a missing key means that nothing was
   * counted there.
   */
  byPlacement: Record<string, { impressions: number; clicks: number }>;
  /**
   * Install ids, so somebody who sees the ads many times counts once.
   */
  reached: Set<string>;
  /** People who were reached before the sandbox started. */
  reachedBefore: number;
}

/** Its balance is in the seeded ledger. */
const SEEDED_ACCOUNT_ID = 1;
/**
 * Campaigns, sets, ads and the house's ads draw from this one counter, so no two of them share a
 * number.
 */
export const nextAdId = createIds(2);

const fileOf = ({ url, mimetype, thumbnailUrl }: ReturnType<typeof photo | typeof productPhoto>) => ({
  url,
  mimetype,
  thumbnail: thumbnailUrl,
});
const filmOf = ({ url, mimetype }: ReturnType<typeof clip>) => ({ url, mimetype, thumbnail: null });

/** Three months of a shop's advertising, quieter on some days than on others. */
function seedDays(): Day[] {
  // Index 0 lies 89 days back and index 89 is today, which gives the order that days needs. A day
  // with 300 impressions gets 9 clicks and a spend of 0.6.
  return Array.from({ length: 90 }, (_, index) => {
    const impressions = scatter(`ad day ${index}`, 120, 900);
    return {
      day: ago({ days: 89 - index }).slice(0, 10),
      impressions,
      clicks: Math.round(impressions * 0.03),
      spend: impressions * 0.002,
    };
  });
}

/**
 * Runs for another 60 days, since a negative number of days ago lies ahead. Its only set has one
 * approved and one rejected ad, so adsFor can serve the first but not the second, and only for the
 * marketplace.
 */
function seedCampaign(account: Account): Campaign {
  return {
    id: nextAdId(),
    account,
    name: 'Cups for the autumn',
    status: 'active',
    objective: 'sales',
    budgetType: 'daily',
    budgetUsdc: 12,
    endAt: ago({ days: -60 }),
    days: seedDays(),
    reached: new Set(),
    reachedBefore: 8420,
    byPlacement: {
      feed: { impressions: 31_240, clicks: 948 },
      marketplace: { impressions: 12_810, clicks: 371 },
    },
    sets: [
      {
        id: nextAdId(),
        name: 'Cups for the autumn · audience',
        placements: ['marketplace'],
        interests: ['ceramics', 'coffee'],
        ageMin: null,
        ageMax: null,
        genders: [],
        frequencyCapPerDay: 3,
        bidType: 'cpm',
        bidUsdc: 2,
        ads: [
          {
            id: nextAdId(),
            status: 'approved',
            format: 'image',
            media: [fileOf(productPhoto('mug'))],
            headline: 'A cup for slow mornings',
            body: 'Thrown by hand in Florence.',
            destinationType: 'product',
            destinationValue: '501',
          },
          {
            id: nextAdId(),
            status: 'rejected',
            reviewNote: 'The text promises a discount that the page does not give.',
            format: 'image',
            media: [fileOf(productPhoto('teapot'))],
            headline: 'Half price, today only',
            destinationType: 'store',
            destinationValue: '1',
          },
        ],
      },
    ],
  };
}

/**
 * Named after the account and not the member, so two accounts of one member keep their money
 * apart.
 */
export const adPurse = ({ id }: Account) => purse('ads', id);

function seedManager() {
  const account: Account = {
    id: SEEDED_ACCOUNT_ID,
    memberId: idOf('sofia'),
    name: 'Terra Ceramics',
    status: 'active',
    isHouse: false,
  };
  return { accounts: [account], campaigns: [seedCampaign(account)] };
}

const manager = createState(seedManager);

/** A campaign is completed by its time. */
export function adsManager() {
  // Done on reading, and written to the stored campaign. A status other than active or paused is
  // left alone, even after the end.
  for (const campaign of manager().campaigns)
    if (['active', 'paused'].includes(campaign.status) && hasPassed(campaign.endAt))
      campaign.status = 'completed';
  return manager();
}

export const adBalance = (account: Account) => balanceOf(account.memberId, adPurse(account));

export const spentOf = ({ days }: Campaign) => days.reduce((sum, { spend }) => sum + spend, 0);

/**
 * The id is text here because the house's ads have a prefix before their number.
 */
type ServedAd = Omit<AdItem, 'token' | 'id' | 'media'> & {
  id: string;
  media: NewAd['media'];
  placements: string[];
};

/**
 * Media and destination values are functions, so that members and addresses are looked up when the
 * state is created and not while the module loads.
 */
type Seed = [
  placements: string[],
  advertiser: Username,
  format: string,
  media: () => NewAd['media'],
  texts: [headline: string, body: string, ctaLabel: string],
  destination: [type: string, value: () => string],
];

/** What the house shows while no campaign runs: each kind of media, and each kind of destination. */
const HOUSE_ADS: Seed[] = [
  [
    ['feed', 'marketplace'],
    'maya',
    'image',
    () => [fileOf(photo('lavender-field'))],
    [
      'Draw a summer',
      'Six evenings with a sketchbook, from your first line to a finished page.',
      'See the course',
    ],
    ['url', () => sandboxUrl('/ext/landing/sketchbook')],
  ],
  [
    ['feed', 'stories'],
    'diego',
    'video',
    () => [filmOf(clip('sailing'))],
    ['Come aboard', 'Day trips from Valencia. We bring the lunch.', 'Meet the crew'],
    ['profile', () => String(idOf('diego'))],
  ],
  [
    ['feed', 'marketplace'],
    'marco',
    'carousel',
    () => [fileOf(photo('berry-tart')), fileOf(photo('pizza')), fileOf(photo('latte'))],
    ['Baked before you wake', 'Three things to try this week.', ''],
    ['store', () => '8'],
  ],
  [
    ['chat_list', 'feed'],
    'noah',
    'image',
    () => [fileOf(photo('city-night'))],
    ['Your money, in one place', 'Send, save and pay with Corvanta Pay.', 'Open wallet'],
    ['url', () => 'https://corvanta.example/wallet'],
  ],
  [
    ['feed', 'marketplace'],
    'kenji',
    'image',
    () => [fileOf(productPhoto('headphones'))],
    ['Hear the room', 'Restored and new, with two years of warranty.', ''],
    ['product', () => '504'],
  ],
  [
    ['feed', 'chat_list'],
    'jonas',
    'image',
    () => [fileOf(photo('campfire'))],
    ['A night outside', 'What to pack, from somebody who forgot it once.', 'Read'],
    ['post', () => '101'],
  ],
  [
    ['marketplace', 'chat_list'],
    'noah',
    'image',
    () => [fileOf(photo('balloon-valley'))],
    ['A gift for anybody', 'Gift cards for hundreds of shops.', ''],
    ['screen', () => 'GiftCards'],
  ],
];

/**
 * A member without a picture gets an empty text, so avatarUrl is a string in either case.
 */
export function advertiserOf(memberId: number, accountName: string) {
  const { fullName, username, avatarUrl } = getMember(memberId);
  return { accountName, fullName, username, avatarUrl: avatarUrl ?? '' };
}

/**
 * The prefix keeps these ids from being equal to the number of a campaign's ad, so countAdEvent
 * finds no set for them and books nothing.
 */
const houseAds = createState(() =>
  HOUSE_ADS.map(
    ([placements, username, format, media, [headline, body, ctaLabel], [type, value]]): ServedAd => ({
      id: `house-${nextAdId()}`,
      placements,
      format,
      media: media(),
      headline,
      body,
      ctaLabel,
      advertiser: advertiserOf(idOf(username), ''),
      destination: { type, value: value() },
    }),
  ),
);

/**
 * A house account is shown without money, any other needs a balance above zero.
 */
const isRunning = ({ status, account }: Campaign) =>
  status === 'active' && (account.isHouse || adBalance(account) > 0);

/** Members' own ads come before the house's. */
export function adsFor(placement: string): ServedAd[] {
  // Narrows down in three steps: running campaigns, their sets for this placement, and the
  // approved ads in those. Placements belong to the set, so its ads share them, and texts that
  // were left out become empty.
  const own = adsManager()
    .campaigns.filter(isRunning)
    .flatMap(({ account, sets }) =>
      sets
        .filter(({ placements }) => placements.includes(placement))
        .flatMap(({ ads, placements }) =>
          ads
            .filter(({ status }) => status === 'approved')
            .map(({ id, format, media, headline = '', body = '', ctaLabel = '', ...ad }): ServedAd => ({
              id: String(id),
              placements,
              format,
              media,
              headline,
              body,
              ctaLabel,
              advertiser: advertiserOf(account.memberId, account.name),
              destination: { type: ad.destinationType, value: ad.destinationValue },
            })),
        ),
    );
  // The house's ads for the placement are added even when members' ads were found.
  return [...own, ...houseAds().filter(({ placements }) => placements.includes(placement))];
}

/** Books what a viewer did with an ad, and charges its advertiser. The house's own ads have no report. */
export function countAdEvent(
  adId: string,
  placement: string,
  installId: string,
  type: 'impression' | 'click',
) {
  for (const campaign of adsManager().campaigns) {
    // Ads are served with text ids, so the numbers are compared as text. An id that no campaign
    // has passes through the loop without changing anything.
    const set = campaign.sets.find(({ ads }) => ads.some(({ id }) => String(id) === adId));
    if (!set) continue;
    const isClick = type === 'click';
    // With "cpc" a click costs the whole bid and an impression nothing. Any other type is priced
    // by the thousand impressions: a bid of 2 makes one impression 0.002 and a click free.
    const price = set.bidType === 'cpc' ? (isClick ? set.bidUsdc : 0) : isClick ? 0 : set.bidUsdc / 1000;
    const { account, days, byPlacement } = campaign;
    // Never more than what is left, so the purse does not go below zero: with 0.001 left, an
    // impression priced at 0.002 takes 0.001.
    const amount = account.isHouse ? 0 : Math.min(price, adBalance(account));
    // Events that cost nothing, such as a click on a "cpm" ad, leave no entry in the ledger.
    if (amount > 0) debit(account.memberId, { kind: 'spend', token: adPurse(account), amount });

    const today = new Date().toISOString().slice(0, 10);
    // Looking at the last entry is enough because the days are kept oldest first. A day without
    // events gets no entry.
    if (days.at(-1)?.day !== today) days.push({ day: today, impressions: 0, clicks: 0, spend: 0 });
    // Read after the push, so that it is today's entry even for the first event of the day.
    const day = days.at(-1);
    const place = (byPlacement[placement] ??= { impressions: 0, clicks: 0 });
    for (const figures of [day, place]) {
      if (figures) figures[isClick ? 'clicks' : 'impressions'] += 1;
    }
    // Adds the debited amount and not the price, so that the spend agrees with the ledger when the
    // balance ran short.
    if (day) day.spend += amount;
    campaign.reached.add(installId);
  }
}

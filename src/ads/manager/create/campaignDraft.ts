/*
 * Holds the campaign form's data, its rules and its translation into what the ads API takes. The
 * draft keeps typed text; problemsOf checks it step by step, and toCampaign, toAdSet and toAd turn
 * it into the three requests. These three do not validate: unreadable amounts become 0 or a
 * default, so the checks of all steps should have passed before they are called. Checks and
 * conversions share the same small parsers, so that both read a text alike.
 */
import { compact, mapValues } from 'es-toolkit';

import type { AdMedium } from '@/ads/delivery/AdItem';
import { isSecureWebUrl } from '@/ads/isSecureWebUrl';
import type { AdSet, NewAd, NewCampaign } from '@/ads/manager/AdsManager';
import { serverNow } from '@/core/http/serverClock';
import type { StringsOf } from '@/i18n/definePack';
import { fill } from '@/i18n/fill';
import { getPack } from '@/i18n/usePack';
import { isUnclearPrice, parseAmount } from '@/lib/amount';
import { DAY_MS } from '@/lib/durations';
import { priceStrings } from '@/market/product/priceStrings';
import type { Problems } from '@/ui/inputs/FieldProblems';

import type { createStrings } from './createStrings';

/**
 * These lists give both the choices and, through their literal types, the values the draft may
 * hold. Labels are looked up by value, so a new entry needs its text as well.
 */
export const OBJECTIVES = ['awareness', 'traffic', 'sales'] as const;
export const PLACEMENTS = ['feed', 'stories', 'chat_list', 'marketplace'] as const;
export const BID_TYPES = ['cpm', 'cpc'] as const;
export const DESTINATIONS = ['profile', 'url', 'store', 'product', 'post'] as const;

const MIN_BUDGET = 5;
const MIN_BID = 0.01;
/**
 * Both ends are allowed: 13 and 120 pass, 12 and 121 do not. The object also fills the error text,
 * so message and check cannot drift apart.
 */
const AGES = { min: 13, max: 120 };
const USUAL_DAYS = 7;
const USUAL_CAP = 3;
const HIGHEST_CAP = 20;

/** The form as it is typed. Numbers stay texts until they are sent. */
export interface CampaignDraft {
  name: string;
  objective: (typeof OBJECTIVES)[number];
  budgetType: 'daily' | 'total';
  budget: string;
  /**
   * Read by toCampaign, which falls back to the usual length, so no step reports a problem for it.
   */
  days: string;
  placements: string[];
  countries: string[];
  regions: string;
  cities: string;
  interests: string;
  ageMin: string;
  ageMax: string;
  genders: string[];
  cap: string;
  bidType: (typeof BID_TYPES)[number];
  bid: string;
  media: AdMedium[];
  headline: string;
  body: string;
  ctaLabel: string;
  destinationType: (typeof DESTINATIONS)[number];
  /** A link, or the id of what opens. */
  destination: string;
  /** The post that is promoted. */
  postId?: string;
}

/**
 * A shared object that firstDraft may return as it is. Change a draft by making a new one; writing
 * into this one or its arrays would alter the start of every later form.
 */
export const EMPTY_DRAFT: CampaignDraft = {
  name: '',
  objective: 'awareness',
  budgetType: 'daily',
  budget: '',
  days: String(USUAL_DAYS),
  placements: ['feed'],
  countries: [],
  regions: '',
  cities: '',
  interests: '',
  ageMin: '',
  ageMax: '',
  genders: [],
  cap: String(USUAL_CAP),
  bidType: 'cpm',
  bid: '',
  media: [],
  headline: '',
  body: '',
  ctaLabel: '',
  destinationType: 'profile',
  destination: '',
};

/**
 * Text that cannot be read counts as 0. That falls below both minimums, so a bid of 'x' gets the
 * minimum bid message.
 */
const amountOf = (typed: string) => parseAmount(typed)?.toNumber() ?? 0;
/**
 * Empty means no limit and becomes null. Text such as 'x' becomes NaN, which fails both
 * comparisons in isAge and is therefore reported as outside the range.
 */
const ageOf = (typed: string) => (typed.trim() ? Number(typed) : null);
const isAge = (age: number | null) => age === null || (age >= AGES.min && age <= AGES.max);

type Strings = StringsOf<typeof createStrings>;

/**
 * Each field lists its checks in the order they should read. A check that passes leaves false,
 * which problemsOf drops before joining the rest.
 */
type FieldTexts = Partial<Record<keyof CampaignDraft, (string | false)[]>>;

/**
 * The position in this array is the step number, and STEPS is its length, so a step added or moved
 * here must match the form's own order. A step number without an entry yields no problems.
 */
const PROBLEMS: ((draft: CampaignDraft, s: Strings) => FieldTexts)[] = [
  ({ name, budget }, s) => ({
    name: [!name.trim() && s.adsErrName],
    budget: isUnclearPrice(budget)
      ? [getPack(priceStrings).priceUnclear]
      : [amountOf(budget) < MIN_BUDGET && `${s.adsErrBudget} ${MIN_BUDGET} USDC`],
  }),
  ({ placements, bid, ageMin, ageMax }, s) => {
    // The order of the two ages is compared only when both are given, and the message goes to the
    // upper one. With 121 and 20, ageMin is outside and ageMax also gets the order message.
    const [lowest, highest] = [ageOf(ageMin), ageOf(ageMax)];
    const outside = fill(s.adsErrAge, AGES);
    return {
      placements: [placements.length === 0 && s.adsErrPlacement],
      ageMin: [!isAge(lowest) && outside],
      ageMax: [
        !isAge(highest) && outside,
        lowest !== null && highest !== null && lowest > highest && s.adsErrAgeOrder,
      ],
      bid: [amountOf(bid) < MIN_BID && `${s.adsErrBid} ${MIN_BID} USDC`],
    };
  },
  ({ media, destinationType, destination }, s) => ({
    media: [media.length === 0 && s.adsErrMedia],
    destination: [
      destinationType !== 'profile' && !destination.trim() && s.adsErrDest,
      destinationType === 'url' && !isSecureWebUrl(destination.trim()) && s.adsErrUrl,
    ],
  }),
];

export const STEPS = PROBLEMS.length;

/** What keeps the member from leaving a step, by field, in the order of the screen. */
export const problemsOf = (step: number, draft: CampaignDraft, strings: Strings): Problems =>
  mapValues(PROBLEMS[step]?.(draft, strings) ?? {}, (texts) => compact(texts ?? []).join('\n') || undefined);

/**
 * Start and end are counted from the same now, so the span is exactly the number of days. The
 * default is read afresh on each call; a caller can pass a fixed time instead.
 */
export function toCampaign(draft: CampaignDraft, adAccountId: string, now = serverNow()): NewCampaign {
  // Zero and unreadable text fall back to 7 before rounding. '0.4' is not zero, rounds to 0 and is
  // lifted to 1; '2.6' becomes 3.
  const days = Math.max(1, Math.round(amountOf(draft.days) || USUAL_DAYS));
  return {
    adAccountId,
    name: draft.name.trim(),
    objective: draft.objective,
    budgetType: draft.budgetType,
    budgetUsdc: amountOf(draft.budget),
    startAt: new Date(now).toISOString(),
    endAt: new Date(now + days * DAY_MS).toISOString(),
  };
}

/** Arabic and Chinese keyboards have commas of their own. */
const COMMA = /[,،，、]/;

/**
 * An empty list becomes undefined, so a place filter that was not filled in is left out. 'Milan, '
 * splits into two parts, and the blank one is dropped.
 */
function places(names: readonly string[]) {
  const known = names.map((name) => name.trim()).filter(Boolean);
  return known.length > 0 ? known : undefined;
}

/**
 * Regions and cities split at commas only, so names containing spaces stay whole. Interests also
 * split at spaces and hashes, so '#food, travel  music' gives three words. With nothing typed,
 * interests stay an empty list, unlike the places.
 */
export function toAdSet(draft: CampaignDraft, { adsAudience }: Strings): AdSet {
  // '0' and an empty text take the usual 3. The result is then held between 1 and 20 below: '1.6'
  // gives 2, and '25' gives 20.
  const cap = Math.round(amountOf(draft.cap) || USUAL_CAP);
  return {
    name: `${draft.name.trim()} · ${adsAudience}`,
    placements: draft.placements,
    countries: places(draft.countries),
    regions: places(draft.regions.split(COMMA)),
    cities: places(draft.cities.split(COMMA)),
    interests: draft.interests.split(/[\s,،，、#＃]+/).filter(Boolean),
    ageMin: ageOf(draft.ageMin),
    ageMax: ageOf(draft.ageMax),
    genders: draft.genders,
    frequencyCapPerDay: Math.min(HIGHEST_CAP, Math.max(1, cap)),
    bidType: draft.bidType,
    bidUsdc: amountOf(draft.bid),
  };
}

/**
 * The number of media decides first, so two videos are a carousel too. An empty list would give
 * 'image', but the last step's check holds such a draft back.
 */
function formatOf([first, ...others]: readonly AdMedium[]) {
  if (others.length > 0) return 'carousel';
  return first?.mimetype.startsWith('video') ? 'video' : 'image';
}

/**
 * Blank texts become undefined rather than empty strings. For 'profile' the draft's destination is
 * ignored and the user id is sent, which is why that kind needs no destination in the checks.
 */
export function toAd(draft: CampaignDraft, userId: string): NewAd {
  const { media, headline, body, ctaLabel, destinationType, destination } = draft;
  return {
    format: formatOf(media),
    media: media.map(({ url, mimetype, thumbnail = null }) => ({ url, mimetype, thumbnail })),
    headline: headline.trim() || undefined,
    body: body.trim() || undefined,
    ctaLabel: ctaLabel.trim() || undefined,
    destinationType,
    destinationValue: destinationType === 'profile' ? userId : destination.trim(),
  };
}

/*
 * Checks the rules of campaignDraft from outside: which messages hold a step back, and how typed
 * text becomes numbers, lists and an ad. Each case lays a few fields over EMPTY_DRAFT, so the
 * defaults there are part of what is tested.
 */
import { priceStrings } from '@/market/product/priceStrings';

import { type CampaignDraft, EMPTY_DRAFT, problemsOf, toAd, toAdSet, toCampaign } from './campaignDraft';
import { createStrings } from './createStrings';

const en = createStrings.in('en');
/**
 * The message with the limits already filled in. It has to follow the age limits in campaignDraft.
 */
const outside = 'The age must be between 13 and 120';
const media = [{ url: 'https://example.com/a.jpg', mimetype: 'image/jpeg' }];

// Each row holds the step, the fields that differ from the empty draft and the problems expected.
// An empty link breaks two rules at once, so its two messages arrive joined by a line break.
it.each<[number, Partial<CampaignDraft>, Partial<Record<keyof CampaignDraft, string>>]>([
  [0, { name: ' ', budget: '4,99' }, { name: en.adsErrName, budget: 'Minimum budget 5 USDC' }],
  [0, { name: 'Cups', budget: '12,5' }, {}],
  [0, { name: 'Cups', budget: '12.500' }, { budget: priceStrings.in('en').priceUnclear }],
  [1, { placements: [], bid: 'x' }, { placements: en.adsErrPlacement, bid: 'Minimum bid 0.01 USDC' }],
  [1, { bid: '0.01', ageMin: '30', ageMax: '20' }, { ageMax: en.adsErrAgeOrder }],
  [1, { bid: '0.01', ageMin: '121', ageMax: '20' }, { ageMin: outside, ageMax: en.adsErrAgeOrder }],
  [1, { bid: '0.01', ageMin: '5', ageMax: '121' }, { ageMin: outside, ageMax: outside }],
  [
    2,
    { destinationType: 'url' },
    { media: en.adsErrMedia, destination: `${en.adsErrDest}\n${en.adsErrUrl}` },
  ],
  [2, { media, destinationType: 'url', destination: ' https://example.com ' }, {}],
  [2, { media }, {}],
])('keeps step %i back while something is missing', (step, fields, expected) => {
  // toEqual ignores keys whose value is undefined. Fields without a problem come back as
  // undefined, which is why {} can stand for a step that may be left.
  expect(problemsOf(step, { ...EMPTY_DRAFT, ...fields }, en)).toEqual(expected);
});

it('reads the typed numbers and lists', () => {
  // With now set to 0 the campaign starts at the epoch, so the end date divided by the
  // milliseconds of a day is the number of days.
  const daysOf = (days: string) =>
    Date.parse(toCampaign({ ...EMPTY_DRAFT, days }, '1', 0).endAt) / 86_400_000;
  expect(['0', '0.4', '2.6', 'x'].map(daysOf)).toEqual([7, 1, 3, 7]);
  const capOf = (cap: string) => toAdSet({ ...EMPTY_DRAFT, cap }, en).frequencyCapPerDay;
  expect(['0', '', '25', '1.6'].map(capOf)).toEqual([3, 3, 20, 2]);
  expect(toCampaign({ ...EMPTY_DRAFT, budget: '12,5' }, '1')).toMatchObject({ budgetUsdc: 12.5 });
  expect(toAdSet({ ...EMPTY_DRAFT, interests: '#food, travel  music', cities: 'Milan, ' }, en)).toMatchObject(
    { interests: ['food', 'travel', 'music'], cities: ['Milan'], regions: undefined },
  );
  // The same lists with Arabic and Chinese commas and the full-width hash, which must split just
  // like the plain ones.
  const ofOtherKeyboards = {
    regions: 'لومبارديا، لاتسيو',
    cities: '米兰，罗马、科莫',
    interests: '#美食，＃旅行',
  };
  expect(toAdSet({ ...EMPTY_DRAFT, ...ofOtherKeyboards }, en)).toMatchObject({
    regions: ['لومبارديا', 'لاتسيو'],
    cities: ['米兰', '罗马', '科莫'],
    interests: ['美食', '旅行'],
  });
  // Two media make a carousel whatever their type, a blank headline is left out, and the profile
  // destination takes the user id passed in.
  expect(toAd({ ...EMPTY_DRAFT, media: [...media, ...media], headline: ' ' }, '7')).toMatchObject({
    format: 'carousel',
    headline: undefined,
    destinationType: 'profile',
    destinationValue: '7',
  });
});

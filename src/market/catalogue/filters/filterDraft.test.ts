/*
 * Checks that filters survive the way into the sheet's draft and back, and when the fallback
 * tokens step in.
 */
import { toDraft, toFilters } from './filterDraft';
import { NO_CHOICES, type ProductFilters } from './ProductFilters';

const UNTOUCHED = { ...NO_CHOICES, limit: 20, acceptedTokens: [] };

// The huge limit becomes the slider's 100 and then the huge limit again. The range from 30 to 70
// is no band, so both prices come back as null.
it.each<[ProductFilters, ProductFilters]>([
  [{}, {}],
  [{ limit: 99_999_999_999 }, { limit: 99_999_999_999 }],
  [{ selectedDiscount: 0 }, { selectedDiscount: 0 }],
  [
    { selctedFromPrice: 0, selctedToPrice: 20 },
    { selctedFromPrice: 0, selctedToPrice: 20 },
  ],
  [{ selctedFromPrice: 30, selctedToPrice: 70 }, {}],
])('reopens on %j and applies %j', (inForce, sent) => {
  expect(toFilters(toDraft(inForce))).toEqual({ ...UNTOUCHED, ...sent });
});

it('falls back to the given tokens only when the filters name none', () => {
  expect(toDraft({ acceptedTokens: ['QVR'] }, { tokens: ['USDC'] }).acceptedTokens).toEqual(['QVR']);
  expect(toDraft({ acceptedTokens: [] }, { tokens: ['USDC'] }).acceptedTokens).toEqual(['USDC']);
});

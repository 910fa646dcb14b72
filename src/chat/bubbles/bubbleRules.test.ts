/*
 * Pins the edge values of the bubble's pure rules: emoji size, reactions, picture and voice bar
 * heights, and poll votes.
 */
import { barHeightsOf } from '@/components/voice/barHeightsOf';

import { imageHeightOf, isEmojiOnly, summarizeReactions } from './bubbleRules';
import { choiceAfterTap, tallyOf } from './poll/pollRules';

// Four thumbs are exactly 8 UTF-16 units, the longest text allowed.
it.each(['👍👍👍👍', '❤️', '🇮🇹🇫🇷', '😀 😀', '⭐', '♥', '1️⃣'])('draws %s large', (text) =>
  expect(isEmojiOnly(text)).toBe(true),
);

// Five thumbs make 10 units. "2024" and "#" consist of emoji parts but hold no pictograph.
it.each(['👍👍👍👍👍', '2024', '#', ' ', '😀!', '★', '♡'])('draws "%s" as text', (text) =>
  expect(isEmojiOnly(text)).toBe(false),
);

// Ids are read as 9, 10, 11, which puts 😂 first.
it('lists reactions by member id, and counts members', () => {
  expect(summarizeReactions({ 10: '👍', 9: '😂', 11: '😂' })).toEqual({ emojis: ['😂', '👍'], count: 3 });
});

// 250 / 1.7 rounds to 147, and 250 / 0.62 to 403.
it('keeps pictures and voice bars within their limits', () => {
  expect([4, 0.25].map(imageHeightOf)).toEqual([147, 403]);
  expect([barHeightsOf([0])[0], barHeightsOf([7])[31]]).toEqual([expect.closeTo(6.64), 26]);
});

// Two of three votes make 67%, though there are only two voters.
it('moves, adds and withdraws a vote, and shares out votes rather than voters', () => {
  expect([choiceAfterTap([0], 1), choiceAfterTap([0], 1, true), choiceAfterTap([1], 1)]).toEqual([
    [1],
    [0, 1],
    [],
  ]);
  const results = { counts: [2, 1], voters: 2, myVotes: [], closed: false };
  expect(tallyOf({ question: '', options: ['A', 'B'] }, results)).toMatchObject({
    total: 3,
    percentages: [67, 33],
    showsResults: false,
  });
});

/*
 * Pins down the rank card's text rules: English requirements turned into Italian, the estimate of
 * missing referrals, and the fallbacks for wordings, rank names and ids that are not known.
 */
import { rankCardStrings } from './rankCardStrings';
import { localizeRankName } from './rankNames';
import { describeNextRankUnlock, localizeRankRequirement, referralsToGo } from './rankRequirement';
import { rankStrings } from './rankStrings';

test.each([
  ['25 active referrals', '25 invitati attivi'],
  ['1 active referral', '1 invitato attivo'],
  ['5 Active Referrals or 1,000 PV', '5 invitati attivi o 1,000 PV'],
  ['3 active + 500 GV, or 200 PV', '3 attivi + 500 GV, oppure 200 PV'],
  [' Ask us ', ' Ask us '],
])('%s reads "%s" in Italian', (requirement, text) =>
  expect(localizeRankRequirement(rankCardStrings.in('it'), requirement)).toBe(text),
);

// At 99.6% the formula gives about 0.02, which rounds up to 1. At 0% the progress counts as 1, so
// 2 / 1 * 100 gives 200.
test.each([
  [5, 20, 20],
  [5, 99.6, 1],
  [5, 100, null],
  [0, 20, null],
  [2, 0, 200],
])('%i active referrals at %d%% are %s short', (active, progress, toGo) =>
  expect(referralsToGo(active, progress)).toBe(toGo),
);

it('names ranks in the member’s language, and unknown ones as they came', () => {
  const names = [' builder ', 'Wizard', ''].map((name) => localizeRankName(rankStrings.in('es'), name));
  expect(names).toEqual(['Constructor', 'Wizard', undefined]);
  expect(describeNextRankUnlock(rankCardStrings.in('en'), 12)).toContain('next rank badge');
});

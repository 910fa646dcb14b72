/*
 * Pins how raw token values become known codes, and how letter case affects labels and colours.
 */
import { getColorByToken } from './getColorByToken';
import { normalizeAcceptedTokens, zibboTokenLabel } from './storeTokens';

// ',ETH,' holds no known code and falls back to QVR; 'CVQ,QVR' names one token twice and yields it
// once.
it.each([
  [undefined, ['QVR']],
  [',ETH,', ['QVR']],
  ['usdc, vcvq', ['USDC', 'QVR']],
  ['CVQ,QVR', ['QVR']],
  [[' usdc ', null], ['USDC']],
])('reads the tokens %j', (value, tokens) => expect(normalizeAcceptedTokens(value)).toEqual(tokens));

it('labels in any case, but colours only the exact code', () => {
  expect(['qvr', 'eth', undefined].map(zibboTokenLabel)).toEqual(['vCVQ', 'eth', undefined]);
  expect(['QVR', 'qvr'].map((token) => getColorByToken(token, true))).toEqual(['#FFD800', '#D72D2A']);
});

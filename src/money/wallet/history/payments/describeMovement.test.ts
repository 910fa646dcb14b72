/*
 * Checks that the kind, not the sign of the raw amount, decides the sign that is written, and that
 * the dollar sign depends on the token.
 */
import { ALL_PAYMENTS, kindOf, PAY_INS, PAYOUTS, signedAmounts } from './describeMovement';

it.each([
  ['INTERNAL_TRANSFER', PAY_INS, 5, '+$5'],
  ['INTERNAL_TRANSFER', ALL_PAYMENTS, -5, '-$5'],
  ['EXTERNAL_PAYMENT', PAYOUTS, 5, '-$5'],
  ['SWAP', PAYOUTS, -5, '+$5'],
] as const)('writes %s in list %i, of %i, as %s', (txType, list, amount, short) => {
  // The token line is the short one without its dollar sign: "+$5" becomes "+5 USDC".
  const movement = { id: '1', txAt: 0, txType, amount, txFees: 0, tokenSymbol: 'USDC' };
  expect(signedAmounts(movement, kindOf(movement, list))).toEqual({
    short,
    tokens: `${short.replace('$', '')} USDC`,
  });
});

it('does not pass another token’s amount off as dollars', () => {
  const movement = { id: '1', txAt: 0, amount: 55, tokenSymbol: 'qvr' };
  expect(signedAmounts(movement, 'payin')).toEqual({ short: '+55', tokens: '+55 vCVQ' });
});

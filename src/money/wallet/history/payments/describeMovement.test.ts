import { ALL_PAYMENTS, kindOf, PAY_INS, PAYOUTS, signedAmounts } from './describeMovement';

it.each([
  ['INTERNAL_TRANSFER', PAY_INS, 5, '+$5'],
  ['INTERNAL_TRANSFER', ALL_PAYMENTS, -5, '-$5'],
  ['EXTERNAL_PAYMENT', PAYOUTS, 5, '-$5'],
  ['SWAP', PAYOUTS, -5, '+$5'],
] as const)('writes %s in list %i, of %i, as %s', (txType, list, amount, dollars) => {
  const movement = { id: '1', txAt: 0, txType, amount, txFees: 0, tokenSymbol: 'qvr' };
  expect(signedAmounts(movement, kindOf(movement, list))).toEqual({
    dollars,
    tokens: `${dollars.replace('$', '')} vCVQ`,
  });
});

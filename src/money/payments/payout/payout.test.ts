/*
 * Checks the payout rules and the pager marks as plain functions, without a screen or a server.
 * Each refusal case changes a few fields of one draft that would pass, so the expected text comes
 * from those fields and the payout type.
 */
import { pageMarks } from './pageMarks';
import {
  outsideFeeOf,
  payoutFigures,
  payoutRefusal,
  TO_MEMBER,
  TO_WALLET,
  type PayoutDraft,
} from './payoutRules';
import { payoutStrings } from './payoutStrings';

const s = payoutStrings.in('en');
/**
 * Minimums follow from these: 10 / 2000 = 0.005 ETH and 10 / 0.1 = 100 QVR. BTC has no price here,
 * hence no minimum.
 */
const PRICES = [
  { code: 'ETH', rate: 2000 },
  { code: 'QVR', rate: 0.1 },
];
/**
 * Has both a member and a well-formed address, so it passes for either recipient. USDC has no
 * minimum, which lets 0.01 through.
 */
const DRAFT: PayoutDraft = {
  token: 'USDC',
  amount: '20',
  selectedWallet: TO_MEMBER,
  member: { id: '2', username: 'liam' },
  address: `0x${'a'.repeat(40)}`,
};

// "1.000" is refused for USDC but taken for BTC, since tokens with eight decimals skip the check
// for separators. The empty address there does no harm, as a member is paid.
it.each<[number, Partial<PayoutDraft>, string | undefined]>([
  [0, { token: 'USDT', amount: '0.5' }, undefined],
  [0, { amount: '-1' }, s.notPositive],
  [1, { amount: '1.2.3' }, s.notPositive],
  [1, { amount: '0.01' }, undefined],
  [1, { amount: '1.250,00' }, 'Use two decimals at most, and no separator for thousands.'],
  [1, { amount: '1.000' }, 'Use two decimals at most, and no separator for thousands.'],
  [1, { token: 'BTC', amount: '1.000', address: '' }, undefined],
  [1, { token: 'ETH', amount: '0.004' }, 'minimum ETH amount should be 0.005'],
  [1, { token: 'ETH', amount: '0.005' }, undefined],
  [1, { token: 'QVR', amount: '99' }, 'minimum vCVQ amount should be 100'],
  [1, { member: undefined }, s.noMember],
  [1, { selectedWallet: TO_WALLET }, undefined],
  [1, { selectedWallet: TO_WALLET, token: 'BTC' }, 'Enter a valid BTC address.'],
])('checks a payout of type %i with %j', (type, fields, refusal) => {
  expect(payoutRefusal({ ...DRAFT, ...fields }, type, PRICES, s)).toBe(refusal);
});

// The 9 must have no effect, because a member's fee is worked out from the amount: 35 × 0.005 =
// 0.175.
it('prints fees without floating-point noise', () => {
  expect(payoutFigures('USDT', '35', TO_MEMBER, 9)).toEqual({ fee: '0.175', total: '34.83' });
  expect(['BTC', 'ETH'].map((token) => payoutFigures(token, '0.001', TO_WALLET, 0.0001))).toEqual(
    Array(2).fill({ fee: '0.00010000', total: '0.00090000' }),
  );
});

// The exact fee is 0.205. The total is taken from the rounded 0.21, otherwise the two could miss
// the amount by a cent.
it('shows an outside fee and a total that add up to the amount', () => {
  const fee = outsideFeeOf({ amount: '20.5' }).toNumber();
  expect(payoutFigures('USDT', '20.5', TO_WALLET, fee)).toEqual({ fee: '0.21', total: '20.29' });
});

it('sends the exact outside fee of an amount whose fee prints as nothing', () => {
  expect(outsideFeeOf({ amount: '0.4' }).toFixed()).toBe('0.004');
});

it.each([
  [0, 0, ''],
  [3, 1, '.o.'],
  [6, 3, '...-o..'],
  [10, 5, '...=...'],
  [10, 7, '...-o..'],
])('marks %i pages at page %i as "%s"', (count, page, picture) => {
  // `lit` picks the character: "." or "o" for a dot, "-" or "=" for the pill.
  const drawn = pageMarks(count, page).map(({ wide, lit }) => (wide ? '-=' : '.o')[Number(lit)]);
  expect(drawn.join('')).toBe(picture);
});

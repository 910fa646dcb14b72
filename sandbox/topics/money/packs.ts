/*
 * Sells fixed packs of vCVQ, either at once against the member's rAVUD balance or as the purchase
 * kind 'vcvq', whose `deliver` credits the pack later. `quotePack` sets the price for the quote,
 * the direct purchase and the purchase kind alike, so they apply the same coupon rules. Quoting
 * changes nothing; a direct purchase debits, marks the code as used and then credits.
 */
import type { TokenPackage } from '@/money/balance/client/TokenPackage';

import { once } from '../../kit/once.ts';
import { found, refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { createMemberState, createState } from '../../kit/state.ts';
import { fromNow, hasPassed } from '../../kit/time.ts';
import type { Wire } from '../../kit/Wire.ts';
import { credit, debit, roundAmount } from '../../world/ledger.ts';
import { inEuro, purchaseKinds } from '../../world/purchases.ts';

type Pack = Wire<TokenPackage>;

const discounted = (price: number, percent: number) => roundAmount(price * (1 - percent / 100));

/**
 * Each unit of the original price brings 100 vCVQ, and a discount lowers the price but not the
 * amount. Pro at 200 gives 20,000 plus 3000, so 23,000 in total, for 180 after its 10 percent.
 */
const toPack = (id: number, name: string, price: number, bonusVcvq: number, discountPercent = 0): Pack => ({
  id,
  name,
  vcvqAmount: price * 100,
  bonusVcvq,
  totalVcvq: price * 100 + bonusVcvq,
  originalPriceRavud: price,
  priceRavud: discounted(price, discountPercent),
  discountPercent,
});

const PACKS = [toPack(1, 'Starter', 10, 0), toPack(2, 'Plus', 50, 500), toPack(3, 'Pro', 200, 3000, 10)];

/**
 * `refusal` returns the error code when the coupon does not apply to the pack, and false when it
 * does. A coupon without `percent` would take nothing off.
 */
interface Coupon {
  percent?: number;
  refusal?: (pack: Pack) => string | false;
}

/** The last moment of SAVE20. */
const saving = createState(() => ({ endsAt: fromNow({ days: 3 }) }));

/**
 * Conditions see the pack's price after its own discount but before the coupon. Plus at 50 just
 * meets the minimum of BIG30 and then costs 35.
 */
const COUPONS: Record<string, Coupon> = {
  SAVE20: { percent: 20, refusal: () => hasPassed(saving().endsAt) && 'COUPON_EXPIRED' },
  PROONLY: { percent: 15, refusal: ({ name }) => name !== 'Pro' && 'COUPON_NOT_FOR_PACKAGE' },
  BIG30: { percent: 30, refusal: ({ priceRavud }) => priceRavud < 50 && 'COUPON_MIN_PRICE' },
  SUMMER: { refusal: () => 'COUPON_EXPIRED' },
  SOON: { refusal: () => 'COUPON_NOT_YET_VALID' },
  FIRST100: { refusal: () => 'COUPON_EXHAUSTED' },
  WELCOME: { refusal: () => 'COUPON_ALREADY_USED' },
};

/** Each member can use a code once. */
const usedCodes = createMemberState(() => new Set<string>());

/** The pack and its price after the discount code. Refuses a code that does not apply. */
function quotePack(memberId: number, packageId: string | number, code: string | undefined) {
  const pack = found(
    PACKS.find(({ id }) => id === Number(packageId)),
    'PACKAGE_NOT_FOUND',
  );
  // A missing or empty code means no coupon, while an unknown one is refused.
  const coupon = code ? (COUPONS[code] ?? refuse(400, 'COUPON_INVALID')) : {};
  const refusal = coupon.refusal?.(pack);
  if (refusal) refuse(400, refusal);
  if (code && usedCodes(memberId).has(code)) refuse(400, 'COUPON_ALREADY_USED');
  // The coupon comes on top of the pack's own discount: PROONLY takes Pro from 180 to 153.
  // `originalPriceRavud` here is therefore 180, not the 200 stored in the pack.
  return {
    pack,
    priceRavud: discounted(pack.priceRavud, coupon.percent ?? 0),
    originalPriceRavud: pack.priceRavud,
  };
}

const deliverPack = (memberId: number, { totalVcvq }: Pack) =>
  credit(memberId, { kind: 'spend', label: 'vcvq_package', token: 'vCVQ', amount: totalVcvq });

purchaseKinds.set('vcvq', (me, input) => {
  const couponCode = input.optional.text('couponCode');
  const { pack, priceRavud } = quotePack(me.id, input.text('packageId'), couponCode);
  return {
    itemName: pack.name,
    amountEur: inEuro(priceRavud),
    totalVcvq: pack.totalVcvq,
    couponCode,
    // Nothing is credited until this is called, and the pack is the one found when the price was
    // quoted.
    deliver: () => deliverPack(me.id, pack),
  };
});

api.open.get('wallet-offline/packages', () => ({ data: { packages: PACKS } }));

api.get('wallet-offline/packages/:id/quote', ({ me, params, query }) => ({
  data: quotePack(me.id, params.id, query.optional.text('coupon')),
}));

api.post('wallet-offline/packages/:id/buy', ({ me, params, body }) =>
  once(['pack', me.id, body.text('requestId')], () => {
    const code = body.optional.text('couponCode');
    const { pack, priceRavud } = quotePack(me.id, params.id, code);
    debit(me.id, { kind: 'spend', label: 'vcvq_package', token: 'rAVUD', amount: priceRavud });
    // Comes after the debit, so a debit that throws does not use up the code.
    if (code) usedCodes(me.id).add(code);
    return { data: { vcvqCredited: deliverPack(me.id, pack).amount } };
  }),
);

/*
 * Sells gift cards at four face amounts, with a bonus on the larger ones. A card can be paid from
 * the balance, by an expected pay-in, or in euros through the giftcard entry in purchaseKinds,
 * which bank orders and bitcoin invoices look up. Each way ends in deliver, which issues the card.
 * Products are computed on every call, while the state of the identity check is kept per member
 * and set by the control route.
 */
import type { GiftCatalog, GiftProduct, GiftQuote } from '@/money/giftCards/GiftCatalog';

import { fieldsOf } from '../../kit/fields.ts';
import { found, refuse } from '../../kit/refuse.ts';
import { api, control } from '../../kit/routes.ts';
import { settings } from '../../kit/settings.ts';
import { createMemberState } from '../../kit/state.ts';
import type { Wire } from '../../kit/Wire.ts';
import { CURRENCY, giftCards, issueCard, totalOf } from '../../world/giftCards.ts';
import { chargeOnce, RATES, tokenNamed, walletBalances } from '../../world/ledger.ts';
import { photo } from '../../world/media.ts';
import { getMember } from '../../world/members.ts';
import { inRavud, purchaseKinds } from '../../world/purchases.ts';
import { orderByBank } from './bankOrders.ts';
import { expectPayIn, purchasePayIns } from './payIns.ts';

/**
 * The limit itself is included. Of the four face amounts only 250 reaches it.
 */
const KYC_THRESHOLD = 200;
const EDITION_CARDS = 50;

/**
 * Face amount to bonus percent. An amount that is not listed, such as 25, gets no bonus.
 */
const BONUSES = new Map([
  [50, 10],
  [100, 10],
  [250, 12],
]);

/** The last picture is gone, as pictures sometimes are. */
const pictures = () => [
  photo('coast-sunset').url,
  photo('aurora').url,
  photo('balloon-valley').url,
  photo('lighthouse').url.replace('lighthouse', 'gone'),
];

/**
 * Ids follow the position, from 1 to 4, and pictures are matched by position too, so a new amount
 * needs a picture and belongs at the end if existing ids are to stay.
 */
const products = (): Wire<GiftProduct>[] =>
  [25, 50, 100, 250].map((faceAmount, index) => {
    // For the 250 card, 12 percent gives a bonus of 30 and a total value of 280.
    const bonusPercent = BONUSES.get(faceAmount) ?? 0;
    const bonusAmount = (faceAmount * bonusPercent) / 100;
    return {
      id: index + 1,
      currency: CURRENCY,
      faceAmount,
      bonusPercent,
      bonusAmount,
      totalValue: faceAmount + bonusAmount,
      image: pictures()[index],
    };
  });

/**
 * Ids arrive as text from the route or the input, and an unknown one is refused by found, so
 * callers need no check of their own.
 */
const productOf = (id: string) => found(products().find((product) => String(product.id) === id));

/** How far the member's identity check is: "submitted", "rejected", or neither. */
const identity = createMemberState(() => ({ status: 'none', note: '' }));

/**
 * The special offer points at product 2, the 50 euro card. The number left is fixed at 38 and does
 * not fall with sales; only mine follows the member's cards, counting those issued with a theme.
 */
const edition = (memberId: number) => ({
  special: {
    productId: 2,
    total: EDITION_CARDS,
    remaining: EDITION_CARDS - 12,
    soldOut: false,
    mine: giftCards(memberId).filter((card) => card.theme).length,
    perUser: 1,
  },
  treat: { enabled: true },
  gift: { enabled: true, welcomeVcvq: 500 },
});

/**
 * Read when a card is issued, so a card paid for later gets the theme of the day it is delivered.
 */
const theme = () => (settings().flags.halloween ? 'halloween' : undefined);

api.get('giftcards/catalog', ({ me }) => {
  const { halloween, blackFriday } = settings().flags;
  // The two seasonal parts are left out of this type because they are added below, and they are
  // undefined while their flag is off.
  const data: Wire<Omit<GiftCatalog, 'halloween' | 'blackFriday'>> = {
    enabled: true,
    currency: CURRENCY,
    products: products(),
    validityMonths: 24,
    kycThreshold: KYC_THRESHOLD,
  };
  return {
    data: {
      ...data,
      halloween: halloween ? edition(me.id) : undefined,
      blackFriday: blackFriday ? edition(me.id) : undefined,
    },
  };
});

api.get('giftcards/mine', ({ me }) => ({
  data: {
    balances: { [CURRENCY]: totalOf(me.id) },
    cards: giftCards(me.id),
    pendingPayIns: purchasePayIns(me.id),
  },
}));

api.get('giftcards/spendable', ({ me }) => ({
  data: { usd: totalOf(me.id) * RATES.EUR, EUR: totalOf(me.id), USD: 0 },
}));

/**
 * Gathers everything the purchase page and the purchase itself need, so both use the same prices.
 */
function quoteFor(memberId: number, id: string) {
  const product = productOf(id);
  const { status, note } = identity(memberId);
  const rAVUD = inRavud(product.faceAmount);
  const quote: Wire<GiftQuote> = {
    product,
    balancePrices: { rAVUD, vCVQ: Math.ceil(rAVUD / RATES.VCVQ) },
    eurUsdRate: RATES.EUR,
    usdcPayInAvailable: true,
    bankTransferAvailable: true,
    kycRequired: product.faceAmount >= KYC_THRESHOLD,
    kycStatus: status,
    kycReviewNote: note || undefined,
  };
  // Setting product again gives callers the type that productOf returns instead of the one
  // declared in GiftQuote.
  return { ...quote, product };
}

/** A card for which the identity check is still open can be bought, but not spent. */
function deliver(memberId: number, id: string) {
  // The face amount alone decides the status: a 250 card starts as pending_kyc and smaller ones
  // start active.
  const { product, kycRequired } = quoteFor(memberId, id);
  return issueCard(memberId, product, {
    theme: theme(),
    status: kycRequired ? 'pending_kyc' : 'active',
  });
}

api.get('giftcards/products/:id/quote', ({ me, params }) => ({ data: quoteFor(me.id, params.id) }));

api.post('giftcards/products/:id/buy-balance', ({ me, params, body }) => {
  const { product, balancePrices } = quoteFor(me.id, params.id);
  const payWith = body.oneOf('payWith', ['rAVUD', 'vCVQ']);
  // Refuses when the quote has no price in the chosen token, before anything is charged.
  const amount = balancePrices[payWith] ?? refuse(400, 'PAYMENT_UNAVAILABLE');
  const giftcard = { value: product.totalValue, currency: CURRENCY };
  const booking = { kind: 'spend', label: 'giftcard', token: tokenNamed(payWith), amount, giftcard };
  // The card is issued in the callback, so it depends on the charge made under this requestId, and
  // the balances are read after the issue.
  return chargeOnce(me.id, body.text('requestId'), booking, () => ({
    data: { card: deliver(me.id, params.id), balances: walletBalances(me.id) },
  }));
});

api.post('giftcards/products/:id/buy', ({ me, params }) => {
  const { faceAmount } = productOf(params.id);
  // Nothing is issued yet; the function handed over does that once the pay-in is there. The amount
  // expected is the face amount, without the bonus.
  return { data: expectPayIn(me.id, inRavud(faceAmount), () => deliver(me.id, params.id)) };
});

// Priced in euros, and delivered when the transfer or the bitcoin arrives.
purchaseKinds.set('giftcard', (me, input) => {
  const id = input.text('productId');
  // Looking up the product here refuses an unknown id while pricing, before an order or invoice
  // exists.
  const { faceAmount } = productOf(id);
  return { amountEur: faceAmount, itemName: `€${faceAmount}`, deliver: () => deliver(me.id, id) };
});

api.post('giftcards/products/:id/bank-order', ({ me, params }) => {
  // The id from the path is wrapped as fields because the giftcard entry reads its input like a
  // request body. All rules of bank orders apply, including the limit on pending ones.
  const { order, bank } = orderByBank(me, 'giftcard', fieldsOf({ productId: params.id }));
  const { faceAmount, totalValue } = productOf(params.id);
  return {
    data: {
      bank,
      order: { faceAmount, totalValue, causale: order.causale },
      kycRequired: faceAmount >= KYC_THRESHOLD,
    },
  };
});

// The state of a member's identity check, for example { status: 'rejected', note: 'The photo is blurred' }.
control.post('gift-cards/identity', ({ body }) => {
  const { id } = getMember(body.optional.text('username') ?? 'ava');
  // Changes the stored record in place and returns it. A missing note clears the old one, and
  // cards issued earlier are not touched here.
  return Object.assign(identity(id), {
    status: body.text('status'),
    note: body.optional.text('note') ?? '',
  });
});

/*
 * Serves the euro purses of a member's businesses and exchanges vCVQ for euros paid into one of
 * them. The purse routes turn a business id into a ledger token through purseOf and read balance
 * and transactions under it. An exchange goes from quote to order: the order prices the amount
 * again with priceOf, compares the result with the quote the client sends back, and then moves the
 * money and adds to the member's daily total.
 */
import { sumBy } from 'es-toolkit';

import type { BankBusinessAccount } from '@/money/bank/client/BankBusiness';
import type { VcvqEurInfo, VcvqEurQuote } from '@/money/bank/client/VcvqEur';

import { once } from '../../../kit/once.ts';
import { found, refuse } from '../../../kit/refuse.ts';
import { api } from '../../../kit/routes.ts';
import { createMemberState } from '../../../kit/state.ts';
import { fromNow, now } from '../../../kit/time.ts';
import { businessesOf } from '../../../world/bank/businesses.ts';
import { euroTransactions, inEuros } from '../../../world/bank/euroAccounts.ts';
import { businessPurse } from '../../../world/bank/seededEuros.ts';
import { balanceOf, credit, debit, freeVcvq, ledger, RATES } from '../../../world/ledger.ts';
import { toCents } from '../../../world/purchases.ts';

const PAGE_SIZE = 50;
const DAILY_MAX_EUR = 500;
const HELD_SECONDS = 60;
const FEE = { pct: 1, min: 0.5 };

/**
 * Searches only the member's own businesses, so somebody else's id is treated like an unknown one.
 * Ids are compared as text because the path supplies a string.
 */
function purseOf(memberId: number, id: string) {
  const business = found(businessesOf(memberId).find((item) => String(item.id) === id));
  if (business.status !== 'active') refuse(403, 'BANK_NOT_ACTIVE');
  return businessPurse(business.id);
}

api.get('bank/business', ({ me }) => ({ data: { items: businessesOf(me.id) } }));

api.get('bank/business/:id', ({ me, params }) => {
  const purse = purseOf(me.id, params.id);
  const month = now().slice(0, 7);
  // Matching the year and month limits the totals to the current calendar month, not the last
  // thirty days.
  const rows = euroTransactions(me.id, purse).filter(({ createdAt }) => createdAt.startsWith(month));
  const total = (wanted: string) =>
    toCents(
      sumBy(
        rows.filter(({ direction }) => direction === wanted),
        ({ amount }) => amount,
      ),
    );
  const data: BankBusinessAccount = {
    balance: balanceOf(me.id, purse),
    month: { moneyIn: total('in'), moneyOut: total('out') },
  };
  return { data };
});

api.get('bank/business/:id/transactions', ({ me, params, query }) => {
  const rows = euroTransactions(me.id, purseOf(me.id, params.id));
  const before = query.optional.number('before');
  // The cursor is the id of the last row already shown, and the page starts just after it. An id
  // that isn't found gives -1 + 1 = 0, the first page.
  const start = before === undefined ? 0 : rows.findIndex(({ id }) => id === before) + 1;
  return { data: rows.slice(start, start + PAGE_SIZE) };
});

/** Euros that each member has received for vCVQ today. */
const converted = createMemberState(() => ({ today: 0 }));
const dailyLeft = (memberId: number) => toCents(DAILY_MAX_EUR - converted(memberId).today);

/**
 * Divides the two rates to get euros for one vCVQ. With rates of 0.54 and 1.08, 200 vCVQ are worth
 * 100 gross, cost a fee of 1 and pay 99; 10 vCVQ are worth 5, where the minimum fee of 0.5 applies
 * and 4.5 remains.
 */
function priceOf(memberId: number, amount: number): VcvqEurQuote {
  // Written as a negation so that NaN is refused as well; amount <= 0 would let it pass.
  if (!(amount > 0)) refuse(400, 'BANK_AMOUNT_INVALID');
  const eurPerVcvq = RATES.VCVQ / RATES.EUR;
  const grossEur = toCents(amount * eurPerVcvq);
  const fee = toCents(Math.max(FEE.min, (grossEur * FEE.pct) / 100));
  // A gross value of 0.5 or less would be eaten up by the minimum fee.
  if (grossEur <= fee) refuse(400, 'BANK_VCVQ_TOO_LITTLE');
  if (grossEur > dailyLeft(memberId)) refuse(400, 'BANK_VCVQ_DAILY_LIMIT');
  return {
    amountFrom: amount,
    amountTo: toCents(grossEur - fee),
    quotedAt: now(),
    validUntil: fromNow({ seconds: HELD_SECONDS }),
    eurPerVcvq,
    priceUsd: RATES.VCVQ,
    grossEur,
    feeRule: FEE,
    fee,
    free: freeVcvq(memberId),
    dailyLeftEur: dailyLeft(memberId),
  };
}

api.get('bank/vcvq-eur', ({ me }) => {
  const data: VcvqEurInfo = {
    balance: { free: freeVcvq(me.id), locked: ledger(me.id).lockedVcvq },
    dailyLeftEur: dailyLeft(me.id),
    dailyMaxEur: DAILY_MAX_EUR,
  };
  return { data };
});

api.get('bank/vcvq-eur/quote', ({ me, query }) => ({ data: priceOf(me.id, query.number('amount')) }));

// A repeat of the request id is answered first: by then its quote may have run out.
api.post('bank/vcvq-eur', ({ me, body }) =>
  once(['vcvq-eur', me.id, body.text('requestId')], () => {
    const [business] = businessesOf(me.id);
    if (!business) refuse(403, 'BANK_NOT_ACTIVE');
    // Pricing again means that a rate changed since the quote shows up as a different amountTo,
    // which is refused below before any money moves.
    const { amountFrom, amountTo, grossEur } = priceOf(me.id, body.number('amount'));
    const age = Date.now() - Date.parse(body.text('quotedAt'));
    if (age > HELD_SECONDS * 1000 || body.number('expectedTo') !== amountTo)
      refuse(409, 'BANK_QUOTE_EXPIRED');
    debit(me.id, { kind: 'spend', label: 'swap', token: 'vCVQ', amount: amountFrom });
    const token = businessPurse(business.id);
    // The token stands after the spread, so the purse wins over a token set by inEuros.
    credit(me.id, { ...inEuros(amountTo, { kind: 'vcvq' }), token });
    // Adds the gross value, the same figure that priceOf holds against the daily limit. Coming
    // last, it counts nothing for an order whose debit throws.
    converted(me.id).today += grossEur;
    return { data: { amountTo } };
  }),
);

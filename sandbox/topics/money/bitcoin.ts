/*
 * Sells the purchases registered in purchaseKinds for bitcoin, through invoices that are open for
 * fifteen minutes. A request is priced and checked against the limits in configOf, then stored
 * with a fixed rate and a destination that depends on the method. The time left and the expiry are
 * worked out by current on reading, so invoices should reach the client and the open-invoice count
 * through it. Payments are simulated by waiting answers or the control route, and moveOn turns
 * them into a delivery or a top-up.
 */
import type { BtcConfig } from '@/money/payments/bitcoin/BtcConfig';
import type { BtcInvoice } from '@/money/payments/bitcoin/BtcInvoice';

import type { Fields } from '../../kit/fields.ts';
import { found, refuse } from '../../kit/refuse.ts';
import { api, control } from '../../kit/routes.ts';
import { createIds, createMemberState } from '../../kit/state.ts';
import { fromNow, now } from '../../kit/time.ts';
import { showWaiting } from '../../kit/waiting.ts';
import { roundAmount } from '../../world/ledger.ts';
import { getMember, type Member } from '../../world/members.ts';
import { inEuro, inRavud, purchaseKinds, topUpBalance, type Purchase } from '../../world/purchases.ts';
import { dollarPriceOf } from './prices.ts';

const STATES = [
  'open',
  'processing',
  'crediting',
  'credited',
  'partial_credited',
  'expired',
  'review',
  'invalid',
  'refunded',
] as const;
const MAX_OPEN = 3;
const INVOICE_MINUTES = 15;

// Neither passes a wallet's checksum, so no real coin can be sent to them.
const DESTINATIONS = {
  onchain: 'tb1qsandbox0corvanta0never0send0coins0here',
  lightning: `lntb1sandbox${'0never0pay0this'.repeat(8)}`,
};

/**
 * The seconds left are not stored, since they would be out of date at once; current derives them
 * from expiresAt.
 */
type Invoice = Omit<BtcInvoice, 'secondsLeft'> & Purchase & { expiresAt: string };

const invoices = createMemberState((): Invoice[] => []);
const nextId = createIds(7301);

/**
 * What is left under both limits falls with everything the member's invoices have been paid so
 * far: after 200 euros, 1300 and 4800 remain. Unpaid invoices have no paidEur and count as 0.
 */
function configOf(memberId: number): BtcConfig {
  const spent = invoices(memberId).reduce((sum, { paidEur = 0 }) => sum + paidEur, 0);
  return {
    available: true,
    methods: { onchain: true, lightning: true },
    minEur: 2,
    maxEur: 1000,
    dailyLeftEur: 1500 - spent,
    monthlyLeftEur: 5000 - spent,
    kycApproved: false,
    kycThresholdEur: 900,
    confirmations: 2,
    invoiceMinutes: INVOICE_MINUTES,
  };
}

/**
 * The order of the tests decides which code the member sees. 1200 euros breaks the range and gives
 * BTC_AMOUNT_INVALID, while 950 is in range and, with enough of the daily limit left, gives
 * BTC_KYC_REQUIRED.
 */
function price(kind: string, me: Member, input: Fields): Purchase {
  const purchase = purchaseKinds.get(kind)?.(me, input) ?? refuse(400, 'BTC_UNAVAILABLE');
  const { minEur, maxEur, dailyLeftEur, kycThresholdEur } = configOf(me.id);
  if (purchase.amountEur < minEur || purchase.amountEur > maxEur) refuse(400, 'BTC_AMOUNT_INVALID');
  if (purchase.amountEur > dailyLeftEur) refuse(400, 'BTC_DAILY_LIMIT');
  if (purchase.amountEur > kycThresholdEur) refuse(400, 'BTC_KYC_REQUIRED');
  return purchase;
}

/**
 * Only an open invoice can expire by the clock; one that is already processing keeps its state at
 * 0 seconds. The stored invoice is not changed, so moving expiresAt forward opens it again.
 */
function current(invoice: Invoice): BtcInvoice {
  const secondsLeft = Math.max(0, Math.floor((Date.parse(invoice.expiresAt) - Date.now()) / 1000));
  return {
    ...invoice,
    secondsLeft,
    state: invoice.state === 'open' && secondsLeft === 0 ? 'expired' : invoice.state,
  };
}

/**
 * Any state can follow any other, but money is handed out once, on the first credited or
 * partial_credited.
 */
function moveOn(memberId: number, invoice: Invoice, state: (typeof STATES)[number], toBalance = false) {
  invoice.state = state;
  // The ending fits credited and partial_credited but not crediting. Once creditedAt is set, later
  // calls change the state and nothing else.
  if (!state.endsWith('credited') || invoice.creditedAt) return;
  // A part payment is always half: an invoice of 20 euros gets 10 paid and half of its bitcoin
  // amount.
  const share = state === 'credited' ? 1 : 0.5;
  invoice.paidEur = invoice.amountEur * share;
  invoice.btcPaid = roundAmount(invoice.btcDue * share);
  invoice.creditedRavud = inRavud(invoice.paidEur);
  invoice.creditedAt = now();
  // Half a payment buys no item, so its value goes to the balance even when nobody asked for that.
  if (toBalance || share < 1) topUpBalance(memberId, invoice.creditedRavud);
  // The order of the conditions matters, because deliver has effects: it runs only for a full
  // payment that has not gone to the balance already.
  invoice.creditedToBalance = toBalance || (share === 1 && invoice.deliver() === false);
}

api.get('btc/config', ({ me }) => ({ data: configOf(me.id) }));

api.post('btc/:kind/quote', ({ me, params, body }) => ({ data: price(params.kind, me, body) }));

api.get('btc/invoices', ({ me }) => ({ data: { invoices: invoices(me.id).map(current) } }));

api.get('btc/invoices/:id', ({ me, params }) => ({
  data: current(found(invoices(me.id).find(({ id }) => id === params.id))),
}));

api.post('btc/invoices', ({ me, body }) => {
  const kind = body.text('kind');
  const method = body.oneOf('method', ['onchain', 'lightning']);
  const purchase = price(kind, me, body.record('input'));
  // Counted through current, so invoices past their time free their place although they are still
  // stored as open.
  if (invoices(me.id).filter((held) => current(held).state === 'open').length >= MAX_OPEN)
    refuse(409, 'BTC_TOO_MANY_OPEN');

  const id = String(nextId());
  // The rate is fixed on the invoice for its whole life. At 50,000 euros a coin, a purchase of 20
  // euros comes to 0.0004 bitcoin.
  const rateEur = inEuro(dollarPriceOf('bitcoin'));
  const btcDue = roundAmount(purchase.amountEur / rateEur);
  const destination = DESTINATIONS[method];
  // The purchase goes in first, with its deliver function, and the invoice's own fields override
  // it. Only the on-chain link carries an amount, written with eight decimals because a small
  // number could otherwise appear as 1e-7.
  const invoice: Invoice = {
    ...purchase,
    id,
    code: `BTC-${id}`,
    state: 'open',
    kind,
    method,
    rateEur,
    btcDue,
    btcPaid: 0,
    creditedRavud: 0,
    confirmations: configOf(me.id).confirmations,
    destination,
    paymentLink:
      method === 'lightning'
        ? `lightning:${destination}`
        : `bitcoin:${destination}?amount=${btcDue.toFixed(8)}`,
    createdAt: now(),
    expiresAt: fromNow({ minutes: INVOICE_MINUTES }),
  };
  // Newest first, which the control route relies on when it takes the first invoice.
  invoices(me.id).unshift(invoice);
  return { data: current(invoice) };
});

// Filtering on the derived state drops an open invoice from the list as soon as its time is up.
showWaiting(({ id }) =>
  invoices(id)
    .filter((invoice) => ['open', 'processing', 'crediting'].includes(current(invoice).state))
    .map((invoice) => ({
      title: `Bitcoin payment ${invoice.code} · €${invoice.amountEur.toFixed(2)}`,
      answers: {
        'The payment arrives': () => moveOn(id, invoice, 'credited'),
        'Half of it arrives': () => moveOn(id, invoice, 'partial_credited'),
        'Time runs out': () => moveOn(id, invoice, 'expired'),
      },
    })),
);

// Moves the member's newest invoice on, for example { state: 'credited' } or { state: 'open', secondsLeft: 5 }.
control.post('btc/state', ({ body }) => {
  const { id } = getMember(body.optional.text('username') ?? 'ava');
  const invoice = found(invoices(id)[0]);
  const seconds = body.optional.number('secondsLeft');
  // The new deadline applies to the answer below as well: state open with 0 seconds comes back as
  // expired.
  if (seconds !== undefined) invoice.expiresAt = fromNow({ seconds });
  moveOn(id, invoice, body.oneOf('state', STATES), body.optional.flag('creditedToBalance'));
  return current(invoice);
});

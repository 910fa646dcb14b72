/*
 * Plays the card payment service: a payment is opened as a hosted page or as an intent, paid by a
 * followed link or a control call, and booked a moment later. Both ways of opening share one map
 * of payments, keyed by a code, so both are paid by the same function. A session goes from open to
 * crediting to credited, and the app can follow it by asking for its code.
 */
import { sandboxUrl } from '../../kit/address.ts';
import type { Fields } from '../../kit/fields.ts';
import { htmlPage } from '../../kit/htmlPage.ts';
import { found } from '../../kit/refuse.ts';
import { api, control, ext } from '../../kit/routes.ts';
import { createState, later } from '../../kit/state.ts';
import { orderPurchase } from '../../world/market/checkout.ts';
import type { Purchase } from '../../world/purchases.ts';

const PUBLISHABLE_KEY = 'pk_sandbox';
const BOOKING_DELAY_MS = 1000;
const RETURN_LINK = 'corvanta://stripe/return';
// In a browser the app frames the page, and learns of a followed link only when it is told.
const FOLLOW_IN_FRAME = "parent.postMessage({ navigate: this.href }, '*'); return parent === window";

interface Payment {
  memberId: number;
  purchase: Purchase;
  session: { code: string; state: string; amountEur: number; creditedToBalance?: boolean };
}

const payments = createState(() => new Map<string, Payment>());

const paymentOf = (code: string) => found(payments().get(code));

function openPayment(memberId: number, body: Fields) {
  body.oneOf('kind', ['zibbo']);
  const purchase = orderPurchase(memberId, body.record('input'));
  // Nothing here removes a payment, so the map's size gives a fresh code: CARD1 for the first,
  // CARD2 for the second.
  const session = { code: `CARD${payments().size + 1}`, state: 'open', amountEur: purchase.amountEur };
  payments().set(session.code, { memberId, purchase, session });
  // The same object that the map holds, so later changes of state show when the session is
  // fetched.
  return session;
}

function book({ purchase, session }: Payment) {
  // Only an outcome of exactly false counts as credited to the balance; undefined does not.
  session.creditedToBalance = purchase.deliver() === false;
  session.state = 'credited';
}

function pay(payment: Payment) {
  // A second click or call finds the state already changed and does nothing. Without this, and
  // without the change before the delay, the purchase would be delivered twice.
  if (payment.session.state !== 'open') return;
  payment.session.state = 'crediting';
  later(BOOKING_DELAY_MS, () => book(payment));
}

api.get('stripe-pay/config', () => ({
  data: { available: true, mode: 'test', publishableKey: PUBLISHABLE_KEY },
}));

// The app takes only an https page, which the sandbox cannot serve: a browser test answers it from the http one.
api.post('stripe-pay/sessions', ({ me, body }) => {
  const session = openPayment(me.id, body);
  return { data: { ...session, url: sandboxUrl(`/ext/cards/${session.code}`).replace('http:', 'https:') } };
});

api.get('stripe-pay/sessions/:code', ({ me, params }) => {
  const { memberId, session } = paymentOf(params.code);
  // Another member's session is answered as if it did not exist.
  return { data: found(memberId === me.id ? session : undefined) };
});

api.post('stripe-pay/intent', ({ me, body }) => {
  // The code doubles as the client secret, which is why the control call below looks a payment up
  // by it.
  const { code, amountEur } = openPayment(me.id, body);
  const terms = {
    termsText: 'You are buying from independent stores on Zibbo. By paying you accept the terms of sale.',
    termsUrl: sandboxUrl('/ext/web/terms'),
  };
  return {
    data: { code, amountEur, clientSecret: code, publishableKey: PUBLISHABLE_KEY, currency: 'EUR', ...terms },
  };
});

control.post('card/pay', ({ body }) => pay(paymentOf(body.text('clientSecret'))));

ext('cards').get(':code', ({ params }) => {
  // The link is relative: from /ext/cards/CARD1 the address CARD1/pay leads to
  // /ext/cards/CARD1/pay.
  const { code, amountEur } = paymentOf(params.code).session;
  return htmlPage(
    `Pay €${amountEur.toFixed(2)}`,
    `<p>Test card •••• 4242</p><a class="choice" href="${code}/pay">Pay</a>`,
  );
});

ext('cards').get(':code/pay', ({ params }) => {
  // The page does not wait for the booking, so the session is still crediting when it appears. In
  // a frame the link's handler returns false and only the message goes out; elsewhere it returns
  // true and the link is followed.
  pay(paymentOf(params.code));
  return htmlPage(
    'Thank you',
    `<a class="choice" href="${RETURN_LINK}" onclick="${FOLLOW_IN_FRAME}">Back to Corvanta</a>`,
  );
});

/*
 * Describes, one record each, the payments that the money sweep plays: who pays, how to reach the
 * screen, what to press, which call goes out and what shows afterwards. The sweep awaits prepare
 * before the app starts, walks the steps, presses pay and then confirm, and compares price with
 * the balances. The helpers above the list set up carts, orders, rides and balances through the
 * sandbox, so that a walk can begin close to the payment. Shared pieces such as LAMP_ORDER,
 * READY_STORE and PUSH_SHEET are spread into records, where a field written after the spread
 * replaces the shared one.
 */
import type { SandboxControls } from '../../sandbox/controls/client.ts';
import { orderIdOf } from '../../sandbox/world/market/orderIds.ts';
import { sampleParams } from '../support/routeSamples.ts';
import type { Step, Walk } from './steps.ts';

/**
 * The flags choose what the sweep does with a record. With isRepeatable the payment is sent again
 * after a lost answer and must not be charged twice. The test with a late server runs only when
 * isRepeatable is false, price is given, and neither isOffer nor isAnother is set. So "a bank
 * transfer" gets that test, "a bid" does not for want of a price, and "a balance transfer" gets
 * the repeat instead.
 */
export interface Payment extends Walk {
  /**
   * Becomes part of the test names, and Playwright refuses two tests of the same name in a file,
   * so each title has to be unique.
   */
  title: string;
  /** Who pays: "ava" unless given. */
  member?: string;
  /**
   * Runs after the sweep has set the flags, the member's address and a USDC balance, and before
   * the app starts. The promise is awaited but its value is not used, so a helper may return
   * whatever its sandbox call gives. It runs once for each test made from the record.
   */
  prepare?: (sandbox: SandboxControls) => Promise<unknown>;
  /** The phone holds the key of a wallet. */
  hasWallet?: true;
  /** The button that starts the payment. */
  pay: string | RegExp;
  /** The row that holds it, in a list with many such buttons. */
  row?: string;
  /** The button of the app's own question, when it asks one. */
  confirm?: string | RegExp;
  /**
   * Method and path, with a name such as ":id" for the part that varies. The same string both
   * spoils the call and counts its requests, so it must be the call that the last tap sends: with
   * another one the count would never rise and the sweep would fail. Records may share a call, as
   * the bitcoin ones do.
   */
  call: string;
  /** The server knows the call when it comes again: by its request id, its hash or the thing bought. */
  isRepeatable: boolean;
  /** A repeat carries a new quote, and is known by its request id alone. */
  isRequoted?: true;
  /** Shows once it is paid, and not before. */
  done: string | RegExp;
  /** What shows then stands in the answer. Any other payment is done also when the answer says no more than that. */
  readsAnswer?: true;
  /**
   * The call takes no money: it only prepares a payment (an invoice, a card page, an account to transfer to), tells
   * of one made elsewhere, or brings a reward.
   */
  isOffer?: true;
  /** Each press pays for another one. */
  isAnother?: true;
  /** Reads the amount and its token, or "€", off the screen before the last tap; or the two, where they were typed. */
  price?: RegExp | [amount: number, token: string];
}

/** As the calendar of stays names it. */
export function dayOfNextMonth(date: number): string {
  // Read in UTC, like the date built from it, so the time zone of the machine cannot shift the
  // day.
  const now = new Date();
  // In December the month index is 11 + 1 = 12, which Date.UTC carries over into January of the
  // next year. A date beyond the month's end would roll on in the same way, so keep to days that
  // every month has. The first ten characters of the ISO string are year, month and day.
  return new Date(Date.UTC(now.getUTCFullYear(), now.getUTCMonth() + 1, date)).toISOString().slice(0, 10);
}

/**
 * Fills the cart through the server, so that the walk can begin at the cart screen. It acts as
 * ava, so a record that uses it has to leave the member at the default.
 */
export const fillCart = (sandbox: SandboxControls) =>
  sandbox.actAs('ava', 'POST', '/market/cart', { productId: 523, total_qty: 1 });

/** Also when the cart and the address are there from before. */
export const FOOD_TO_PAY: Step[] = [
  /^Margherita/,
  'One more',
  /^Add 2/,
  /View cart/,
  /^(Choose a delivery address first|Via Solferino 12, Milano)/,
  /Via Solferino 12 20121/,
];

/**
 * A product id, not an HTTP status. It goes into the cart here and in the courier order, and as a
 * computed key it becomes "504" in the shipping methods.
 */
const LAMP = 504;

/** The first order that is placed in a new world, as its seller sees it. */
const LAMP_ORDER = {
  route: 'OrderDetails',
  params: { selectedOrder: { id: orderIdOf(5001) }, isSeller: true },
} as const;

/** Ava buys a lamp of sofia's. */
async function orderLamp(sandbox: SandboxControls, delivery: object) {
  // Sofia's part comes first: the place the parcel leaves from is known before ava orders.
  await sandbox.actAs('sofia', 'PUT', '/market/shipment/origin/7', {
    address: 'Via Savona 33',
    city: 'Milano',
    postalCode: '20144',
    countryId: 1,
  });
  // The order request below names no product, so the lamp has to be in the cart by then.
  await sandbox.actAs('ava', 'POST', '/market/cart', { productId: LAMP, total_qty: 1 });
  // The delivery is spread last, so it adds to the body and could also replace payWith or
  // addressId. An empty object leaves just those two. LAMP_ORDER points at the first order of the
  // world, so a prepare that uses this must not place another one before it.
  await sandbox.actAs('ava', 'POST', '/market/order', { payWith: 'USDC', addressId: 1, ...delivery });
}

/**
 * Makes one draft in ava's name before the app opens. The records that use it expect a price on
 * the screen, and they leave the member at ava, whose draft this is.
 */
const useUpFreeStore = (sandbox: SandboxControls) =>
  sandbox.actAs('ava', 'POST', '/api/ai-store/draft', { mode: 'interview' });

/**
 * Spread into the records that pay for a finished draft: from the balance, by bank transfer and in
 * bitcoin. It has no steps, since the route opens where the payment buttons are. The draft is
 * addressed by a fixed id, so anything that changes how many drafts exist beforehand could break
 * all of these records.
 */
export const READY_STORE = {
  route: 'ZibboAiDraft',
  params: { id: '7001' },
  prepare: useUpFreeStore,
} as const;

/**
 * The same two places that the record "a ride" picks on the screen. Here the coordinates are sent
 * along, so no address search is needed.
 */
const RIDE = {
  type: 'TAXI',
  pickup: { lat: 45.47506, lng: 9.18722, address: 'Via Solferino 12' },
  dropoff: { lat: 45.486102, lng: 9.204903, address: 'Stazione Nord' },
};

/** Ava asks for a taxi, which has the id 101 and then waits. */
async function requestRide(sandbox: SandboxControls) {
  // Holds the services before the ride is asked for, so that it stays waiting until a record moves
  // it on with settle or services/ride.
  await sandbox.run('services/hold');
  // The ride can only be ordered against a quote, so its id is taken from this answer. The type
  // argument informs the compiler and checks nothing at run time.
  const quote = await sandbox.actAs<{ data: { quoteId: string } }>(
    'ava',
    'POST',
    '/market/corvx/quote',
    RIDE,
  );
  // The fixed request id is enough for one ride in a world. Calling the helper twice in the same
  // world would send the same id again. The USDC to pay with was given to ava by the sweep before
  // prepare ran.
  const body = { quoteId: quote.data.quoteId, payWith: 'USDC', requestId: 'first' };
  // The answer is not read. The records rely on the id 101 instead, so no other ride may be asked
  // for before this one.
  await sandbox.actAs('ava', 'POST', '/market/corvx/rides', body);
}

/**
 * The sweep itself hands out USDC only, so the records in which sofia pays from rAVUD bring this
 * along. It does not choose who pays: a record has to name sofia as its member as well.
 */
const fillSofiasBalance = (sandbox: SandboxControls) =>
  sandbox.run('ledger/balance', { username: 'sofia', token: 'rAVUD', amount: 500 });

/** The push campaigns of a store, from the page of a package. */
export const PUSH_SHEET = {
  member: 'sofia',
  prepare: fillSofiasBalance,
  route: 'ProductDetails',
  params: { data: { id: 537 } },
  steps: ['Buy for your store', /^Terra Ceramics/],
} satisfies Partial<Payment>;

/** A sponsored post takes no second fee, and has nothing left to press. */
const SPONSORED_JOBS = (
  [
    ['vCVQ', 500, /^Sponsor in feed/],
    ['rAVUD', 5, /^rAVUD/],
  ] as const
).map(([token, fee, pay]): Payment => ({
  title: `the sponsoring of a job in ${token}`,
  route: 'corvinJob',
  params: { jobId: '2' },
  pay,
  call: 'POST corvin/jobs/:id/sponsor',
  isRepeatable: false,
  price: [fee, token],
  done: 'Sponsored',
}));

/** Every call to the back end by which a screen moves money or commits the member to paying. */
export const PAYMENTS: Payment[] = [
  {
    title: 'a pack',
    route: 'CorvantaPayHome',
    params: { action: 'packages' },
    pay: '50.00 rAVUD',
    confirm: 'Buy',
    call: 'POST wallet-offline/packages/:id/buy',
    isRepeatable: true,
    price: /for ([\d.]+) (rAVUD)/,
    done: '+5,500 vCVQ',
    readsAnswer: true,
  },
  {
    title: 'a balance transfer',
    route: 'CorvantaPayHome',
    steps: ['Send', { field: '@username', type: '@li' }, /@liam/, { field: 'Amount', type: '5' }],
    pay: 'Send',
    confirm: 'Send',
    call: 'POST wallet-offline/transfer',
    isRepeatable: true,
    price: /([\d.]+) (vCVQ) → @liam/,
    done: /→ @liam/,
  },
  {
    title: 'the activation of a euro account',
    member: 'liam',
    // Puts the account at the step where the activation is to be paid. The user name here has to
    // be the same as the record's member, or the screen would open on an account that was left
    // untouched.
    prepare: (sandbox) => sandbox.run('bank/step', { username: 'liam', step: 'activation' }),
    route: 'CorvantaBank',
    pay: /^Pay 10,00 € from Wallet/,
    call: 'POST bank/activation/wallet',
    // The account is active once it is paid, and there is nothing left to press.
    isRepeatable: false,
    price: /^We charge ([\d.]+) (rAVUD)/,
    done: 'Your account is active. Welcome to CorvantaPay!',
  },
  {
    title: 'a bank transfer',
    route: 'CorvantaBank',
    steps: [
      'Operations',
      'Transfer',
      { field: 'Payee name', type: 'Marco Testa' },
      { field: 'IBAN', type: 'FR1420041010050500013M02606' },
      { field: 'Amount', type: '25' },
      'Continue',
    ],
    pay: 'Confirm and send',
    call: 'POST bank/transfers',
    // One without an answer is found among the account's movements, and there is nothing left to press.
    isRepeatable: false,
    // With the fee, as the confirmation has it.
    price: [25.5, 'BANK:EURO'],
    done: 'Transfer sent.',
  },
  {
    title: 'the signature of a loan',
    member: 'sofia',
    // The loan is applied for and granted before the app starts, so the walk finds an offer to
    // sign. The record has no price, so the sweep compares no amount for it, but it still expects
    // the failed tries to leave the balances alone.
    prepare: async (sandbox) => {
      const loan = { amount: 1000, months: 12, purpose: 'car', consent: true, termsRead: true };
      await sandbox.actAs('sofia', 'POST', '/api/wallet-offline/loans', loan);
      // Answers the application made just above, so it cannot come first.
      await sandbox.settle('sofia', 'Grant it');
    },
    route: 'CorvantaBank',
    steps: ['Investments', 'Accept and sign', { role: 'switch', name: /^I have read the offer/ }],
    pay: 'Accept and sign',
    call: 'POST wallet-offline/loans/:id/accept',
    // The loan runs once it is signed, and there is nothing left to press.
    isRepeatable: false,
    done: /^Offer signed/,
  },
  {
    title: 'the instalment of a loan',
    route: 'CorvantaBank',
    steps: ['Investments'],
    pay: 'Pay now',
    call: 'POST wallet-offline/loans/:id/pay',
    // The next press is for the next instalment.
    isRepeatable: false,
    price: [103.78, 'BANK:EURO'],
    done: 'Installment paid from your CorvantaPay account',
  },
  {
    title: 'vCVQ exchanged for euros',
    member: 'sofia',
    route: 'CorvantaBank',
    steps: [
      { role: 'tab', name: 'Business' },
      { field: 'Amount (vCVQ)', type: '400' },
    ],
    pay: 'Confirm',
    call: 'POST bank/vcvq-eur',
    isRepeatable: true,
    isRequoted: true,
    price: [400, 'vCVQ'],
    done: /^Done: 3,20 € arrived/,
    readsAnswer: true,
  },
  {
    title: 'a gift card from the balance',
    route: 'GiftCards',
    steps: ['Gift card €25,00'],
    pay: /^Pay with Zwiventa balance/,
    confirm: 'Pay',
    call: 'POST giftcards/products/:id/buy-balance',
    isRepeatable: true,
    price: /^([\d.]+) (rAVUD) will be taken/,
    done: 'Your €25,00 gift card is ready',
    readsAnswer: true,
  },
  {
    title: 'a gift card in USDC',
    route: 'GiftCards',
    steps: ['Gift card €25,00'],
    pay: 'Other method: USDC on Polygon',
    call: 'POST giftcards/products/:id/buy',
    isRepeatable: false,
    isOffer: true,
    done: 'Gift card payment',
  },
  {
    title: 'a gift card by bank transfer',
    route: 'GiftCards',
    steps: ['Gift card €25,00'],
    pay: 'Pay by bank transfer (EUR)',
    call: 'POST giftcards/products/:id/bank-order',
    isRepeatable: false,
    isOffer: true,
    done: 'Copy IBAN and reference',
  },
  {
    title: 'a gift card in bitcoin',
    route: 'GiftCards',
    steps: ['Gift card €25,00'],
    pay: /^Bitcoin/,
    confirm: /Lightning/,
    call: 'POST btc/invoices',
    isRepeatable: false,
    isOffer: true,
    done: /Send exactly/i,
  },
  {
    title: 'a gift card given away',
    route: 'GiftCards',
    steps: ['Gift', { field: '@username', type: '@li' }, /@liam/],
    pay: 'Send gift',
    call: 'POST giftcards/:id/gift',
    // One that has gone is known to have, and there is nothing left to press.
    isRepeatable: false,
    price: [25, 'GIFT'],
    done: 'Gift card sent to @liam',
  },
  {
    title: 'a payout',
    route: 'MenuTab',
    steps: [
      /^Pay out/,
      'Token, vCVQ',
      { text: 'USDT' },
      { field: 'Amount', type: '35' },
      { field: 'Enter a user name', type: 'lia' },
      'liam',
      'Next',
    ],
    pay: 'Next',
    call: 'POST user/transfer-token',
    isRepeatable: true,
    price: /^(35) (USDT)/,
    done: /^Payout for 35/,
  },
  {
    title: 'a send from the wallet',
    route: 'WalletSendInternal',
    steps: [{ field: 'Search by username', type: 'lia' }, /@liam/, { field: 'Amount', type: '25' }],
    pay: 'Send',
    call: 'POST user/me/transfer-internal',
    isRepeatable: true,
    price: [25, 'vCVQ'],
    done: /^✅ Sent/,
    readsAnswer: true,
  },
  {
    title: 'a swap',
    route: 'WalletSwapVToken',
    steps: [{ field: 'Amount (rAVUD)', type: '100' }],
    pay: 'SWAP',
    call: 'POST user/me/swap-vtoken',
    isRepeatable: true,
    price: [100, 'rAVUD'],
    done: /^✅ Swapped/,
    readsAnswer: true,
  },
  {
    title: 'a withdrawal',
    route: 'WalletWithdrawVToken',
    steps: [{ field: 'Amount (USDC)', type: '60' }],
    pay: 'Request withdrawal',
    call: 'POST user/payout',
    isRepeatable: false,
    price: [60, 'USDC'],
    done: 'Withdrawal requested',
  },
  {
    title: 'the verified tick',
    route: 'ProfileVerification',
    steps: ['2'],
    pay: 'Pay 10.78 rAVUD',
    confirm: 'Pay',
    call: 'POST verification/pay-ravud',
    isRepeatable: true,
    price: /for ([\d.]+) (rAVUD)/,
    done: 'Tick active!',
  },
  {
    title: 'a locked post',
    route: 'PostDetail',
    params: { postId: '471' },
    steps: ['Unlock'],
    pay: 'Pay with rAVUD',
    call: 'POST fans/posts/:id/unlock',
    // After a lost answer the post itself tells that it is paid, and nothing is sent again.
    isRepeatable: false,
    price: /^([\d.]+) (€)$/,
    done: /^Paid\. The receipt/,
  },
  {
    title: 'a tip',
    route: 'ProfileHubView',
    params: { userId: '4' },
    steps: ['Send a tip', '10 €', 'Continue'],
    pay: 'Pay with rAVUD',
    call: 'POST fans/creators/:id/tip',
    isRepeatable: true,
    price: /^([\d.]+) (€)$/,
    done: /^Paid\. The receipt/,
  },
  {
    title: 'a gift to the host of a live',
    route: 'LiveViewer',
    params: { liveId: '1', hostName: 'maya' },
    steps: ['Gift', /Pizza/],
    pay: /^Send 🍕/,
    call: 'POST live/:id/gift',
    isRepeatable: false,
    isAnother: true,
    price: /^Send .* · ([\d.]+) (vCVQ)$/,
    done: '@ava · Pizza',
  },
  {
    title: 'an order',
    route: 'Yourcart',
    prepare: fillCart,
    steps: ['Checkout', /^Pay [\d.]+ rAVUD$/],
    pay: 'Confirm and pay',
    call: 'POST /market/order',
    isRepeatable: false,
    price: /^Pay ([\d.]+) (rAVUD)$/,
    done: 'Order confirmed',
  },

  {
    title: 'an order by courier',
    route: 'Yourcart',
    // Fills the cart only, because the order itself is the payment under test, and orderLamp would
    // have placed it already. It takes the lamp instead of the product in fillCart, and the steps
    // then choose the courier.
    prepare: (sandbox) => sandbox.actAs('ava', 'POST', '/market/cart', { productId: LAMP, total_qty: 1 }),
    steps: [
      'Checkout',
      { role: 'radio', name: /Via Solferino/ },
      'Continue to payment',
      { role: 'radio', name: /^Corvanta Drive/ },
      /^Pay [\d.]+ rAVUD$/,
    ],
    pay: 'Confirm and pay',
    call: 'POST /market/order',
    isRepeatable: false,
    price: /^Pay ([\d.]+) (rAVUD)$/,
    done: 'Order confirmed',
  },
  {
    title: 'the label of an order',
    member: 'sofia',
    // The shipping service is chosen with the order: the body becomes payWith, addressId and
    // shippoChoices. Ava places it, and sofia opens it as the seller to buy the label.
    prepare: (sandbox) => orderLamp(sandbox, { shippoChoices: { 7: 'brt-standard' } }),
    ...LAMP_ORDER,
    steps: ['Shipping label'],
    pay: 'Buy the label',
    call: 'POST shipment/shippo/order/:id/label',
    isRepeatable: false,
    done: 'Label ready',
  },
  {
    title: 'the money back for a cancelled product',
    member: 'sofia',
    // No delivery is chosen, so the order carries just the means of payment and the address. Ava
    // pays for it, but the balances the sweep compares are those of sofia, the member who cancels.
    prepare: (sandbox) => orderLamp(sandbox, {}),
    ...LAMP_ORDER,
    steps: ['Cancel order', { role: 'checkbox', name: 'Dome table lamp' }, 'Review'],
    pay: 'Confirm',
    call: 'DELETE order/:id',
    isRepeatable: false,
    done: 'Order deleted successfully',
  },
  {
    title: 'the fee back for a courier who does not come',
    member: 'sofia',
    // The list holds one object, keyed by product: { "504": "CORVANTA_DRIVE" }. That sends the
    // order by courier, which the record then switches back to normal shipping. Its pay and
    // confirm have the same text without being mixed up, since confirm is looked for inside the
    // alert dialog.
    prepare: (sandbox) =>
      orderLamp(sandbox, {
        shippingMethods: [{ [LAMP]: 'CORVANTA_DRIVE' }],
        driveDropoff: { lat: 45.47, lng: 9.18 },
      }),
    ...LAMP_ORDER,
    pay: 'Ship normally',
    confirm: 'Ship normally',
    call: 'POST zibbo-drive/orders/:id/fallback',
    isRepeatable: false,
    done: /^Switched to normal shipping/,
  },
  {
    title: 'an order by card',
    route: 'Yourcart',
    prepare: fillCart,
    steps: ['Checkout'],
    pay: /^Pay by card/,
    call: 'POST stripe-pay/intent',
    isRepeatable: false,
    isOffer: true,
    done: 'Terms & conditions',
  },
  {
    title: 'an order on the hosted card page',
    route: 'Yourcart',
    // The two setups do not depend on each other, so they may run side by side. The changed answer
    // is what sets this record apart from "an order by card": the same button then leads to the
    // hosted page and another call. It is given without limit, so it holds however often the app
    // asks for the configuration.
    prepare: (sandbox) =>
      Promise.all([
        fillCart(sandbox),
        sandbox.answer('stripe-pay/config', { available: true }, { times: Infinity }),
      ]),
    steps: ['Checkout'],
    pay: /^Pay by card/,
    call: 'POST stripe-pay/sessions',
    isRepeatable: false,
    isOffer: true,
    done: 'Secure payment · Stripe',
  },
  {
    title: 'an item of an outside shop',
    route: 'ShopifyExplore',
    params: { q: 'candle' },
    steps: [/Fig and cedar candle/, 'Buy with Corvanta'],
    pay: /^Pay [\d.,]+ vCVQ$/,
    call: 'POST shopify-catalog/orders/:id/pay',
    // The orders tell that it is paid, and there is nothing left to press.
    isRepeatable: false,
    price: /^Pay ([\d.,]+) (vCVQ)$/,
    done: 'Paid!',
  },
  {
    title: 'a bid',
    route: 'ProductDetails',
    params: { data: { id: 510 } },
    steps: ['Place bid'],
    pay: 'Confirm bid',
    call: 'POST products/:id/auction/bid',
    isRepeatable: false,
    done: 'Bid placed!',
  },
  {
    title: 'an auction bought outright',
    route: 'ProductDetails',
    params: { data: { id: 510 } },
    pay: /^Buy it now/,
    call: 'POST products/:id/auction/buy-now',
    isRepeatable: false,
    done: /^It's yours!/,
  },
  {
    title: 'a subscription',
    route: 'ProfileHubView',
    params: { userId: '7' },
    steps: [/^1 month/],
    pay: 'Pay with rAVUD',
    call: 'POST fans/creators/:id/subscribe',
    isRepeatable: false,
    price: /^([\d.]+) (€)$/,
    done: /^Paid\. The receipt/,
  },
  {
    title: 'the renewal of a subscription',
    member: 'chloe',
    route: 'ProfileHubView',
    params: { userId: '4' },
    pay: 'Turn on auto-renew',
    call: 'POST fans/creators/:id/auto-renew',
    isRepeatable: false,
    isOffer: true,
    done: 'Turn off auto-renew',
  },
  {
    title: 'the welcome tokens',
    hasWallet: true,
    // The attempt made at the start may be counted among the requests to this call. That does no
    // harm, as the sweep counts anew before each payment: with one request already there, it
    // expects the second.
    prepare: (sandbox) =>
      Promise.all([
        sandbox.setSwitches({ isOfflineWalletEnabled: false }),
        // The app's start makes the first attempt.
        sandbox.fail('POST wallet/claim-onboarding-airdrop', { status: 503 }),
      ]),
    route: 'CorvantaPayHome',
    pay: 'Claim 10 welcome vCVQ',
    call: 'POST wallet/claim-onboarding-airdrop',
    isRepeatable: false,
    isOffer: true,
    done: /welcome vCVQ sent/,
  },
  {
    title: 'a premium track',
    route: 'FennikReelCapture',
    steps: ['Add sound'],
    pay: '2.5',
    row: 'Night Drive',
    confirm: /^Unlock/,
    call: 'POST music/tracks/:id/unlock',
    isRepeatable: false,
    price: [2.5, 'rAVUD'],
    done: 'Change track',
  },
  {
    title: 'a payout to an outside wallet',
    route: 'MenuTab',
    steps: [
      /^Pay out/,
      'Token, vCVQ',
      { text: 'USDT' },
      { field: 'Amount', type: '35' },
      'Outside wallet',
      { field: 'Wallet address', type: `0x${'12'.repeat(20)}` },
      'Next',
    ],
    pay: 'Next',
    call: 'POST user/payout',
    isRepeatable: true,
    price: /^(35) (USDT)/,
    done: /^Payout for 35/,
  },
  {
    title: 'a top-up',
    route: 'CorvantaPayHome',
    params: { action: 'topup' },
    pay: 'Continue',
    call: 'POST wallet-offline/payin',
    isRepeatable: false,
    isOffer: true,
    done: 'Top-up pending',
  },
  {
    title: 'a top-up claimed by its hash',
    route: 'CorvantaPayHome',
    params: { action: 'topup' },
    steps: [
      'Continue',
      'Got it: USDC on Polygon',
      /Paste the hash/,
      { field: 'Transaction hash', type: `0x${'ab'.repeat(32)}` },
    ],
    pay: 'Verify',
    call: 'POST wallet-offline/payin/:id/claim',
    isRepeatable: false,
    isOffer: true,
    done: /^(Top-up credited|Transaction recorded)/,
  },
  {
    title: 'a top-up in bitcoin',
    route: 'CorvantaPayHome',
    params: { action: 'topup' },
    steps: [/^Top up with Bitcoin/, '€100,00'],
    pay: 'Get payment details',
    call: 'POST btc/invoices',
    isRepeatable: false,
    isOffer: true,
    done: /Send exactly/i,
  },
  {
    title: 'a purchase in bitcoin',
    route: 'ProfileVerification',
    pay: /^Bitcoin/,
    confirm: /Lightning/,
    call: 'POST btc/invoices',
    isRepeatable: false,
    isOffer: true,
    done: /Send exactly/i,
  },
  {
    title: 'a purchase by bank transfer',
    route: 'ProfileVerification',
    pay: /^Bank transfer/,
    confirm: 'Continue',
    call: 'POST bank-orders/:kind',
    isRepeatable: false,
    isOffer: true,
    done: 'IBAN',
  },
  {
    title: 'a food order',
    route: 'CorvEatRestaurant',
    params: { id: 11 },
    steps: FOOD_TO_PAY,
    pay: /^Order · €/,
    call: 'POST corveat/orders',
    isRepeatable: false,
    price: /^([\d.]+) (rAVUD)$/,
    done: 'Order sent',
  },
  {
    title: 'a store made by AI',
    route: 'ZibboAiWizard',
    prepare: useUpFreeStore,
    steps: [
      /^A few questions/,
      { field: 'What do you sell?', type: 'Mugs' },
      'Send',
      ...Array.from({ length: 5 }, () => 'Skip'),
    ],
    pay: /^(✨ Pay|Try again$)/,
    call: 'POST ai-store/draft',
    isRepeatable: false,
    price: /Pay ([\d.]+) (rAVUD)/,
    done: /Your store is being made$/,
  },
  {
    title: 'a store that was made already',
    ...READY_STORE,
    pay: /^🚀/,
    call: 'POST ai-store/charge',
    isRepeatable: false,
    price: /^([\d.]+) (rAVUD)$/,
    done: /Your store is here$/,
  },
  {
    title: 'a store by bank transfer',
    ...READY_STORE,
    pay: /^Bank transfer/,
    confirm: 'Continue',
    call: 'POST bank-orders/:kind',
    isRepeatable: false,
    isOffer: true,
    done: 'IBAN',
  },
  {
    title: 'a store in bitcoin',
    ...READY_STORE,
    pay: /^Bitcoin/,
    confirm: /Lightning/,
    call: 'POST btc/invoices',
    isRepeatable: false,
    isOffer: true,
    done: /Send exactly/i,
  },
  {
    title: 'a ride',
    route: 'CorvXHome',
    steps: [
      /^Choose the pickup point|^Pickup/,
      /Via Solferino 12 20121/,
      /^Drop-off/,
      { field: 'Search street', type: 'Stazione Nord' },
      /^Stazione Nord/,
    ],
    pay: /^Request a ride · €/,
    call: 'POST corvx/rides',
    isRepeatable: false,
    price: /^([\d.]+) (rAVUD)$/,
    done: /^Ride #/,
  },
  {
    title: 'a ride cancelled with a fee',
    // The steps build on each other: the ride has to exist before it can be taken on, and only
    // then is it marked as late. The screen opens on the finished state.
    prepare: async (sandbox) => {
      await requestRide(sandbox);
      await sandbox.settle('ava', 'Take the ride on');
      // The id is the one in params, so that the ride changed here is the one on the screen. The
      // record names no price, so the amount of the fee is not compared.
      await sandbox.run('services/ride', { id: '101', isLate: true });
    },
    route: 'CorvXRide',
    params: { id: '101' },
    pay: 'Cancel ride',
    confirm: 'Cancel ride',
    call: 'POST corvx/rides/:id/cancel',
    isRepeatable: false,
    done: 'Ride cancelled',
  },
  {
    title: 'an accepted taxi meter',
    // Unlike the cancelled ride, this one is not settled first: the meter's amount of 40 euros is
    // set straight on the waiting ride, and the screen then asks whether it is right.
    prepare: async (sandbox) => {
      await requestRide(sandbox);
      await sandbox.run('services/ride', { id: '101', meterEur: 40 });
    },
    route: 'CorvXRide',
    params: { id: '101' },
    pay: "Yes, it's right",
    call: 'POST corvx/rides/:id/confirm-meter',
    isRepeatable: false,
    done: 'Thanks, your answer has been sent.',
  },
  {
    title: 'the sponsorship of a store',
    member: 'sofia',
    prepare: fillSofiasBalance,
    route: 'Stores',
    steps: ['Store actions: Terra Ceramics', 'Sponsor store'],
    pay: /^Pay [\d.]+ rAVUD$/,
    call: 'POST store-sponsor/:id',
    isRepeatable: true,
    price: /^Pay ([\d.]+) (rAVUD)$/,
    done: 'Store sponsored',
    readsAnswer: true,
  },
  {
    title: 'a push package',
    ...PUSH_SHEET,
    pay: 'Buy: Starter',
    confirm: 'Buy',
    call: 'POST store-push/store/:id/buy',
    isRepeatable: true,
    price: /for ([\d.]+) (rAVUD)/,
    done: 'Package bought.',
  },
  {
    title: 'a push package in vCVQ',
    ...PUSH_SHEET,
    steps: [...PUSH_SHEET.steps, /^vCVQ · /],
    pay: 'Buy: Starter',
    confirm: 'Buy',
    call: 'POST store-push/store/:id/buy',
    isRepeatable: true,
    price: /for ([\d.]+) (vCVQ)/,
    done: 'Package bought.',
  },
  {
    title: 'a push to followers',
    ...PUSH_SHEET,
    steps: [
      ...PUSH_SHEET.steps,
      { field: 'Title (max 50)', type: 'New cups' },
      { field: 'Message (max 180', type: 'Thirty of them, signed.' },
    ],
    pay: /^Send push/,
    confirm: 'Send',
    call: 'POST store-push/store/:id/send',
    isRepeatable: false,
    done: /^Sent to/,
  },
  {
    title: 'a deposit for ads',
    member: 'sofia',
    route: 'AdsManagerHome',
    steps: ['Top up', { field: 'Transaction hash', type: `0x${'ab'.repeat(32)}` }],
    pay: 'Check top-up',
    call: 'POST ads/me/accounts/:id/deposits',
    isRepeatable: false,
    isOffer: true,
    done: /^Top-up confirmed/,
  },
  {
    title: 'the start of an ad campaign',
    member: 'sofia',
    // Pauses the campaign first, so that there is something to start. It also keeps "Active" off
    // the screen until the payment button has done its work, which the sweep checks after each
    // spoilt try. This request goes to the same endpoint as the one under test, but before the
    // sweep begins to count.
    prepare: (sandbox) => sandbox.actAs('sofia', 'PATCH', '/api/ads/me/campaigns/2', { status: 'paused' }),
    route: 'AdsCampaign',
    params: { campaignId: '2' },
    pay: 'Start',
    call: 'PATCH ads/me/campaigns/:id',
    isRepeatable: false,
    isOffer: true,
    done: 'Active',
  },
  {
    title: 'a store campaign',
    member: 'sofia',
    prepare: fillSofiasBalance,
    route: 'CampaignSettings',
    params: { selectedProducts: ['501'] },
    steps: [
      { field: 'Name of the campaign', type: 'Quiet clay' },
      { field: 'Daily budget', type: '6' },
    ],
    pay: 'Launch Campaign',
    call: 'POST /market/advertise',
    isRepeatable: false,
    price: [6, 'rAVUD'],
    done: 'Product | Quiet clay',
  },
  {
    title: 'a store campaign that is run again',
    member: 'sofia',
    prepare: fillSofiasBalance,
    route: 'Reactivatedata',
    params: sampleParams('Reactivatedata'),
    pay: 'Launch Campaign',
    call: 'PUT advertise/:id/reactive',
    // It is known to run even when the answer is lost, and the form has gone.
    isRepeatable: false,
    price: [6, 'rAVUD'],
    done: 'Campaign created successfully',
  },
  {
    title: 'a stay',
    route: 'StaysProperty',
    params: { id: '3' },
    steps: ['+', dayOfNextMonth(10), dayOfNextMonth(12)],
    pay: 'Book (test)',
    call: 'POST stays/bookings',
    isRepeatable: false,
    done: 'Booking confirmed',
  },
  {
    title: 'the report of a transfer for a pack',
    route: 'CorvantaFund',
    pay: 'I have made the transfer',
    call: 'POST fund/mark-sent',
    isOffer: true,
    isRepeatable: false,
    done: 'Transfer reported',
  },
  {
    title: 'the reward of a task',
    // Makes the reward of this one task ready to claim, so the walk needs no steps and the claim
    // button can be pressed as soon as the screen opens.
    prepare: (sandbox) => sandbox.run('ladder/claimable', { keys: ['verify_phone'] }),
    route: 'OnboardingLadder',
    pay: 'CLAIM +20',
    call: 'POST me/onboarding/:key/claim',
    isOffer: true,
    // It is claimed even when the answer is lost, and there is nothing left to press.
    isRepeatable: false,
    done: 'Hai guadagnato +20 vCVQ!',
  },
  {
    title: 'a prize of the game',
    route: 'SeasonGame',
    pay: 'Bauble 1',
    call: 'POST season-game/pick',
    isOffer: true,
    isRepeatable: true,
    done: 'You found: 25 vCVQ',
    readsAnswer: true,
  },
  ...SPONSORED_JOBS,
];

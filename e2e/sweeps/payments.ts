import type { RouteName } from '@/navigation/RouteParams';

/** Taps the button of that name, or types into the field of that name. */
export type Step = string | RegExp | { field: string; type: string } | { text: string };

export interface Payment {
  title: string;
  route: RouteName;
  params?: object;
  /** A product that lies in the cart beforehand. */
  inCart?: number;
  steps: Step[];
  /** The button that starts the payment. */
  pay: string | RegExp;
  /** The button of the app's own question, when it asks one. */
  confirm?: string;
  call: string;
  /** Without one the server cannot tell a retry from a second payment. */
  hasRequestId: boolean;
}

export const PAYMENTS: Payment[] = [
  {
    title: 'a pack',
    route: 'CorvantaPayHome',
    params: { action: 'packages' },
    steps: [],
    pay: '50.00 rAVUD',
    confirm: 'Buy',
    call: 'POST wallet-offline/packages/:id/buy',
    hasRequestId: true,
  },
  {
    title: 'a balance transfer',
    route: 'CorvantaPayHome',
    steps: ['Send', { field: '@username', type: '@li' }, /@liam/, { field: 'Amount', type: '5' }],
    pay: 'Send',
    confirm: 'Send',
    call: 'POST wallet-offline/transfer',
    hasRequestId: true,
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
    hasRequestId: true,
  },
  {
    title: 'a send from the wallet',
    route: 'WalletSendInternal',
    steps: [{ field: 'Search by username', type: 'lia' }, /@liam/, { field: 'Amount', type: '25' }],
    pay: 'Send',
    call: 'POST user/me/transfer-internal',
    hasRequestId: true,
  },
  {
    title: 'a swap',
    route: 'WalletSwapVToken',
    steps: [{ field: 'Amount (rAVUD)', type: '100' }],
    pay: 'SWAP',
    call: 'POST user/me/swap-vtoken',
    hasRequestId: true,
  },
  {
    title: 'a withdrawal',
    route: 'WalletWithdrawVToken',
    steps: [{ field: 'Amount (USDC)', type: '60' }],
    pay: 'Request withdrawal',
    call: 'POST user/payout',
    hasRequestId: false,
  },
  {
    title: 'the verified tick',
    route: 'ProfileVerification',
    steps: ['2'],
    pay: 'Pay 10.78 rAVUD',
    confirm: 'Pay',
    call: 'POST verification/pay-ravud',
    hasRequestId: true,
  },
  {
    title: 'a locked post',
    route: 'PostDetail',
    params: { postId: '471' },
    steps: ['Unlock'],
    pay: 'Pay with rAVUD',
    call: 'POST fans/posts/:id/unlock',
    hasRequestId: true,
  },
  {
    title: 'a tip',
    route: 'ProfileHubView',
    params: { userId: '4' },
    steps: ['Send a tip', '10 €', 'Continue'],
    pay: 'Pay with rAVUD',
    call: 'POST fans/creators/:id/tip',
    hasRequestId: true,
  },
  {
    title: 'an order',
    route: 'Yourcart',
    inCart: 523,
    steps: ['Checkout', /^Pay [\d.]+ rAVUD$/],
    pay: 'Confirm and pay',
    call: 'POST /market/order',
    hasRequestId: false,
  },
];

import type { SandboxControls } from '../../sandbox/controls/client.ts';
import { fillCart, READY_STORE } from './payments.ts';
import type { Step, Walk } from './steps.ts';

/** Something that can be paid for from outside the balance, so that the money arrives when it likes. */
export interface Purchase extends Walk {
  title: string;
  member?: string;
  prepare?: (sandbox: SandboxControls) => Promise<unknown>;
  /** Where it shows that it is bought, unless where it is paid for. */
  shownAt?: Walk;
  /** Shows there once the money has arrived, and not before. */
  bought: string | RegExp;
}

/** Each way to pay, with what the world outside then does. */
export const WAYS: Record<string, { pay: Step[]; answer: string }> = {
  'by bank transfer': { pay: [/^Bank transfer/, 'Continue'], answer: 'The money arrives' },
  'in bitcoin': { pay: [/^Bitcoin/, /Lightning/], answer: 'The payment arrives' },
};

export const PURCHASES: Purchase[] = [
  {
    title: 'a cart',
    route: 'Yourcart',
    prepare: fillCart,
    steps: ['Checkout'],
    shownAt: { route: 'Yourcart' },
    bought: 'Your cart is empty',
  },
  {
    title: 'an item of an outside shop',
    route: 'ShopifyExplore',
    params: { q: 'candle' },
    steps: [/Fig and cedar/, 'Add to cart', 'View cart', 'Buy with Corvanta'],
    shownAt: { route: 'ShopifyExplore', steps: ['Cart'] },
    bought: /^Your cart is empty/,
  },
  { title: 'a store made by AI', ...READY_STORE, bought: /^Paid$/ },
  { title: 'the verified tick', route: 'ProfileVerification', bought: 'Verification active' },
];

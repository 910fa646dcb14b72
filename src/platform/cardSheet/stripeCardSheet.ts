/*
 * Fits Stripe's payment sheet to the app's own interface, or exports null where it cannot be
 * loaded. The import is of types only, so the guarded `require` alone loads the module.
 */
import type * as Stripe from '@stripe/stripe-react-native';

import type { CardSheet } from '@/platform/cardSheet';

function loadModule(): typeof Stripe | null {
  try {
    return require('@stripe/stripe-react-native');
  } catch {
    // Without the native half, payments take the hosted page.
    return null;
  }
}

const StripeNative = loadModule();

export const stripeCardSheet: CardSheet | null = StripeNative?.initPaymentSheet
  ? {
      initialise: StripeNative.initStripe,
      // Stripe answers a failure as `error`; undefined means that it went well.
      prepare: async (settings) => (await StripeNative.initPaymentSheet(settings)).error,
      present: async () => (await StripeNative.presentPaymentSheet()).error,
    }
  : null;

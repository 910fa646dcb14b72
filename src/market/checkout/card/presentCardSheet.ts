/*
 * Takes a payment intent through the provider's native sheet in three steps: initialise, prepare,
 * present. Each waits for the one before. An error from prepare ends the run before anything is
 * shown, and a call that throws is left to the caller, which turns it into a failure of its own.
 */
import { env } from '@/env';
import type { CardSheet, CardSheetError } from '@/platform/cardSheet';

import { APP_SCHEME, RETURN_LINK } from './cardLinks';
import type { PaymentIntent } from './PaymentIntent';

/**
 * Used when the intent names no merchant country.
 */
const DEFAULT_MERCHANT_COUNTRY = 'FR';

/** Answers the provider's error, or nothing when the buyer has paid. */
export async function presentCardSheet(
  sheet: CardSheet,
  intent: PaymentIntent,
): Promise<CardSheetError | undefined> {
  // The default replaces only undefined, as any destructuring default does.
  const { applePayMerchantId, googlePayMerchant, merchantCountryCode = DEFAULT_MERCHANT_COUNTRY } = intent;
  await sheet.initialise({
    publishableKey: intent.publishableKey,
    merchantIdentifier: applePayMerchantId,
    urlScheme: APP_SCHEME,
  });

  // Apple Pay is offered only with a merchant id, Google Pay only with its own settings. Google's
  // country is its own, else the intent's, else FR; its currency is its own, else the intent's,
  // else EUR. Delayed methods may settle later, which fits the caller: it starts at crediting, not
  // credited, after a success.
  const failure = await sheet.prepare({
    merchantDisplayName: intent.merchantDisplayName ?? env.cardMerchantName,
    paymentIntentClientSecret: intent.clientSecret,
    customerId: intent.customer,
    customerEphemeralKeySecret: intent.ephemeralKey,
    allowsDelayedPaymentMethods: true,
    returnURL: RETURN_LINK,
    applePay: applePayMerchantId ? { merchantCountryCode } : undefined,
    googlePay: googlePayMerchant && {
      merchantCountryCode: googlePayMerchant.merchantCountryCode ?? merchantCountryCode,
      currencyCode: googlePayMerchant.currencyCode ?? intent.currency ?? 'EUR',
      testEnv: googlePayMerchant.testEnv,
    },
  });
  // The sheet opens only if prepare gave no error; what present answers is then the result.
  return failure ?? sheet.present();
}

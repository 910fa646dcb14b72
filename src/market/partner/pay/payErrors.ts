/*
 * Turns a failed request into words for the member: `quoteProblem` for a quote that was refused,
 * `payErrorText` for a payment. Known codes and phrases get their own text, and the rest falls to
 * `textOf`, which prefers the server's words. A quote problem also says whether to offer the
 * shop's own site.
 */
import { isGone } from '@/core/http/isGone';
import { readFailure } from '@/core/http/readFailure';
import { serverWords } from '@/core/http/serverWords';
import { paymentStrings } from '@/core/payment/paymentStrings';
import { plainWords } from '@/core/sending/plainWords';
import type { StringsOf } from '@/i18n/definePack';
import { fill } from '@/i18n/fill';
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { readText } from '@/lib/read';
import { countryName } from '@/market/partner/client/countries';

import type { partnerPayStrings } from './partnerPayStrings';

type Texts = StringsOf<typeof partnerPayStrings>;

interface QuoteProblem {
  message: string;
  /** The shop's own site may still sell it. */
  offersSite: boolean;
  /** No other try brings back what has gone. */
  isFinal?: boolean;
}

/**
 * Allows at most one character between the words, in any case, so both 'BALANCE_NOT_ENOUGH' and
 * 'Balance not enough' match.
 */
const NOT_ENOUGH = /balance.?not.?enough|VCVQ_VESTING_LOCKED/i;

/** What lay in the cart may have left its shop since, and no other try brings it back. */
const textOf = (error: unknown) =>
  serverWords(error) ?? (isGone(error) ? getStrings().noLongerAvailable : plainWords(error));

export function quoteProblem(error: unknown, strings: Texts, language: string): QuoteProblem {
  const { code = '', message, body } = readFailure(error);
  const onSite = (text: string) => ({ message: text, offersSite: true });

  // Comes before the switch because the message alone is enough, whatever the code.
  if (code === 'MERCHANT_CHECKOUT_REQUIRED' || /extension interaction/i.test(message))
    return onSite(strings.shopWalletMerchantOnly);
  switch (code) {
    case 'SHOPIFY_NO_SHIPPING_TO_COUNTRY': {
      // 'IT' becomes 'Italy' in English; without a code the text speaks of 'your country'.
      const countryCode = readText(body.countryCode);
      const country = countryCode
        ? countryName(countryCode, language)
        : strings.shopWalletNoShippingCountryFallback;
      return { message: fill(strings.shopWalletNoShippingCountry, { country }), offersSite: false };
    }
    case 'SHOPIFY_ADDRESS_FIELD_REQUIRED':
      // A missing phone number is the one field that does not point to the shop's site.
      if (body.field === 'phone_number')
        return { message: strings.shopWalletPhoneRequired, offersSite: false };
      return onSite(
        body.field === 'company' ? strings.shopWalletCompanyRequired : strings.shopWalletAddressFieldRequired,
      );
    case 'SHOPIFY_SHIPPING_UNAVAILABLE':
      return onSite(strings.shopWalletShippingUnavailable);
    default:
      return { message: textOf(error), offersSite: false, isFinal: isGone(error) };
  }
}

/**
 * Codes are tried before the message, so an expired quote reads as a changed price whatever its
 * message says. `payToken` just picks between the two texts for too little balance.
 */
export function payErrorText(error: unknown, payToken: string, strings: Texts): string {
  const { code, message } = readFailure(error);
  if (code === 'GIFT_BALANCE_INSUFFICIENT') return strings.shopWalletGiftNoBalance;
  // A price is held for a while only, and the sheet shows the next one by then.
  if (code?.includes('EXPIRED')) return getPack(paymentStrings).priceChanged;
  if (!NOT_ENOUGH.test(message)) return textOf(error);
  return payToken === 'GIFT' ? strings.shopWalletGiftNoBalance : strings.shopWalletNoBalance;
}

/*
 * Reads the service's answer to a card payment request into a typed intent. Only the client secret
 * and the publishable key are essential: without either there is no intent at all, while other
 * gaps are left undefined or get a default.
 */
import { isRecord, readList, readNumber, readRecord, readText, readTexts } from '@/lib/read';

export type PaymentIntent = NonNullable<ReturnType<typeof readIntent>>;

/**
 * A link without a label shows its address instead, and one without an address is no link.
 */
function readLink(value: unknown) {
  const { label, url } = readTexts(value, ['label', 'url']);
  return url ? { label: label || url, url } : undefined;
}

function readGooglePay(value: unknown) {
  if (!isRecord(value)) return undefined;
  // Test mode is the default: only an explicit false in testEnv turns it off, so a missing value
  // keeps it on.
  return {
    merchantCountryCode: readText(value.merchantCountryCode),
    currencyCode: readText(value.currencyCode),
    testEnv: value.testEnv !== false,
  };
}

export function readIntent(answer: unknown) {
  const raw = readRecord(answer);
  const { clientSecret, publishableKey, code } = readTexts(raw, ['clientSecret', 'publishableKey', 'code']);
  if (!clientSecret || !publishableKey) return undefined;
  return {
    clientSecret,
    publishableKey,
    code,
    amountEur: readNumber(raw.amountEur) ?? 0,
    currency: readText(raw.currency),
    customer: readText(raw.customer),
    ephemeralKey: readText(raw.ephemeralKey),
    merchantDisplayName: readText(raw.merchantDisplayName),
    merchantCountryCode: readText(raw.merchantCountryCode),
    applePayMerchantId: readText(raw.applePayMerchantId),
    googlePayMerchant: readGooglePay(raw.googlePayMerchant),
    termsText: readText(raw.termsText),
    termsLinks: readList(raw.termsLinks, readLink),
    termsUrl: readText(raw.termsUrl),
  };
}

/**
 * One of the three is enough, be it a text, a single address or at least one readable link.
 */
export const hasTerms = ({ termsText, termsLinks, termsUrl }: PaymentIntent) =>
  Boolean(termsText ?? termsUrl) || termsLinks.length > 0;

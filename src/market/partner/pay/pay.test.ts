/*
 * Checks the rules behind the pay sheet that need no screen: the wording of refused quotes and
 * payments, the choice of address, and finding a seller's name in a description. Most cases are
 * tables of input and expected result. Address choice is also run through `usePayChoices`, since
 * it depends on what that hook remembers between two searches.
 */
import { act, renderHook } from '@testing-library/react-native';

import { shopifySellerFromDescription } from '@/market/partner/storeCard/sellerFromDescription';

import { partnerPayStrings } from './partnerPayStrings';
import { payErrorText, quoteProblem } from './payErrors';
import { pickAddressId } from './pickAddressId';
import { usePayChoices } from './usePayChoices';

const strings = partnerPayStrings.in('en');
/**
 * Mimics a failed HTTP answer, with the server's body under `response.data`.
 */
const refusal = (data: object) => ({ response: { status: 400, data } });

// The last column is `offersSite`. `toMatchObject` ignores other fields, so `isFinal` is not
// checked here.
it.each([
  [{ code: 'MERCHANT_CHECKOUT_REQUIRED' }, strings.shopWalletMerchantOnly, true],
  [{ message: 'An extension interaction is needed' }, strings.shopWalletMerchantOnly, true],
  [
    { code: 'SHOPIFY_NO_SHIPPING_TO_COUNTRY', countryCode: 'IT' },
    "This seller doesn't ship to Italy yet.",
    false,
  ],
  [{ code: 'SHOPIFY_NO_SHIPPING_TO_COUNTRY' }, "This seller doesn't ship to your country yet.", false],
  [{ code: 'SHOPIFY_ADDRESS_FIELD_REQUIRED', field: 'phone_number' }, strings.shopWalletPhoneRequired, false],
  [{ code: 'SHOPIFY_ADDRESS_FIELD_REQUIRED', field: 'company' }, strings.shopWalletCompanyRequired, true],
  [{ code: 'SHOPIFY_ADDRESS_FIELD_REQUIRED' }, strings.shopWalletAddressFieldRequired, true],
  [{ code: 'SHOPIFY_SHIPPING_UNAVAILABLE' }, strings.shopWalletShippingUnavailable, true],
  [{ message: 'Sold out' }, 'Sold out', false],
  [{ code: 'PRODUCT_NOT_FOUND' }, 'No longer available', false],
])('explains the refused quote %j', (data, message, offersSite) =>
  expect(quoteProblem(refusal(data), strings, 'en')).toMatchObject({ message, offersSite }),
);

// The token matters just for a message about too little balance: GIFT gets the gift card text,
// other tokens the general one. A gift card code decides by itself, even with QVR.
it.each([
  [{ code: 'GIFT_BALANCE_INSUFFICIENT' }, 'QVR', strings.shopWalletGiftNoBalance],
  [{ message: 'BALANCE_NOT_ENOUGH' }, 'GIFT', strings.shopWalletGiftNoBalance],
  [{ message: 'Balance not enough' }, 'USDC', strings.shopWalletNoBalance],
  [{ message: 'VCVQ_VESTING_LOCKED' }, 'QVR', strings.shopWalletNoBalance],
  [{ code: 'QUOTE_EXPIRED' }, 'QVR', 'The price has changed. Check it, then confirm again.'],
  [{ message: 'Sold out' }, 'USDC', 'Sold out'],
])('explains the refused payment %j in %s', (data, token, message) =>
  expect(payErrorText(refusal(data), token, strings)).toBe(message),
);

// In the last row 2 is missing from the known ids, so it wins over the current address 1. In the
// third, 9 is not in the list and the first takes over.
it.each([
  ['the first', [], undefined, 1],
  ['the one chosen', [], 2, 2],
  ['the first, when the chosen one is gone', [], 9, 1],
  ['the one just added', [1, 3], 1, 2],
])('ships to %s', (_, known, current, id) =>
  expect(pickAddressId([{ id: '1' }, { id: '2' }, { id: '3' }], known, current)).toBe(id),
);

it('keeps an address that was added when the next search for one adds none', async () => {
  const { result } = await renderHook(() => usePayChoices(1));
  const added = () =>
    pickAddressId([{ id: '1' }, { id: '2' }], result.current.knownIds, result.current.addressId) ?? 0;
  // With 1 known, address 2 counts as added. The second search knows both, so 2 survives just
  // because it was handed over as the current one; without that the result would fall back to 1.
  await act(async () => result.current.awaitNewAddress([1], 1));
  expect(added()).toBe(2);
  await act(async () => result.current.awaitNewAddress([1, 2], added()));
  expect(added()).toBe(2);
});

// The result is null, which keeps a quote from being asked for.
it('has nowhere to ship to without an address', () => expect(pickAddressId([])).toBeNull());

it.each([
  ['A lamp.\nVenduto e spedito da Casa Blu. ', 'Casa Blu'],
  ['A lamp.', null],
])('finds the seller in %j', (text, seller) => expect(shopifySellerFromDescription(text)).toBe(seller));

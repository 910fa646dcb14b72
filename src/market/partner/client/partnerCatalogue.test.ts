/*
 * Checks the catalogue client against a sandbox server: quoting, paying and cancelling, then
 * search and product choices, balances, and at the end the texts for prices and countries. An
 * order goes from quote to payment to cancellation under one id, and the balances read before and
 * after show what each step took or gave back. Failed and curt answers are staged in the sandbox
 * just before the call that has to cope with them.
 */
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { countryName, deviceCountry } from './countries';
import {
  cancelWalletOrder,
  myWalletOrders,
  payWalletOrder,
  quoteWalletOrder,
  searchShopify,
  shopifyProduct,
} from './partnerCatalogueApi';
import { giftPartsLabel, money, payAmountLabel, priceText } from './partnerPrices';
import { SIZE_RE } from './sizeOption';
import { walletPayBalances } from './walletPayBalances';

const sandbox = setUpSandbox();
beforeEach(() => signInAs(sandbox));

const MUG = { productId: 'trend-mug', variantId: 'trend-mug', quantity: 2, addressId: 1 };

it('pays a quote once, and gives amount and fee back when the order is cancelled', async () => {
  const before = await walletPayBalances(true);
  const quote = await quoteWalletOrder(MUG);
  expect(before.QVR).toBe(quote.balances.QVR);
  const due = quote.amounts.USDC ?? 0;
  const paid = await payWalletOrder(quote.id, 'USDC');
  // Paying again must neither reject nor charge twice. If the server refuses, `payWalletOrder`
  // looks the order up among the member's orders and answers that one.
  await payWalletOrder(quote.id, 'USDC');

  // The quoted amount includes the service fee, while a paid order lists the two apart.
  expect((paid.tokenAmount ?? 0) + paid.feeTokenAmount).toBeCloseTo(due, 5);
  expect((await walletPayBalances(false)).USDC).toBeCloseTo((before.USDC ?? 0) - due, 5);
  expect((await myWalletOrders())[0]).toMatchObject({ id: quote.id, status: 'PAID', quantity: 2 });

  // When the call fails, `cancelWalletOrder` reads the orders and takes a REFUNDED one as success.
  await sandbox.lose('POST shopify-catalog/orders/:id/cancel');
  expect(await cancelWalletOrder(quote.id)).toMatchObject({ status: 'REFUNDED' });

  const { id } = await quoteWalletOrder(MUG);
  await payWalletOrder(id, 'USDC');
  await sandbox.shorten('POST shopify-catalog/orders/:id/cancel');
  // `readPartnerOrder` fills gaps with defaults, such as quantity 1. Only fields that the answer
  // names may come back, or merging them would overwrite the real ones in `lastWalletOrders`.
  expect(await cancelWalletOrder(id)).toEqual({ status: 'REFUNDED' });
  // Both orders were paid and cancelled, so the balances must match exactly, fees included.
  expect(await walletPayBalances(true)).toEqual(before);
});

it.each([
  ['sp-no-armchair', { code: 'SHOPIFY_NO_SHIPPING_TO_COUNTRY', failure: { body: { countryCode: 'IT' } } }],
  ['sp-no-speaker', { code: 'SHOPIFY_ADDRESS_FIELD_REQUIRED', failure: { body: { field: 'company' } } }],
  ['sp-no-vase', { message: 'The store did not answer. Try later.' }],
])('tells why %s has no quote', async (productId, error) => {
  await expect(quoteWalletOrder({ ...MUG, productId })).rejects.toMatchObject(error);
});

it('searches page by page, and finds the variant of a choice', async () => {
  const search = { query: '', country: 'US', lang: 'cn' };
  const first = await searchShopify(search);
  const second = await searchShopify({ ...search, cursor: first.cursor });
  expect(first.items).toHaveLength(24);
  expect(second.items[0]?.id).not.toBe(first.items[0]?.id);
  const [asked] = await sandbox.requests('shopify-catalog/search');
  // The app's "cn" goes out as "zh", and a first page sends no cursor.
  expect(asked?.query).toEqual({ q: '', country: 'US', lang: 'zh', limit: '24' });

  const shirt = { id: 'trend-t-shirt', country: 'IT', lang: '' };
  const [, size] = (await shopifyProduct(shirt)).options;
  expect(SIZE_RE.test(size?.name ?? '')).toBe(true);
  // Without a selection the last size can't be bought, yet it stays in the list.
  expect(size?.choices.map(({ available }) => available)).toEqual([true, true, false]);
  const selected = [
    { name: 'Color', value: 'Navy' },
    { name: 'Size', value: 'M' },
  ];
  expect((await shopifyProduct({ ...shirt, selected })).variant?.id).toBe('trend-t-shirt/Navy/M');
});

it('asks for gift cards only when they count, and knows no balance without rows', async () => {
  await sandbox.answer('user/balances', { data: [] });
  // Null means unknown; a 0 would claim that the member has nothing.
  expect(await walletPayBalances(false)).toEqual({ QVR: null, USDC: null, GIFT: null, giftParts: null });
  expect(await sandbox.requests('giftcards/spendable')).toEqual([]);
});

describe('writing', () => {
  const price = { price: 11.9, currency: 'EUR', displayPrice: 12.5, displayCurrency: 'USD' };

  // The shop's own price appears only beside a conversion. In the last row the empty currencies
  // fall back to EUR, and a price of 0 is still written.
  it.each([
    [{ ...price, approx: true }, '≈ $12.50', '€11.90'],
    [{ ...price, approx: false }, '$12.50', null],
    [{ currency: '', displayCurrency: '', approx: false, price: 0 }, '€0.00', null],
  ])('the price of %j', (item, main, original) => expect(priceText(item)).toEqual({ main, original }));

  it.each([
    [12.3456789, 'QVR', '12.3457 vCVQ'],
    [5, 'GIFT', '$5.00 Gift card'],
    [undefined, 'USDC', '0 rAVUD'],
  ])('%d %s', (amount, token, text) => expect(payAmountLabel(amount, token)).toBe(text));

  // Without euros the label is empty, even with 7 dollars left; without dollars the second part is
  // dropped.
  it.each([
    [{ EUR: 0, USD: 7 }, ''],
    [{ EUR: 12_100, USD: 0 }, '12.100,00 €'],
    [{ EUR: 12, USD: 3.5 }, '12,00 € + 3,50 $'],
  ])('gift cards of %j', (parts, text) => expect(giftPartsLabel(parts)).toBe(text));

  it('an unknown currency as it is, and nothing for no amount', () => {
    // "nope" is no three-letter code, so `Intl` throws and the amount is written plainly.
    expect([money(null), money(3, 'nope')]).toEqual(['', '3 nope']);
  });

  it('countries, of which the phone may name none', () => {
    expect(countryName('DE', 'it')).toBe('Germania');
    // Throws for one call only, so the next name comes from the built-in table, in the country's
    // own language.
    jest.spyOn(Intl, 'DisplayNames').mockImplementationOnce(() => {
      throw new TypeError('not in this engine');
    });
    expect(countryName('DE', 'it')).toBe('Deutschland');
  });
});

it('takes Italy for a phone without a country', () => {
  // A language without a region names no country.
  device.phone.locale = 'en';
  expect(deviceCountry()).toBe('IT');
});

/*
 * Checks the partner home from the region it is asked for down to the prices on a card: which
 * requests go out, what is kept between calls, which answers count as no home, and how a discount
 * is worded. The first two tests count requests in the sandbox, and the last two call plain
 * functions.
 */
import { getZibboRegion, setZibboCountry } from '@/market/partner/region/partnerRegion';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { discountLabel, homePrice } from './homePrices';
import { getMarketHome, peekMarketHome } from './marketHome';
import { normalizeHome, type PartnerHomeItem } from './PartnerHome';

const sandbox = setUpSandbox();
beforeEach(() => signInAs(sandbox));

const regionQueries = async () => (await sandbox.requests('zibbo-region')).map(({ query }) => query);

it('keeps a region for half an hour, and loads again for a country chosen during a load', async () => {
  device.phone.locale = 'en-GB';
  await sandbox.fail('geo/region');
  // Not awaited yet, so that the country changes while this load is still pending. The queries
  // below then hold one request for GB and one for FR.
  const first = getZibboRegion();
  await setZibboCountry('FR');
  await first;
  expect(await getZibboRegion()).toMatchObject({ country: 'FR' });
  expect(await regionQueries()).toEqual([{ country: 'GB' }, { manual: 'FR' }]);
});

it('asks for a home once for each country, also where there is none', async () => {
  expect(await getMarketHome('cn')).toMatchObject({
    showDiscount: true,
    cards: [{ layout: 'grid4' }, {}, {}],
  });
  expect(peekMarketHome('cn')).toBeTruthy();
  // The kept entry is for the server language zh, so a peek in Italian misses it although the
  // country is the same.
  expect(peekMarketHome('it')).toBeUndefined();

  await setZibboCountry('JP');
  expect(await getMarketHome('cn')).toBeNull();
  // Answered from the kept null, which is why JP is asked for once below. Only undefined from the
  // peek leads to a request.
  expect(await getMarketHome('cn')).toBeNull();
  const asked = (await sandbox.requests('shopify-catalog/home')).map(({ query }) => query);
  expect(asked).toEqual([
    { country: 'US', lang: 'zh' },
    { country: 'JP', lang: 'zh' },
  ]);
});

it('takes a home without a known item for none', () => {
  const home = (items: object[]) => ({
    data: { enabled: true, cards: [{ key: 'a', title: 'A', layout: 'wall', items }] },
  });
  expect(normalizeHome(home([{ id: 'x', source: 'ads' }]))).toBeNull();
  // One item with a known source is enough for a home, and the layout 'wall' comes out as 'hero'.
  expect(normalizeHome(home([{ id: 'x', source: 'zibbo' }]))?.cards[0]?.layout).toBe('hero');
});

it.each([
  [12.4, true, '-12%', '€12.00'],
  [99.6, true, null, null],
  [25, false, null, null],
])('a discount of %d reads %s', (discountPct, showDiscount, label, list) => {
  // 12.4 rounds to 12 and gets a label. 99.6 rounds to 100, which is outside the range of 1 to 99,
  // so both the label and the list price are null.
  const item = { price: 10, currency: 'EUR', listPrice: 12, discountPct } as PartnerHomeItem;
  expect(discountLabel(showDiscount, item)).toBe(label);
  expect(homePrice(item, showDiscount)).toEqual({ main: '€10.00', list });
});

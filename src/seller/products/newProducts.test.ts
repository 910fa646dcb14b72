/*
 * Checks that a repeated attempt to create a product neither doubles it nor takes over a
 * colleague's product of the same name. The tries fail in two ways: the request never arrives, or
 * it arrives and the answer is lost. One test also reloads the modules between the tries.
 */
import { noop } from 'es-toolkit';

import { Product } from '@/core/api/Product';
import { buildProductForm } from '@/market/product/ProductForm';
import { device } from '@/testing/device';
import { loseForGood } from '@/testing/loseForGood';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { newProducts } from './newProducts';
import { NEW_LISTING, quickForm } from './quick/QuickListing';
import { fetchSellerProducts } from './SellerProduct';

const sandbox = setUpSandbox();

/**
 * Builds the form for the same table each time, so that the tries differ just in price and in what
 * a test spreads over it.
 */
function table(price: string) {
  const photos = [{ url: '', path: device.files.add('table.jpg'), mime: 'image/jpeg' }];
  const listing = { ...NEW_LISTING, photos, name: 'Oak table', price, categoryId: '1' };
  return quickForm(listing, { storeId: '1', hasAuctions: false });
}

it.each([
  { sku: 'CVQ-', prices: [12.5, 99] },
  // The second one of a SKU is refused.
  { sku: 'OAK', prices: [99] },
])(
  'leaves a colleague’s product of the same name alone after a try that never arrived: $sku',
  async ({ sku, prices }) => {
    await signInAs(sandbox, 'sofia');
    // Both tries go through this one maker, which lets the second count as a repeat of the first.
    const make = newProducts.begin();
    await sandbox.drop('POST products');
    await expect(make({ ...table('12.50'), sku })).rejects.toThrow();
    await Product.addNewProduct(await buildProductForm({ ...table('99'), sku: 'OAK' }));
    await make({ ...table('12.50'), sku, description: 'Old' }).catch(noop);
    // Newest first. With 'CVQ-' the retry makes a product of its own after the colleague's, giving
    // 12.5 and then 99. With 'OAK' the retry is refused, and 99 stands alone.
    const tables = (await fetchSellerProducts({ page: 1, limit: 9 })).filter(
      ({ name }) => name === 'Oak table',
    );
    expect(tables.map(({ defaultPrice }) => defaultPrice)).toEqual(prices);
  },
);

/** As the app has it after a start: what was in memory is gone, and what the phone keeps is not. */
async function restartApp() {
  // Empties the module registry, so the three `require` calls load fresh copies that share one
  // another's state and none of the old.
  jest.resetModules();
  const app = {
    ...(require('./newProducts') as typeof import('./newProducts')),
    ...(require('./SellerProduct') as typeof import('./SellerProduct')),
    ...(require('@/testing/signInAs') as typeof import('@/testing/signInAs')),
  };
  await app.signInAs(sandbox, 'sofia');
  // The same key in both runs ties the second maker to the draft of the first.
  return { make: app.newProducts.begin('kept draft'), fetchSellerProducts: app.fetchSellerProducts };
}

it('puts a kept draft on sale once when its price is corrected after a lost answer and the end of the app', async () => {
  const before = await restartApp();
  let first: Promise<unknown> = Promise.resolve();
  await loseForGood(sandbox, 'POST products', 'GET products/seller/filter', async () => {
    // The expectation is attached at once and awaited after the callback, so the rejection is
    // handled whenever it comes.
    first = expect(before.make({ ...table('12.50'), sku: 'OAK' })).rejects.toThrow();
  });
  await first;
  const app = await restartApp();
  // The price differs from the first try but the SKU doesn't, so the product already made is
  // recognised by its SKU and corrected to 15.
  await app.make({ ...table('15'), sku: 'OAK' });
  const [product] = await app.fetchSellerProducts({ page: 1, limit: 1 });
  expect(product).toMatchObject({ sku: 'OAK', defaultPrice: 15 });
});

import { Product } from '@/core/api/Product';
import { buildProductForm } from '@/market/product/ProductForm';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { newProducts } from './newProducts';
import { NEW_LISTING, quickForm } from './quick/QuickListing';
import { fetchSellerProducts } from './SellerProduct';

const sandbox = setUpSandbox();

function table(price: string) {
  const photos = [{ url: '', path: device.files.add('table.jpg'), mime: 'image/jpeg' }];
  const listing = { ...NEW_LISTING, photos, name: 'Oak table', price, categoryId: '1' };
  return quickForm(listing, { storeId: '1', hasAuctions: false });
}

it('leaves a colleague’s product of the same name alone after a try that never arrived', async () => {
  await signInAs(sandbox, 'sofia');
  const make = newProducts.begin();
  await sandbox.drop('POST products');
  await expect(make(table('12.50'))).rejects.toThrow();
  await Product.addNewProduct(await buildProductForm({ ...table('99'), sku: 'OAK' }));
  await make(table('12.50'));
  const prices = (await fetchSellerProducts({ page: 1, limit: 2 })).map(({ defaultPrice }) => defaultPrice);
  expect(prices).toEqual([12.5, 99]);
});

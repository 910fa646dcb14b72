import { Product } from '@/core/api/Product';
import { isRefusal, readFailure } from '@/core/http/readFailure';
import { requireRecord } from '@/core/http/requireRecord';
import { getPack } from '@/i18n/usePack';
import { readId } from '@/lib/read';
import { useRowSubmit } from '@/lib/useRowSubmit';
import { buildProductForm, type ProductForm } from '@/market/product/ProductForm';
import { productChanges } from '@/seller/products/productChanges';
import { resentProduct } from '@/seller/products/resentProduct';
import { fetchLatest, fetchSellerProducts, type SellerProduct } from '@/seller/products/SellerProduct';
import { NEWEST } from '@/seller/products/useCreateOnce';
import { toast } from '@/ui/toast';

import { productListStrings } from './productListStrings';

async function archive(product: SellerProduct) {
  const latest = await fetchLatest(product);
  const form = await resentProduct(latest, { status: 'Archived', variantColorIds: '', variantSizeIds: '' });
  await Product.editProduct(await buildProductForm(form), product.id);
}

async function create(form: ProductForm) {
  const answer = requireRecord(await Product.addNewProduct(await buildProductForm(form)));
  // A refusal may come as a success without the new product's id.
  if (!readId(answer.productId))
    throw Object.assign(new Error('copy refused'), { response: { data: answer.data } });
}

/** A draft of its own, without the variants and the file to download. Nothing of it is sold yet. */
async function duplicate(product: SellerProduct) {
  const form = await resentProduct(product, {
    status: 'Draft',
    sold: 0,
    remained: product.total,
    brand: product.brand,
    packageSize: product.packageSize,
    weightMin: product.weightMin,
    weightMax: product.weightMax,
    sku: `${product.sku ?? 'SKU'}-${Date.now()}`,
  });
  try {
    await create(form);
  } catch (error) {
    // Its answer may have got lost, and another try would make another copy.
    const newest = isRefusal(error) ? [] : await fetchSellerProducts(NEWEST);
    if (!newest.some(({ sku }) => sku === form.sku)) throw error;
  }
}

/** What a product's sheet does to it. Each product has a lock of its own. */
export function useProductActions(reload: () => unknown) {
  /** The list then shows what the server made of it, also when no answer came. */
  async function run(work: () => Promise<unknown>, onFailure: (error: unknown) => void) {
    try {
      await work();
    } catch (error) {
      onFailure(error);
    }
    await reload();
  }

  return {
    archive: useRowSubmit((product: SellerProduct) =>
      run(
        () => productChanges.attempt(product.id, { status: 'Archived' }, () => archive(product)),
        () => toast.show(getPack(productListStrings).editFailed),
      ),
    ),
    duplicate: useRowSubmit((product: SellerProduct) =>
      run(
        async () => {
          await duplicate(product);
          toast.show(getPack(productListStrings).duplicated);
        },
        (error) =>
          toast.show(readFailure(error).serverMessage ?? getPack(productListStrings).duplicateFailed),
      ),
    ),
    deleteProduct: useRowSubmit(({ id }: SellerProduct) =>
      run(
        async () => {
          await Product.deleteProduct({ productIds: [id] });
          productChanges.note(id, { isGone: true });
          toast.show(getPack(productListStrings).deleted);
        },
        (error) => toast.show(readFailure(error).serverMessage ?? getPack(productListStrings).deleteFailed),
      ),
    ),
  };
}

/*
 * Archives, copies and deletes a seller's products from the list. Each action becomes a `Work`
 * with a way to send it and a way to tell of its failure, and goes through one submit function
 * that reloads the list afterwards. Where an answer to an edit or a deletion is lost, the product
 * is fetched again to see whether the change took place. What was done is also noted in
 * `productChanges`, which the list reads.
 */
import { Product } from '@/core/api/Product';
import { isGone, untilGone } from '@/core/http/isGone';
import { answerOr } from '@/core/sending/answerOr';
import { getPack } from '@/i18n/usePack';
import { useIsMounted } from '@/lib/useIsMounted';
import { useRowSubmit } from '@/lib/useRowSubmit';
import { buildProductForm } from '@/market/product/ProductForm';
import { hasVariantPrices, stockLeft, variantPrices } from '@/market/product/variantRules';
import { failureOf } from '@/seller/embed/refusalOf';
import { useRefusals } from '@/seller/embed/useRefusals';
import { teamWords, storeWords } from '@/seller/kit/storeWords';
import { newProducts, noteNewProduct } from '@/seller/products/newProducts';
import { productChanges } from '@/seller/products/productChanges';
import { mediaOf, resentProduct } from '@/seller/products/resentProduct';
import { fetchLatest, fetchProduct, type SellerProduct } from '@/seller/products/SellerProduct';
import { toast } from '@/ui/toast';

import { productListStrings } from './productListStrings';

async function archive(product: SellerProduct) {
  // An edit resends the whole product, so it starts from the latest state and not from the row,
  // which may be old by now.
  const latest = await fetchLatest(product);
  const form = await resentProduct(latest, { status: 'Archived', variantColorIds: '', variantSizeIds: '' });
  await answerOr(
    Product.editProduct(await buildProductForm(form), product.id),
    async () => (await fetchProduct(product.id)).status === 'Archived' || undefined,
  );
}

/**
 * Turns the outcome around: a product that can still be fetched gives undefined, and one that is
 * gone gives true. Other errors give undefined too, as they prove nothing.
 */
const hasGone = (id: string) =>
  fetchProduct(id).then(
    () => undefined,
    (error) => isGone(error) || undefined,
  );

/** The copy is not in the season's sale, and would cost as little for good. Nor has it the sizes, with their prices. */
function pricesOfCopy(product: SellerProduct) {
  // Infinity as the fallback lets `Math.min` below settle on the sale's reference price when there
  // is no default price.
  const { price = 0, defaultPrice = Infinity, blackFriday: sale } = product;
  if (hasVariantPrices(product))
    return { price: 0, defaultPrice: sale?.referencePrice ?? variantPrices(product)[0] };
  // With a reference price of 24 and a default price of 30 the copy costs 24; without a sale it
  // keeps the product's own price.
  return { price: sale ? Math.min(sale.referencePrice, defaultPrice) : price };
}

/** A draft of its own, without the variants and the file to download. It has in stock what can still be sold. */
async function duplicate(product: SellerProduct) {
  // `??` keeps a stock of 0 as it is; the total stands in only when the stock left is unknown.
  const stock = stockLeft(product) ?? product.total;
  const form = await resentProduct(product, {
    status: 'Draft',
    ...pricesOfCopy(product),
    sold: 0,
    total: stock,
    remained: stock,
    brand: product.brand,
    packageSize: product.packageSize,
    weightMin: product.weightMin,
    weightMax: product.weightMax,
    sku: `${product.sku ?? 'SKU'}-`,
  });
  // The SKU built above ends in "-", so `newProducts` adds part of the request's id to it. The
  // copy of "MUG" thus doesn't clash with "MUG" itself.
  const { id } = await newProducts.begin()(form);
  // A failed fetch in here is swallowed, so a copy that was saved isn't reported as a failure.
  await noteNewProduct(id);
}

interface Work {
  /** Of the product. */
  id: string;
  send: () => Promise<unknown>;
  onFailure: (error: unknown) => unknown;
}

/** What a product's sheet does to it, one thing at a time. */
export function useProductActions(reload: () => unknown) {
  const refusals = useRefusals();
  const isMounted = useIsMounted();
  /** The list then shows what the server made of it, also when no answer came. */
  const { submit, isBusy } = useRowSubmit('product', async ({ send, onFailure }: Work) => {
    try {
      await send();
    } catch (error) {
      // Must not throw, or the reload below would be skipped.
      await onFailure(error);
    }
    await reload();
  });

  return {
    refusals,
    isBusy,
    archive: (product: SellerProduct) =>
      submit({
        id: product.id,
        send: () => productChanges.attempt(product.id, { status: 'Archived' }, () => archive(product)),
        onFailure: (error) => toast.show(teamWords(error) ?? getPack(productListStrings).editFailed),
      }),
    duplicate: (product: SellerProduct) =>
      submit({
        id: product.id,
        async send() {
          if (mediaOf(product).length === 0)
            return toast.show(getPack(productListStrings).duplicateNeedsPhoto);
          await duplicate(product);
          toast.show(getPack(productListStrings).duplicated);
        },
        onFailure(error) {
          const { duplicateFailed } = getPack(productListStrings);
          // The refusal dialogs need the screen. The store comes from the copied product itself,
          // since another one may have been picked meanwhile.
          return isMounted()
            ? refusals.answer(failureOf(error), duplicateFailed, product.store)
            : toast.show(duplicateFailed);
        },
      }),
    deleteProduct: ({ id }: SellerProduct) =>
      submit({
        id,
        async send() {
          await answerOr(untilGone(Product.deleteProduct({ productIds: [id] })), () => hasGone(id));
          // Comes after the deletion is confirmed, so that a failed one leaves the product in the
          // lists.
          productChanges.note(id, { isGone: true });
          toast.show(getPack(productListStrings).deleted);
        },
        onFailure: (error) => toast.show(storeWords(error) ?? getPack(productListStrings).deleteFailed),
      }),
  };
}

import { Product } from '@/core/api/Product';
import { CodedError } from '@/core/http/CodedError';
import { requireRecord } from '@/core/http/requireRecord';
import { createMaker } from '@/core/sending/createMaker';
import { mayHold } from '@/core/sending/mayHold';
import { readId, readNumber, readRecord } from '@/lib/read';
import { buildProductForm, type ProductForm } from '@/market/product/ProductForm';

import { stockOf } from './form/ProductDraft';
import { productChanges } from './productChanges';
import { fetchProduct, fetchSellerProducts } from './SellerProduct';

const NEWEST = { page: 1, limit: 20 };
const SKU_DIGITS = 13;

async function create(form: ProductForm, requestId: string) {
  const sku = form.sku?.endsWith('-') ? form.sku + requestId.slice(0, SKU_DIGITS) : form.sku;
  const answer = requireRecord(await Product.addNewProduct(await buildProductForm({ ...form, sku })));
  const id = readId(answer.productId);
  // A refusal may come as a success without the new product's id.
  if (!id) throw new CodedError('', { status: 400, body: readRecord(answer.data) });
  return { id };
}

/** Makes products. A SKU that ends in "-" gets an end of its own. */
export const newProducts = createMaker({
  kind: 'product',
  list: () => fetchSellerProducts(NEWEST),
  newestFirst: true,
  create,
  async edit(made, form) {
    const { id, storeId, sku, auction, total = Number(form.total) } = made;
    // Whoever has bid counts on it.
    if (auction?.bidCount) return { id };
    const sent = {
      storeId,
      ...form,
      // Buyers may have been quicker than this try.
      ...(form.total !== undefined && stockOf(String(form.total), { ...made, total })),
      ...(form.sku?.endsWith('-') && { sku }),
    };
    if (!auction && !form.isAuction) {
      await Product.editProduct(await buildProductForm(sent), id);
      return { id };
    }
    // An edit leaves the auction as it was.
    await Product.deleteProduct({ productIds: [id] });
    return create(form, id);
  },
  // A colleague may have put a thing of that name on sale for another price. That of a kept draft may have been corrected
  // since, but hardly its SKU.
  isIt: (made, { name, storeId, sku, defaultPrice }, _, isAsSent) =>
    mayHold(made, {
      name,
      storeId,
      ...(!isAsSent && sku && !sku.endsWith('-')
        ? { sku }
        : { defaultPrice: made.auction ? undefined : readNumber(defaultPrice) }),
    }),
});

/** Shows a product in the seller's lists, though they may fail to load again. */
export async function noteNewProduct(id: string) {
  const product = await fetchProduct(id).catch(() => undefined);
  if (product) productChanges.add(product);
  return product;
}

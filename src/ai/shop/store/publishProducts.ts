import type { AiStoreProduct, AiStoreResult } from '@/ai/shop/client/AiStoreDraft';
import { localImage } from '@/ai/shop/client/localImage';
import { market } from '@/ai/shop/client/market';
import { ZibboAi } from '@/ai/shop/client/ZibboAi';
import { Product } from '@/core/api/Product';
import { refusePage } from '@/core/http/requireRecord';
import { watchAccount } from '@/lib/accountChange';
import { createAccountStore } from '@/lib/createAccountStore';
import { readNumber, readRecord } from '@/lib/read';
import { readProductItems } from '@/market/product/readProduct';
import { transfer } from '@/platform/transfer';

import { isPublishable, isPublished, isSameName, productImage, productText } from './storeRules';

const MAX_NAME = 120;
const FIRST_SERVER_FAULT = 500;
/** The marketplace took it without saying under which id. */
const UNKNOWN_ID = -1;
const UNITS = JSON.stringify({ weight: 'kg', length: 'cm', width: 'cm', height: 'cm' });
const SIZES = { weight: '0', width: '0', height: '0', length: '0', units: UNITS };

export interface PublishOutcome {
  published: number;
  /** Why the run ended early: the store waits for its approval, or has no address. */
  stop: 'pending' | 'address' | null;
  failed: number;
}

async function productForm(product: AiStoreProduct, storeId: number, categoryId: number | null) {
  return transfer.createForm({
    name: product.name.trim().slice(0, MAX_NAME),
    description: productText(product),
    price: '0',
    defaultPrice: String(product.price),
    costPerItem: '0',
    currency: product.currency,
    status: 'Active',
    tax: '0',
    shipping: product.kind === 'physical' ? 'Yes' : 'Digital',
    condition: product.condition,
    total: String(product.stock),
    remained: String(product.stock),
    sold: '0',
    storeId: String(storeId),
    categoryId: String(product.categoryId ?? categoryId ?? ''),
    sku: '',
    ...(product.kind === 'physical' && SIZES),
    images: await localImage(productImage(product) ?? '', `product-${product.id}`),
  });
}

function publishedIdOf(data: unknown): number {
  const { productId, data: inner, id } = readRecord(data);
  return readNumber(productId ?? readRecord(inner).productId ?? id) || UNKNOWN_ID;
}

/** Products that were sent and not answered for. They may have arrived. */
const unsettled = createAccountStore<ReadonlySet<string>>(() => new Set());

/** The id of a product that has arrived, unless another product of the draft has that one. */
async function findProduct({ name }: AiStoreProduct, storeId: number, known: AiStoreProduct[]) {
  const answer = refusePage(await Product.sellerProducts({ page: 1, limit: 50, storeId }));
  const found = readProductItems(answer).find(
    (item) =>
      isSameName(item.name, name.slice(0, MAX_NAME)) &&
      !known.some(({ publishedProductId }) => publishedProductId === Number(item.id)),
  );
  return found ? Number(found.id) : null;
}

interface Run {
  draftId: string;
  result: AiStoreResult;
  storeId: number;
  /** Told at once, so that a run that is cut short leaves nothing to be published again. */
  onPublished: (product: AiStoreProduct) => void;
}

/**
 * Puts the draft's waiting products into its store, one after another, and marks them. A refused product is counted
 * and the next one tried. Saving the marks is the caller's part.
 */
export async function publishProducts({ draftId, result, storeId, onPublished }: Run) {
  const isSameMember = watchAccount();
  const out: PublishOutcome = { published: 0, stop: null, failed: 0 };
  const products = result.products.map((product) => ({ ...product }));

  /** Marks the product if it has arrived. One that may have arrived before is looked for first. */
  async function send(product: AiStoreProduct) {
    const key = `${draftId}/${product.id}`;
    if (unsettled.get().has(key)) product.publishedProductId = await findProduct(product, storeId, products);
    if (!isPublished(product)) {
      const body = await productForm(product, storeId, result.categoryId);
      if (!isSameMember()) return;
      unsettled.update((keys) => new Set(keys).add(key));
      const answer = await market('POST', 'products', body).catch(() => undefined);
      const { ok, status = FIRST_SERVER_FAULT, data, message = '' } = answer ?? {};
      if (ok) product.publishedProductId = publishedIdOf(data);
      else if (/need_admin_to_verify/i.test(message)) out.stop = 'pending';
      else if (/STORE_ADDRESS_REQUIRED/i.test(message)) out.stop = 'address';
      // No answer, or a gateway's: the marketplace may have taken it.
      else if (status >= FIRST_SERVER_FAULT) {
        product.publishedProductId = await findProduct(product, storeId, products);
        // It may still be on its way, so the next run looks again.
        if (!isPublished(product)) return;
      }
    }
    unsettled.update((keys) => new Set([...keys].filter((other) => other !== key)));
  }

  for (const product of products) {
    if (out.stop || !isSameMember()) break;
    if (isPublished(product) || !isPublishable(product)) continue;
    await send(product).catch(() => undefined);
    if (isPublished(product)) {
      out.published += 1;
      if (isSameMember()) onPublished(product);
    } else if (!out.stop) out.failed += 1;
  }

  if (out.published > 0 && isSameMember()) {
    // Only the list of drafts shows this number.
    await ZibboAi.published(draftId, storeId, products.filter(isPublished).length).catch(() => undefined);
  }
  return { products, out };
}

/*
 * Puts a draft's product on sale and recognises one that an earlier attempt has already put there.
 * publishProducts begins a run for each product; the picture is prepared first, then send posts a
 * new product or updates a known one. After a lost answer, the store's listed products are
 * compared with the body by name and description.
 */
import { CanceledError } from 'axios';

import type { AiStoreProduct } from '@/ai/shop/client/AiStoreDraft';
import { localImage } from '@/ai/shop/client/localImage';
import { market, marketRefusal } from '@/ai/shop/client/market';
import { Product } from '@/core/api/Product';
import { refusePage } from '@/core/http/requireRecord';
import { asStored } from '@/core/sending/asStored';
import { createMaker } from '@/core/sending/createMaker';
import { apiPath } from '@/lib/apiPath';
import { cutText } from '@/lib/cutText';
import { readId, readRecord } from '@/lib/read';
import { readProductItems } from '@/market/product/readProduct';
import { type FormFile, transfer } from '@/platform/transfer';

import { isSameName, productImage, productText } from './storeRules';

/**
 * The name is cut the same way for sending and for comparing, or a longer one would not match its
 * own product.
 */
const MAX_NAME = 120;
const UNITS = JSON.stringify({ weight: 'kg', length: 'cm', width: 'cm', height: 'cm' });
const SIZES = { weight: '0', width: '0', height: '0', length: '0', units: UNITS };

interface ProductBody {
  product: AiStoreProduct;
  storeId: number;
  /** The store's. */
  categoryId: number | null;
  /**
   * Tells whether the account that started the run is still signed in.
   */
  isSameMember: () => boolean;
}

const nameOf = ({ name }: AiStoreProduct) => cutText(name.trim(), MAX_NAME);

/**
 * With an id it updates that product, without one it creates a new one.
 */
async function send(
  { product, storeId, categoryId, isSameMember }: ProductBody,
  images: FormFile,
  id?: string,
) {
  // The real price goes into defaultPrice, while price stays "0". The product's own category comes
  // before the store's, and sizes go along for physical goods.
  const body = await transfer.createForm({
    name: nameOf(product),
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
    images,
  });
  // The account can change while the form is built. Checking here, right before the request, keeps
  // the product out of another account.
  if (!isSameMember()) throw new CanceledError();
  const answer = id
    ? await market('PUT', apiPath`products/${id}`, body)
    : await market('POST', 'products', body);
  if (!answer.ok) throw marketRefusal(answer);
  return answer.data;
}

/** Puts the products of drafts on sale, each once, whatever it has become since an answer was lost. */
export const shopProducts = createMaker({
  kind: 'ai-shop-product',
  // Reads one page of 50 products of this store, so a match further back is not found.
  list: async ({ storeId }: ProductBody) =>
    readProductItems(refusePage(await Product.sellerProducts({ page: 1, limit: 50, storeId }))),
  newestFirst: true,
  // publishProducts passes on products that isPublishable accepts, and those have a picture.
  prepare: ({ product }) => localImage(productImage(product) ?? '', `product-${product.id}`),
  // The id may come as productId, inside data, or as id, tried in this order. If none can be read,
  // publishProducts notes -1, and the product still counts as published.
  async create(body, _requestId, picture) {
    const data = await send(body, picture);
    const { productId, data: inner, id } = readRecord(data);
    return { id: readId(productId ?? readRecord(inner).productId ?? id) };
  },
  async edit(made, body, picture) {
    await send(body, picture, made.id);
    return made;
  },
  // Either match is enough, so a product whose name was changed is still found by its description.
  // An empty description is no match, or it would fit any other product without one.
  isIt: ({ name, description }, { product }) =>
    isSameName(name, nameOf(product)) ||
    (Boolean(description) && asStored(description) === asStored(productText(product))),
});

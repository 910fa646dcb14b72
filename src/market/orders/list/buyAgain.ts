import { sumBy } from 'es-toolkit';

import { Cart } from '@/core/api/Cart';
import { Order } from '@/core/api/Order';
import { Product } from '@/core/api/Product';
import { isGone } from '@/core/http/isGone';
import { createMaker } from '@/core/sending/createMaker';
import { readRecord } from '@/lib/read';
import { readCart } from '@/market/cart/CartItem';
import { quantityOf } from '@/market/cart/cartRules';
import type { MarketOrder, OrderLine } from '@/market/orders/MarketOrder';
import { groupLines } from '@/market/orders/orderRules';
import type { VariantCombination } from '@/market/product/ProductRecord';
import { isSoldOut } from '@/market/product/productRules';
import { readProduct } from '@/market/product/readProduct';

/** Not known to be another size or colour than the one that was bought. */
function mayBeOf(line: OrderLine, variant?: VariantCombination) {
  const isOther = (value: string | undefined, ordered: string) => value && ordered && value !== ordered;
  return !isOther(variant?.colorValue, line.variantColor) && !isOther(variant?.sizeValue, line.variantSize);
}

/** What the cart holds of an order, and what it lacks. Of a product, one size or a few pieces may be there. */
export async function compareWithCart(order: MarketOrder) {
  const { cartdata } = readCart(await Cart.getCart());
  const lines = groupLines(order).map((line) => {
    const items = cartdata.filter(
      (item) => item.productId === line.productId && mayBeOf(line, item.productVariantCombination),
    );
    return { ...line, items, held: sumBy(items, quantityOf) };
  });
  return {
    held: lines.flatMap(({ items }) => items.map((item) => `${item.id} × ${quantityOf(item)}`)),
    missing: lines.filter(({ held, qty }) => held < qty),
  };
}

async function fetchStock(line: OrderLine): Promise<number> {
  const answer = await Product.productDetails(line.productId, { action: false });
  const product = readProduct(readRecord(answer).productDetails);
  if (!product || isSoldOut(product)) return 0;
  const { productVariantCombination: variants } = product;
  // A wholesale listing has no stock of ours.
  if (variants.length === 0) return product.remained || Infinity;
  return sumBy(variants, (variant) => (mayBeOf(line, variant) ? (variant.remained ?? Infinity) : 0));
}

const repurchases = createMaker({
  kind: 'repurchase',
  /**
   * What the cart holds of the order, once that is all that can be had. A part of it may be what the buyer has put there
   * since, and no proof that a try without an answer arrived.
   */
  async list(order: MarketOrder) {
    const { held, missing } = await compareWithCart(order);
    if (held.length === 0) return [];
    const stocks = await Promise.all(
      missing.map((line) => fetchStock(line).catch((error: unknown) => (isGone(error) ? 0 : Infinity))),
    );
    return missing.some((line, at) => (stocks[at] ?? 0) > line.held) ? [] : [{ id: held.join() }];
  },
  create: ({ id }: MarketOrder) => Order.repurchase(id),
  textOf: ({ id }) => id,
  isIt: () => true,
});

export const buyAgain = (order: MarketOrder) => repurchases.begin()(order);

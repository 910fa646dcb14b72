import { readId, readList, readNumber, readRecord, readText } from '@/lib/read';
import { type PartnerPrice, readPartnerPrice } from '@/market/partner/client/partnerPrices';

export const CART_MAX_QTY = 10;
export const CART_MAX_ITEMS = 50;

/** What the product sheet knows of a chosen product. Prices are for one unit. */
export interface PartnerChoiceToBuy extends PartnerPrice {
  productId: string;
  variantId: string;
  title: string;
  image: string | null;
  shopName: string;
  /** The chosen options in one text. */
  choice: string;
  /** On the shop's own site. */
  siteUrl: string;
}

/** One that the member has begun to pay. */
interface BegunOrder {
  id: string;
  /** How many the line held then. They leave the cart once it is paid, and then it is 0. */
  qty: number;
}

export interface PartnerCartLine extends PartnerChoiceToBuy {
  key: string;
  qty: number;
  addedAt: number;
  orders: BegunOrder[];
}

export const keyOf = ({ productId, variantId }: Pick<PartnerCartLine, 'productId' | 'variantId'>) =>
  `${productId}::${variantId}`;

function readBegunOrder(value: unknown): BegunOrder | undefined {
  const { id, qty } = readRecord(value);
  const orderId = readId(id);
  return orderId ? { id: orderId, qty: readNumber(qty) ?? 0 } : undefined;
}

/** A cart of an earlier version names only the orders, each of which is for all that the line holds. */
const readOrders = ({ orders, orderIds }: Record<string, unknown>, qty: number) => [
  ...readList(orders, readBegunOrder),
  ...readList(orderIds, readId).map((id) => ({ id, qty })),
];

export function readCartLine(value: unknown): PartnerCartLine | undefined {
  const raw = readRecord(value);
  const productId = readId(raw.productId);
  const variantId = readId(raw.variantId);
  if (!productId || !variantId) return undefined;
  const qty = Math.min(CART_MAX_QTY, Math.max(1, readNumber(raw.qty) ?? 1));
  return {
    ...readPartnerPrice(raw),
    key: keyOf({ productId, variantId }),
    productId,
    variantId,
    title: readText(raw.title) ?? '',
    image: readText(raw.image) ?? null,
    shopName: readText(raw.shopName) ?? '',
    choice: readText(raw.choice) ?? '',
    siteUrl: readText(raw.siteUrl) ?? '',
    qty,
    addedAt: readNumber(raw.addedAt) ?? 0,
    orders: readOrders(raw, qty),
  };
}

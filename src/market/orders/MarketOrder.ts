import { readId, readIfRecord, readList, readNumber, readRecord, readText, readTexts } from '@/lib/read';

import { readBuyerName } from './readBuyerName';

/** One unit of an order. Prices are in dollars. */
export interface OrderLine {
  id: string;
  productId: string;
  productName: string;
  /** May be a video, whose address ends in ".mp4". */
  productImage: string;
  storeName: string;
  store?: OrderStore;
  /** The store's owner. */
  userId: string;
  variantColor: string;
  variantSize: string;
  /** "NOTREQUESTED" when there is none. */
  refundStatus: string;
  isReview: boolean;
  isCancelled: boolean;
  isDigital: boolean;
  /** It has a file to download. */
  digitalFile: boolean;
  shipping: string;
  /** The sale price, 0 when there is none. */
  price: number;
  defaultPrice: number;
  discount: number;
  /** The pay token's code. */
  currency: string;
}

export interface OrderStore {
  id: string;
  name: string;
  description: string;
  images: { url: string }[];
}

/** What was bought of one variant. */
export interface OrderedProduct {
  product: {
    id: string;
    name: string;
    image: string;
    store: { name: string };
    price?: number;
    defaultPrice?: number;
    subtotal?: number;
    colorValue: string;
    sizeValue: string;
  };
  /** The variant's id, empty when there are none. */
  productVariantCombination: string;
  total_qty?: number;
  currency: string;
}

type AddressField =
  | 'firstName'
  | 'lastName'
  | 'address'
  | 'PostalCode'
  | 'city'
  | 'country'
  | 'phoneCode'
  | 'phoneNumber';

/**
 * A marketplace order, as its buyer and its seller read it. The buyer's list, the seller's lists and the full
 * record each fill some of the fields; a text that is missing is empty, and so is a list.
 */
export interface MarketOrder {
  id: string;
  orderNumber: string;
  trackingNumber: string;
  shippingCompany: string;
  trackingUrl: string;
  createdAt: string;
  date: string;
  /** "PENDING", "CONFIRMED", "FULFILLED", "DELIVERED", "RETURNED", "CANCELLED" or "CANCELED", in any case. */
  orderStatus: string;
  fulfillmentStatus: string;
  trackingStatus: string;
  isCancelled: boolean;
  isShipment: boolean;
  /** In dollars, like the amounts below. */
  totalAmount: number;
  total: number;
  discount: number;
  deliveryFee: number;
  /** In percent. */
  corvantaFee?: number;
  refundDisable: boolean;
  customer: string;
  userName: string;
  customerAvatar: string;
  items?: number;
  /** "Dhl" asks for a shipping date, any other for the tracking. */
  shippingMethod: string;
  phoneNo: string;
  address?: Record<AddressField, string>;
  Store?: { userId: string };
  /** One for each unit. Undefined when the answer has none. */
  productOrder?: OrderLine[];
  products: OrderedProduct[];
}

const readStore = (value: unknown) =>
  readIfRecord(value, (raw): OrderStore => ({
    ...readTexts(raw, ['id', 'name', 'description']),
    images: readList(raw.images, (image) => {
      const url = readText(readRecord(image).url);
      return url ? { url } : undefined;
    }),
  }));

export function readOrderLine(value: unknown): OrderLine | undefined {
  const raw = readRecord(value);
  const id = readId(raw.id);
  if (!id) return undefined;
  return {
    ...readTexts(raw, [
      'productId',
      'productName',
      'productImage',
      'storeName',
      'userId',
      'variantColor',
      'variantSize',
      'refundStatus',
      'currency',
    ]),
    id,
    store: readStore(raw.store),
    isReview: Boolean(raw.isReview),
    isCancelled: Boolean(raw.isCancelled),
    isDigital: Boolean(raw.isDigital),
    digitalFile: Boolean(raw.digitalFile),
    shipping: readText(raw.shipping) ?? readText(readRecord(raw.product).shipping) ?? '',
    price: readNumber(raw.price) ?? 0,
    defaultPrice: readNumber(raw.defaultPrice) ?? 0,
    discount: readNumber(raw.discount) ?? 0,
  };
}

const readOrderedProduct = (value: unknown) =>
  readIfRecord(value, (raw): OrderedProduct => {
    const product = readRecord(raw.product);
    return {
      product: {
        ...readTexts(product, ['id', 'name', 'image', 'colorValue', 'sizeValue']),
        store: readTexts(product.store, ['name']),
        price: readNumber(product.price),
        defaultPrice: readNumber(product.defaultPrice),
        // Only a number counts: other prices may be written as texts.
        subtotal: typeof product.subtotal === 'number' ? product.subtotal : undefined,
      },
      productVariantCombination: readId(readRecord(raw.productVariantCombination).id) ?? '',
      total_qty: typeof raw.total_qty === 'number' ? raw.total_qty : undefined,
      currency: readText(raw.currency) ?? '',
    };
  });

export function readMarketOrder(value: unknown): MarketOrder | undefined {
  const raw = readRecord(value);
  const id = readId(raw.id);
  if (!id) return undefined;
  return {
    ...readTexts(raw, [
      'orderNumber',
      'trackingNumber',
      'shippingCompany',
      'trackingUrl',
      'createdAt',
      'date',
      'orderStatus',
      'fulfillmentStatus',
      'trackingStatus',
      'customerAvatar',
      'shippingMethod',
      'phoneNo',
    ]),
    id,
    customer: readBuyerName(raw.customer),
    userName: readBuyerName(raw.userName),
    isCancelled: Boolean(raw.isCancelled),
    isShipment: Boolean(raw.isShipment),
    totalAmount: readNumber(raw.totalAmount) ?? 0,
    total: readNumber(raw.total) ?? 0,
    discount: readNumber(raw.discount) ?? 0,
    deliveryFee: readNumber(raw.deliveryFee) ?? 0,
    corvantaFee: readNumber(raw.corvantaFee),
    refundDisable: Boolean(raw.refundDisable),
    items: readNumber(raw.items),
    address: readIfRecord(raw.address, (address) =>
      readTexts(address, [
        'firstName',
        'lastName',
        'address',
        'PostalCode',
        'city',
        'country',
        'phoneCode',
        'phoneNumber',
      ]),
    ),
    Store: readIfRecord(raw.Store, (store) => readTexts(store, ['userId'])),
    productOrder: Array.isArray(raw.productOrder) ? readList(raw.productOrder, readOrderLine) : undefined,
    products: readList(raw.products, readOrderedProduct),
  };
}

/** The orders of a seller's list. */
export const readOrderData = (answer: unknown) => readList(readRecord(answer).orderData, readMarketOrder);

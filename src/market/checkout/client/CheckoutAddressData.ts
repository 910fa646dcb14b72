import { mapValues } from 'es-toolkit';

import { readId, readList, readNumber, readNumbers, readRecord, readText, readTexts } from '@/lib/read';

export interface DhlProduct {
  productCode: string;
  productName?: string;
  /** In dollars. */
  totalPrice: { price: number };
}

export interface ProductShipping {
  /** Such as "Dhl" or "Personal". */
  shipping?: string;
  productDhl: DhlProduct[];
}

const STORED_MEMBERS = ['firstName', 'lastName', 'address', 'city', 'PostalCode', 'province'] as const;

/** How the cart would be delivered to one address. The shipping step adds a member for each product id. */
export interface CheckoutAddressData {
  /** Every item can be shipped there. */
  shipping?: boolean;
  shippingAddressId?: string;
  /** A flat amount in dollars. */
  shippingRate?: number;
  orderdata?: Record<(typeof STORED_MEMBERS)[number], string>;
  /** By product id. */
  productData: Record<string, ProductShipping>;
  country?: string;
  countryName?: string;
  /** Nothing ships, so there is no address. */
  digitalOnly?: boolean;
}

export const dhlPrice = (product: DhlProduct) => product.totalPrice.price;

function readDhlProduct(value: unknown): DhlProduct | undefined {
  const raw = readRecord(value);
  const productCode = readId(raw.productCode);
  // The price comes as one record or as a list of them.
  const totalPrice = readNumbers([raw.totalPrice].flat()[0], ['price']);
  return productCode ? { productCode, productName: readText(raw.productName), totalPrice } : undefined;
}

function readProductShipping(value: unknown): ProductShipping {
  const { shipping, productDhl } = readRecord(value);
  return { shipping: readText(shipping), productDhl: readList(productDhl, readDhlProduct) };
}

export function readAddressData(answer: unknown): CheckoutAddressData {
  const raw = readRecord(answer);
  return {
    shipping: Boolean(raw.shipping),
    shippingAddressId: readId(raw.shippingAddressId),
    shippingRate: readNumber(raw.shippingRate),
    orderdata: readTexts(raw.orderdata, STORED_MEMBERS),
    productData: mapValues(readRecord(raw.productData), readProductShipping),
  };
}

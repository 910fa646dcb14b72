import { mainApi, marketApi } from '@/core/http/apiClient';
import { readList } from '@/lib/read';
import { readCart } from '@/market/cart/CartItem';

import { readAddressData } from './CheckoutAddressData';
import { checkoutRequest, unwrap } from './checkoutRequest';
import { type OrderBody, readQuote } from './Quote';
import { type AddressBody, type CartAddressBody, readSavedAddress } from './SavedAddress';

const MY_ADDRESSES = 'shipment/my-addresses';

const get = (path: string) => checkoutRequest((options) => marketApi.get(path, options));
const post = (path: string, body: object) =>
  checkoutRequest((options) => marketApi.post(path, body, options));

export const CheckoutApi = {
  cart: async () => readCart(await get('cart')),
  stripeConfig: (storeId: string) =>
    checkoutRequest((options) =>
      mainApi.get('stripe-pay/config', { ...options, params: { kind: 'zibbo', storeId } }),
    ),
  startCheckout: (specialInstruction: string) =>
    checkoutRequest((options) => marketApi.put('cart/checkout', { specialInstruction }, options)),

  myAddresses: async () => readList(unwrap(await get(MY_ADDRESSES)), readSavedAddress),
  saveMyAddress: async (address: AddressBody) => unwrap(await post(MY_ADDRESSES, address)),
  saveAddress: async (address: CartAddressBody) => readAddressData(await post('shipment/address', address)),

  quote: async (order: OrderBody) => readQuote(unwrap(await post('order/quote', order))),
  /** Has no request id, so it must never be repeated without the buyer's asking. */
  placeOrder: (order: OrderBody) => post('order', order),
};

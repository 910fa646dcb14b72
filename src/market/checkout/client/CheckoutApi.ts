/*
 * Gathers the checkout's calls to the server: cart, addresses, quote, order and card settings. Two
 * clients share the error handling of checkoutService but differ in their root. Answers with a
 * reader are turned into typed records before callers get them.
 */
import { marketApi } from '@/core/http/apiClient';
import { createCodedApi } from '@/core/http/createCodedApi';
import { readList } from '@/lib/read';
import { readCart } from '@/market/cart/CartItem';

import { readAddressData } from './CheckoutAddressData';
import { checkoutService } from './checkoutService';
import { type OrderBody, readQuote } from './Quote';
import { type AddressBody, type CartAddressBody, readSavedAddress } from './SavedAddress';

/**
 * Read with GET and added to with POST.
 */
const MY_ADDRESSES = 'shipment/my-addresses';

const api = createCodedApi({ ...checkoutService, client: marketApi });
/**
 * Lays its own root over the shared settings and, unlike the client above, does not name
 * marketApi.
 */
const payApi = createCodedApi({ ...checkoutService, root: 'stripe-pay/' });

export const CheckoutApi = {
  cart: () => api.get('cart', { read: readCart }),
  // Asks for one store's card settings, unlike areCardsAvailable, which sends no store.
  stripeConfig: (storeId: string) => payApi.get('config', { params: { kind: 'zibbo', storeId } }),
  startCheckout: (specialInstruction: string) => api.put('cart/checkout', { specialInstruction }),

  myAddresses: async () => readList(await api.get(MY_ADDRESSES), readSavedAddress),
  saveMyAddress: (address: AddressBody) => api.post(MY_ADDRESSES, address),
  // Belongs to the cart and not to the address list: the answer tells how its products can be
  // shipped there.
  saveAddress: (address: CartAddressBody) => api.post('shipment/address', address, { read: readAddressData }),

  // Gives null when the answer lacks the totals, so callers have to handle a missing quote.
  quote: async (order: OrderBody) => readQuote(await api.post('order/quote', order)),
  /** Has no request id, so it must never be repeated without the buyer's asking. */
  placeOrder: (order: OrderBody) => api.post('order', order),
};

import type { CartRecord } from '@/market/cart/CartItem';
import type { CheckoutAddressData } from '@/market/checkout/client/CheckoutAddressData';

/**
 * Whether something that must be shipped has joined the cart since the buyer gave the address. Nobody has said yet
 * whether it can be shipped there, nor how.
 */
export function hasUnsettledDelivery(
  { cartdata, isShipping }: CartRecord,
  { digitalOnly, productData }: CheckoutAddressData,
  handedOn: CartRecord | undefined,
) {
  if (digitalOnly) return isShipping && cartdata.length > 0;
  const known = handedOn?.cartdata.map(({ productId }) => productId);
  return cartdata.some(
    ({ productId, shippingType }) =>
      shippingType && known && !known.includes(productId) && !productData[productId],
  );
}

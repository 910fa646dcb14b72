/*
 * Serves the address book and tells the checkout whether and how a cart can be sent to an address.
 * The cart is read from the member's own state, so the request brings nothing but the address.
 */
import { api, market } from '../../kit/routes.ts';
import { addressNear } from '../../world/maps/places.ts';
import { addressBook, readAddress, typedAddress } from '../../world/market/addresses.ts';
import { carts } from '../../world/market/carts.ts';
import { DHL_PRODUCTS, FLAT_RATE_USD, needsShipping, shippingKindOf } from '../../world/market/delivery.ts';
import { getListing } from '../../world/market/products.ts';
import { deliversTo } from '../../world/market/shippingZones.ts';

market.get('shipment/my-addresses', ({ me }) => ({ data: addressBook(me.id) }));

market.post('shipment/my-addresses', ({ me, body }) => {
  const address = readAddress(body);
  // The newest address goes to the front of the list.
  addressBook(me.id).unshift(address);
  return { data: address };
});

market.post('shipment/address', ({ me, body }) => {
  const countryId = body.number('region');
  const shipped = carts(me.id)
    .map(({ productId }) => getListing(productId))
    .filter(needsShipping);
  // One store that does not deliver to the country stops the whole cart, and the address typed
  // last stays as it was. A cart with nothing to ship passes, because `every` is true for an empty
  // list.
  if (!shipped.every(({ storeId }) => deliversTo(storeId, countryId))) return { shipping: false };
  const address = readAddress(body);
  typedAddress(me.id).latest = address;
  const entries = carts(me.id).map(({ productId }) => {
    const shipping = shippingKindOf(getListing(productId));
    return [productId, { shipping, productDhl: shipping === 'Dhl' ? DHL_PRODUCTS : undefined }] as const;
  });
  // The flat rate is charged once, however many products are of the 'Personal' kind.
  return {
    shipping: true,
    shippingAddressId: address.id,
    shippingRate: entries.some(([, { shipping }]) => shipping === 'Personal') ? FLAT_RATE_USD : 0,
    orderdata: { ...address, province: body.text('province') },
    productData: Object.fromEntries(entries),
  };
});

api.get('geo/address', ({ query }) => ({
  data: addressNear({ lat: query.number('lat'), lng: query.number('lon') }),
}));

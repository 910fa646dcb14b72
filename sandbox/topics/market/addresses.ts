import type { Fields } from '../../kit/fields.ts';
import { api, market } from '../../kit/routes.ts';
import { createIds, createMemberState } from '../../kit/state.ts';
import { carts } from '../../world/market/carts.ts';
import { COUNTRIES, countryOf } from '../../world/market/countries.ts';
import { DHL_PRODUCTS, FLAT_RATE_USD, shippingKindOf } from '../../world/market/delivery.ts';
import { getListing } from '../../world/market/products.ts';
import { idOf } from '../../world/members.ts';

const UNSERVED_COUNTRY = countryOf('JP');

const nextAddressId = createIds(2);

function readAddress(body: Fields) {
  const stateId = body.optional.number('stateId');
  return {
    id: nextAddressId(),
    firstName: body.text('firstName'),
    lastName: body.text('lastName'),
    address: body.text('address'),
    city: body.text('city'),
    PostalCode: body.text('PostalCode'),
    phoneCode: body.text('phoneCode'),
    phoneNumber: body.text('phoneNumber'),
    stateId,
    countryCode: COUNTRIES.find(({ State }) => State.some(({ id }) => id === stateId))?.code,
  };
}

const AVAS_HOME = {
  id: 1,
  firstName: 'Ava',
  lastName: 'Moretti',
  address: 'Via Solferino 12',
  city: 'Milano',
  PostalCode: '20121',
  phoneCode: '+39',
  phoneNumber: '3330001122',
  stateId: 101,
  countryCode: 'IT',
};

const addressBook = createMemberState((memberId): ReturnType<typeof readAddress>[] =>
  memberId === idOf('ava') ? [AVAS_HOME] : [],
);

market.get('shipment/my-addresses', ({ me }) => ({ data: addressBook(me.id) }));

market.post('shipment/my-addresses', ({ me, body }) => {
  const address = readAddress(body);
  addressBook(me.id).unshift(address);
  return { data: address };
});

market.post('shipment/address', ({ me, body }) => {
  if (body.number('region') === UNSERVED_COUNTRY.id) return { shipping: false };
  const address = readAddress(body);
  const entries = carts(me.id).map(({ productId }) => {
    const shipping = shippingKindOf(getListing(productId));
    return [productId, { shipping, productDhl: shipping === 'Dhl' ? DHL_PRODUCTS : undefined }] as const;
  });
  return {
    shipping: true,
    shippingAddressId: address.id,
    shippingRate: entries.some(([, { shipping }]) => shipping === 'Personal') ? FLAT_RATE_USD : 0,
    orderdata: { ...address, province: body.text('province') },
    productData: Object.fromEntries(entries),
  };
});

api.get('geo/address', () => ({
  data: {
    line1: 'Via Brera 28',
    city: 'Milano',
    postcode: '20121',
    countryCode: 'it',
    state: 'Lombardia',
    province: 'Milano',
  },
}));

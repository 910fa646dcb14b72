/*
 * Holds example parameters for the five checkout screens, keyed by route name, with a `way` and a
 * `member` on some entries. One shared `order` feeds the address, shipping and checkout entries,
 * so their product ids and prices agree.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

/**
 * The key 503 in `productData` has to equal the `productId` of the cart line, because the shipping
 * screen finds a line's options by it.
 */
const order = {
  cartData: {
    isShipping: true,
    cartdata: [
      {
        id: '1',
        productId: '503',
        total_qty: 1,
        currency: 'QVR',
        shippingType: 'Dhl',
        product: {
          name: 'Wireless headphones',
          image: '/files/seed/products/headphones.jpg',
          price: 126,
          currency: 'EURO',
        },
      },
    ],
  },
  addressData: {
    shipping: true,
    shippingAddressId: '1',
    shippingRate: 4,
    orderdata: {
      firstName: 'Liam',
      lastName: 'Carter',
      address: 'Via Solferino 12',
      city: 'Milano',
      PostalCode: '20121',
      province: 'Lombardia',
    },
    productData: {
      503: {
        shipping: 'Dhl',
        productDhl: [
          { productCode: 'W', productName: 'Economy Select', totalPrice: { price: 6.5 } },
          { productCode: 'P', productName: 'Express Worldwide', totalPrice: { price: 14 } },
        ],
      },
    },
  },
};

/**
 * An `sPrice` of 6.5 matches the first option of product 503, which the shipping step picks at the
 * start. The entry with nothing to ship sets `isShipping` after the spread, so it overrides the
 * shared cart's value without changing `order`.
 */
export const samples: RouteSamples = {
  Address: [{}, { way: 'with the cart', params: { data: order.cartData } }],
  Shipping: { params: order },
  Checkout: [
    { params: order, member: 'liam' },
    { way: 'from the choice of a shipping', params: { ...order, sPrice: 6.5 }, member: 'liam' },
    {
      way: 'with nothing to ship',
      member: 'liam',
      params: {
        addressData: { digitalOnly: true, productData: {} },
        cartData: { ...order.cartData, isShipping: false },
      },
    },
  ],
  OrderComplete: [
    { params: { paid: 29.92, payWith: 'rAVUD' } },
    { way: 'of files', params: { paid: 8.64, payWith: 'rAVUD', isDigital: true } },
    { way: 'paid by card', params: { paid: 29.92, payWith: 'STRIPE', totalUsd: 32.5 } },
  ],
  OrderConfirmed: {},
};

import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  ProductDetails: { params: { data: { id: 502 } } },
  ViewAllProdcuttScreen: {
    params: {
      bigBuy: true,
      data: [
        { id: 538, name: 'Insulated bottles, box of 12', price: 96, currency: 'EURO', isverifyByAdmin: true },
        { id: 539, name: 'Canvas totes, box of 50', price: 140, currency: 'EURO', isverifyByAdmin: true },
      ],
    },
  },
  Whishlist: {},
};

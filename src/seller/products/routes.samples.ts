/*
 * Gives the product routes example members and parameters to be opened with. A route that can be
 * entered in several ways has a list, in which `way` tells the entries apart. The parameters have
 * to fit the types that `routes.ts` declares for the same names.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

import type { SellerProduct } from './SellerProduct';

/**
 * Shared by the samples that change a product. It has no price and an empty gallery, so those
 * screens also meet a product without them. Its colour and size carry ids, as saved ones do.
 */
const mug: SellerProduct = {
  id: '501',
  name: 'Stoneware mug',
  description: 'Wheel-thrown.',
  status: 'Active',
  condition: 'New',
  categoryId: '7',
  currency: 'EURO',
  isverifyByAdmin: true,
  isAdvertise: false,
  isActiveToday: false,
  isBigBuy: false,
  gallery: [],
  reviews: [],
  productVariantCombination: [],
  productVariantColor: [{ id: '1', color: '#3366aa', productVariantSize: [{ id: '2', size: 'M' }] }],
};

/**
 * The variants from the older editor have no ids, which sets them apart from those inside `mug`.
 * `scr` and `screen` are 2 here, so neither sample follows the path of a product just created.
 * `VariantImageUpload` appears with and without parameters because its type allows both.
 * `ViewProductDetails` has data of its own, since it takes a `ProductPreviewData` and not a
 * `SellerProduct`; its prices 18 and 24 are text, and `viewProduct` leaves out the way into the
 * cart.
 */
export const samples: RouteSamples = {
  Product: { member: 'sofia' },
  AddProducts: [
    { member: 'sofia' },
    { way: 'to change a product', member: 'sofia', params: { data: mug } },
    {
      way: 'from the older editor, with new variants',
      member: 'sofia',
      params: { data: mug, variants: [{ color: '#3366aa', productVariantSize: [{ size: 'M' }] }] },
    },
    { way: 'for a team’s store', member: 'sofia', params: { teamStoreId: 7 } },
  ],
  AddVariant: { member: 'sofia', params: { productId: '501', scr: 2 } },
  VariantList: { member: 'amara', params: { productId: '502', screen: 2 } },
  VariantImageUpload: [
    {
      member: 'amara',
      params: {
        combinationId: '50201',
        productId: '502',
        data: { id: '50201', colorValue: 'Blue', sizeValue: 'S', price: 32, remained: 4, status: 'ACTIVE' },
      },
    },
    { way: 'from the examples', member: 'amara' },
  ],
  CreateListing: {},
  ZibboBlackFriday: { member: 'sofia' },
  GetVariants: { member: 'sofia' },
  EditProduct: {
    member: 'sofia',
    params: {
      data: mug,
    },
  },
  ViewProductDetails: {
    member: 'sofia',
    params: {
      viewProduct: true,
      data: {
        name: 'Stoneware mug',
        description: 'Wheel-thrown, and fired in small batches.',
        price: '18',
        defaultPrice: '24',
        currency: 'EURO',
        total: '12',
        condition: 'New',
        category: { name: 'Kitchen' },
        storeId: '1',
        store: { id: '1', name: 'Terra Ceramics' },
        gallery: [],
        rating: 3.2,
        variantColor: [{ color: 'Blue' }, { color: 'Olive' }],
        variantSize: [{ size: 'S' }, { size: 'M' }],
        reviews: [
          {
            id: 1,
            rating: 4.5,
            title: 'Better than the photos',
            review: 'Arrived in two days.',
            createdAt: '2025-03-05T14:07:00.000Z',
            user: { Profile: { firstName: 'Liam', lastName: 'Carter' } },
            sellerResponse: 'Thank you so much!',
          },
        ],
      },
    },
  },
};

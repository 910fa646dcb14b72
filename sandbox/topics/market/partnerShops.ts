/*
 * Lists a few partner shops with their products and gives the link for opening one. The shops are
 * built from SHOPS into state, and both routes read that state, so an id from the list leads back
 * to its shop.
 */
import { found } from '../../kit/refuse.ts';
import { market } from '../../kit/routes.ts';
import { createState } from '../../kit/state.ts';
import type { ProductName } from '../../media/catalogue.ts';
import { productPhoto } from '../../world/media.ts';

const SHOPS: [name: string, currency: string, prices: [good: ProductName, price: number][]][] = [
  [
    'Megamart',
    'USD',
    [
      ['phone', 329],
      ['speaker', 89.5],
      ['bottle', 17.5],
      ['backpack', 54],
      ['camera', 249],
    ],
  ],
  [
    'Modavia',
    'EUR',
    [
      ['sunglasses', 45],
      ['tote', 24.5],
      ['sneaker', 79.9],
      ['perfume', 62],
    ],
  ],
];

const shops = createState(() =>
  SHOPS.map(([name, currency, prices]) => ({
    code: name.toUpperCase(),
    name,
    products: prices.map(([good, price]) => {
      // The name of the good serves as product id, so a good may appear in one shop only: the
      // lookup by id stops at the first match.
      const { title, url } = productPhoto(good);
      return { id: good, title, imageUrl: url, price, currency };
    }),
  })),
);

// Each shop is copied with a shortened product list, which leaves the stored shops whole for the
// next request.
market.open.get('partner-shops', ({ query }) => ({
  shops: shops().map((shop) => ({ ...shop, products: shop.products.slice(0, query.number('perShop')) })),
  disclosure: 'Corvanta may earn a commission on purchases made at these shops.',
}));

market.open.post('partner-shops/products/:id/open', ({ params }) => {
  const shop = found(shops().find(({ products }) => products.some(({ id }) => id === params.id)));
  return { url: `https://${shop.name.toLowerCase()}.example/item/${params.id}` };
});

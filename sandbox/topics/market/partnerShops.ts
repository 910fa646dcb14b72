import { found } from '../../kit/refuse.ts';
import { market } from '../../kit/routes.ts';
import { scatter } from '../../kit/seeding.ts';
import { createState } from '../../kit/state.ts';
import type { ProductName } from '../../media/catalogue.ts';
import { productPhoto } from '../../world/media.ts';

const SHOPS: [name: string, currency: string, goods: ProductName[]][] = [
  ['Megamart', 'USD', ['phone', 'speaker', 'bottle', 'backpack', 'camera']],
  ['Modavia', 'EUR', ['sunglasses', 'tote', 'sneaker', 'perfume']],
];

const shops = createState(() =>
  SHOPS.map(([name, currency, goods]) => ({
    code: name.toUpperCase(),
    name,
    products: goods.map((good) => {
      const { title, url } = productPhoto(good);
      return { id: good, title, imageUrl: url, price: scatter(title, 9, 90) + 0.5, currency };
    }),
  })),
);

market.open.get('partner-shops', ({ query }) => ({
  shops: shops().map((shop) => ({ ...shop, products: shop.products.slice(0, query.number('perShop')) })),
  disclosure: 'Corvanta may earn a commission on purchases made at these shops.',
}));

market.open.post('partner-shops/products/:id/open', ({ params }) => {
  const shop = found(shops().find(({ products }) => products.some(({ id }) => id === params.id)));
  return { url: `https://${shop.name.toLowerCase()}.example/item/${params.id}` };
});

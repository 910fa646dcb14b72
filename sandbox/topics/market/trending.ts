import { market } from '../../kit/routes.ts';
import { PRODUCTS } from '../../media/catalogue.ts';
import { productPhoto } from '../../world/media.ts';

const ROWS = [
  ['sunglasses', 'Sol Optics', 58, 4.7],
  ['backpack', 'Fieldwork Goods', 112, 4.9],
  ['candle', 'Wick & Willow', 24, 0],
  ['bottle', 'Coldspring', 32, 4.4],
  ['headphones', 'Tonehouse', 149, 4.6],
] as const;

market.open.get('shopify-catalog/trending', () => ({
  data: {
    items: ROWS.map(([name, shop, price, rating], index) => ({
      // Every other one is only a link to its shop.
      id: index % 2 === 0 ? `trend-${name}` : undefined,
      url: `https://shops.example/${name}`,
      title: PRODUCTS[name],
      image: productPhoto(name).url,
      shop: { name: shop },
      displayPrice: price,
      displayCurrency: 'EUR',
      approx: index === 1,
      rating: { value: rating },
    })),
  },
}));

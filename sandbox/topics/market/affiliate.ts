import { matches } from '../../kit/paging.ts';
import { market } from '../../kit/routes.ts';
import { namesOf, PRODUCTS } from '../../media/catalogue.ts';
import { productPhoto } from '../../world/media.ts';

/** @provisional One partner, and only its search. */
market.open.get('affiliate/search', ({ query }) => {
  const items = namesOf(PRODUCTS)
    .map((name, index) => ({
      id: index + 1,
      title: PRODUCTS[name],
      partner: { name: 'Brightbasket' },
      imageUrl: productPhoto(name).url,
      price: 19.9 + index * 4,
      currency: 'EUR',
      inStock: true,
    }))
    .filter(({ title }) => matches(query.text('q'), title));
  return { data: { items, total: items.length } };
});

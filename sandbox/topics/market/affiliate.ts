import type { Fields } from '../../kit/fields.ts';
import { matches, pageOf } from '../../kit/paging.ts';
import { found } from '../../kit/refuse.ts';
import { market } from '../../kit/routes.ts';
import { cycle, scatter } from '../../kit/seeding.ts';
import { createState } from '../../kit/state.ts';
import { ago } from '../../kit/time.ts';
import { namesOf, PRODUCTS } from '../../media/catalogue.ts';
import { productPhoto } from '../../world/media.ts';

/** @provisional One partner, and no list of partners. */
const PARTNER = { name: 'Brightbasket', slug: 'brightbasket' };

/** One more than a page holds. */
const DEAL_COUNT = 31;

function seedDeal(index: number) {
  const names = namesOf(PRODUCTS);
  const name = cycle(names, index);
  const title = index < names.length ? PRODUCTS[name] : `${PRODUCTS[name]}, gift edition`;
  const price = scatter(title, 14, 120) + 0.9;
  const discountPercent = cycle([20, 0, 0, 35], index);
  return {
    id: index + 1,
    title,
    partner: PARTNER,
    imageUrl: productPhoto(name).url,
    price,
    oldPrice: discountPercent > 0 ? Math.round(price / (1 - discountPercent / 100)) : null,
    discountPercent,
    currency: 'EUR',
    inStock: index % 7 !== 5,
    brand: cycle(['Hearth & Co', 'Norda', 'Atelier Sei'], index),
    description: `${title}, picked by the ${PARTNER.name} buyers and sent within two working days.`,
    deliveryCost: cycle([0, 4.9, null], index),
    priceUpdatedAt: ago({ hours: 6 }),
    buyUrl: `https://brightbasket.example/p/${index + 1}?ref=corvanta`,
  };
}

const deals = createState(() => Array.from({ length: DEAL_COUNT }, (_, index) => seedDeal(index)));

function dealPage(query: Fields) {
  const hits = deals().filter(
    ({ title, discountPercent }) =>
      matches(query.optional.text('q'), title) && (!query.optional.flag('deals') || discountPercent > 0),
  );
  return { items: pageOf(hits, query).list, total: hits.length };
}

market.open.get('affiliate/search', ({ query }) => ({ data: dealPage(query) }));

market.open.get('affiliate/partners/:slug/products', ({ params, query }) => ({
  data: { partner: found([PARTNER].find(({ slug }) => slug === params.slug)), ...dealPage(query) },
}));

market.open.get('affiliate/products/:id', ({ params }) => ({
  data: found(deals().find(({ id }) => id === Number(params.id))),
}));

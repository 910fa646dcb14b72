/*
 * Makes up a catalogue of partner deals and serves it by partner, by search and one at a time. The
 * deals are built as one flat list with a running index, and the routes filter that list by slug.
 * Country limits belong to the partner, so `partnersIn` settles them before any deals are looked
 * up.
 */
import type { Fields } from '../../kit/fields.ts';
import { matches, pageOf } from '../../kit/paging.ts';
import { found } from '../../kit/refuse.ts';
import { market } from '../../kit/routes.ts';
import { cycle, scatter } from '../../kit/seeding.ts';
import { createState } from '../../kit/state.ts';
import { ago } from '../../kit/time.ts';
import { namesOf, PRODUCTS } from '../../media/catalogue.ts';
import { productPhoto } from '../../world/media.ts';

/** The first has one deal more than a page holds. A partner without `countries` sells everywhere. */
const PARTNERS = [
  { name: 'Brightbasket', slug: 'brightbasket', dealCount: 31 },
  { name: 'Norda Living', slug: 'norda-living', dealCount: 6 },
  { name: 'Empty Shelf', slug: 'empty-shelf', dealCount: 0 },
  { name: 'Kaufinsel', slug: 'kaufinsel', dealCount: 4, countries: ['DE'] },
];

function seedDeal(partner: { name: string; slug: string }, index: number) {
  const names = namesOf(PRODUCTS);
  const name = cycle(names, index);
  // Once the index has used up the product names they start again, and the addition keeps the
  // second round's titles apart from the first.
  const title = index < names.length ? PRODUCTS[name] : `${PRODUCTS[name]}, gift edition`;
  // The title is the key of the price, so a gift edition need not cost the same as the plain
  // product.
  const price = scatter(title, 14, 120) + 0.9;
  // The old price is worked back from this: at 20% a price of 40.9 gives 40.9 / 0.8 = 51.125,
  // rounded to 51. Without a discount it is null.
  const discountPercent = cycle([20, 0, 0, 35], index);
  // The index runs on across partners, so ids do not repeat: Brightbasket has 1 to 31, Norda
  // Living 32 to 37 and Kaufinsel 38 to 41. Adding deals to an early partner moves the ids of the
  // later ones.
  return {
    id: index + 1,
    title,
    partner,
    imageUrl: productPhoto(name).url,
    price,
    oldPrice: discountPercent > 0 ? Math.round(price / (1 - discountPercent / 100)) : null,
    discountPercent,
    currency: 'EUR',
    inStock: index % 7 !== 5,
    brand: cycle(['Hearth & Co', 'Norda', 'Atelier Sei'], index),
    description: `${title}, picked by the ${partner.name} buyers and sent within two working days.`,
    deliveryCost: cycle([0, 4.9, null], index),
    priceUpdatedAt: ago({ hours: 6 }),
    buyUrl: `https://${partner.slug}.example/p/${index + 1}?ref=corvanta`,
  };
}

const deals = createState(() =>
  PARTNERS.flatMap(({ name, slug, dealCount }) =>
    Array.from({ length: dealCount }, () => ({ name, slug })),
  ).map(seedDeal),
);

const dealsOf = (slug: string) => deals().filter(({ partner }) => partner.slug === slug);

/**
 * For a partner without `countries` the optional call gives undefined, which the last `??` turns
 * into true. With FR, Kaufinsel drops out and the other three stay.
 */
const partnersIn = (query: Fields) =>
  PARTNERS.filter(({ countries }) => countries?.includes(query.optional.text('country') ?? '') ?? true);

/**
 * `total` counts the hits before the page is cut out, and the hits keep the order of the slugs.
 */
function dealPage(slugs: string[], query: Fields) {
  const hits = slugs
    .flatMap(dealsOf)
    .filter(
      ({ title, discountPercent }) =>
        matches(query.optional.text('q'), title) && (!query.optional.flag('deals') || discountPercent > 0),
    );
  return { items: pageOf(hits, query).list, total: hits.length };
}

// A partner with no deals is still listed, with an empty `products`.
market.open.get('affiliate/partners', ({ query }) => ({
  data: {
    partners: partnersIn(query).map(({ name, slug }) => ({
      name,
      slug,
      products: dealsOf(slug).slice(0, query.number('perPartner')),
    })),
  },
}));

market.open.get('affiliate/search', ({ query }) => ({
  data: dealPage(
    partnersIn(query).map(({ slug }) => slug),
    query,
  ),
}));

market.open.get('affiliate/partners/:slug/products', ({ params, query }) => ({
  data: {
    partner: found(PARTNERS.find(({ slug }) => slug === params.slug)),
    ...dealPage([params.slug], query),
  },
}));

// Text that is not a number becomes NaN, which equals no id, so it ends in `found` like an unknown
// deal.
market.open.get('affiliate/products/:id', ({ params }) => ({
  data: found(deals().find(({ id }) => id === Number(params.id))),
}));

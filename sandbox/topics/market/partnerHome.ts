/*
 * Serves the region choice and the home page of the partner catalogue, both on open routes. The
 * home page takes the partner items without a problem as one list, and each card or row reads a
 * run of it from its own offset. Each item passes through itemFor, which adds a discount and a
 * matching list price. The market's own product leads the last row, in a shape close to the
 * partner items.
 */
import { market } from '../../kit/routes.ts';
import { cycle } from '../../kit/seeding.ts';
import { activeListings } from '../../world/market/products.ts';
import { stores } from '../../world/market/stores.ts';
import { productPhoto } from '../../world/media.ts';
import { hitFor, partnerItems, type PartnerItem } from '../../world/partner/partnerProducts.ts';

/** Japan has no home. */
const COUNTRIES = ['IT', 'FR', 'DE', 'GB', 'US', 'JP'];
const WITHOUT_HOME = 'JP';
const OWN_PRODUCT_ID = 501;

market.open.get('zibbo-region', ({ query }) => {
  // The manual choice wins over the country, and a value outside the list falls back to IT, so the
  // answer is one of COUNTRIES.
  const wanted = query.optional.text('manual') ?? query.optional.text('country') ?? '';
  const country = COUNTRIES.includes(wanted) ? wanted : 'IT';
  return { data: { enabled: true, country, selectable: COUNTRIES } };
});

function itemFor(country: string, item: PartnerItem, index: number) {
  // The price of the hit is what the buyer pays. The discount never lowers it, but only raises the
  // list price shown beside it.
  const hit = hitFor(country, item);
  // Every other one is reduced.
  const discountPct = index % 2 === 0 ? 20 : 0;
  // Works back from the reduced price: 40 at 20 percent gives 40 / 0.8 = 50. At 0 percent the
  // price stays, rounded to cents.
  const before = (price: number) => Number((price / (1 - discountPct / 100)).toFixed(2));
  return {
    ...hit,
    source: 'explore',
    discountPct,
    listPrice: before(hit.price),
    displayListPrice: before(hit.displayPrice),
  };
}

/**
 * A filter instead of a lookup gives an empty list while the product is not active, and the row
 * then shows partner items alone.
 */
const ownItems = () =>
  activeListings()
    .filter(({ id }) => id === OWN_PRODUCT_ID)
    .map(({ id, name, defaultPrice }) => ({
      id: String(id),
      zibboProductId: id,
      source: 'zibbo',
      title: name,
      image: productPhoto('mug').url,
      price: defaultPrice,
      currency: 'EUR',
    }));

market.open.get('shopify-catalog/home', ({ query }) => {
  const country = query.text('country');
  if (country === WITHOUT_HOME) return { data: { enabled: false } };

  const buyable = partnerItems().filter(({ problem }) => !problem);
  // The index counts from 0 within each section, not within the whole list, so a section starts
  // with a reduced item and a card with a single item is reduced.
  const some = (from: number, count: number) =>
    Array.from({ length: count }, (_, index) => itemFor(country, cycle(buyable, from + index), index));
  return {
    data: {
      enabled: true,
      country,
      language: query.text('lang'),
      mode: 'anonymous',
      showDiscount: true,
      storeId: stores().find(({ name }) => name === 'Shopify')?.id,
      campaign: { title: 'Shops of the world', subtitle: 'Paid here, delivered to your door.' },
      cards: [
        {
          key: 'weekend',
          title: 'For the weekend',
          subtitle: 'Picked this morning',
          cta: 'See them all',
          seeAllQuery: 'weekend',
          layout: 'grid4',
          items: some(44, 4),
        },
        { key: 'lamp', title: 'Light of the week', layout: 'single', items: some(4, 1) },
        { key: 'vase', title: 'Made by hand', seeAllQuery: 'studio', layout: 'hero', items: some(23, 1) },
      ],
      rows: [
        { key: 'sound', title: 'Sound', seeAllQuery: 'headphones', items: some(7, 8) },
        { key: 'near', title: 'Also on Zibbo', items: [...ownItems(), ...some(0, 4)] },
      ],
    },
  };
});

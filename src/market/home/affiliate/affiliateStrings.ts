/*
 * Holds the English texts about partner shops as one pack for `usePack`. Words in braces are
 * places for the caller to fill: `fill(strings.buyOn, { store: 'Shop A' })` makes "Buy on Shop A".
 * They are matched by name, so renaming one here means changing the callers that pass it.
 */
import { definePack } from '@/i18n/definePack';

export const affiliateStrings = definePack({
  en: {
    sectionEyebrow: 'Picked from our partners',
    sectionTitle: 'Partner deals',
    seeAll: 'See all',
    results: 'Offers: {n}',
    searchSection: 'From partner shops',
    disclosure: 'Partner links: you buy on the shop’s own site, and Corvanta may earn a commission.',
    disclosureLong: 'You buy on {store}’s own site, on its terms. Corvanta may earn a commission.',
    buyOn: 'Buy on {store}',
    partnerBadge: 'Partner shop',
    inStock: 'In stock',
    outOfStock: 'Out of stock',
    delivery: 'Delivery {price}',
    freeDelivery: 'Free delivery',
    soldBy: 'Sold and shipped by {store}',
    priceUpdated: 'Price updated on {date}',
    priceNote: 'The price on the shop’s site applies.',
    description: 'Description',
    searchIn: 'Search in {store}',
    dealsOnly: 'Deals',
    noProducts: 'No products found',
    loadMore: 'Load more',
    loadError: 'Couldn’t reach this shop',
    openError: 'Couldn’t open the shop.',
  },
});

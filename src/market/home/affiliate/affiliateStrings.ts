import { definePack } from '@/i18n/definePack';

/** @provisional Only what the search shows. */
export const affiliateStrings = definePack({
  en: {
    results: 'Offers: {n}',
    searchSection: 'From partner shops',
    disclosure: 'Partner links: you buy on the shop’s own site, and Corvanta may earn a commission.',
    buyOn: 'Buy on {store}',
  },
});

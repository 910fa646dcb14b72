/*
 * Answers a fixed list of trending partner items, priced for the country asked for or IT, each
 * with a link to a shop page built from its name.
 */
import { market } from '../../kit/routes.ts';
import { getPartnerItem, hitFor } from '../../world/partner/partnerProducts.ts';

const NAMES = ['sunglasses', 'backpack', 'candle', 'bottle', 'headphones'];

market.open.get('shopify-catalog/trending', ({ query }) => ({
  data: {
    items: NAMES.map((name, index) => ({
      ...hitFor(query.optional.text('country') ?? 'IT', getPartnerItem(`trend-${name}`)),
      // Every other one is only a link to its shop.
      ...(index % 2 === 1 && { id: undefined }),
      url: `https://shops.example/${name}`,
    })),
  },
}));

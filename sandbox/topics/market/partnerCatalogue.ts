/*
 * Searches the partner shops' products and shows one of them for a country and the options chosen.
 * Both routes are open and differ only in looking for many items or one.
 */
import type { Fields } from '../../kit/fields.ts';
import { matches } from '../../kit/paging.ts';
import { market } from '../../kit/routes.ts';
import { getPartnerItem, hitFor, partnerItems, productFor } from '../../world/partner/partnerProducts.ts';

const PAGE_SIZE = 24;

function readSelected(query: Fields) {
  const selected: unknown = JSON.parse(query.optional.text('selected') ?? '[]');
  return selected as { name: string; value: string }[];
}

market.open.get('shopify-catalog/search', ({ query }) => {
  const found = partnerItems().filter(({ title, shopName }) =>
    matches(query.optional.text('q'), title, shopName),
  );
  // The cursor is an offset into the matches. With 60 matches and the default size the pages end
  // at 24, 48 and 72; as 72 is past the end, the last cursor is null.
  const start = query.optional.number('cursor') ?? 0;
  const end = start + (query.optional.number('limit') ?? PAGE_SIZE);
  const country = query.text('country');
  return {
    data: {
      items: found.slice(start, end).map((item) => hitFor(country, item)),
      total: found.length,
      cursor: end < found.length ? String(end) : null,
    },
  };
});

market.open.get('shopify-catalog/product', ({ query }) => ({
  data: productFor(query.text('country'), getPartnerItem(query.text('id')), readSelected(query)),
}));

/*
 * Serves the market's categories and countries, and ranks the categories by how many active
 * listings they hold.
 */
import { market } from '../../kit/routes.ts';
import { CATEGORIES } from '../../world/market/categories.ts';
import { COUNTRIES } from '../../world/market/countries.ts';
import { activeListings } from '../../world/market/products.ts';

market.get('category', () => CATEGORIES);

// Counts are taken anew on each request; without a limit the first six are returned.
market.get('category/trending', ({ query }) => ({
  data: CATEGORIES.map(({ id, name }) => ({
    id,
    name,
    productCount: activeListings().filter(({ categoryId }) => categoryId === id).length,
  }))
    .toSorted((a, b) => b.productCount - a.productCount)
    .slice(0, query.optional.number('limit') ?? 6),
}));

market.open.get('country', () => COUNTRIES);

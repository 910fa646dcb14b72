/*
 * Lists the customers of the stores where the member holds the 'customers' right, sorted by at
 * most one column and cut to the asked limit.
 */
import { orderBy } from 'es-toolkit';

import { market } from '../../kit/routes.ts';
import { customersIn } from '../../world/market/sales.ts';
import { storesWith } from '../../world/market/storeTeams.ts';

/** By the query's name: what to sort by, and the code for the lowest first. */
const SORTS = [
  ['customerSort', 'customerSince', 'oldestToLatest'],
  ['spent', 'price', 'increasing'],
  ['orders', 'orders', 'increasing'],
] as const;

market.get('customers', ({ me, query }) => {
  const customers = customersIn(storesWith(me.id, 'customers').map(({ id }) => id));
  // The order of SORTS decides when a query gives several names: customerSort beats spent. A code
  // other than the listed one sorts descending.
  const sort = SORTS.find(([name]) => query.optional.text(name));
  const sorted = sort
    ? orderBy(customers, [sort[1]], [query.text(sort[0]) === sort[2] ? 'asc' : 'desc'])
    : customers;
  return { customerData: sorted.slice(0, query.number('limit')) };
});

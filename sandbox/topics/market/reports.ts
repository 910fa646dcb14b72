/*
 * Takes reports about products and stores and keeps them in memory.
 */
import { market } from '../../kit/routes.ts';
import { createState } from '../../kit/state.ts';
import { getListing } from '../../world/market/products.ts';
import { getStore } from '../../world/market/stores.ts';

const marketReports = createState((): { kind: string; id: number; memberId: number; text: string }[] => []);

// Each kind brings its own lookup, which runs before the report is stored, and the id kept is that
// of the item found.
for (const [kind, find] of [
  ['product', getListing],
  ['store', getStore],
] as const) {
  market.post(`report/${kind}`, ({ me, body }) => {
    marketReports().push({
      kind,
      id: find(body.number('id')).id,
      memberId: me.id,
      text: body.text('reportDescription'),
    });
    return { message: 'Thank you. Our moderators will look at your report.' };
  });
}

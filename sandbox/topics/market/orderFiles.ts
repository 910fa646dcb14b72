/*
 * Lists the digital files that came with an order and gives out links to them. The download route
 * searches the same list, so nothing can be fetched that the buyer would not see there.
 */
import { uniqBy } from 'es-toolkit';

import { found, refuse } from '../../kit/refuse.ts';
import { market } from '../../kit/routes.ts';
import { fromNow } from '../../kit/time.ts';
import { getOrder, isKept } from '../../world/market/orders.ts';
import { soldListing } from '../../world/market/products.ts';
import { pdf } from '../../world/media.ts';

/** What the buyer may download. A returned item takes its file along. */
function filesOf(memberId: number, orderId: string) {
  const order = getOrder(orderId);
  if (order.buyerId !== memberId) refuse(404, 'ORDER_NOT_FOUND');
  const digital = order.lines.filter((line) => isKept(line) && line.shipping === 'Digital');
  // A product bought on two lines is listed once, and one whose listing has no file is dropped.
  return uniqBy(digital, ({ productId }) => productId).flatMap(({ productId, name }) => {
    const file = soldListing(productId)?.digitalFile;
    return file ? [{ productId, productName: name, ...file }] : [];
  });
}

market.get('order/:id/digital-files', ({ me, params }) => ({ data: filesOf(me.id, params.id) }));

market.post('order/:id/digital-files/:productId/download', ({ me, params }) => {
  // Called only to refuse a product outside the list. The id in the path is text, so both sides
  // are compared as strings.
  found(
    filesOf(me.id, params.id).find(({ productId }) => String(productId) === params.productId),
    'DIGITAL_FILE_NOT_FOUND',
  );
  return {
    data: {
      url: soldListing(Number(params.productId))?.digitalFileUrl ?? pdf().url,
      expiresAt: fromNow({ minutes: 10 }),
    },
  };
});

/*
 * Carries a refund from the buyer's request to its close. Buyers ask, withdraw and enter the
 * return parcel, while members of the store's team accept, reject and confirm receipt. Two helpers
 * load the refund and check which side the member is on, and the routes hand the result to the
 * world module, which makes the change.
 */
import { refuse } from '../../kit/refuse.ts';
import { market } from '../../kit/routes.ts';
import {
  acceptRefund,
  closeRefund,
  getRefund,
  refundFor,
  refunds,
  rejectRefund,
  requestRefund,
  withdrawRefund,
} from '../../world/market/refunds.ts';
import { storesWith, storeWith } from '../../world/market/storeTeams.ts';

/**
 * A refund of another buyer is answered with 404, as a missing model, and not as a lack of rights.
 */
function ownRefund(memberId: number, id: string) {
  const refund = getRefund(id);
  return refund.order.buyerId === memberId ? refund : refuse(404, 'MODEL_NOT_FOUND');
}

function refundToDecide(memberId: number, id: string) {
  const refund = getRefund(id);
  // Called for its check alone: it has to stop a member who may not handle refunds for this store,
  // as nothing below looks again.
  storeWith(memberId, refund.order.storeId, 'refunds');
  return refund;
}

market.post('order/:lineId/return', ({ me, params, body }) => {
  requestRefund(me.id, Number(params.lineId), body.text('refundReason'));
  return Response.json('Refund request confirmed');
});

market.get('order/refunded', ({ me, query }) => ({
  data: refunds()
    .filter(({ order }) => order.buyerId === me.id)
    .slice(0, query.number('limit'))
    .map(refundFor),
}));

market.delete('order/refunds/:id', ({ me, params }) => {
  withdrawRefund(ownRefund(me.id, params.id));
  return { message: 'Cancelled' };
});

market.post('shipment/refund/:id', ({ me, params, body }) => {
  const refund = ownRefund(me.id, params.id);
  // The parcel can be entered only while the refund is accepted. Saving again replaces the earlier
  // details.
  if (refund.line.refundStatus !== 'ACCEPTED') refuse(409, 'REFUND_NOT_ACCEPTED');
  refund.parcel = {
    shippingCompany: body.text('shippingCompany'),
    shipmentTrackingNumber: body.text('shipmentTrackingNumber'),
    trackingUrl: body.optional.text('trackingUrl') ?? '',
  };
  return { message: 'Saved' };
});

market.get('order/refundedseller', ({ me, query }) => {
  // One member may handle refunds for several stores, and the list joins them all.
  const storeIds = storesWith(me.id, 'refunds').map(({ id }) => id);
  const status = query.optional.text('status');
  // The status is read from the converted refund, so mapping comes before that filter. The limit
  // comes last and thus counts matching refunds only.
  return refunds()
    .filter(({ order }) => storeIds.includes(order.storeId))
    .map(refundFor)
    .filter(({ refundStatus }) => !status || refundStatus === status)
    .slice(0, query.number('limit'));
});

market.put('order/refunds/:id', ({ me, params, body }) => {
  acceptRefund(refundToDecide(me.id, params.id), body.text('message'), body.number('amount'));
  return { message: 'Refund accepted' };
});

market.put('order/refunds/:id/reject', ({ me, params, body }) => {
  rejectRefund(refundToDecide(me.id, params.id), body.text('message'));
  return { message: 'Refund rejected' };
});

market.put('refund-received/:id', ({ me, params }) => {
  closeRefund(refundToDecide(me.id, params.id));
  return { message: 'Item received' };
});

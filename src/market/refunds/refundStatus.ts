import type { StringsOf } from '@/i18n/definePack';
import { STATUS_COLOURS } from '@/market/orders/kit/OrderStatusView';

import type { RefundRequest } from './RefundRequest';
import { refundStrings } from './refundStrings';

type Texts = StringsOf<typeof refundStrings>;

/** The seller has the item back, and the buyer the money. */
const isRefunded = ({ receiveStatus }: Pick<RefundRequest, 'receiveStatus'>) => receiveStatus === 'COMPLETED';

/** There is nothing that the buyer could send back. A reason is sent in English from every phone. */
export const isLost = ({ refundReason }: Pick<RefundRequest, 'refundReason'>) =>
  refundReason === refundStrings.in('en').neverArrived;

/** The buyer is to send the item back, and has not said how it travels. */
export const awaitsParcel = (request: RefundRequest) =>
  request.refundStatus === 'ACCEPTED' && !isRefunded(request) && !request.ShipmentRefund && !isLost(request);

/** How a buyer sees the state of a request, with what to do next. An unknown state reads as requested. */
export function refundStatusOf(request: RefundRequest, strings: Texts) {
  if (isRefunded(request))
    return {
      badge: { label: strings.refunded, icon: 'check-circle', ...STATUS_COLOURS.ink },
      note: strings.refundedNote,
    } as const;
  switch (request.refundStatus) {
    case 'ACCEPTED':
      return {
        badge: { label: strings.accepted, icon: 'check-circle', ...STATUS_COLOURS.ink },
        note: awaitsParcel(request)
          ? strings.acceptedNote
          : request.ShipmentRefund
            ? strings.onItsWayNote
            : strings.nothingBackNote,
      } as const;
    case 'REJECTED':
      return {
        badge: { label: strings.rejected, icon: 'x-circle', ...STATUS_COLOURS.plain },
        note: strings.rejectedNote,
      } as const;
    default:
      return {
        badge: { label: strings.requested, icon: 'clock', ...STATUS_COLOURS.yellow },
        note: strings.requestedNote,
      } as const;
  }
}

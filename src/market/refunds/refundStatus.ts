import type { StringsOf } from '@/i18n/definePack';
import { STATUS_COLOURS } from '@/market/orders/kit/OrderStatusView';

import type { refundStrings } from './refundStrings';

type Texts = StringsOf<typeof refundStrings>;

/** How a buyer sees the state of a request, with what to do next. An unknown state reads as requested. */
export function refundStatusOf(refundStatus: string, strings: Texts) {
  switch (refundStatus) {
    case 'ACCEPTED':
      return {
        badge: { label: strings.accepted, icon: 'check-circle', ...STATUS_COLOURS.ink },
        note: strings.acceptedNote,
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

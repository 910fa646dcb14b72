import { dotted } from '@/core/format/dotted';
import type { MarketOrder } from '@/market/orders/MarketOrder';

/** As its own page numbers it, and with its buyer: in the list of orders it has another number. */
export const orderName = ({ orderNumber, id, userName }: MarketOrder, action?: string): string =>
  dotted(action, `#${orderNumber || id}`, userName && `@${userName}`);

import type { IconName } from '@/ui/icons/Icon';
import { P } from '@/ui/theme/P';

/** The filter that an order falls under. */
export type OrderBucket = 'active' | 'delivered' | 'cancelled';

/** How the status of an order is shown to its buyer. */
export interface OrderStatusView {
  key: OrderBucket;
  label: string;
  bg: string;
  fg: string;
  icon: IconName;
}

export const STATUS_COLOURS = {
  yellow: { bg: P.yellow, fg: P.onYellow },
  red: { bg: P.red, fg: P.onRed },
  ink: { bg: P.inkBg, fg: P.yellow },
  plain: { bg: P.surface, fg: P.redText },
  muted: { bg: P.surfaceAlt, fg: P.ink },
} as const;

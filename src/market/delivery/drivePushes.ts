import { onForegroundPush } from '@/core/push/foregroundPushes';
import type { PushPayload } from '@/core/push/PushPayload';

const SIDES = new Map<string | undefined, DriveSide>([
  ['zibbo_drive_order', 'customer'],
  ['zibbo_drive_seller', 'seller'],
]);

/** Whom a courier's push is for. */
export type DriveSide = 'customer' | 'seller';

export const zibboDrivePushKind = ({ type, kind }: PushPayload): DriveSide | undefined =>
  type?.toUpperCase() === 'ZIBBO' ? SIDES.get(kind) : undefined;

/** Hears of every courier delivery that moves on while the app is open. Answers how to stop. */
export const onZibboDrivePush = (listener: (side: DriveSide, orderId: string) => void) =>
  onForegroundPush((push) => {
    const side = zibboDrivePushKind(push);
    if (side) listener(side, push.orderId ?? '');
  });

import type { DriveDelivery } from '@/market/delivery/DriveDelivery';
import { isDeliveryFinal } from '@/market/delivery/driveStatus';

export const DRIVE_STEPS = ['PAID', 'READY', 'DRIVER_ASSIGNED', 'PICKED_UP', 'DELIVERED'] as const;

/** How far the delivery has come: by the server's own timeline, else by the times that it noted. */
export function stepsOf({ timeline, status, ...times }: DriveDelivery) {
  const { readyAt, assignedAt, pickedUpAt, deliveredAt } = times;
  const noted = {
    PAID: true,
    READY: Boolean(readyAt),
    DRIVER_ASSIGNED: Boolean(assignedAt),
    PICKED_UP: Boolean(pickedUpAt),
    DELIVERED: Boolean(deliveredAt),
  };
  const steps = DRIVE_STEPS.map((step) => ({
    step,
    done: timeline.find((entry) => entry.step === step)?.done ?? noted[step],
  }));
  const current = isDeliveryFinal(status) ? undefined : steps.findLast(({ done }) => done)?.step;
  return steps.map(({ step, done }) => ({ step, done, current: step === current }));
}

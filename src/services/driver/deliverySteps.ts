import { clamp } from 'es-toolkit';

import type { DeliveryJob } from './DeliveryJob';

export const OFFER_SECONDS = 45;

export interface DriverStep {
  action: 'arrived' | 'pickedUp' | 'delivered';
  to: string;
  /** The customer's four digits go with it. */
  needsCode: boolean;
  /** Where the courier is heading. */
  target: 'pickup' | 'dropoff';
}

/** What the courier does next, by the job's status. */
const STEPS = new Map<string, DriverStep>([
  ['ACCEPTED', { action: 'arrived', to: 'AT_RESTAURANT', needsCode: false, target: 'pickup' }],
  ['AT_RESTAURANT', { action: 'pickedUp', to: 'PICKED_UP', needsCode: false, target: 'pickup' }],
  ['PICKED_UP', { action: 'delivered', to: 'DELIVERED', needsCode: true, target: 'dropoff' }],
]);

export const nextDriverStep = (status: string) => STEPS.get(status);

export const isActiveJob = (status: string) => STEPS.has(status);

export const driverStepIndex = (status: string) =>
  Math.max(0, ['AT_RESTAURANT', 'PICKED_UP', 'DELIVERED'].indexOf(status) + 1);

export const isValidDeliveryCode = (code: string) => /^\d{4}$/.test(code.trim());

/** Whole seconds left to answer an offer that the phone first saw at `seenAt`. */
export function offerSecondsLeft(
  { expiresAt = '', offeredAt = '' }: Pick<DeliveryJob, 'expiresAt' | 'offeredAt'>,
  now: number,
  seenAt: number,
): number {
  const lasting = OFFER_SECONDS * 1000;
  const deadline = Date.parse(expiresAt) || (Date.parse(offeredAt) || seenAt) + lasting;
  return clamp(Math.ceil((deadline - now) / 1000), 0, OFFER_SECONDS);
}

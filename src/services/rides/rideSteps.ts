import { serverNow } from '@/core/http/serverClock';
import { env } from '@/env';

import type { RideType } from './rideTypes';

/** The statuses of a ride, in their order. "CANCELLED" stands apart. */
export const RIDE_FLOW = [
  'REQUESTED',
  'DRIVER_ASSIGNED',
  'DRIVER_ARRIVING',
  'DRIVER_ARRIVED',
  'IN_PROGRESS',
  'COMPLETED',
] as const;

export type RideStatus = (typeof RIDE_FLOW)[number] | 'CANCELLED';

export type RideAction = 'arriving' | 'arrived' | 'start' | 'complete';

export interface RideStep {
  action: RideAction;
  to: RideStatus;
  /** The passenger's code goes with it. */
  needsPin: boolean;
  /** What the taxi's meter shows goes with it. */
  needsMeter: boolean;
  /** Where the driver is heading. */
  target: 'pickup' | 'dropoff';
}

const FREE_CANCEL_MS = 2 * 60_000;

/** What the driver does next, if anything. */
export function nextRideStep(status: string, type: RideType): RideStep | undefined {
  const step = { needsPin: false, needsMeter: false, target: 'pickup' } as const;
  switch (status) {
    case 'DRIVER_ASSIGNED':
      return { ...step, action: 'arriving', to: 'DRIVER_ARRIVING' };
    case 'DRIVER_ARRIVING':
      return { ...step, action: 'arrived', to: 'DRIVER_ARRIVED' };
    case 'DRIVER_ARRIVED':
      return { ...step, action: 'start', to: 'IN_PROGRESS', needsPin: true };
    case 'IN_PROGRESS':
      return {
        action: 'complete',
        to: 'COMPLETED',
        needsPin: false,
        needsMeter: type === 'TAXI',
        target: 'dropoff',
      };
    default:
      return undefined;
  }
}

export function applyRideAction(status: string, action: RideAction, type: RideType) {
  const step = nextRideStep(status, type);
  return step?.action === action ? step.to : undefined;
}

/** A driver is on it. */
export const isActiveRide = (status: string) => nextRideStep(status, 'NCC') !== undefined;

/** Whoever has been found for a later hour has not, until they say so. */
export const hasSetOut = ({ status, scheduledAt }: { status: string; scheduledAt?: string }) =>
  isActiveRide(status) && !(scheduledAt && status === 'DRIVER_ASSIGNED');

export const isRideFinal = (status: string) => status === 'COMPLETED' || status === 'CANCELLED';

/** Without a driver, and for two minutes after one has been found. */
export const isFreeCancel = (status: string, assignedAt: string | undefined, now = serverNow()) =>
  status === 'REQUESTED' || !assignedAt || now - Date.parse(assignedAt) < FREE_CANCEL_MS;

export const isValidPin = (typed: string) => /^\d{4,6}$/.test(typed.trim());

export const emergencyNumberOf = (number: string | undefined) => number || env.emergencyNumber;

import type { IconName } from '@/ui/icons/Icon';

export const VEHICLES = ['WALK', 'BIKE', 'SCOOTER', 'CAR'] as const;

export type Vehicle = (typeof VEHICLES)[number];

/** They need a licence, a plate and an insurance. */
export const MOTORIZED: readonly string[] = ['SCOOTER', 'CAR'];

export const VEHICLE_ICONS: Record<Vehicle, IconName> = {
  WALK: 'user',
  BIKE: 'activity',
  SCOOTER: 'zap',
  CAR: 'truck',
};

/** A vehicle that the app does not know counts as a bike. */
export const vehicleOf = (value: string | undefined): Vehicle =>
  VEHICLES.find((vehicle) => vehicle === value) ?? 'BIKE';

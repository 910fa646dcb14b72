/*
 * Sample openings of the staff routes; only EditPermissions needs params.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  UserPermissions: { member: 'sofia' },
  AddStaff: { member: 'sofia' },
  EditPermissions: { params: { data: '16' }, member: 'sofia' },
};

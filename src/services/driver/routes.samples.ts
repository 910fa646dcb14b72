import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  // An approved courier.
  DriverHome: { member: 'kenji' },
  DriverApply: {},
  DriverCorvXApply: {},
};

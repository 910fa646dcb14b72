/*
 * Gives the Customers route a member to open it as, and CustomersAllStores nothing.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = { Customers: { member: 'sofia' }, CustomersAllStores: {} };

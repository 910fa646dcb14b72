/*
 * Supplies example parameters for opening each profile route.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  corvinProfile: [{}, { way: 'of somebody else', params: { userId: '5' } }],
  corvinEditProfile: {},
};

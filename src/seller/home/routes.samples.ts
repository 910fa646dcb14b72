/*
 * Gives the `sellerHomepage` route a sample with the member "sofia".
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = { sellerHomepage: { member: 'sofia' } };

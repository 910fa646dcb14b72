/*
 * Names the member with whom the CompleteProfile route is sampled.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = { CompleteProfile: { member: 'fw_newcomer' } };

/*
 * Sample parameters for the Comments route: just a post id.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = { Comments: { params: { item: { id: '102' } } } };

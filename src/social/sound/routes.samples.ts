/*
 * Example params that open the sound page on track 1.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = { MusicSoundPage: { params: { trackId: 1 } } };

/*
 * Gives sample params for the Fennik route: none, and a member's story.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  Fennik: [{}, { way: 'at a member’s story', params: { useId: '2', storyId: '701', time: 1 } }],
};

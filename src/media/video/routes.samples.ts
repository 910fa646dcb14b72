/*
 * Pairs the subtitle editor's route with example parameters and a member.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = { SubtitleEditor: { params: { postId: '104' }, member: 'diego' } };

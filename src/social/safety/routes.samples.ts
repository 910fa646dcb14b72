/*
 * Example params for the safety routes, one for each kind of reportable content.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  ReportPage: [
    { params: { postId: '303' } },
    { way: 'a comment', params: { commentId: '2' } },
    { way: 'a story', params: { storyId: '701' } },
  ],
  ReportSuccessPage: {},
};

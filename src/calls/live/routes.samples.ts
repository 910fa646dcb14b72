/*
 * Gives example params for the live routes, among them a numeric id, an empty host name and an
 * ended live.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  GoLive: {},
  LiveViewer: [
    { params: { liveId: '1', hostName: 'maya', title: 'Editing tonight’s aurora, live' } },
    { way: 'from a push', params: { liveId: 1, hostName: '' } },
    { way: 'a live that has ended', params: { liveId: '999', hostName: 'maya' } },
  ],
};

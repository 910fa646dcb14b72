import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  GoLive: {},
  LiveViewer: { params: { liveId: '1', hostName: 'maya', title: 'Editing tonight’s aurora, live' } },
};

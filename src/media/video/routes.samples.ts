import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  Home: {},
  VideoFeed: { params: { feedPosts: [], openedAt: 0 } },
  SubtitleEditor: { params: { postId: '104' }, member: 'diego' },
};

import { useBottomTabBarClearance } from '@/ui/layout/useBottomTabBarClearance';

import { VideoFeedPage } from './VideoFeedPage';

/** The feed as the first screen of the home tab. */
export function HomeVideoFeed() {
  return <VideoFeedPage leading={[]} bottomInset={useBottomTabBarClearance()} />;
}

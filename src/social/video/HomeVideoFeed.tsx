import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { useBottomTabBarClearance } from '@/ui/layout/useBottomTabBarClearance';

import { VideoFeedPage } from './VideoFeedPage';

/** The feed as the first screen of the home tab. */
export function HomeVideoFeed() {
  const { startPost, openedAt } = useRouteParams(screens.home);
  const bottomInset = useBottomTabBarClearance();
  return <VideoFeedPage key={openedAt} leading={startPost ? [startPost] : []} bottomInset={bottomInset} />;
}

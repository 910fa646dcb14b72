import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { goBack } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';

import { VideoFeedPage } from './VideoFeedPage';

/** The feed over another screen, starting with the posts that the member was looking at there. */
export function OpenedVideoFeed() {
  const { feedPosts, tappedUrl, openedAt } = useRouteParams(screens.videoFeed);
  const { bottom } = useSafeAreaInsets();
  return (
    <VideoFeedPage
      key={openedAt}
      leading={feedPosts}
      tappedUrl={tappedUrl}
      bottomInset={bottom + 8}
      onBack={goBack}
    />
  );
}

/*
 * Shows the posts of one hashtag. The route's data is reduced to a bare tag, which then serves as
 * query key, fetch argument, list key and title. The screen supplies what the list shows while
 * loading, after a failure and when empty, and keeps a single share sheet next to the list for
 * whichever post was picked last.
 */
import { useState } from 'react';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { canGoBack, goBack, navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { sharePostLink } from '@/social/post/actions/sharePostLink';
import { PostCardList } from '@/social/post/lists/PostCardList';
import { usePostList } from '@/social/post/lists/usePostList';
import type { Post } from '@/social/post/Post';
import { PostShareSheet } from '@/social/post/share/PostShareSheet';
import { useSheet } from '@/ui/overlays/useSheet';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';

import { fetchHashtagPosts } from './hashtagApi';
import { HashtagBanner } from './HashtagBanner';
import { hashtagStrings } from './hashtagStrings';
import { tagOf } from './tagOf';

const VIEWABILITY = { itemVisiblePercentThreshold: 60 };

/**
 * When the page was opened with no screen behind it, going back leads to `screens.app` instead.
 */
const leave = () => (canGoBack() ? goBack() : navigate(screens.app));

export function HashtagScr() {
  // '#camping' becomes 'camping', and the title puts the sign back. A name of nothing but "#"
  // leaves an empty tag, for which no request is made.
  const tag = tagOf(useRouteParams(screens.hashtagScr)?.data);
  const strings = usePack(hashtagStrings);
  const posts = usePostList(['hashtag-posts', tag], () => fetchHashtagPosts(tag));
  // Stays set after the sheet closes, so the sheet keeps its post and stays mounted while
  // `visible` turns false. Before the first share there is no sheet.
  const [shared, setShared] = useState<Post>();
  const sharing = useSheet();

  function share(post: Post) {
    setShared(post);
    sharing.open();
  }

  return (
    <BrandScreen eyebrow={strings.eyebrow} title={`#${tag}`} onBack={leave} scroll={false}>
      <PostCardList
        key={tag}
        posts={posts}
        viewability={VIEWABILITY}
        onPressShare={share}
        onHidden={posts.remove}
        looks={{
          header:
            posts.status === 'loading' ? null : (
              <HashtagBanner tag={tag} count={posts.status === 'ready' ? posts.items.length : undefined} />
            ),
          skeleton: <LoadingState />,
          failed: (
            <ErrorState title={strings.failedTitle} message={strings.failedHint} onRetry={posts.reload} />
          ),
          empty: (
            <EmptyState icon="hash" title={strings.emptyTitle} subtitle={fill(strings.emptyHint, { tag })} />
          ),
        }}
      />
      {shared && (
        <PostShareSheet
          visible={sharing.visible}
          post={shared}
          onClose={sharing.close}
          onShareExternal={() => void sharePostLink(shared.id)}
        />
      )}
    </BrandScreen>
  );
}

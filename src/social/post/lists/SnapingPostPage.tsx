/*
 * Shows a member's posts as cards, starting from what the route hands over and paging on through
 * `useUserPosts`. An edited post that arrives in the route's parameters is merged into the list by
 * an effect. The current user's own posts, unless they are ads, get a bar below them that opens
 * the sponsoring of that post.
 */
import { useEffect } from 'react';

import { openSponsorPost } from '@/ads/embed/openSponsorPost';
import { ScreenLoader } from '@/components/ScreenLoader';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { SponsorPostBar } from '@/social/post/options/SponsorPostBar';
import { withEdit } from '@/social/post/PostEdit';
import { isOwnPost } from '@/social/post/postRules';
import { postStrings } from '@/social/post/postStrings';
import { BrandScreen } from '@/ui/screen/BrandScreen';

import { PostCardList } from './PostCardList';
import { useUserPosts } from './useUserPosts';

const VIEWABILITY = { itemVisiblePercentThreshold: 50 };

/** A member's posts, from the tile that was tapped in their media grid on. */
export function SnapingPostPage() {
  // `editpost` is kept apart, since the rest is passed on whole as the grid's state.
  const { editpost, ...handed } = useRouteParams(screens.snapingPost);
  const strings = usePack(postStrings);
  const userId = useCurrentUser()?.id;
  const posts = useUserPosts(handed);
  // Taken out on its own because `usePostList` returns a new object on each render. With `posts`
  // among its dependencies, the effect below would run again after each of them.
  const { update } = posts;

  // Runs on mount and again for each new `editpost`, so an edit made while the page stays open
  // also reaches its card.
  useEffect(() => {
    if (editpost) update(editpost.id, (post) => withEdit(post, editpost));
  }, [editpost, update]);

  return (
    <BrandScreen title={strings.post} scroll={false}>
      <PostCardList
        posts={posts}
        viewability={VIEWABILITY}
        editorParams={{ snapingPost: true }}
        renderBelow={(post) =>
          isOwnPost(post, userId) &&
          !post.isAd && (
            <SponsorPostBar
              label={strings.sponsorThisPost}
              sub={strings.sponsorPostSub}
              onPress={() => openSponsorPost(post)}
            />
          )
        }
      />
      <ScreenLoader screen={screens.snapingPost} />
    </BrandScreen>
  );
}

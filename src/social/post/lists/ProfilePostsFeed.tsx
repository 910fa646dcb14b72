/*
 * Shows the posts found in the route's parameters as a list of cards and requests no page itself.
 * `readPost` parses them, `usePostList` takes them as one finished page, and `PostCardList` draws
 * them and removes from that same list what the member hides.
 */
import { usePack } from '@/i18n/usePack';
import { readList } from '@/lib/read';
import { ONCE } from '@/lib/useKeyedSource';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { postStrings } from '@/social/post/postStrings';
import { readPost } from '@/social/post/readPost';
import { BrandScreen } from '@/ui/screen/BrandScreen';

import { PostCardList } from './PostCardList';
import { usePostList } from './usePostList';

const VIEWABILITY = { itemVisiblePercentThreshold: 60 };

/** The posts that a profile's grid handed over. It loads no others. */
export function ProfilePostsFeed() {
  const params = useRouteParams(screens.profilePostsFeed);
  const strings = usePack(postStrings);
  const handed = readList(params.posts, readPost);
  // The first post's id is part of the key, so a set that starts with another post gets a key of
  // its own. `hasMore: false` ends the paging after this one page.
  const posts = usePostList([ONCE, handed[0]?.id], async () => ({
    items: handed,
    hasMore: false,
    isHanded: true,
  }));
  // An absent or empty `username` falls back to the author of the first post. With neither, the
  // title stays without a handle.
  const handle = params.username || handed[0]?.createByUser?.username;

  return (
    <BrandScreen eyebrow={strings.posts} title={handle && `@${handle}`} scroll={false}>
      <PostCardList
        posts={posts}
        viewability={VIEWABILITY}
        cardMode
        isSharePost
        refreshable={false}
        onHidden={posts.remove}
      />
    </BrandScreen>
  );
}

/*
 * Shows a member's media posts as a grid of three columns, or a card in its place when the viewer
 * may not see them. Whether the page is open decides both what is drawn and whether `useShelf` is
 * given a shelf to load. A tap hands the posts loaded so far to the next screen, along with the
 * paging state.
 */
import { useAppSelector } from '@/core/store/useAppSelector';
import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { PrivateAccountCard } from '@/social/profile/hub/PrivateAccountCard';
import { profileStrings } from '@/social/profile/profileStrings';
import { PagedList } from '@/ui/list/PagedList';
import { StyleSheet } from '@/ui/primitives';

import { EmptyGrid } from './EmptyGrid';
import { PostTile } from './PostTile';
import { useShelf } from './useShelf';

/** The older media tab. Only its owner and followers see it, whether or not the account is private. */
export function MediaPage({ user_id, isUser }: { user_id: string; isUser: boolean }) {
  const strings = usePack(profileStrings);
  // A missing user or a missing flag counts as not following, so the page stays closed until the
  // store says otherwise.
  const isOpen = useAppSelector((state) => isUser || state.fennikUser.user?.isFollowed === true);
  // Stands above the early return because hooks must run in the same order on each render.
  const media = useShelf(user_id, isOpen ? 'media' : undefined);
  if (!isOpen) return <PrivateAccountCard />;

  // Cuts the list so that the tapped post comes first, which is why `index` is 0. With 12 posts
  // loaded, a tap on index 5 passes on those from 5 to 11.
  function openAt(index: number) {
    const page = { page: media.lastPageLoaded(), nextPage: media.hasMore, loading: false };
    navigate(screens.snapingPost, {
      isMedia: true,
      user_id,
      index: 0,
      posts: media.items.slice(index),
      page,
    });
  }

  return (
    <PagedList
      source={media}
      columns={3}
      contentContainerStyle={styles.content}
      empty={<EmptyGrid text={strings.title_noItem} />}
      renderItem={({ item, index }) => (
        <PostTile
          post={item}
          endMark={item.files.length > 1 ? 'copy' : undefined}
          onPress={() => openAt(index)}
          style={styles.tile}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 15, paddingHorizontal: 5 },
  tile: {
    aspectRatio: 1,
    marginTop: 5,
    marginBottom: 5,
    marginHorizontal: 5,
    borderRadius: 10,
  },
});

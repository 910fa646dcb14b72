/*
 * Shows one sound with its counts and credit above a grid of the posts that use it. The track and
 * the posts load separately, so either can fail or arrive without the other. Posts pass through
 * two layers that keep them current, one for their authors and one for changes to the posts,
 * before the list draws them. Choosing the sound stores it as pending and opens the screen for a
 * new post.
 */
import { useNavigation } from '@react-navigation/native';

import { readTrackId } from '@/core/media/PostMusic';
import { useKeptPostList } from '@/core/user/postAuthors';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useKept } from '@/lib/useChanged';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { usePagedList } from '@/lib/usePagedList';
import { type SoundPost, fetchMusicTrack, fetchSoundPosts } from '@/media/music/musicApi';
import { fmtCount } from '@/media/music/musicFormats';
import { musicStrings } from '@/media/music/musicStrings';
import { setPendingSound } from '@/media/music/pendingSound';
import { trackChanges } from '@/media/music/trackChanges';
import { TrackCredit } from '@/media/music/TrackCredit';
import { useChooseTrack } from '@/media/music/useChooseTrack';
import { extraScreens } from '@/navigation/extraScreens';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { useRouteParams } from '@/navigation/useRouteParams';
import { postChanges } from '@/social/post/postChanges';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Card } from '@/ui/Card';
import { PagedList } from '@/ui/list/PagedList';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';
import { LoadingState } from '@/ui/states/LoadingState';
import { Typography } from '@/ui/text/Typography';
import { toast } from '@/ui/toast';

import { SoundHead } from './SoundHead';
import { SoundPostCell } from './SoundPostCell';

/**
 * A cell has a margin of 1, half the gap, so neighbours stand 1 + 1 = 2 apart. The grid's padding
 * leaves that half out: 16 - 1 = 15, and the outer cell's own margin makes it 16 again. Change the
 * margin in `SoundPostCell` together with `gap`.
 */
const GRID = { columns: 3, gap: 2, margin: 16 };

/** A track, its credit, and the posts that use it. */
export function SoundPage() {
  const common = useStrings();
  const strings = usePack(musicStrings);
  const { trackId, title, artist } = useRouteParams(extraScreens.musicSoundPage);
  const id = readTrackId(trackId);
  // Without a usable id no request is made, and null marks the sound as unavailable. The posts
  // then get an empty last page.
  const sound = useLoad(['sound', id], async () => (id ? fetchMusicTrack(id) : null), trackChanges);
  const found = useKeptPostList(
    usePagedList<SoundPost>(['sound-posts', id], async (page) =>
      id ? fetchSoundPosts(id, page) : { items: [], hasMore: false },
    ),
  );
  // Their authors may have changed them.
  useOnReturn(useIsWatched(), found.catchUp);
  // Only `items` is replaced. The total and the paging stay as `found` gives them.
  const posts = { ...found, items: useKept(postChanges, found.items, (post) => post.id) };

  const loaded = sound.data;
  const navigation = useNavigation();
  const { choose, unlocking } = useChooseTrack(loaded, (chosen) => {
    // Paying takes a while, and the member may have gone on to something else.
    if (!navigation.isFocused()) return;
    // Must come before `navigate`, because the params of the new screen do not carry the track.
    setPendingSound(chosen);
    toast.show(strings.soundPickMedia);
    navigate(screens.createPost, { paramsData: [] });
  });

  // Null means there is no such track, undefined that none has loaded yet. The title stays blank
  // in the second case, so that a sound still loading is not called unavailable.
  const missing = loaded === null ? strings.soundUnavailable : ' ';
  // A title from the route wins over these texts, and the loaded track's title wins over both.
  const titleWithoutTrack = sound.status === 'failed' ? common.loadFailed : missing;
  const header = (
    <View style={styles.header}>
      <SoundHead id={id} track={loaded} title={title || titleWithoutTrack} artist={artist} />
      <View style={styles.counts}>
        <Count value={posts.total} label={strings.soundPosts} />
        <Count value={loaded?.usageCount} label={strings.soundUses14} />
      </View>
      {loaded && (
        <>
          <BrandButton
            icon={loaded.locked ? 'lock' : 'music'}
            title={strings.soundUse}
            loading={unlocking}
            onPress={choose}
          />
          <TrackCredit track={loaded} />
        </>
      )}
      <Typography role="heading" variant="heading">
        {strings.soundPostsTitle}
      </Typography>
    </View>
  );

  // The screen's own scrolling is off because the header and the grid scroll together in the list.
  // Refreshing has to reload the track explicitly, as it is not part of the list's source.
  return (
    <BrandScreen scroll={false}>
      <PagedList
        source={posts}
        columns={GRID.columns}
        header={header}
        skeleton={<LoadingState />}
        empty={<EmptyState icon="music" title={strings.soundNoPosts} />}
        onRefresh={sound.reload}
        contentContainerStyle={styles.grid}
        renderItem={({ item, index }) => <SoundPostCell post={item} position={index} />}
      />
    </BrandScreen>
  );
}

/**
 * The value is undefined until its request has answered; the card is drawn all the same and keeps
 * its place.
 */
function Count({ value, label }: { value: number | undefined; label: string }) {
  return (
    <Card style={styles.count}>
      <Typography variant="title">{fmtCount(value)}</Typography>
      <Typography variant="caption" center>
        {label}
      </Typography>
    </Card>
  );
}

const styles = StyleSheet.create({
  grid: { paddingHorizontal: GRID.margin - GRID.gap / 2, paddingBottom: 32 },
  header: { gap: 16, paddingTop: 4, paddingBottom: 12 },
  counts: { flexDirection: 'row', gap: 12 },
  count: { flex: 1, alignItems: 'center' },
});

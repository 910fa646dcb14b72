/*
 * Shows a place's header over a three-column grid of its posts. The route brings an id, a venue or
 * both: the venue fills the header at once, and the id loads the full place and its pages of
 * posts. When the member returns to the screen, the posts catch up with changes made elsewhere.
 */
import { useKeptPostList } from '@/core/user/postAuthors';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { usePagedList } from '@/lib/usePagedList';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { useRouteParams } from '@/navigation/useRouteParams';
import { PagedList } from '@/ui/list/PagedList';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';

import { readVenue } from './Place';
import { PlaceHead } from './PlaceHead';
import { PlacePostCell } from './PlacePostCell';
import { getPlace, getPlacePosts } from './placesApi';
import { placeStrings } from './placeStrings';
import { summaryChanges } from './summaryChanges';

/** A place and the posts that were published there. A position that a member sent has no posts. */
export function PlaceScreen() {
  const { plcChatLocation } = useStrings();
  const strings = usePack(placeStrings);
  const { placeId, venue } = useRouteParams(screens.placeDetail);
  const known = readVenue(venue);
  // The route's own id comes first, then the venue's. With neither, both keys below are null, and
  // the header leaves out its heading for posts.
  const id = String(placeId ?? '') || known.id;

  // Without an answer, the place stays as whoever opened it knew it.
  const loaded = useLoad(id ? ['place', id] : null, () => getPlace(id ?? ''));
  // The id is part of the key, which keeps the posts of different places apart.
  const posts = useKeptPostList(
    usePagedList(id ? ['place-posts', id] : null, (page) => getPlacePosts(id ?? '', page), summaryChanges),
  );
  // Their author may have changed one, or taken it off the place.
  useOnReturn(useIsWatched(), posts.catchUp);
  // A loaded answer replaces the known venue as a whole, but only if it has a name. The id is set
  // last, so it stays the one the posts were asked with.
  const place = { ...(loaded.data?.name ? loaded.data : known), id };
  const title = place.name ?? plcChatLocation;

  return (
    <BrandScreen title={title} scroll={false}>
      <PagedList
        source={posts}
        columns={3}
        refreshable={false}
        header={<PlaceHead place={place} title={title} hasPosts={Boolean(id)} />}
        skeleton={<LoadingState />}
        empty={<EmptyState icon="image" title={strings.plcNoPosts} />}
        failed={<ErrorState message={strings.plcLoadError} onRetry={() => void posts.reload()} />}
        onEndReachedThreshold={0.4}
        renderItem={({ item }) => <PlacePostCell post={item} />}
      />
    </BrandScreen>
  );
}

/*
 * Shows the GIFs or stickers for a query as an endless masonry grid and reports the one pressed.
 * `usePagedList` asks for pages by cursor, while the GIF API counts by offset, so the fetch
 * function converts between the two. The cell width follows from the window, and the picture
 * height from the item's own proportions. A provider that is unavailable gets another message than
 * an ordinary loading error, and both offer a reload.
 */
import { clamp } from 'es-toolkit';
import { useWindowDimensions } from 'react-native';

import { usePack } from '@/i18n/usePack';
import { usePagedList } from '@/lib/usePagedList';
import { commentStrings } from '@/social/comments/commentStrings';
import { Touchable } from '@/ui/buttons/Touchable';
import { UIImage } from '@/ui/images/UIImage';
import { PagedList } from '@/ui/list/PagedList';
import { StyleSheet } from '@/ui/primitives';
import { EmptyState } from '@/ui/states/EmptyState';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';

import { fetchGifs, GifUnavailable, type GifItem, type GifKind } from './gifApi';

const GAP = 8;
const GUTTER = 16;
const MIN_GIF_HEIGHT = 90;
const MAX_GIF_HEIGHT = 220;

interface Props {
  kind: GifKind;
  query: string;
  onPick: (item: GifItem) => void;
}

export function GifGrid({ kind, query, onPick }: Props) {
  const strings = usePack(commentStrings);
  // The key holds kind and query, as these decide what the list contains. The page number is
  // ignored: position comes from the cursor, which is missing on the first page and then means
  // offset 0.
  const gifs = usePagedList([kind, query], async (_page, { cursor }) => {
    const { items, nextOffset } = await fetchGifs(query, Number(cursor ?? 0), kind);
    // A next offset of 48 becomes the cursor "48" and is turned back into a number for the next
    // page. Null means that this was the last page.
    return { items, hasMore: nextOffset !== null, cursor: nextOffset?.toString() };
  });

  const isStickers = kind === 'stickers';
  const columns = isStickers ? 3 : 2;
  // In a window 390 wide, two GIF columns get (390 - 32 - 8) / 2 = 175 each, and three sticker
  // columns (390 - 32 - 16) / 3 = 114.
  const cellWidth = (useWindowDimensions().width - 2 * GUTTER - (columns - 1) * GAP) / columns;
  // Stickers are square cells. A 480 by 270 GIF in a 175 wide cell is about 98 high; very flat or
  // tall ones are held between 90 and 220. `readGif` gives 0 for a missing width, so 1 stands in
  // to avoid dividing by zero.
  const heightOf = ({ width, height }: GifItem) =>
    isStickers ? cellWidth : clamp((cellWidth * height) / (width || 1), MIN_GIF_HEIGHT, MAX_GIF_HEIGHT);

  return (
    <PagedList
      source={gifs}
      columns={columns}
      masonry
      refreshable={false}
      contentContainerStyle={styles.grid}
      skeleton={<LoadingState />}
      empty={<EmptyState icon="search" title={isStickers ? strings.chatNoStickers : strings.gifNone} />}
      failed={
        <ErrorState
          message={gifs.error instanceof GifUnavailable ? strings.gifUnavailable : strings.gifLoadError}
          onRetry={gifs.reload}
        />
      }
      renderItem={({ item }) => (
        <Touchable accessibilityLabel={item.title ?? 'GIF'} onPress={() => onPick(item)} style={styles.cell}>
          <UIImage
            source={{ uri: item.preview ?? item.url }}
            contentFit={isStickers ? 'contain' : 'cover'}
            style={[styles.picture, { height: heightOf(item) }]}
          />
        </Touchable>
      )}
    />
  );
}

/**
 * Half of the gap is padding around each cell, so neighbours are 4 + 4 = 8 apart. The grid's own
 * padding is 16 - 4 = 12, which with the cell's 4 makes the gutter of 16.
 */
const styles = StyleSheet.create({
  grid: { paddingHorizontal: GUTTER - GAP / 2 },
  cell: { padding: GAP / 2 },
  picture: { width: '100%', borderRadius: 12 },
});

/*
 * Lists the library's items in a grid and puts a spinner or a notice in its place while there is
 * nothing to list. It works out each tile's place in the selection, and leaves taps to the caller.
 */
import { usePack } from '@/i18n/usePack';
import type { Load } from '@/lib/useLoad';
import { cameraStrings } from '@/media/camera/cameraStrings';
import { DarkNotice } from '@/media/camera/DarkNotice';
import { FlashList } from '@/platform/FlashList';
import type { GalleryItem } from '@/platform/gallery';
import { ActivityIndicator, StyleSheet } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { GalleryTile } from './GalleryTile';

const COLUMNS = 4;

interface Props {
  library: Load<GalleryItem[]>;
  /** The chosen items in their order, in select mode. */
  selection?: GalleryItem[] | null;
  onPress: (item: GalleryItem) => void;
  onOpenSystemPicker: () => void;
}

/** The phone's recent photos and videos, on a dark screen. */
export function GalleryGrid({ library, selection, onPress, onOpenSystemPicker }: Props) {
  const strings = usePack(cameraStrings);

  // Looked up by load status and shown only when the list is empty. The notice for a failed load
  // offers the system picker as another way to the photos.
  const placeholder = {
    idle: null,
    ready: null,
    loading: (
      <ActivityIndicator accessibilityLabel={strings.recents} color={P.white} style={styles.spinner} />
    ),
    failed: (
      <DarkNotice
        icon="image"
        message={strings.galleryAccess}
        action={strings.storyGallery}
        onAction={onOpenSystemPicker}
      />
    ),
  }[library.status];

  // `findIndex` gives -1 for an item that is not chosen, so adding 1 yields 0; the third chosen
  // item gets 3. Ids are compared because a reload may bring new objects for the same photos.
  return (
    <FlashList
      data={library.data}
      numColumns={COLUMNS}
      keyExtractor={({ id }) => id}
      ListEmptyComponent={placeholder}
      renderItem={({ item, index }) => (
        <GalleryTile
          item={item}
          position={index}
          place={selection ? selection.findIndex(({ id }) => id === item.id) + 1 : undefined}
          onPress={() => onPress(item)}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({ spinner: { marginTop: 80 } });

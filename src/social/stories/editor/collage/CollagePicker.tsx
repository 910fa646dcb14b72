/*
 * Lets the user choose photos from the gallery, see them as a collage and hand the result over as
 * one picture. `useLoad` brings the photos and the state of the access, `useCollage` holds the
 * selection and the layout, and `CollageCanvas` draws them. The `canvas` ref ties the last two
 * together: the view that is drawn is also the one captured when Done is pressed. Reloading the
 * gallery leaves the selection alone.
 */
import { useRef } from 'react';
import type { ViewInstance } from 'react-native';

import type { PickedMedia } from '@/core/media/PickedMedia';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { cameraStrings } from '@/media/camera/cameraStrings';
import { GalleryTile } from '@/media/camera/gallery/GalleryTile';
import { LISTED_ITEMS } from '@/media/camera/gallery/listRecent';
import { useIsWatched } from '@/navigation/useIsWatched';
import { FlashList } from '@/platform/FlashList';
import { gallery } from '@/platform/gallery';
import { links } from '@/platform/links';
import { permissions } from '@/platform/permissions';
import { storyEditorStrings } from '@/social/stories/editor/storyEditorStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { IconButton } from '@/ui/buttons/IconButton';
import { TextButton } from '@/ui/buttons/TextButton';
import type { OverlayProps } from '@/ui/overlays/Overlay';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, View } from '@/ui/primitives';
import { EmptyState } from '@/ui/states/EmptyState';
import { LoadingState } from '@/ui/states/LoadingState';

import { CollageCanvas } from './CollageCanvas';
import { layoutsFor, MIN_COLLAGE_PHOTOS } from './collageLayouts';
import { useCollage } from './useCollage';

const COLUMNS = 4;

/**
 * The two grids share a label, which can't confuse anyone: one is for three photos and the other
 * for four, so they are never offered together.
 */
const LAYOUT_BUTTONS = {
  cols: { icon: 'columns', label: 'collageCols' },
  rows: { icon: 'menu', label: 'collageRows' },
  grid3L: { icon: 'sidebar', label: 'collageGrid' },
  grid4: { icon: 'grid', label: 'collageGrid' },
} as const;

/**
 * Items and access are loaded as one answer, so the footer button fits the list above it. If
 * either call fails the whole load fails, and the list shows the request for access instead.
 */
const listPhotos = async () => ({
  ...(await gallery.list({ first: LISTED_ITEMS, kind: 'photo' })),
  isLimited: (await permissions.check('photos')) === 'limited',
});

interface Props {
  /** The caller hides the sheet. */
  onDone: (collage: PickedMedia) => void;
}

export function CollagePicker({ onDone, ...sheet }: Props & OverlayProps) {
  const strings = usePack(storyEditorStrings);
  // The sheet doesn't scroll because the list inside does, and its fixed height gives that list a
  // space to fill.
  return (
    <Sheet {...sheet} title={strings.collage} scroll={false} height="92%">
      <CollageMaker onDone={onDone} />
    </Sheet>
  );
}

function CollageMaker({ onDone }: Props) {
  const strings = usePack(storyEditorStrings);
  const { allow } = usePack(cameraStrings);
  const common = useStrings();
  const canvas = useRef<ViewInstance>(null);
  const photos = useLoad(['gallery-photos'], listPhotos);
  // They may have allowed it in the phone's settings.
  useOnReturn(useIsWatched(), photos.reload);
  const { selection, layout, build, ...collage } = useCollage(canvas, onDone);
  // Empty below two photos and a single one for four, so the buttons appear for two or three
  // photos, where there is a choice.
  const layouts = layoutsFor(selection.length);

  // A blocked permission can't be asked for again in the app, so the settings are opened, and the
  // reload follows when the user comes back. Other answers, a refusal included, reload at once. If
  // the settings fail to open, that is just logged.
  async function allowMore() {
    if ((await permissions.request('photos')) === 'blocked') await links.openSettings().catch(console.warn);
    else await photos.reload();
  }

  // A tile's place is its index in the selection plus one: the first chosen photo shows 1, and one
  // not chosen gets -1 + 1 = 0. An empty list without a failure or a running load shows nothing,
  // since access is then not what is missing. Done stays disabled until there are enough photos
  // for a collage.
  return (
    <View style={styles.maker}>
      <CollageCanvas ref={canvas} photos={selection} layout={layout} onLoaded={collage.markLoaded} />
      <View style={styles.layouts}>
        {layouts.length > 1 &&
          layouts.map((name) => (
            <IconButton
              key={name}
              icon={LAYOUT_BUTTONS[name].icon}
              label={strings[LAYOUT_BUTTONS[name].label]}
              variant={name === layout ? 'primary' : 'soft'}
              selected={name === layout}
              onPress={() => collage.setLayout(name)}
            />
          ))}
      </View>
      <FlashList
        data={photos.data?.items}
        numColumns={COLUMNS}
        keyExtractor={({ id }) => id}
        ListEmptyComponent={
          photos.status === 'failed' ? (
            <EmptyState
              icon="image"
              title={strings.galleryAccess}
              action={{ label: allow, onPress: () => void allowMore() }}
            />
          ) : photos.status === 'loading' ? (
            <LoadingState />
          ) : null
        }
        ListFooterComponent={
          photos.data?.isLimited ? <TextButton title={allow} onPress={() => void allowMore()} /> : null
        }
        renderItem={({ item, index }) => (
          <GalleryTile
            item={item}
            position={index}
            place={selection.indexOf(item.uri) + 1}
            aspectRatio={1}
            onPress={() => collage.toggle(item.uri)}
          />
        )}
      />
      <BrandButton
        title={common.Done}
        disabled={selection.length < MIN_COLLAGE_PHOTOS}
        loading={build.busy}
        onPress={() => build.submit()}
      />
    </View>
  );
}

/**
 * The row of layout buttons keeps its height while it is empty, so the gallery doesn't jump when
 * they come and go.
 */
const styles = StyleSheet.create({
  maker: { flex: 1, gap: 8, paddingHorizontal: 16 },
  layouts: { height: 44, flexDirection: 'row', justifyContent: 'center', gap: 8 },
});

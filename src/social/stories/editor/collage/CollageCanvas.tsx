/*
 * Draws the chosen photos in the cells of a layout, on the very view from which the collage is
 * captured. The caller gets that view through `ref` and hears of each loaded photo through
 * `onLoaded`, so it can wait before it captures.
 */
import type { Ref } from 'react';
import { useWindowDimensions, type ViewInstance } from 'react-native';

import { usePack } from '@/i18n/usePack';
import { files } from '@/platform/files';
import { storyEditorStrings } from '@/social/stories/editor/storyEditorStrings';
import { PAINT, PHOTO_ASPECT } from '@/social/stories/layers/canvas';
import { Icon } from '@/ui/icons/Icon';
import { Image, StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { cellOf, type CollageLayout } from './collageLayouts';

const SHEET_MARGINS = 32;
const SHARE_OF_SHEET = 0.42;

interface Props {
  ref: Ref<ViewInstance>;
  photos: string[];
  layout: CollageLayout;
  /**
   * Gets the uri as it stands in `photos`, not the converted one, so the caller can compare it
   * with its selection.
   */
  onLoaded: (uri: string) => void;
}

export function CollageCanvas({ ref, photos, layout, onLoaded }: Props) {
  const strings = usePack(storyEditorStrings);
  // In a window 432 points wide this gives 0.42 × 400 = 168.
  const width = SHARE_OF_SHEET * (useWindowDimensions().width - SHEET_MARGINS);
  const height = width / PHOTO_ASPECT;

  /** Moved out from the centre, which keeps left and right where they are in every language. */
  function placeCell(index: number) {
    // Flexbox puts each cell in the middle, and the transform moves it from there. For the second
    // of two columns, left 0.5 and width 0.5 give 0.5 + 0.25 - 0.5 = 0.25, a quarter of the canvas
    // to the right.
    const cell = cellOf(index, photos.length, layout);
    return {
      width: cell.width * width,
      height: cell.height * height,
      transform: [
        { translateX: (cell.left + cell.width / 2 - 0.5) * width },
        { translateY: (cell.top + cell.height / 2 - 0.5) * height },
      ],
    };
  }

  // Without `collapsable={false}` Android may flatten the view away, leaving nothing to capture.
  // The photos are keyed by uri, so `photos` must hold no duplicates.
  return (
    <View ref={ref} collapsable={false} style={[styles.canvas, { width, height }]}>
      {photos.length === 0 && (
        <>
          <Icon name="grid" size={28} color={PAINT.mute} />
          <Text style={styles.hint}>{strings.collageHint}</Text>
        </>
      )}
      {photos.map((uri, index) => (
        <View key={uri} style={[styles.cell, placeCell(index)]}>
          <Image
            source={{ uri: files.toUri(uri) }}
            alt=""
            resizeMode="cover"
            onLoad={() => onLoaded(uri)}
            style={styles.photo}
          />
        </View>
      ))}
    </View>
  );
}

/**
 * The padding of two neighbouring cells adds up to a line of 4 points, in which the black canvas
 * shows.
 */
const styles = StyleSheet.create({
  canvas: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: P.black,
  },
  hint: { padding: 12, fontSize: 12, textAlign: 'center', color: PAINT.mute },
  cell: { position: 'absolute', padding: 2 },
  photo: { flex: 1, backgroundColor: PAINT.ink },
});

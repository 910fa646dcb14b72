/*
 * Shows a product's photos and videos as a grid of tiles, with a last tile that opens the picker.
 * The gallery belongs to the parent: removing goes out as a function of the present gallery, and
 * new media reach the parent through the picker and not through here. The only state kept is which
 * video is open in the viewer.
 */
import { useState } from 'react';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { isVideoMedium, MediumView } from '@/seller/products/MediumView';
import type { ProductMedium } from '@/seller/products/SellerProduct';
import { VideoViewer } from '@/seller/products/VideoViewer';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { productFormStrings } from './productFormStrings';
import type { useMediaPicker } from './useMediaPicker';

interface Props {
  gallery: readonly ProductMedium[];
  picker: ReturnType<typeof useMediaPicker>;
  /** Gets a change, since media may arrive while the rest of the form is edited. */
  onChange: (change: (gallery: ProductMedium[]) => ProductMedium[]) => void;
}

export function MediaSection({ gallery, picker, onChange }: Props) {
  const strings = usePack(productFormStrings);
  // The video open in the viewer; undefined means that the viewer has nothing to show.
  const [watched, setWatched] = useState<ProductMedium>();
  // While the picker is still preparing media, the add tile is disabled and shows a spinner.
  const { busy } = picker.preparing;

  return (
    <View style={styles.grid}>
      {gallery.map((medium, index) => {
        // Counted from 1 for the spoken labels, so the first tile is number 1.
        const n = index + 1;
        // Tiles are told not to play while a video is open in the viewer.
        const view = (
          <MediumView medium={medium} contentFit="contain" plays={!watched} style={styles.medium} />
        );
        // The key is the id, or else the path or the url, for media that have no id. Removing
        // compares the objects themselves and filters the gallery as it then is, so media added in
        // the meantime stay.
        return (
          <View key={medium.id ?? medium.path ?? medium.url} style={styles.tile}>
            {isVideoMedium(medium) ? (
              <Touchable
                accessibilityLabel={fill(strings.watchMedium, { n })}
                onPress={() => setWatched(medium)}
              >
                {view}
              </Touchable>
            ) : (
              view
            )}
            <IconButton
              icon="x"
              size={16}
              variant="overMedia"
              label={fill(strings.removeMedium, { n })}
              onPress={() => onChange((now) => now.filter((other) => other !== medium))}
              style={styles.remove}
            />
          </View>
        );
      })}
      <Touchable
        accessibilityLabel={strings.addMedia}
        disabled={busy}
        onPress={picker.openImagePicker}
        style={[styles.tile, styles.add]}
      >
        {busy ? <ActivityIndicator aria-hidden /> : <Icon name="camera" size={28} color={P.onYellow} />}
      </Touchable>
      {picker.cropper}
      <VideoViewer video={watched} onClose={() => setWatched(undefined)} />
    </View>
  );
}

/**
 * The medium has the same 92 by 92 as its tile, whose hidden overflow cuts it to the rounded
 * corners. Using end puts the remove button in the corner that suits the reading direction.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  tile: { width: 92, height: 92, borderRadius: 14, overflow: 'hidden' },
  medium: { width: 92, height: 92, backgroundColor: P.white },
  remove: { position: 'absolute', top: 0, end: 0, transform: [{ scale: 0.7 }] },
  add: { alignItems: 'center', justifyContent: 'center', backgroundColor: P.yellow },
});

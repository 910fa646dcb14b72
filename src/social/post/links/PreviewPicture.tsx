/*
 * Draws the image of a preview across a card in a fixed shape, or a cover in that shape while the
 * image is hidden. A page picture that turns out too narrow is reported to the card through
 * onImageSmall.
 */
import { SensitiveCover } from '@/social/post/sensitive/SensitiveCover';
import { Icon } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import type { PreviewLayoutProps } from './PreviewLayoutProps';
import { providerAccent } from './providerAccent';

/**
 * A width of 399 is reported as small, and 400 is kept.
 */
const MIN_WIDE_PIXELS = 400;

/** The picture across the top or the bottom of a card. */
export function PreviewPicture({ preview, hidden, onReveal, onImageSmall }: PreviewLayoutProps) {
  const isVideo = preview.kind === 'video';
  const frame = isVideo ? styles.video : styles.page;
  // The cover takes the same frame, so revealing does not shift the text. The width is measured
  // only after that, when UIImage is mounted.
  if (hidden) return <SensitiveCover preview={preview.image} onReveal={onReveal} style={frame} />;

  return (
    <View style={[frame, styles.centre]}>
      <UIImage
        source={{ uri: preview.image }}
        onSize={({ width }) => {
          // Videos keep their frame whatever the width, and a width of 0 does not count as small.
          if (!isVideo && width > 0 && width < MIN_WIDE_PIXELS) onImageSmall();
        }}
        style={StyleSheet.absoluteFill}
      />
      {isVideo && (
        <View style={[styles.play, styles.centre, { backgroundColor: providerAccent(preview.provider) }]}>
          <Icon type="Ionicons" name="play" size={26} color={P.white} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { aspectRatio: 1.91 },
  video: { aspectRatio: 16 / 9 },
  centre: { alignItems: 'center', justifyContent: 'center' },
  play: { width: 58, height: 58, borderRadius: 999 },
});

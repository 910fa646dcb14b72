/*
 * Pages through the media of a post and plays the film on the current page, muted and in a loop.
 * Each page starts from a still picture; the player and then the overlay are laid over it. The
 * page index is held here and shared by the pager, the player and the count.
 */
import { useState } from 'react';

import type { PickedMedia } from '@/core/media/PickedMedia';
import { VideoPoster } from '@/media/video/player/VideoPoster';
import { files } from '@/platform/files';
import { VideoPlayer } from '@/platform/video/VideoPlayer';
import { feedRatio, overlayOf } from '@/social/compose/media/formMedia';
import { CountPill } from '@/social/compose/media/MediaPage';
import { MediaPager } from '@/social/post/media/MediaPager';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

export function PreviewMedia({ media }: { media: readonly PickedMedia[] }) {
  const [current, setCurrent] = useState(0);
  // Taken from the whole list and not per item, so pages of the same kind share one shape.
  const ratios = feedRatio(media);

  function renderPage(index: number) {
    const item = media[index];
    // The pager may ask for a place that the list does not have, for instance after it got
    // shorter.
    if (!item) return null;
    const isVideo = item.mediaType === 'video';
    const overlay = overlayOf(item);
    // A film's own path is no picture, so its thumbnail is used. Without one the page stays blank
    // until the player covers it.
    const picture = isVideo ? item.thumbnailUrl : item.path;
    return (
      <View style={{ aspectRatio: isVideo ? ratios.video : ratios.image }}>
        {picture ? <UIImage source={{ uri: files.toUri(picture) }} style={StyleSheet.absoluteFill} /> : null}
        {/* The service puts the look on a film. Until then only its picture has it. */}
        {isVideo && index === current && !item.filterParams && (
          <>
            <VideoPlayer
              uri={files.toUri(item.path)}
              muted
              loop
              mixWithOthers
              contentFit="cover"
              style={StyleSheet.absoluteFill}
            />
            {overlay && <VideoPoster uri={files.toUri(overlay)} resizeMode="cover" visible />}
          </>
        )}
      </View>
    );
  }

  // The index counts from 0, so the first of three shows "1/3". A single item gets no count.
  return (
    <MediaPager
      count={media.length}
      index={current}
      onIndexChange={setCurrent}
      renderPage={renderPage}
      style={styles.pager}
    >
      {media.length > 1 && <CountPill text={`${current + 1}/${media.length}`} side="end" />}
    </MediaPager>
  );
}

const styles = StyleSheet.create({ pager: { borderRadius: 16, backgroundColor: P.black } });

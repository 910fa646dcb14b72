import { useState } from 'react';

import type { PickedMedia } from '@/core/media/PickedMedia';
import { files } from '@/platform/files';
import { VideoPlayer } from '@/platform/video/VideoPlayer';
import { feedRatio } from '@/social/compose/media/formMedia';
import { CountPill } from '@/social/compose/media/MediaPage';
import { MediaPager } from '@/social/post/media/MediaPager';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

export function PreviewMedia({ media }: { media: readonly PickedMedia[] }) {
  const [current, setCurrent] = useState(0);
  const ratios = feedRatio(media);

  function renderPage(index: number) {
    const item = media[index];
    if (!item) return null;
    const isVideo = item.mediaType === 'video';
    const picture = isVideo ? item.thumbnailUrl : item.path;
    return (
      <View style={{ aspectRatio: isVideo ? ratios.video : ratios.image }}>
        {picture ? <UIImage source={{ uri: files.toUri(picture) }} style={StyleSheet.absoluteFill} /> : null}
        {isVideo && index === current && (
          <VideoPlayer
            uri={files.toUri(item.path)}
            muted
            loop
            mixWithOthers
            contentFit="cover"
            style={StyleSheet.absoluteFill}
          />
        )}
      </View>
    );
  }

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

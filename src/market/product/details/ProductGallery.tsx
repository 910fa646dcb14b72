import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { useWindowDimensions } from 'react-native';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { isVideoUrl } from '@/market/product/productRules';
import { productStrings } from '@/market/product/productStrings';
import { VideoPlayer } from '@/platform/video/VideoPlayer';
import { UIImage } from '@/ui/images/UIImage';
import { useScrolledPages } from '@/ui/list/useScrolledPages';
import { ScrollView, StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

/** Square pages, as wide as the screen. Only the page in view plays. */
export function ProductGallery({ urls }: { urls: readonly string[] }) {
  const strings = usePack(productStrings);
  const { width } = useWindowDimensions();
  // A video has to stop when another screen covers this one, because the gallery may stay mounted
  // underneath.
  const isFocused = useIsFocused();
  const [page, setPage] = useState(0);
  // The window width is the page size, so a scroll offset of twice the width means index 2.
  const { scroller } = useScrolledPages({ size: width, index: page, onSelect: setPage });
  const square = { width, height: width };

  // Called just for the current page and its direct neighbours. At index 2 of six, pages 1 to 3
  // hold media, and the others are empty squares that keep the scroll width right. A neighbouring
  // video is therefore mounted but paused.
  function renderMedia(uri: string, index: number) {
    if (isVideoUrl(uri))
      return (
        <VideoPlayer
          uri={uri}
          paused={!isFocused || index !== page}
          loop
          muted
          mixWithOthers
          style={square}
        />
      );
    // Indexes start at 0 and the spoken label at 1, so the first of four pictures is announced
    // with n 1 and total 4.
    return (
      <UIImage
        source={{ uri }}
        contentFit="contain"
        label={fill(strings.picture, { n: index + 1, total: urls.length })}
        style={square}
      />
    );
  }

  // Has to stay below the hooks, which must run in the same order on every render even if the urls
  // arrive later.
  if (urls.length === 0) return <UIImage standIn="picture" style={square} />;

  return (
    <View style={[styles.gallery, square]}>
      <ScrollView {...scroller} horizontal pagingEnabled tabIndex={0} showsHorizontalScrollIndicator={false}>
        {urls.map((uri, index) => (
          <View key={index} style={square}>
            {Math.abs(index - page) <= 1 && renderMedia(uri, index)}
          </View>
        ))}
      </ScrollView>
      {urls.length > 1 && (
        <View aria-hidden style={styles.dots}>
          {urls.map((_, index) => (
            <View key={index} style={[styles.dot, index === page && styles.current]} />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  gallery: { backgroundColor: P.surfaceAlt },
  dots: {
    position: 'absolute',
    bottom: 12,
    alignSelf: 'center',
    flexDirection: 'row',
    gap: 6,
    padding: 6,
    borderRadius: 10,
    backgroundColor: P.backdrop,
    pointerEvents: 'none',
  },
  dot: { width: 6, height: 6, borderRadius: 3, opacity: 0.5, backgroundColor: P.white },
  current: { width: 16, opacity: 1 },
});

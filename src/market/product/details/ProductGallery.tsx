import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { useWindowDimensions } from 'react-native';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { isVideoUrl } from '@/market/product/productRules';
import { productStrings } from '@/market/product/productStrings';
import { FlashList } from '@/platform/FlashList';
import { VideoPlayer } from '@/platform/video/VideoPlayer';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

const MOSTLY_VISIBLE = { itemVisiblePercentThreshold: 60, minimumViewTime: 0 };

/** Square pages, as wide as the screen. Only the page in view plays. */
export function ProductGallery({ urls }: { urls: readonly string[] }) {
  const strings = usePack(productStrings);
  const { width } = useWindowDimensions();
  const isFocused = useIsFocused();
  const [page, setPage] = useState(0);
  const square = { width, height: width };

  function renderMedia({ item: uri, index }: { item: string; index: number }) {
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
    return (
      <UIImage
        source={{ uri }}
        contentFit="contain"
        label={fill(strings.picture, { n: index + 1, total: urls.length })}
        style={square}
      />
    );
  }

  if (urls.length === 0) return <UIImage standIn="picture" style={square} />;

  return (
    <View style={[styles.gallery, square]}>
      <FlashList
        horizontal
        pagingEnabled
        tabIndex={0}
        showsHorizontalScrollIndicator={false}
        data={urls}
        renderItem={renderMedia}
        viewabilityConfig={MOSTLY_VISIBLE}
        onViewableItemsChanged={({ viewableItems: [shown] }) => shown && setPage(shown.index ?? 0)}
      />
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

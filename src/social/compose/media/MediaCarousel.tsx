/*
 * Lays the draft's photos and videos out as pages that snap sideways, and sends what happens on a
 * page back to the form under that item's key. The first item sets one size for the whole strip.
 * The page scrolled to is kept in `current`, which tells a video whether it may play.
 */
import { useState } from 'react';
import { useWindowDimensions } from 'react-native';

import type { PickedMedia } from '@/core/media/PickedMedia';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import type { FormMedia } from '@/social/compose/form/PostFields';
import type { PostForm } from '@/social/compose/form/usePostForm';
import { useScrolledPages } from '@/ui/list/useScrolledPages';
import { ScrollView, StyleSheet } from '@/ui/primitives';

import { feedRatio } from './formMedia';
import { ImagePreview } from './ImagePreview';
import { VideoPreview } from './VideoPreview';

const GUTTER = 16;
const GAP = 8;
/** How much of the next page shows, to invite a swipe. */
const PEEK = 40;
const TALLEST_RATIO = 4 / 5;

export function MediaCarousel({ form, media }: { form: PostForm; media: FormMedia[] }) {
  // Several items leave a strip of the next page visible; a single one takes the full width. On a
  // screen 360 wide that is 288 against 328.
  const width = useWindowDimensions().width - 2 * GUTTER - (media.length > 1 ? PEEK : 0);
  // The first item's ratio is held between 4:5 and square, so the strip stays usable for any
  // shape. At width 288 a 9:16 video gets height 360, and a 16:9 one gets 288.
  const size = {
    width,
    height: Math.round(width / Math.max(TALLEST_RATIO, Math.min(1, feedRatio(media).video))),
  };
  const [current, setCurrent] = useState(0);
  // The page step is width plus gap, 296 in the example above, and must equal `snapToInterval`;
  // otherwise `current` would drift from the page on show.
  const { scroller } = useScrolledPages({ size: width + GAP, index: current, onSelect: setCurrent });

  return (
    <ScrollView
      {...scroller}
      horizontal
      snapToInterval={width + GAP}
      decelerationRate="fast"
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.pages}
    >
      {media.map((item, index) => {
        // Bound to the key and not the index, because a deletion shifts the indexes while an
        // editor or a running preparation may still hold this function.
        const update = (changes: Partial<PickedMedia>) => form.updateMedia(item.key, changes);
        const page = {
          size,
          countText: `${index + 1}/${media.length}`,
          onDelete: () => form.removeMedia(item.key),
          onEdit: () => navigate(screens.mediaFilterEditor, { media: item, onDone: update }),
        };
        // The item's key as React key keeps a page's own state, such as its player source, with
        // its item when an earlier one is deleted.
        return item.mediaType === 'video' ? (
          <VideoPreview
            key={item.key}
            {...page}
            item={item}
            isCurrent={index === current}
            onUpdateMedia={update}
          />
        ) : (
          <ImagePreview key={item.key} {...page} uri={item.path} />
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0, marginHorizontal: -GUTTER },
  pages: { gap: GAP, paddingHorizontal: GUTTER },
});

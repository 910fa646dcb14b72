/*
 * Shows photos and videos full screen and steps through a list of them. The outer component opens
 * and closes the modal, while the gallery inside keeps the current item, whether the controls
 * show, and the backdrop's opacity. Photos and videos report a step through the same function,
 * which picks the neighbour and resets the view. Everything that belongs to one item is keyed by
 * its id, so no zoom, playback or running save carries over to the next.
 */
import { useState } from 'react';
import { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { plainMentions } from '@/core/format/mentions';
import { useStrings } from '@/i18n/useStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { AnimatedView, Modal, StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { ViewerActions } from './ViewerActions';
import { isVideoItem, mediaAddressOf, type ViewerItem } from './ViewerItem';
import { ViewerVideo } from './ViewerVideo';
import { ZoomableImage } from './ZoomableImage';

interface Props<Item> {
  /** The item to show first; null closes the viewer. */
  message: Item | null | undefined;
  /** The list to step through. Build it with `isViewerMedia`. */
  items?: readonly Item[];
  onClose: () => void;
  onDraw?: (address: string) => void;
  onForward?: (item: Item) => void;
}

/**
 * The gallery is keyed by the message's id, so opening another message forgets how far the member
 * had stepped.
 */
export function MediaViewer<Item extends ViewerItem>({ message, ...props }: Props<Item>) {
  const strings = useStrings();
  if (!message) return null;
  return (
    <Modal
      transparent
      animationType="fade"
      aria-label={strings.mediaViewer}
      onRequestClose={() => props.onClose()}
    >
      <Gallery key={message.id} first={message} {...props} />
    </Modal>
  );
}

function Gallery<Item extends ViewerItem>({
  first,
  items = [],
  onClose,
  onDraw,
  onForward,
}: Omit<Props<Item>, 'message'> & { first: Item }) {
  const insets = useSafeAreaInsets();
  // Empty until the first step; from then on it wins over `first`.
  const [steppedTo, setSteppedTo] = useState<Item>();
  const [showsChrome, setShowsChrome] = useState(true);
  // A shared value, so the photo can change the backdrop's opacity without rendering the gallery
  // again.
  const backdrop = useSharedValue(1);
  const dimmed = useAnimatedStyle(() => ({ opacity: backdrop.get() }));

  const item = steppedTo ?? first;
  // An item is found by id, not by identity, so a rebuilt list keeps its place. It is -1 when the
  // item is not in the list, as with the default empty one; then there are no neighbours and no
  // counter.
  const index = items.findIndex(({ id }) => id === item.id);
  // In a list of three, index 2 gives a previous item but no next one, and the counter reads 3 /
  // 3.
  const neighbours = { hasPrev: index > 0, hasNext: index >= 0 && index < items.length - 1 };
  // Without a usable address neither the media nor the actions are shown, but the header and the
  // caption stay.
  const address = mediaAddressOf(item);
  const isVideo = isVideoItem(item);

  function step(by: 1 | -1) {
    // Past either end there is no item, and the current one stays.
    setSteppedTo(items[index + by] ?? item);
    // Only photos get a tap handler here, so controls hidden on a photo could not be brought back
    // on a video that follows it.
    setShowsChrome(true);
    // The value outlives the photo that was given it, so it is made opaque again for the next
    // item.
    backdrop.set(1);
  }

  return (
    <View style={[styles.viewer, { paddingTop: insets.top }]}>
      <AnimatedView style={[StyleSheet.absoluteFill, styles.backdrop, dimmed]} />
      {address && !isVideo ? (
        <View key={item.id} style={StyleSheet.absoluteFill}>
          <ZoomableImage
            uri={address}
            {...neighbours}
            backdrop={backdrop}
            onDismiss={onClose}
            onSwipe={step}
            onTap={() => setShowsChrome(!showsChrome)}
          />
        </View>
      ) : null}

      <View style={[styles.header, !showsChrome && styles.hidden]}>
        <IconButton
          icon="x"
          label="Close"
          variant="overMedia"
          onPress={() => onClose()}
          style={styles.close}
        />
        {index >= 0 && items.length > 1 && (
          <Text style={styles.counter}>{`${index + 1} / ${items.length}`}</Text>
        )}
      </View>
      {address && isVideo ? <ViewerVideo key={item.id} uri={address} {...neighbours} onStep={step} /> : null}
      <View style={[styles.footer, { paddingBottom: insets.bottom }, !showsChrome && styles.hidden]}>
        {item.content ? (
          <Text numberOfLines={4} style={styles.caption}>
            {plainMentions(item.content)}
          </Text>
        ) : null}
        {address ? (
          <ViewerActions
            // Each is saved by itself: while one is on its way, the next would seem to be saved with it.
            key={item.id}
            address={address}
            isVideo={isVideo}
            onDraw={onDraw}
            onForward={onForward && (() => onForward(item))}
          />
        ) : null}
      </View>
    </View>
  );
}

const SHADE = 'rgba(0,0,0,0.5)';

/**
 * The header passes touches outside its own children to the photo below. Hiding by `display` keeps
 * the action bar mounted, and with it the state of a save that is under way.
 */
const styles = StyleSheet.create({
  viewer: { flex: 1, justifyContent: 'space-between' },
  backdrop: { backgroundColor: P.black, pointerEvents: 'none' },
  header: { height: 60, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
  close: { position: 'absolute', start: 12 },
  counter: {
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 14,
    fontFamily: fonts.PoppinsMedium,
    fontSize: 14,
    writingDirection: 'ltr',
    color: P.white,
    backgroundColor: SHADE,
  },
  footer: { backgroundColor: SHADE },
  caption: { paddingHorizontal: 16, paddingVertical: 12, fontSize: 15, color: P.white },
  hidden: { display: 'none' },
});

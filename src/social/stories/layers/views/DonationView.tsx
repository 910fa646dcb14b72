/*
 * Draws a donation sticker as a card with a heart, a title, a button and the address it leads to.
 * Only the button responds, through `onOpen`.
 */
import { usePack } from '@/i18n/usePack';
import { PAINT } from '@/social/stories/layers/canvas';
import type { LayerViewProps } from '@/social/stories/layers/StickerLive';
import { stickerStrings } from '@/social/stories/stickers/stickerStrings';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';

import { look } from './look';
import { StickerTap } from './StickerTap';

/**
 * The fallbacks use `||`, because a field can be an empty string as well as undefined.
 * `readSticker` gives '' for a missing domain, for instance, and the note then shows the full
 * `url`.
 */
export function DonationView({ layer, live }: LayerViewProps<'donation'>) {
  const strings = usePack(stickerStrings);
  return (
    <View style={look.card}>
      <View style={styles.badge}>
        <Icon name="heart" size={20} color={PAINT.white} />
      </View>
      <Text numberOfLines={2} style={look.question}>
        {layer.title || strings.seDonationDefault}
      </Text>
      <StickerTap onPress={live?.onOpen} style={[look.button, { backgroundColor: PAINT.yellow }]}>
        <Text numberOfLines={1} style={look.buttonText}>
          {(layer.label || strings.seDonate).toUpperCase()}
        </Text>
      </StickerTap>
      <Text numberOfLines={1} style={look.note}>
        {layer.domain || layer.url}
      </Text>
    </View>
  );
}

/**
 * The radius is half of the 40 side, which makes the badge a circle.
 */
const styles = StyleSheet.create({
  badge: {
    pointerEvents: 'none',
    width: 40,
    height: 40,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: PAINT.red,
  },
});

/*
 * Draws the add-yours sticker: a heading, the prompt, and a row with two buttons. One shows how
 * many members take part and opens them through `onShowAddYours`, the other joins through
 * `onAddYours`. Both handlers and the count come from `live`, so a still picture has the same
 * layout without them.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { PAINT } from '@/social/stories/layers/canvas';
import type { LayerViewProps } from '@/social/stories/layers/StickerLive';
import { stickerStrings } from '@/social/stories/stickers/stickerStrings';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

import { FAINT_INK, look } from './look';
import { StickerTap } from './StickerTap';

export function AddYoursView({ layer, live }: LayerViewProps<'addYours'>) {
  const strings = usePack(stickerStrings);
  // In the editor, or while no state is there, the count shows as 0.
  const count = live?.state?.participants ?? 0;
  // The first button holds just an icon and a number, so it is given the full phrase with the
  // count filled in as its label.
  return (
    <View style={look.card}>
      <View style={[styles.row, look.untouchable]}>
        <Icon name="camera" size={15} color={PAINT.red} />
        <Text style={styles.eyebrow}>{strings.seAddYours.toUpperCase()}</Text>
      </View>
      <Text style={look.question}>{layer.prompt}</Text>
      <View style={styles.row}>
        <StickerTap
          label={fill(strings.seParticipants, { count })}
          onPress={live?.onShowAddYours}
          style={[look.button, styles.people]}
        >
          <Icon name="users" size={16} color={PAINT.ink} />
          <Text style={look.buttonText}>{count}</Text>
        </StickerTap>
        <StickerTap onPress={live?.onAddYours} style={[look.button, styles.join]}>
          <Text numberOfLines={1} style={look.buttonText}>
            + {strings.seAddYoursBtn}
          </Text>
        </StickerTap>
      </View>
    </View>
  );
}

/**
 * With `box-none` the row itself takes no touches, but the buttons inside it still do. `flex: 1`
 * lets the join button fill the width that the count leaves.
 */
const styles = StyleSheet.create({
  row: {
    pointerEvents: 'box-none',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
  },
  eyebrow: { fontFamily: fonts.PoppinsBold, fontSize: 11, letterSpacing: 1.2, color: PAINT.red },
  people: { backgroundColor: FAINT_INK },
  join: { flex: 1, backgroundColor: PAINT.yellow },
});

/*
 * Shows payouts as cards side by side in a dialog that is one card wide. `page` is the state that
 * ties the parts together: the pager starts from it and reports a new one through `setPage`, and
 * the marks below are drawn from it, while the pager's `position` moves the row of cards. The
 * close button, the dialog itself and the drag down all get `onPressCancle`, and the parent
 * decides through `isVisible` whether the dialog goes.
 */
import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { FORWARD, usePager } from '@/ui/list/usePager';
import { Dialog } from '@/ui/overlays/Dialog';
import { useDragToClose } from '@/ui/overlays/useDragToClose';
import { AnimatedView, StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';
import { horizontalScale } from '@/ui/theme/scaling';

import { pageMarks } from './pageMarks';
import { PayoutProgressCard } from './PayoutProgressCard';
import type { PayoutProgressItem } from './PayoutProgressItem';
import { payoutStrings } from './payoutStrings';

/**
 * `popUpText` is one message that every card shows, and a missing `payoutList` counts as an empty
 * one.
 */
interface Props {
  isVisible: boolean;
  popUpText: string;
  payoutList?: readonly PayoutProgressItem[];
  onPressCancle: () => void;
}

/** The progress of payouts, a page for each. */
export function PaymentProcessingDialog({ isVisible, popUpText, payoutList = [], onPressCancle }: Props) {
  const strings = useStrings();
  const s = usePack(payoutStrings);
  // Goes back to 0 in `onHidden` and not on closing, so that the cards do not jump to the first
  // page while the dialog is still in view.
  const [page, setPage] = useState(0);
  const count = payoutList.length;
  // The dialog, each card and the step of the slide share this width. If one of them differed, a
  // page would come to rest beside the dialog's edge.
  const cardWidth = useWindowDimensions().width - horizontalScale(40);
  // With one payout or none there is no other page, so swiping is off.
  const { position, swipe } = usePager({ index: page, count, onSelect: setPage, enabled: count > 1 });
  // One unit of `position` is one card. With cards 360 wide, position 2 moves the row by 720, in
  // the direction that `FORWARD` gives.
  const slide = useAnimatedStyle(() => ({
    transform: [{ translateX: position.get() * cardWidth * FORWARD }],
  }));
  const dragDown = useDragToClose(useSharedValue(0), true, onPressCancle);

  return (
    <Dialog
      visible={isVisible}
      label={s.progress}
      onClose={onPressCancle}
      onHidden={() => setPage(0)}
      style={[styles.dialog, { width: cardWidth }]}
    >
      <IconButton
        icon="chevron-down"
        label={strings.close}
        onPress={() => onPressCancle()}
        style={styles.close}
      />
      <GestureDetector gesture={dragDown}>
        <View>
          <GestureDetector gesture={swipe}>
            <AnimatedView style={[styles.pages, { width: count * cardWidth }, slide]}>
              {payoutList.map((payout, index) => (
                <PayoutProgressCard key={index} payout={payout} message={popUpText} width={cardWidth} />
              ))}
            </AnimatedView>
          </GestureDetector>
        </View>
      </GestureDetector>
      <View aria-hidden style={styles.marks}>
        {pageMarks(count, page).map(({ lit, wide }, index) => (
          <View key={index} style={[styles.mark, wide && styles.wide, lit && styles.lit]} />
        ))}
      </View>
    </Dialog>
  );
}

/**
 * The row is as wide as all its cards together, so `overflow: 'hidden'` on the dialog is what
 * keeps the neighbours of the current card out of sight.
 */
const styles = StyleSheet.create({
  dialog: { gap: 0, padding: 0, overflow: 'hidden' },
  close: { alignSelf: 'flex-end' },
  pages: { flexDirection: 'row' },
  marks: { flexDirection: 'row', justifyContent: 'center', gap: 6, paddingVertical: 18 },
  mark: { width: 8, height: 8, borderRadius: 4, backgroundColor: P.line },
  wide: { width: 16 },
  lit: { backgroundColor: P.accent },
});

/*
 * Walks through the payout in two steps, a summary sheet and then a congratulations dialog. The
 * parent decides whether anything shows, through isVisible, and isConfirmed here decides which of
 * the two it is. Confirming swaps the sheet for the dialog without involving the parent.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Divider } from '@/ui/Divider';
import { Icon } from '@/ui/icons/Icon';
import { Avatar } from '@/ui/images/Avatar';
import { AppLogo } from '@/ui/marks/AppLogo';
import { Dialog } from '@/ui/overlays/Dialog';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { ButtonPair } from './ButtonPair';
import { fixedStrings } from './fixedStrings';

interface Props {
  isVisible: boolean;
  /**
   * Has to turn isVisible false, since nothing here can hide the sheet or dialog by itself. It
   * serves the Cancel button, the closing of either one and the way back to the manager.
   */
  onPressCancle: () => void;
}

/** Moves no money: it ends on a card that says so much, and the next opening starts over. */
export function PayoutSummaryModel({ isVisible, onPressCancle }: Props) {
  const fixed = usePack(fixedStrings);
  // Cleared in the dialog's onHidden, not on closing. By then isVisible is false, so neither step
  // shows; clearing it while isVisible still held would bring the sheet back. Cancelling from the
  // sheet needs no reset, as it is still false there.
  const [isConfirmed, setConfirmed] = useState(false);

  // Navigating doesn't change isVisible, so the parent is told to close first; otherwise the
  // dialog would still count as open.
  function backToManager() {
    onPressCancle();
    navigate(screens.AdsManager);
  }

  return (
    <>
      <Sheet visible={isVisible && !isConfirmed} title={fixed.payoutSummary} onClose={onPressCancle}>
        <View style={styles.content}>
          <View style={styles.transfer}>
            <View style={styles.party}>
              <Avatar size={56} />
              <Typography variant="caption">{fixed.myAccount}</Typography>
            </View>
            <Icon name="arrow-right" size={24} />
            <View style={styles.party}>
              <AppLogo size={56} />
              <Typography variant="caption">{fixed.official}</Typography>
            </View>
          </View>
          <Divider />
          <Typography center>{fixed.payoutAmount}</Typography>
          <Typography center variant="display">
            {fixed.activationPrice}
          </Typography>
          <ButtonPair
            back={{ title: fixed.cancel, onPress: onPressCancle }}
            next={{ title: fixed.confirm, onPress: () => setConfirmed(true) }}
          />
        </View>
      </Sheet>
      <Dialog
        visible={isVisible && isConfirmed}
        title={fixed.congratulations}
        onClose={onPressCancle}
        onHidden={() => setConfirmed(false)}
      >
        <View style={styles.content}>
          <Typography center variant="heading">
            {fixed.beenSet}
          </Typography>
          <Typography center variant="caption">
            {fixed.reviewTime}
          </Typography>
          <BrandButton title={fixed.backToManager} onPress={backToManager} />
        </View>
      </Dialog>
    </>
  );
}

const styles = StyleSheet.create({
  content: { gap: 14 },
  transfer: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around' },
  party: { alignItems: 'center', gap: 6 },
});

/*
 * Asks for how long the live location is to be shared, and hands the answer to the caller in
 * seconds. The choice is kept here until the sheet is hidden, and the caller does the sharing and
 * steers the sheet through `visible` and `busy`.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { BigButton } from '@/ui/buttons/BigButton';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { LIVE_DURATIONS } from './liveApi';
import { liveStrings } from './liveStrings';

/**
 * One hour. It has to be one of `LIVE_DURATIONS`, or no option would be ticked at first.
 */
const DEFAULT_SECONDS = 3600;

interface Props {
  visible: boolean;
  /**
   * While it is set, the sheet gets no `onClose`, and the cancel button and the options are
   * disabled, so the choice cannot change under a request that is on its way.
   */
  busy: boolean;
  onClose: () => void;
  onPick: (seconds: number) => void;
}

export function LiveDurationSheet({ visible, busy, onClose, onPick }: Props) {
  const { cancel } = useStrings();
  const strings = usePack(liveStrings);
  const [chosen, setChosen] = useState(DEFAULT_SECONDS);
  // The keys are the seconds in `LIVE_DURATIONS`: 900 / 60 is 15 minutes, and 28 800 / 3600 is 8
  // hours. A duration added there needs its label here too.
  const labels = { 900: strings.llv15m, 3600: strings.llv1h, 28_800: strings.llv8h };
  // The choice goes back to one hour only once the sheet is hidden, so the tick does not jump
  // while it closes, and the next opening does not begin with the last choice.
  return (
    <Sheet
      visible={visible}
      title={strings.llvShareLive}
      onClose={busy ? undefined : onClose}
      onHidden={() => setChosen(DEFAULT_SECONDS)}
      footer={
        <View style={styles.buttons}>
          <BigButton
            color={P.surface}
            textColor={P.ink}
            title={cancel}
            disabled={busy}
            onPress={onClose}
            style={styles.button}
          />
          <BigButton
            color={P.success}
            textColor={P.bg}
            title={strings.llvShareLive}
            loading={busy}
            onPress={() => onPick(chosen)}
            style={styles.button}
          />
        </View>
      }
    >
      <Typography color="mute">{strings.llvExplain}</Typography>
      <Typography color="mute" style={styles.more}>
        {strings.llvExplainAndroid}
      </Typography>
      <Typography variant="strong" style={styles.question}>
        {strings.llvChooseDuration}
      </Typography>
      {LIVE_DURATIONS.map((seconds) => (
        <Checkbox
          key={seconds}
          radio
          label={labels[seconds]}
          checked={seconds === chosen}
          disabled={busy}
          onChange={() => setChosen(seconds)}
        />
      ))}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  more: { marginTop: 8 },
  question: { marginTop: 16, marginBottom: 4 },
  // Side by side where both titles fit.
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  button: { flexGrow: 1, paddingHorizontal: 18 },
});

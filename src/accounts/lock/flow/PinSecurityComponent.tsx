/*
 * Draws the PIN step of a security flow: a title, the pad and, after too many misses, an alert. It
 * holds no state, since the digits come from the flow and each change goes back through
 * `onChange`.
 */
import { lockStrings } from '@/accounts/lock/lockStrings';
import { PinPad } from '@/accounts/lock/pad/PinPad';
import { sectionTag } from '@/config/buildSwitches';
import { usePack } from '@/i18n/usePack';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { PinSecurityStates, type SecurityFlowState } from './SecurityFlowState';

interface Props {
  state: SecurityFlowState;
  onChange: (digits: string) => void;
}

export function PinSecurityComponent({ state: { pinSecurityState, isFirstTime, digits }, onChange }: Props) {
  const strings = usePack(lockStrings);
  // Matters only where no PIN is stored: the first entry is titled `set_your_pin` and its
  // repetition `type_your_pin`. With a stored PIN the title is `enter_pin` at each step.
  const newPinTitle =
    pinSecurityState === PinSecurityStates.CONFIRM ? strings.type_your_pin : strings.set_your_pin;

  return (
    <View style={styles.column}>
      <View>
        <Typography variant="eyebrow" color="redText" center>
          {sectionTag('PIN')}
        </Typography>
        <Typography role="heading" variant="display" center>
          {isFirstTime ? newPinTitle : strings.enter_pin}
        </Typography>
      </View>
      <PinPad digits={digits} onChange={onChange} />
      {pinSecurityState === PinSecurityStates.MAX_ATTEMPTS && (
        <Typography role="alert" color="danger" center>
          {strings.security_pin_max_attempts}
        </Typography>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ column: { gap: 24 } });

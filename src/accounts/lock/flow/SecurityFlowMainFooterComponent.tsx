/*
 * Chooses the button labels for the current step of a security flow and passes the presses on.
 * What a press does is decided in `buttonActions` from the same state, so a label changed here
 * must still fit the branch taken there.
 */
import { lockStrings } from '@/accounts/lock/lockStrings';
import { LockActions } from '@/accounts/lock/pad/LockActions';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { StyleSheet } from '@/ui/primitives';

import { isBiometricOnlyLock, PinSecurityStates, type SecurityFlowState } from './SecurityFlowState';

const { INIT, VALIDATE, CONFIRM, FAIL, MAX_ATTEMPTS } = PinSecurityStates;

interface Props {
  state: SecurityFlowState;
  onPrimary: () => void;
  onSecondary: () => void;
}

export function SecurityFlowMainFooterComponent({ state, ...actions }: Props) {
  const strings = useStrings();
  const lock = usePack(lockStrings);

  // While the lock cannot be read, no entry can be confirmed, so recovery is offered at once. With
  // a readable PIN it appears only after too many misses.
  const wayOut = state.isLockUnreadable ? lock.forgot_my_pin : undefined;
  // A step without `secondary` names no second action. At CONFIRM a first-time PIN offers to
  // cancel, while a stored one offers `wayOut` or nothing.
  const labels = {
    [INIT]: { primary: lock.enable },
    [VALIDATE]: { primary: strings.next },
    [CONFIRM]: { primary: strings.confirm, secondary: state.isFirstTime ? strings.cancel : wayOut },
    [FAIL]: isBiometricOnlyLock(state)
      ? { primary: strings.retry, secondary: lock.forgot_my_pin }
      : { primary: lock.use_pin_instead },
    [MAX_ATTEMPTS]: { primary: strings.confirm, secondary: lock.forgot_my_pin },
  }[state.pinSecurityState];

  return (
    <LockActions {...labels} {...actions} unfilled={state.pinSecurityState === FAIL} style={styles.footer} />
  );
}

const styles = StyleSheet.create({ footer: { paddingHorizontal: 24, paddingBottom: 24 } });

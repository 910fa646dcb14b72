/*
 * Draws the three stages of the PIN page, choosing, repeating and entering it, around one pad. The
 * route's `type` picks the heading and the buttons, while `useEnablePin` holds the digits and
 * decides what the buttons do.
 */
import { lockStrings } from '@/accounts/lock/lockStrings';
import { LockActions } from '@/accounts/lock/pad/LockActions';
import { PinPad } from '@/accounts/lock/pad/PinPad';
import { sectionTag } from '@/config/buildSwitches';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { StyleSheet, View } from '@/ui/primitives';
import { AuthScaffold } from '@/ui/screen/AuthScaffold';
import { Typography } from '@/ui/text/Typography';

import { useEnablePin } from './useEnablePin';

/**
 * Looked up by the route's `type`, so the keys have to match its values. A route without one gets
 * the `validate` heading.
 */
const HEADINGS = {
  init: { headline: 'SET YOUR PIN', subhead: "Pick a 4-digit PIN. You'll use it to unlock the wallet." },
  confirm: { headline: 'RE-TYPE YOUR PIN', subhead: 'Type the same 4 digits again to lock it in.' },
  validate: { headline: 'ENTER YOUR PIN', subhead: 'Type your 4-digit PIN to continue.' },
};

export function EnablePinPage() {
  const strings = useStrings();
  const lock = usePack(lockStrings);
  const { type, biometryType, isVerifyFail } = useRouteParams(screens.EnablePin);
  // `onClearAll` empties the pad only while a PIN is being chosen. Otherwise it leaves for the
  // biometric page, which is why its button then carries the retry label.
  const { digits, isChoosing, onEnterPin, onClearAll, onActionRight } = useEnablePin();
  const retryLabel = biometryType === 'FaceID' ? lock.retry_faceID : lock.retry_touchID;
  // Not shown for `validate`, where the PIN is checked as soon as the fourth digit is in.
  const forwardLabel = type === 'init' ? strings.next : strings.confirm;

  return (
    <AuthScaffold tag={sectionTag('PIN')} {...HEADINGS[type ?? 'validate']} showBack={false} showMark={false}>
      <View style={styles.column}>
        {isVerifyFail && (
          <Typography role="alert" color="danger" center>
            {lock.title_pin_invalid}
          </Typography>
        )}
        <PinPad digits={digits} onChange={onEnterPin} />
        <LockActions
          secondary={isChoosing ? strings.cancel : retryLabel}
          primary={type === 'validate' ? undefined : forwardLabel}
          onSecondary={onClearAll}
          onPrimary={onActionRight}
        />
      </View>
    </AuthScaffold>
  );
}

const styles = StyleSheet.create({ column: { flexGrow: 1, justifyContent: 'space-around', gap: 20 } });

/*
 * Lays a full-size cover over its parent, with either a PIN field or a button that starts the
 * biometric prompt. `useUnlock` chooses between the two, holds the digits typed and is handed
 * `onUnlock`. The gate keeps no state of its own and never hides itself, so the parent has to stop
 * rendering it once `onUnlock` is called.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { Strings } from '@/i18n/mainStrings';
import { KeyboardAvoidingView } from '@/platform/keyboard';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Icon } from '@/ui/icons/Icon';
import { BrandField } from '@/ui/inputs/BrandField';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandBackButton } from '@/ui/screen/BrandBackButton';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { useUnlock } from './useUnlock';

/**
 * The field takes no more characters than this, so a longer PIN could not be typed in full.
 */
const MAX_PIN_LENGTH = 8;

interface Props {
  strings: Strings;
  onUnlock: () => void;
  /**
   * Without it no back button is drawn, and the gate offers no way out but unlocking.
   */
  onBack?: () => void;
}

/** Covers its parent until the member has proved who they are. */
export function ChatLockGate({ strings, onUnlock, onBack }: Props) {
  // The back button is positioned absolutely, so it must add the top inset itself: an inset of 47
  // puts it at 55.
  const insets = useSafeAreaInsets();
  // There is no confirm button for the PIN: `typePin` gets the field's whole text at each change,
  // and a wrong one is reported through `isWrong`.
  const { asksPin, digits, isWrong, askBiometrics, typePin } = useUnlock(strings.chatUnlockPrompt, onUnlock);

  return (
    <View style={[StyleSheet.absoluteFill, styles.gate]}>
      <KeyboardAvoidingView behavior="padding" style={styles.content}>
        <View style={styles.tile}>
          <Icon name="lock" size={34} color={P.onYellow} />
        </View>
        <Typography role="heading" variant="title" center>
          {strings.chatLockedTitle}
        </Typography>
        {asksPin ? (
          <>
            <Typography variant="eyebrow" center>
              {strings.chatEnterPin}
            </Typography>
            <BrandField
              autoFocus
              secureTextEntry
              keyboardType="number-pad"
              maxLength={MAX_PIN_LENGTH}
              accessibilityLabel={strings.chatEnterPin}
              value={digits}
              onChangeText={(text) => void typePin(text)}
              error={isWrong ? strings.chatWrongPin : undefined}
              containerStyle={styles.control}
              style={styles.pin}
            />
          </>
        ) : (
          <BrandButton title={strings.chatUnlock} onPress={() => askBiometrics()} style={styles.control} />
        )}
      </KeyboardAvoidingView>
      {onBack && <BrandBackButton onPress={onBack} style={[styles.back, { top: insets.top + 8 }]} />}
    </View>
  );
}

/**
 * `absoluteFill` only gives the gate its size; the background here is what hides the content
 * below. `start` puts the back button on the right in right-to-left layouts.
 */
const styles = StyleSheet.create({
  gate: { backgroundColor: P.bg },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
  tile: {
    width: 80,
    height: 80,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: P.yellow,
  },
  control: { width: 220 },
  pin: { fontSize: 22, letterSpacing: 8, textAlign: 'center' },
  back: { position: 'absolute', start: 16 },
});

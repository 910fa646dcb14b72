/*
 * Lets the member ask for a code at their current address and type it in. All state comes in
 * through the props, so the countdown, the sending and the typed code belong to the caller.
 */
import { usePack } from '@/i18n/usePack';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { credentialStrings } from './credentialStrings';
import { SentToNote } from './SentToNote';
import type { CurrentEmailCode } from './useCurrentEmailCode';

/**
 * An undefined sentTo means nothing was sent, and the code field stays away. An empty string still
 * opens the field but leaves out the note, as there is no address to show.
 */
export function CurrentEmailStep({
  code,
  typeCode,
  sentTo,
  secondsLeft,
  isSending,
  onSendCurrentCode,
}: CurrentEmailCode) {
  const strings = usePack(credentialStrings);
  // Shown only once the countdown is at zero; at 12 seconds the button reads the waiting text
  // followed by 12s and cannot be pressed.
  const sendCaption = sentTo === undefined ? strings.ceSendCode : strings.ceResendCode;

  return (
    <View style={styles.step}>
      <Typography role="heading" variant="heading">
        {strings.ceVerifyTitle}
      </Typography>
      <Typography color="mute">{strings.ceVerifyHint}</Typography>
      <BrandButton
        variant="secondary"
        title={secondsLeft > 0 ? `${strings.ceResendIn} ${secondsLeft}s` : sendCaption}
        disabled={isSending || secondsLeft > 0}
        onPress={onSendCurrentCode}
      />
      {sentTo ? <SentToNote label={strings.ceCodeSentTo} address={sentTo} /> : null}
      {sentTo !== undefined && (
        <BrandField
          placeholder={strings.ceCodePlaceholder}
          keyboardType="number-pad"
          autoComplete="one-time-code"
          value={code}
          onChangeText={typeCode}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ step: { gap: 10, marginTop: 4, marginBottom: 16 } });

/*
 * Drives the last step of a credential change: one button requests an OTP, and once it has been
 * sent an input and a confirm button appear. The parent owns both requests and tells through
 * sentTo how far things are. Only the typed OTP and the count of presses live here.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useDebounce } from '@/lib/useDebounce';
import type { Submit } from '@/lib/useSubmit';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandInput } from '@/ui/inputs/BrandInput';
import { StyleSheet, View } from '@/ui/primitives';

import { credentialStrings } from './credentialStrings';
import { SentToNote } from './SentToNote';

const DEBOUNCE_MS = 500;

interface Props {
  /** Where the OTP went, once it has. */
  sentTo: string | undefined;
  request: Submit<[]>;
  /**
   * Submitted with the OTP exactly as typed; nothing here checks or trims it.
   */
  confirm: Submit<[otp: string]>;
  confirmTitle: string;
}

function OtpEntry({ sentTo, confirm, confirmTitle }: Omit<Props, 'request'> & { sentTo: string }) {
  const strings = usePack(credentialStrings);
  const [otp, setOtp] = useState('');

  return (
    <>
      <SentToNote label={strings.otp_send_to} address={sentTo} />
      <BrandInput
        label={strings.otp_code}
        placeholder={strings.type_the_otp}
        autoCapitalize="none"
        autoComplete="one-time-code"
        value={otp}
        onChangeText={setOtp}
        style={styles.field}
      />
      <BrandButton title={confirmTitle} loading={confirm.busy} onPress={() => confirm.submit(otp)} />
    </>
  );
}

/** Asks for a one-time password and then takes it. What was typed goes when `sentTo` does. */
export function OtpStep({ sentTo, request, ...entry }: Props) {
  const strings = usePack(credentialStrings);
  const [presses, setPresses] = useState(0);
  // Compared with undefined, so an empty address counts as sent too. The check also narrows sentTo
  // to a string for the entry below.
  const isSent = sentTo !== undefined;
  // A press only raises the count, and each new count starts the wait again. Presses at 0, 200 and
  // 400 ms thus give one request at about 900 ms. Once the OTP is sent, nothing more is requested.
  useDebounce(() => !isSent && request.submit(), DEBOUNCE_MS, [presses]);

  return (
    <View style={styles.step}>
      <BrandButton
        title={isSent ? strings.OTP_sent : strings.send_OTP}
        disabled={isSent}
        loading={request.busy}
        onPress={() => setPresses(presses + 1)}
      />
      {isSent && <OtpEntry sentTo={sentTo} {...entry} />}
    </View>
  );
}

/**
 * The entry is a fragment, so its parts are direct children of the step and the gap of 16 spaces
 * them. The input's own bottom margin is zero so as not to add to that.
 */
const styles = StyleSheet.create({
  step: { gap: 16, marginTop: 8 },
  field: { marginBottom: 0 },
});

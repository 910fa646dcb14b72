/*
 * Takes the six-digit code and hands it to the claim flow, or asks the flow for another one. The
 * typed code is local to this step and is lost when the step unmounts; the flow does the sending
 * and tells through `busyStep` what is under way.
 */
import { useState } from 'react';

import { typedDigits } from '@/lib/amount';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { fonts } from '@/ui/theme/fonts';

import type { ClaimFlowState } from './useClaimFlow';

/**
 * Both the cut of the input and the enabling of the button use this length, so a full field is
 * also a code that can be sent.
 */
const CODE_LENGTH = 6;

/** Proves that the work address is the member's. */
export function ClaimCodeStep({ flow }: { flow: ClaimFlowState }) {
  const { claimTexts, busyStep } = flow;
  // Kept as text, since a number would drop leading zeros: "004217" must stay six characters.
  // Longer input is cut to its first six digits.
  const [code, setCode] = useState('');

  return (
    <>
      <Typography color="mute">{claimTexts.codeIntro}</Typography>
      <BrandField
        label={claimTexts.code}
        value={code}
        onChangeText={(text) => setCode(typedDigits(text).slice(0, CODE_LENGTH))}
        editable={!busyStep}
        inputMode="numeric"
        autoComplete="one-time-code"
        placeholder="000000"
        style={styles.code}
      />
      <BrandButton
        title={claimTexts.confirmCode}
        loading={busyStep === 'code'}
        disabled={code.length < CODE_LENGTH || busyStep !== undefined}
        onPress={() => flow.verify(code)}
      />
      <TextButton
        underlined
        title={claimTexts.resend}
        disabled={busyStep !== undefined}
        onPress={flow.resend}
      />
    </>
  );
}

/**
 * The wide spacing sets the digits apart, and the fixed height makes room for the large type.
 */
const styles = StyleSheet.create({
  code: { height: 64, fontFamily: fonts.Mono, fontSize: 30, letterSpacing: 8, textAlign: 'center' },
});

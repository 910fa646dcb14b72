/*
 * Offers the two ways on from a new wallet's phrase. The button to the quiz opens only after the
 * member has ticked that the words are written down, and the phrase travels along for the quiz to
 * check against. Skipping needs no tick but a second confirmation, and leads straight to the step
 * that also follows a passed quiz.
 */
import { useState } from 'react';

import { useStrings } from '@/i18n/useStrings';
import { ConsentRow } from '@/money/keys/views/ConsentRow';
import { replace } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { confirmAlert } from '@/platform/confirmAlert';
import { BrandPrimaryButton } from '@/ui/buttons/BrandPrimaryButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

/** The ways on from a new wallet's phrase: to the quiz, or past it. */
export function FirstBackupActions({ phrase }: { phrase: string }) {
  const strings = useStrings();
  const [isWrittenDown, setIsWrittenDown] = useState(false);

  // Declining leaves the member on the phrase. Going ahead does not mark the wallet as backed up,
  // which only the quiz's success does in this flow.
  async function skip() {
    const isSure = await confirmAlert({
      title: strings.wsecSkipTitle,
      message:
        "Without the backup phrase you can't recover your wallet if you lose your device. Are you sure you want to skip?",
      cancelText: 'Cancel',
      confirmText: 'Skip anyway',
      destructive: true,
    });
    if (isSure) replace(screens.walletOnboardingClaim);
  }

  return (
    <>
      <ConsentRow label={strings.wsecWroteDown} value={isWrittenDown} onValueChange={setIsWrittenDown} />
      <BrandPrimaryButton
        title="NEXT · VERIFY"
        disabled={!isWrittenDown}
        onPress={() => replace(screens.walletVerifyMnemonic, { mnemonic: phrase })}
      />
      <View style={styles.skip}>
        <Typography color="mute">{strings.wsecNotNow}</Typography>
        <TextButton title={strings.wsecSkipForNow} onPress={() => void skip()} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  skip: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 5,
    marginVertical: -8,
  },
});

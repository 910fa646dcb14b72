/*
 * Shows a private key for a limited time, with buttons to copy it or to hide it sooner. It keeps
 * no state of its own about being hidden: the countdown and the button both report to `onHide`.
 */
import { useStrings } from '@/i18n/useStrings';
import { BrandOutlineButton } from '@/ui/buttons/BrandOutlineButton';
import { BrandPrimaryButton } from '@/ui/buttons/BrandPrimaryButton';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { copySecret } from './copySecret';
import { useCountdown } from './useCountdown';

const SHOWN_FOR_SECONDS = 60;

/**
 * The parent has to stop rendering this in `onHide`, since the key stays on the screen for as long
 * as it is passed in.
 */
export function RevealedKey({ privateKey, onHide }: { privateKey: string; onHide: () => void }) {
  const strings = useStrings();
  // Starts from 60, and the label shows what is left.
  const secondsLeft = useCountdown(SHOWN_FOR_SECONDS, onHide);

  return (
    <>
      <View style={styles.box}>
        <Typography
          variant="eyebrow"
          color="yellow"
        >{`PRIVATE KEY · AUTO-HIDES IN ${secondsLeft}s`}</Typography>
        <Typography variant="mono" color="onInkBg" selectable>
          {privateKey}
        </Typography>
      </View>
      <View>
        <BrandPrimaryButton
          title={strings.wsecCopyClears10}
          onPress={() => void copySecret(privateKey, strings.wsecKeyCopied)}
        />
        <BrandOutlineButton title={strings.wsecHideNow} onPress={onHide} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  box: { gap: 8, padding: 16, borderRadius: 16, backgroundColor: P.inkBg },
});

/*
 * Previews the ad and its costs before payment, using fixed texts throughout. The parts list what
 * will be spent, what is due now and what is due during the campaign, then the target countries.
 * The edit button goes back to the form, and the pay button opens the payout summary over this
 * screen.
 */
import type { ReactNode } from 'react';

import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Typography } from '@/ui/text/Typography';

import { ButtonPair } from './ButtonPair';
import { fixedStrings } from './fixedStrings';
import { olderStrings } from './olderStrings';
import { PayoutSummaryModel } from './PayoutSummaryModel';
import { SampleBanner } from './SampleBanner';

export function MainAdvPreviewScreen() {
  const strings = usePack(olderStrings);
  const fixed = usePack(fixedStrings);
  // Owns whether the payout summary is showing. The summary stays mounted and is steered by
  // isVisible, so it is still there to reset its own step after its dialog has hidden.
  const payout = useSheet();
  // One element placed in two parts, the total spending and the payment due now, so both show the
  // same price.
  const activation = <Amount amount={fixed.activationPrice} label={strings.activation} />;

  return (
    <BrandScreen eyebrow={strings.ADSManager} title={strings.topscreen} contentStyle={styles.content}>
      <Typography>{fixed.previewTitle}</Typography>
      <SampleBanner />
      <Typography variant="caption" style={styles.redirect}>
        {fixed.redirect}
      </Typography>
      <Part title={fixed.willSpend}>
        {activation}
        <Amount amount={fixed.perView} label={strings.CPV} />
      </Part>
      <Part title={fixed.payNow}>{activation}</Part>
      <Part title={fixed.payDuring}>
        <Amount amount={fixed.view} label={strings.CPV} />
        <Typography variant="caption">{fixed.deducted}</Typography>
        <Typography variant="caption">{fixed.considering}</Typography>
      </Part>
      <Part title={fixed.yourTarget}>
        <Typography>{fixed.countries}</Typography>
      </Part>
      <ButtonPair
        back={{ title: fixed.edit, onPress: () => navigate(screens.AdvCustomiseScreen) }}
        next={{ title: fixed.pay, onPress: payout.open }}
      />
      <PayoutSummaryModel isVisible={payout.visible} onPressCancle={payout.close} />
    </BrandScreen>
  );
}

/**
 * A titled block; the heading role lets a screen reader announce the title as a heading.
 */
const Part = ({ title, children }: { title: string; children: ReactNode }) => (
  <View>
    <Typography role="heading" variant="strong">
      {title}
    </Typography>
    {children}
  </View>
);

/**
 * The amount is a ready-made text with its currency, so nothing is calculated or formatted here.
 * The outer Typography keeps it on one line of text with its label.
 */
const Amount = ({ amount, label }: { amount: string; label: string }) => (
  <Typography>
    <Typography variant="strong">{amount}</Typography>
    {` ${label}`}
  </Typography>
);

const styles = StyleSheet.create({
  content: { gap: 14 },
  redirect: { alignSelf: 'flex-end' },
});

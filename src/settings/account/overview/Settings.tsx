/*
 * Puts the settings sections on one screen, in display order, and ends with a line of text made of
 * a label and the beta watermark. The sections take no props: each one fetches its own strings and
 * state, so they can be moved or removed here without touching the others. Only the title and the
 * closing line are made in this component.
 */
import { useBetaWatermark } from '@/config/betaWatermark';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { settingsStrings } from '@/settings/account/settingsStrings';
import { StyleSheet, Text } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { brand } from '@/ui/theme/brand';

import { AppearanceSection } from './AppearanceSection';
import { GeneralSection } from './GeneralSection';
import { MarketSection } from './MarketSection';
import { PrivacySection } from './PrivacySection';
import { SocialSection } from './SocialSection';

export function Settings() {
  const common = useStrings();
  const strings = usePack(settingsStrings);
  const watermark = useBetaWatermark();

  return (
    <BrandScreen title={common.settings} contentStyle={styles.content}>
      <AppearanceSection />
      <GeneralSection />
      <SocialSection />
      <PrivacySection />
      <MarketSection />
      <Text style={[brand.hint, styles.watermark]}>{strings.betaTester + watermark}</Text>
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 0 },
  watermark: { marginTop: 24, textAlign: 'center' },
});

/*
 * Presents the top-of-home ad box: a sample banner, its characteristics, and buttons back to the
 * manager or on to the customising form. It has no state; the texts come from the pack.
 */
import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Typography } from '@/ui/text/Typography';

import { ButtonPair } from './ButtonPair';
import { olderStrings } from './olderStrings';
import { SampleBanner } from './SampleBanner';

/** What the box at the top of the home page offers. */
export function MainAdvBoxScreen() {
  const strings = usePack(olderStrings);
  // The second text marks its line breaks with {/n}, and replaceAll turns each mark into a real
  // one: a{/n}b shows on two lines.
  return (
    <BrandScreen eyebrow={strings.ADSManager} title={strings.topscreen} contentStyle={{ gap: 14 }}>
      <Typography variant="strong">{strings.Preview}</Typography>
      <SampleBanner />
      <Typography role="heading" variant="heading">
        {strings.characteristics}
      </Typography>
      <Typography>{strings.advtxt}</Typography>
      <Typography>{strings.advtxt2.replaceAll('{/n}', '\n')}</Typography>
      <ButtonPair
        back={{ title: strings.BacktoManager, onPress: () => navigate(screens.AdsManager) }}
        next={{ title: strings.Selectcustomize, onPress: () => navigate(screens.AdvCustomiseScreen) }}
      />
    </BrandScreen>
  );
}

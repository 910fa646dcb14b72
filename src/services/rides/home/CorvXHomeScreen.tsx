/*
 * Frames the ride home with a title and a button to the member's rides, and shows either the ride
 * form or an empty state below. The button does not depend on the switch, so the list can be
 * opened from here in both cases.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { corvXStrings } from '@/services/rides/corvXStrings';
import { useCorvXEnabled } from '@/services/switcher/serviceSwitches';
import { IconButton } from '@/ui/buttons/IconButton';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';

import { CorvXHomeBody } from './CorvXHomeBody';

export function CorvXHomeScreen() {
  const strings = usePack(corvXStrings);
  // While this is false `CorvXHomeBody` is not mounted, so none of its loads start.
  const isOn = useCorvXEnabled();
  const { bottom } = useSafeAreaInsets();
  // `scroll={false}` since the body brings its own scroll view, with a footer that stays below it
  // and takes the bottom inset.
  return (
    <BrandScreen
      eyebrow={strings.tagline}
      title="CorvX"
      right={
        <IconButton icon="file-text" label={strings.myRides} onPress={() => navigate(screens.corvXRides)} />
      }
      scroll={false}
    >
      {isOn ? (
        <CorvXHomeBody bottomInset={bottom} />
      ) : (
        <EmptyState icon="slash" title={strings.notAvailable} />
      )}
    </BrandScreen>
  );
}

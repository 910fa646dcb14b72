/*
 * Shows the vCVQ balance as a header pill that opens the task ladder. The balance is loaded only
 * while both feature switches are on, and nothing is drawn until it is known.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { isCryptoRewardsEnabled, isNetworkV3Enabled } from '@/config/buildSwitches';
import { formatVcvq } from '@/core/format/money/money';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useLoadWhile } from '@/lib/useLoadWhile';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { getV3Vcvq } from '@/rewards/client/getV3Vcvq';
import { HeaderPill } from '@/rewards/HeaderPill';
import { rewardStrings } from '@/rewards/rewardStrings';

interface Props {
  /** Reads again each time the hosting screen comes into focus. */
  listenFocus?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function VcvqHeaderCounter({ listenFocus, style }: Props) {
  const strings = usePack(rewardStrings);
  const isWatched = useIsWatched();
  const isOn = isNetworkV3Enabled() && isCryptoRewardsEnabled();
  // Without listenFocus the part in brackets is always true and focus has no say. With it, the
  // load is on only while the screen is watched.
  const balance = useLoadWhile(isOn && (isWatched || !listenFocus), getV3Vcvq)?.balance;
  // Only undefined hides the pill; a balance of 0 is shown.
  if (balance === undefined) return null;

  const amount = formatVcvq(balance);
  return (
    <HeaderPill
      look="yellow"
      text={`${amount} vCVQ`}
      label={fill(strings.counterLabel, { amount })}
      onPress={() => navigate(screens.onboardingLadder)}
      style={style}
    />
  );
}

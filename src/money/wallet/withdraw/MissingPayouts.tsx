/*
 * Takes the place of withdrawals that a history could not show: a skeleton row while they load,
 * nothing once they are there, and a notice with a retry if loading failed.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { activityStrings } from '@/money/wallet/history/activityStrings';
import { TextButton } from '@/ui/buttons/TextButton';
import { Notice } from '@/ui/states/Notice';
import { SkeletonRows } from '@/ui/states/SkeletonRows';

import type { Payouts } from './usePayouts';

interface Props extends Pick<Payouts, 'load'> {
  style?: StyleProp<ViewStyle>;
}

/** Says that a history may lack withdrawals. Whoever misses theirs would ask for it again. */
export function MissingPayouts({ load, style }: Props) {
  const { withdrawalsFailed } = usePack(activityStrings);
  const { swapRetry } = useStrings();
  // Tested before the error, so that a retry shows the skeleton row even if `load` still holds the
  // earlier failure.
  if (load.status === 'loading') return <SkeletonRows count={1} style={style} />;
  if (load.error === undefined) return null;
  return (
    <Notice tone="danger" message={withdrawalsFailed} style={style}>
      <TextButton title={swapRetry} onPress={() => void load.reload()} />
    </Notice>
  );
}

/*
 * Shows the wallet's title over a notice that it isn't available. It loads nothing and offers no
 * action.
 */
import { useStrings } from '@/i18n/useStrings';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';

/** @provisional Shows no balance yet. */
export function OfflineWalletScreen() {
  const strings = useStrings();
  return (
    <BrandScreen title={strings.wallet} scroll={false}>
      <EmptyState icon="clock" title={strings.notAvailableBody} />
    </BrandScreen>
  );
}

import { useStrings } from '@/i18n/useStrings';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';

/** What a route shows while no topic gives it a screen. */
export function NotAvailableScreen() {
  const strings = useStrings();

  return (
    <BrandScreen title={strings.notAvailableTitle} scroll={false}>
      <EmptyState icon="clock" title={strings.notAvailableBody} />
    </BrandScreen>
  );
}

/*
 * Shows a titled notice in place of a screen, with a way back unless the route is a tab.
 */
import { useRoute } from '@react-navigation/native';

import { useStrings } from '@/i18n/useStrings';
import { parentsOf } from '@/navigation/routeLayout';
import { screens } from '@/navigation/screens';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';

/** What a route shows while no topic gives it a screen. */
export function NotAvailableScreen() {
  const strings = useStrings();
  // Decided by the route's parents, so the same component serves tabs and stacked screens without
  // a prop.
  const isTab = parentsOf(useRoute().name).includes(screens.bottomTab);

  return (
    <BrandScreen title={strings.notAvailableTitle} scroll={false} showBack={!isTab}>
      <EmptyState icon="clock" title={strings.notAvailableBody} />
    </BrandScreen>
  );
}

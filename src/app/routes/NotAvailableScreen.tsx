import { useRoute } from '@react-navigation/native';

import { enterBuyerMode } from '@/core/store/switchSide';
import { useIsSeller } from '@/core/store/useIsSeller';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { parentsOf } from '@/navigation/routeLayout';
import { screens } from '@/navigation/screens';
import { menuStrings } from '@/settings/menu/menuStrings';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';

/** What a route shows while no topic gives it a screen. On a seller's tab it leads back to the buyer's. */
export function NotAvailableScreen() {
  const strings = useStrings();
  const menu = usePack(menuStrings);
  const isSeller = useIsSeller();
  const isTab = parentsOf(useRoute().name).includes(screens.bottomTab);

  return (
    <BrandScreen title={strings.notAvailableTitle} scroll={false} showBack={!isTab}>
      <EmptyState
        icon="clock"
        title={strings.notAvailableBody}
        action={isTab && isSeller ? { label: menu.buyerMode, onPress: enterBuyerMode } : undefined}
      />
    </BrandScreen>
  );
}

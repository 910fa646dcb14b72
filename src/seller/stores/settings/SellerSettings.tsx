/*
 * Shows the seller's settings as a menu in two sections, one for reviews and one for the store.
 * The rows only lead to other screens; nothing is loaded or changed here.
 */
import { usePack } from '@/i18n/usePack';
import { extraScreens } from '@/navigation/extraScreens';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BrandRow } from '@/ui/rows/BrandRow';
import { BrandSection } from '@/ui/rows/BrandSection';
import { BrandScreen } from '@/ui/screen/BrandScreen';

import { sellerSettingsStrings } from './sellerSettingsStrings';

/**
 * The stores screen sits inside the seller's own stack, so its row names the stack first and the
 * screen within it, while the other rows name their screen directly. The row for users'
 * permissions is locked and has no `onPress`.
 */
export function SellerSettings() {
  const strings = usePack(sellerSettingsStrings);
  return (
    <BrandScreen eyebrow="Zibbo" title={strings.sellerSettings}>
      <BrandSection title={strings.reviewstxt}>
        <BrandRow icon="star" label={strings.reviewstxt} onPress={() => navigate(screens.reviews)} />
      </BrandSection>
      <BrandSection title={strings.ssStoreSection}>
        <BrandRow
          icon="shopping-bag"
          label={strings.stores}
          onPress={() => navigate(extraScreens.sellerHome, { screen: screens.stores })}
        />
        <BrandRow
          icon="truck"
          label={strings.ShippingDelivery}
          onPress={() => navigate(screens.ShippingDetail)}
        />
        <BrandRow
          icon="bell"
          label={strings.notificationP}
          onPress={() => navigate(screens.NotificationPreferences)}
        />
        <BrandRow locked icon="user-plus" label={strings.usersPerm} />
      </BrandSection>
    </BrandScreen>
  );
}

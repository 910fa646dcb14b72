/*
 * Puts the top tabs above the service tabs and hands the shop to the latter as a ready element.
 * The view state lives here, so that the top tabs can reset what the shop shows.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ZibboTopTabs } from '@/market/home/header/ZibboTopTabs';
import { chooseService } from '@/navigation/chosenService';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { ServiceTabs } from '@/services/embed/ServiceTabs';
import { View } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';

import { Shop } from './Shop';
import { useHomeView } from './useHomeView';

/** The marketplace home: the shop, with the local services beside it. */
export function ZibboPage() {
  const insets = useSafeAreaInsets();
  const opening = useRouteParams(screens.zibboHome);
  const view = useHomeView(opening);

  // Both steps are needed: the first records the shop as the chosen service, the second clears any
  // category, search text or sale view left in it.
  function showShop() {
    chooseService('zibbo');
    view.showAll();
  }

  return (
    <View style={[brand.screen, { paddingTop: insets.top }]}>
      <ZibboTopTabs onShop={showShop} onSearch={() => navigate(screens.ZibboSearchScreen)} />
      <ServiceTabs shop={<Shop view={view} day={opening.day} />} />
    </View>
  );
}

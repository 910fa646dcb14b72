/*
 * Lays out the first screen of seller mode as one scroll of sections, with an add button and a
 * loader drawn over it. The page loads the stores itself and hands them to the store section;
 * their number also decides whether the "view all" links appear and where adding a product leads.
 * The figures take another path: `useHomeLoads` puts them into the app store, the analytics
 * section reads them there, and the page receives just a loading flag. The product section loads
 * its own list.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { enterBuyerMode } from '@/core/store/switchSide';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useOnReturn } from '@/lib/useOnReturn';
import { useSellerStores } from '@/market/store/useSellerStores';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { MarketHomepage } from '@/seller/embed/MarketHomepage';
import { SellerSectionHeader } from '@/seller/kit/SellerSectionHeader';
import { TeamStoresSection } from '@/seller/team/TeamStoresSection';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { InTurn } from '@/ui/layout/InTurn';
import { useBottomTabBarClearance } from '@/ui/layout/useBottomTabBarClearance';
import { ScrollView, StyleSheet, Text, View } from '@/ui/primitives';
import { CustomLoader } from '@/ui/states/CustomLoader';
import { Loaded } from '@/ui/states/Loaded';
import { LoadingState } from '@/ui/states/LoadingState';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { AnalyticsSection } from './AnalyticsSection';
import { ProductSection } from './ProductSection';
import { sellerHomeStrings } from './sellerHomeStrings';
import { StoreSection } from './StoreSection';
import { useHomeLoads } from './useHomeLoads';

/**
 * The switch and its label may shrink, so a long translation gives way to the two icon buttons
 * instead of pushing them off the row.
 */
function TopBar() {
  const strings = usePack(sellerHomeStrings);
  return (
    <View style={styles.topBar}>
      <Touchable accessibilityLabel="Buyer mode" onPress={enterBuyerMode} style={styles.switch}>
        <Icon name="repeat" size={16} color={P.onYellow} />
        <Text style={styles.switchLabel}>{strings.buyerMode}</Text>
      </Touchable>
      <View style={styles.actions}>
        <IconButton
          icon="corner-up-left"
          label={strings.refundRequests}
          onPress={() => navigate(screens.requestedRefund)}
        />
        <IconButton
          icon="settings"
          label={strings.sellerSettings}
          onPress={() => navigate(screens.sellerSettings)}
        />
      </View>
    </View>
  );
}

/** The first screen of seller mode. */
export function HomePage() {
  const insets = useSafeAreaInsets();
  const clearance = useBottomTabBarClearance();
  const { viewAll } = useStrings();
  const strings = usePack(sellerHomeStrings);
  const stores = useSellerStores();
  // The cards and the add button lead to a screen where stores are changed, so the list is read
  // again when the seller comes back.
  useOnReturn(useIsWatched(), stores.reload);
  // This call also starts the loads, so a second one on the page would ask for everything twice.
  // The flag covers the first, delayed load of the figures; refreshes on a return, on a regained
  // line or in a new month leave it false and the loader hidden.
  const isLoading = useHomeLoads();
  // False both for an empty list and for one that has not been read. `lacksStore` below is
  // stricter: it compares the length with 0, so with `data` undefined it is false too, and the
  // seller is not sent to create a store merely because the list is missing.
  const hasStore = Boolean(stores.data?.length);

  // The button and the loader come after the ScrollView and so lie above it. The button stays in
  // place while the page scrolls, and the extra 72 below the content helps the last section to
  // scroll clear of it.
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={{ paddingTop: insets.top, paddingBottom: clearance + 72 }}>
        <TopBar />
        <SellerSectionHeader
          title={strings.store}
          viewAllLabel={viewAll}
          onPressViewAll={hasStore ? () => navigate(screens.stores) : undefined}
        />
        <InTurn skeleton={<LoadingState />}>
          <Loaded source={stores}>{(data) => <StoreSection strings={strings} data={data} />}</Loaded>
          <TeamStoresSection />
          <SellerSectionHeader
            title={strings.product}
            viewAllLabel={viewAll}
            onPressViewAll={hasStore ? () => navigate(screens.product) : undefined}
          />
          <ProductSection strings={strings} lacksStore={stores.data?.length === 0} />
          <SellerSectionHeader title={strings.sales} />
          <AnalyticsSection strings={strings} />
          <MarketHomepage brand />
        </InTurn>
      </ScrollView>
      <Touchable
        accessibilityLabel={strings.addStore}
        onPress={() => navigate(screens.addstore)}
        style={[styles.add, { bottom: insets.bottom + 86 }]}
      >
        <Icon name="plus" size={28} color={P.onRed} />
      </Touchable>
      {isLoading && <CustomLoader />}
    </View>
  );
}

/**
 * `end` instead of `right` moves the add button to the other side in right-to-left languages. Its
 * radius of 28 is half of 56, which makes it a circle.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: P.bg },
  topBar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 20,
    paddingVertical: 8,
  },
  switch: {
    flexShrink: 1,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 4,
    borderRadius: 999,
    backgroundColor: P.yellow,
  },
  switchLabel: {
    flexShrink: 1,
    fontFamily: fonts.Mono,
    fontSize: 12,
    letterSpacing: 1,
    textTransform: 'uppercase',
    color: P.onYellow,
  },
  actions: { flexDirection: 'row', gap: 4 },
  add: {
    position: 'absolute',
    end: 18,
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
    backgroundColor: P.red,
  },
});

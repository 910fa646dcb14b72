/*
 * Shows a sideways scrolling strip of the stores in whose teams the user works, with shortcuts
 * into each. `TeamStoresSection` loads the stores and gives each record to a `TeamStoreCard`,
 * which chooses its label and shortcuts by the user's role there. The store's id is what each
 * shortcut hands to the screen it opens.
 */
import { usePack } from '@/i18n/usePack';
import { useLoadWhile } from '@/lib/useLoadWhile';
import { navigate } from '@/navigation/navigate';
import { openStore } from '@/navigation/openStore';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { brand } from '@/seller/kit/brand';
import { SellerSectionHeader } from '@/seller/kit/SellerSectionHeader';
import { Chip } from '@/ui/buttons/Chip';
import { Touchable } from '@/ui/buttons/Touchable';
import { UIImage } from '@/ui/images/UIImage';
import { ScrollView, StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { StoreTeam } from './StoreTeam';
import type { TeamStore } from './teamRecords';
import { teamStoresStrings } from './teamStoresStrings';
import { teamTexts } from './teamTexts';

/**
 * The picture, name and role share one touch area that opens the store. The chips stand outside
 * it, so pressing one of them does not open the store as well.
 */
function TeamStoreCard({ store: { storeId, name, avatar, role } }: { store: TeamStore }) {
  const { team } = usePack(teamTexts);
  const strings = usePack(teamStoresStrings);
  // Any role other than MANAGER is labelled as a seller. A manager gets three chips, a seller two,
  // without the one for adding a product.
  const isManager = role === 'MANAGER';

  return (
    <View style={[brand.itemCard, styles.card]}>
      <Touchable onPress={() => openStore(storeId)}>
        <UIImage
          source={{ uri: avatar }}
          hideImageDefault
          styleEmptyImage={[styles.picture, styles.noPicture]}
          style={styles.picture}
        />
        <Text numberOfLines={1} style={brand.itemTitle}>
          {name}
        </Text>
        <Text numberOfLines={1} style={[brand.itemMeta, styles.role]}>
          {isManager ? strings.teamRoleManager : strings.teamRoleSeller}
        </Text>
      </Touchable>
      <View style={styles.actions}>
        {isManager && (
          <Chip
            icon="plus"
            label={strings.addpro}
            onPress={() => navigate(screens.addproducts, { teamStoreId: storeId })}
          />
        )}
        <Chip icon="users" label={team} onPress={() => navigate(screens.storeTeam, { storeId })} />
        <Chip
          icon="bar-chart-2"
          label={strings.teamSales}
          onPress={() => navigate(screens.storeSales, { storeId })}
        />
      </View>
    </View>
  );
}

/** The stores in which the member works for others. Nothing while there are none. */
export function TeamStoresSection() {
  const strings = usePack(teamStoresStrings);
  // `StoreTeam.mine` is passed as it is and not wrapped in an arrow function, so the hook gets the
  // same function at every render.
  const stores = useLoadWhile(useIsWatched(), StoreTeam.mine);
  // Catches both undefined, when there is no answer to show, and an empty list, so the heading
  // never stands above an empty strip. It comes after the hooks, which have to run at every
  // render.
  if (!stores?.length) return null;

  return (
    <>
      <SellerSectionHeader title={strings.teamStoresTitle} />
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
        {stores.map((store) => (
          <TeamStoreCard key={store.storeId} store={store} />
        ))}
      </ScrollView>
    </>
  );
}

/**
 * `card` has a set width because a horizontal scroll view gives its children none to fill; the
 * chips wrap within those 230. `noPicture` adds only a colour to `picture`, so a store without an
 * image keeps the same layout.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, paddingHorizontal: 20, paddingVertical: 6 },
  card: { width: 230 },
  picture: { height: 96, marginBottom: 10, borderRadius: 12 },
  noPicture: { backgroundColor: P.yellow },
  role: { color: P.redText },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginTop: 10 },
});

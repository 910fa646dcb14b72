/*
 * Draws the controls over a seller's product list: the product counter, the choice of store, the
 * buttons for filtering and sorting, and shortcuts to a quick listing and the inventory. The
 * parent owns the chosen store and the state of both sheets, so taps there are passed up through
 * callbacks. Only the two shortcuts act on their own, by navigating.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { CustomDropdown } from '@/market/catalogue/controls/CustomDropdown';
import { useSellerStores } from '@/market/store/useSellerStores';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { SellerProductCounter } from '@/seller/gate/SellerProductCounter';
import { storeChoices } from '@/seller/kit/storeChoices';
import { Chip } from '@/ui/buttons/Chip';
import { IconButton } from '@/ui/buttons/IconButton';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { productListStrings } from './productListStrings';

interface Props {
  /**
   * The value of the dropdown's chosen option, handed back by `onStore` in the same form.
   */
  storeId: string;
  onStore: (storeId: string) => void;
  /**
   * Only lights up the button; which filters are set stays with the parent, and the same goes for
   * `hasSorts`.
   */
  hasFilters: boolean;
  hasSorts: boolean;
  onFilter: () => void;
  onSort: () => void;
}

/** What stands above the seller's products and scrolls with them. */
export function ListControls({ storeId, onStore, hasFilters, hasSorts, onFilter, onSort }: Props) {
  const { allStoresOption, filter } = useStrings();
  const strings = usePack(productListStrings);
  // Until the stores have loaded, the empty array lets the dropdown be built from the option for
  // all stores.
  const { data: stores = [] } = useSellerStores();

  return (
    <View style={styles.controls}>
      <SellerProductCounter />
      <View style={styles.row}>
        <View style={styles.store}>
          <CustomDropdown
            brand
            options={storeChoices(allStoresOption, stores)}
            value={storeId}
            onSelect={({ value }) => onStore(value)}
          />
        </View>
        <View style={styles.tools}>
          <IconButton
            icon="sliders"
            label={filter}
            selected={hasFilters}
            onPress={onFilter}
            style={[styles.tool, hasFilters && styles.active]}
          />
          <IconButton
            icon={{ type: 'MaterialCommunityIcons', name: 'sort' }}
            label={strings.sortBy}
            selected={hasSorts}
            onPress={onSort}
            style={[styles.tool, hasSorts && styles.active]}
          />
        </View>
      </View>
      <View style={styles.row}>
        <Chip icon="zap" label={strings.quickListing} onPress={() => navigate(screens.createListing)} />
        <Chip icon="package" label={strings.inventory} onPress={() => navigate(screens.inventory)} />
      </View>
    </View>
  );
}

/**
 * The store asks for 190 and takes what is left over. In a parent 360 wide, the margins leave 320,
 * so after 190 and the gap of 10 the tools have 120 before they wrap.
 */
const styles = StyleSheet.create({
  controls: { gap: 12, marginBottom: 14 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10, marginHorizontal: 20 },
  // Where the name of a store has no room beside the tools, they go below.
  store: { flexGrow: 1, flexShrink: 1, flexBasis: 190 },
  tools: { flexDirection: 'row', gap: 10 },
  tool: { borderRadius: 12, backgroundColor: P.surface },
  active: { backgroundColor: P.yellowSoft },
});

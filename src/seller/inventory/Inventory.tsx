import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { CustomDropdown } from '@/market/catalogue/controls/CustomDropdown';
import { goBack } from '@/navigation/navigate';
import { SearchFilter2 } from '@/seller/customers/SearchFilter2';
import { NarrowedList } from '@/seller/kit/NarrowedList';
import { sb } from '@/seller/kit/sb';
import { SellerScreen } from '@/seller/kit/SellerScreen';
import { sellerStrings } from '@/seller/kit/sellerStrings';
import { useSheet } from '@/ui/overlays/useSheet';
import { View } from '@/ui/primitives';

import { InventoryFilterModel } from './InventoryFilterModel';
import type { InventoryItem } from './InventoryItem';
import { ALL_STORES, narrowInventory, storeOptions } from './inventoryRules';
import { inventoryStrings } from './inventoryStrings';
import { InvetoryModel } from './InvetoryModel';
import { ProductCard } from './ProductCard';
import { useInventory } from './useInventory';

export function Inventory() {
  const { allStoresOption } = useStrings();
  const { sellerMode } = usePack(sellerStrings);
  const strings = usePack(inventoryStrings);
  const { source, sortBy, saveSorts, startOver } = useInventory();
  const [store, setStore] = useState<string | number>(ALL_STORES);
  const [search, setSearch] = useState('');
  const [picked, setPicked] = useState<InventoryItem>();
  const sorting = useSheet();
  const adjusting = useSheet();
  const adjusted = source.items.find(({ id }) => id === picked?.id) ?? picked;

  return (
    <SellerScreen eyebrow={sellerMode} title={strings.inventory} onBack={goBack}>
      <View style={sb.gutter}>
        <CustomDropdown
          brand
          options={storeOptions(source.items, allStoresOption)}
          onSelect={({ value }) => setStore(value)}
        />
      </View>
      <SearchFilter2 searchText={search} onChangeText={setSearch} onPressFilter={sorting.open} />
      <NarrowedList
        source={source}
        items={narrowInventory(source.items, store, search)}
        isNarrowed={store !== ALL_STORES || search.trim() !== ''}
        emptyIcon="package"
        emptyTitle={strings.noItems}
        renderItem={({ item }) => (
          <ProductCard
            item={item}
            onUpdate={() => {
              setPicked(item);
              adjusting.open();
              // Buyers may have been here since the list was loaded.
              void source.reload();
            }}
          />
        )}
      />
      <InventoryFilterModel
        isVisible={sorting.visible}
        onPressCancle={sorting.close}
        onSortByQuantity={sortBy('quantity')}
        onSortByPublicaton={sortBy('publication')}
        onSortByProduct={sortBy('product')}
        onSaveFilter={() => {
          saveSorts();
          sorting.close();
        }}
        onReset={startOver}
      />
      {adjusted && (
        <InvetoryModel
          isVisible={adjusting.visible}
          onPressCancel={adjusting.close}
          item={adjusted}
          onInventoryUpdate={() => void source.reload()}
        />
      )}
    </SellerScreen>
  );
}

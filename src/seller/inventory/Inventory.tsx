/*
 * Shows the seller's stock as a list that can be sorted, narrowed and adjusted. Sorts go to the
 * server through `useInventory`, while store and search text only narrow the rows already loaded.
 * Pressing a row's button opens the adjusting sheet of that product and reloads the list, and the
 * reloaded item is passed on to the sheet. A sheet stays mounted after it is closed, because it
 * remembers a try whose outcome is unknown.
 */
import { uniqBy } from 'es-toolkit';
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
  // Choosing a store sends no request; `ALL_STORES` lets every row through.
  const [store, setStore] = useState<string | number>(ALL_STORES);
  const [search, setSearch] = useState('');
  // Each has a sheet of its own, so that one can be adjusted while another is on its way.
  const [opened, setOpened] = useState<readonly InventoryItem[]>([]);
  // The one sheet that is visible, if any. A sheet clears this only while it still holds its own
  // id, so a slow adjustment of 514 that ends while 501 is open does not close the sheet of 501.
  const [adjustedId, setAdjustedId] = useState<string>();
  // Passed to each card, which reads its product again when the number changes. The number itself
  // has no meaning.
  const [refreshCount, setRefreshCount] = useState(0);
  const sorting = useSheet();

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
        onRefresh={() => setRefreshCount((count) => count + 1)}
        renderItem={({ item }) => (
          <ProductCard
            item={item}
            refreshCount={refreshCount}
            onUpdate={() => {
              // A product that was opened before keeps its first entry, and so its place and its
              // mounted sheet. The entry may be out of date; it is drawn only where the loaded
              // list no longer holds the product.
              setOpened((now) => uniqBy([...now, item], ({ id }) => id));
              setAdjustedId(item.id);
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
          // The sorts were already set as they were picked; this makes the list load with them.
          saveSorts();
          sorting.close();
        }}
        onReset={startOver}
      />
      {opened.map((item) => (
        <InvetoryModel
          key={item.id}
          isVisible={item.id === adjustedId}
          onPressCancel={() => setAdjustedId((id) => (id === item.id ? undefined : id))}
          item={source.items.find(({ id }) => id === item.id) ?? item}
          onInventoryUpdate={() => void source.reload()}
        />
      ))}
    </SellerScreen>
  );
}

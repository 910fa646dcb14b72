/*
 * Puts the seller's customers on one screen: a store dropdown, a search field, the list and a sort
 * sheet. The store and the sort live in `useCustomers`, and changing either changes what is
 * loaded. The search text and the sheet's visibility live here, and the search only narrows rows
 * that have already come.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { matcherFor } from '@/lib/matcherFor';
import { CustomDropdown } from '@/market/catalogue/controls/CustomDropdown';
import { useSellerStores } from '@/market/store/useSellerStores';
import { goBack } from '@/navigation/navigate';
import { NarrowedList } from '@/seller/kit/NarrowedList';
import { sb } from '@/seller/kit/sb';
import { SellerScreen } from '@/seller/kit/SellerScreen';
import { sellerStrings } from '@/seller/kit/sellerStrings';
import { storeChoices } from '@/seller/kit/storeChoices';
import { useSheet } from '@/ui/overlays/useSheet';
import { View } from '@/ui/primitives';

import { CustomerFilter } from './CustomerFilter';
import { CustomerItem } from './CustomerItem';
import { customersStrings } from './customersStrings';
import { SearchFilter2 } from './SearchFilter2';
import { useCustomers } from './useCustomers';

export function Customers() {
  const { allStoresOption } = useStrings();
  const { sellerMode, customers: title } = usePack(sellerStrings);
  const { nocust } = usePack(customersStrings);
  const { source, customers, storeId, showStore, sortBy } = useCustomers();
  // Until the stores have come this is empty. A `storeId` that matches none of them leaves the
  // item without a store, so its mail button opens the private chat.
  const stores = useSellerStores().data ?? [];
  const [search, setSearch] = useState('');
  const sorting = useSheet();
  // Built anew from the text on each render and applied to names only. The list counts as narrowed
  // by the trimmed text, so a search of blanks alone does not.
  const fits = matcherFor(search);

  return (
    <SellerScreen eyebrow={sellerMode} title={title} onBack={goBack}>
      <View style={sb.gutter}>
        <CustomDropdown
          brand
          options={storeChoices(allStoresOption, stores)}
          value={storeId}
          onSelect={({ value }) => showStore(value)}
        />
      </View>
      <SearchFilter2 searchText={search} onChangeText={setSearch} onPressFilter={sorting.open} />
      <NarrowedList
        source={source}
        items={customers.filter(({ name }) => fits(name))}
        isNarrowed={search.trim() !== ''}
        emptyIcon="users"
        emptyTitle={nocust}
        renderItem={({ item }) => (
          <CustomerItem key={item.id} customer={item} store={stores.find(({ id }) => id === storeId)} />
        )}
      />
      <CustomerFilter visible={sorting.visible} onClose={sorting.close} onChange={sortBy} />
    </SellerScreen>
  );
}

/*
 * Lists the seller's active products in two columns and marks the chosen ones. The search text and
 * the chosen ids belong to `SelectProduct`; this list only loads, filters and reports which
 * product was pressed.
 */
import { useWindowDimensions } from 'react-native';

import { campaignStrings } from '@/ads/campaigns/campaignStrings';
import { fetchActiveProducts } from '@/ads/fetchActiveProducts';
import { usePack } from '@/i18n/usePack';
import { matcherFor } from '@/lib/matcherFor';
import { usePagedList } from '@/lib/usePagedList';
import { ProductCard } from '@/market/catalogue/card/ProductCard';
import { PagedList } from '@/ui/list/PagedList';
import { EmptyState } from '@/ui/states/EmptyState';

import type { PickerProps } from './SelectProduct';

export function ProductPicker({ search, chosen, onToggle }: PickerProps) {
  const strings = usePack(campaignStrings);
  // Two columns of 45% leave a tenth of the width as space. On a window 400 wide, a card and its
  // square picture are 180.
  const width = useWindowDimensions().width * 0.45;
  const products = usePagedList(['campaign-products'], fetchActiveProducts);
  // The search runs over the products loaded so far and is not passed to the fetch.
  const fits = matcherFor(search);
  return (
    <PagedList
      columns={2}
      source={products}
      items={products.items.filter(({ name, isverifyByAdmin }) => isverifyByAdmin && fits(name))}
      extraData={chosen}
      empty={<EmptyState icon="package" title={strings.noMatches} />}
      renderItem={({ item }) => (
        <ProductCard
          bigBuy
          compact
          item={item}
          action="Select"
          selectedProduct={chosen.includes(item.id)}
          onSelectProduct={({ id }) => onToggle(id)}
          style={{ width, alignSelf: 'center', marginBottom: 12 }}
          styleImage={{ width, height: width }}
        />
      )}
    />
  );
}

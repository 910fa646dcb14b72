import { useWindowDimensions } from 'react-native';

import { campaignStrings } from '@/ads/campaigns/campaignStrings';
import { Product } from '@/core/api/Product';
import { usePack } from '@/i18n/usePack';
import type { PageRequest } from '@/lib/createPager';
import { matcherFor } from '@/lib/matcherFor';
import { usePagedList } from '@/lib/usePagedList';
import { ProductCard } from '@/market/catalogue/card/ProductCard';
import { readProductItems } from '@/market/product/readProduct';
import { PagedList } from '@/ui/list/PagedList';
import { EmptyState } from '@/ui/states/EmptyState';

import type { PickerProps } from './SelectProduct';

const PAGE_SIZE = 50;

async function fetchActiveProducts(page: number, { signal }: PageRequest) {
  const query = { status: 'Active', page, limit: PAGE_SIZE };
  const items = readProductItems(await Product.sellerProducts(query, signal));
  return { items, hasMore: items.length === PAGE_SIZE };
}

export function ProductPicker({ search, chosen, onToggle }: PickerProps) {
  const strings = usePack(campaignStrings);
  const width = useWindowDimensions().width * 0.45;
  const products = usePagedList(['campaign-products'], fetchActiveProducts);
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

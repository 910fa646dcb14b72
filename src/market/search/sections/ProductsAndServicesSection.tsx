import { findProducts } from '@/market/search/searchApi';

import { ProductThumb } from './ProductThumb';
import { ResultsSection } from './ResultsSection';

export function ProductsAndServicesSection({ searchText }: { searchText: string }) {
  return (
    <ResultsSection
      kind="products"
      searchText={searchText}
      find={findProducts}
      previewCount={12}
      columns={3}
      renderItem={(item) => <ProductThumb item={item} />}
    />
  );
}

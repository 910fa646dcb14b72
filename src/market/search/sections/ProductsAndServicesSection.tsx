/*
 * Sets up the shared results section for products, with three columns and a preview of 12, which
 * makes four full rows. Each thumb gets 4 points of space on both sides.
 */
import { findProducts } from '@/market/search/searchApi';
import { StyleSheet, View } from '@/ui/primitives';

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
      renderItem={(item) => (
        <View style={styles.cell}>
          <ProductThumb item={item} />
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({ cell: { paddingHorizontal: 4 } });

/*
 * Looks up products and stores for the typed text in one load and shows a failure, the wait, an
 * empty answer or the two sections. The checks run in that order, so the sections can rely on
 * having data with at least one hit.
 */
import { fill } from '@/i18n/fill';
import { useLoad } from '@/lib/useLoad';
import { StyleSheet, View } from '@/ui/primitives';
import { EmptyState } from '@/ui/states/EmptyState';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';
import { P } from '@/ui/theme/P';

import { afterPause } from './afterPause';
import { ProductTile } from './ProductTile';
import { findProductsAndStores, SEARCH_PAUSE_MS } from './searchApi';
import { SearchSection } from './SearchSection';
import { searchStyles } from './searchStyles';
import { searchTexts as texts } from './searchTexts';
import { StoreRow } from './StoreRow';

const MAX_PRODUCTS = 30;

/** `query` is the text as typed: each keystroke starts the wait again. */
export function SearchResults({ query }: { query: string }) {
  // The trimmed text goes to the server and the untrimmed one into the key: "cup" and "cup " are
  // two loads that ask for the same.
  const text = query.trim();
  const { data, status, reload } = useLoad(
    ['market-search', query],
    afterPause(SEARCH_PAUSE_MS, () => findProductsAndStores(text)),
  );
  // Checked before `data`, so a failure shows even if older results are at hand.
  if (status === 'failed') return <ErrorState onRetry={reload} style={styles.state} />;
  if (!data) return <LoadingState color={P.red} style={styles.state} />;

  const { products, stores } = data;
  // One hit in either list is enough: 0 products and 2 stores give 2, and only the stores' section
  // is drawn.
  if (products.length + stores.length === 0)
    return (
      <EmptyState
        icon="search"
        title={texts.noResults}
        subtitle={fill(texts.noResultsHint, { text })}
        style={styles.state}
      />
    );
  return (
    <>
      {products.length > 0 && (
        <SearchSection eyebrow={fill(texts.found, { n: products.length })} title={texts.products}>
          <View style={searchStyles.grid}>
            {products.slice(0, MAX_PRODUCTS).map((item) => (
              <ProductTile key={item.id} item={item} wide />
            ))}
          </View>
        </SearchSection>
      )}
      {stores.length > 0 && (
        <SearchSection eyebrow={fill(texts.found, { n: stores.length })} title={texts.stores}>
          {stores.map((store) => (
            <StoreRow key={store.id} store={store} />
          ))}
        </SearchSection>
      )}
    </>
  );
}

/**
 * `flexGrow: 0` keeps a state from stretching over the free space, as more of the page can follow
 * it.
 */
const styles = StyleSheet.create({ state: { flexGrow: 0, paddingVertical: 40 } });

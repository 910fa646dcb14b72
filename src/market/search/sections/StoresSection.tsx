/*
 * Lists the stores that match a search text, four in the preview and one to a row.
 * `ResultsSection` is handed the search function and the text, and this code only supplies the row
 * for each store it finds.
 */
import { fill } from '@/i18n/fill';
import { findStores } from '@/market/search/searchApi';
import { searchTexts } from '@/market/search/searchTexts';
import { openStore } from '@/navigation/openStore';
import { StyleSheet } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { P } from '@/ui/theme/P';

import { ResultsSection } from './ResultsSection';
import { StorePicture } from './StorePicture';

/**
 * The picture falls back from `image` to `avatar`. A missing product count is written as empty
 * text, while a count of 0 stays 0.
 */
export function StoresSection({ searchText, iconColor = P.ink }: { searchText: string; iconColor?: string }) {
  return (
    <ResultsSection
      kind="stores"
      searchText={searchText}
      find={findStores}
      previewCount={4}
      columns={1}
      renderItem={(store) => (
        <ListRow
          leading={<StorePicture uri={store.image ?? store.avatar} />}
          title={store.name}
          titleStyle={{ color: iconColor }}
          value={fill(searchTexts.itemCount, { n: store.productCount ?? '' })}
          onPress={() => openStore(store.id)}
          style={styles.card}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: 12, borderRadius: 12, backgroundColor: P.surface },
});

/*
 * Runs one kind of search and shows it in two places: a preview on the page and the whole list in
 * a sheet. The host's text is debounced first, and the debounced one feeds the key, the request
 * and the messages, so these agree with each other. After the hooks the render leaves early for no
 * text, a failure or a wait, in that order.
 */
import { useIsFocused } from '@react-navigation/native';
import type { ReactElement } from 'react';

import { fill } from '@/i18n/fill';
import { useDebouncedValue } from '@/lib/useDebouncedValue';
import { useLoad } from '@/lib/useLoad';
import { Grid } from '@/market/catalogue/rows/Grid';
import { SEARCH_PAUSE_MS } from '@/market/search/searchApi';
import { SearchSection } from '@/market/search/SearchSection';
import { searchTexts as texts } from '@/market/search/searchTexts';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { Sheet } from '@/ui/overlays/Sheet';
import { useSheet } from '@/ui/overlays/useSheet';
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';
import { ErrorState } from '@/ui/states/ErrorState';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

interface Props<Item> {
  /**
   * Both part of the load key and the start of the text keys: `products` picks `productsTitle`,
   * `productsNone` and so on.
   */
  kind: 'products' | 'stores';
  searchText: string;
  /**
   * Not part of the load key, so each `kind` has to keep to one search.
   */
  find: (text: string) => Promise<Item[]>;
  previewCount: number;
  columns: number;
  renderItem: (item: Item) => ReactElement;
}

/** Searches for its host's text, shows the first hits, and all of them in a window. */
export function ResultsSection<Item extends { id: string }>({
  kind,
  searchText,
  find,
  previewCount,
  columns,
  renderItem,
}: Props<Item>) {
  const text = useDebouncedValue(searchText, SEARCH_PAUSE_MS, '');
  const found = useLoad(text ? [kind, text] : null, () => find(text));
  const items = found.data;
  const all = useSheet();
  // The window would cover a page opened from it, so it steps aside until the member is back.
  const isFocused = useIsFocused();
  // Stands below the hooks, which React needs called in the same order at each render.
  if (!text) return null;

  if (found.status === 'failed') return <ErrorState onRetry={found.reload} style={styles.failed} />;
  if (!items) {
    return (
      <View style={styles.searching}>
        <ActivityIndicator size="large" color={P.accent} />
        <Typography color="mute">{texts[`${kind}Searching`]}</Typography>
      </View>
    );
  }

  // Zero or less when the preview holds everything: 20 hits with a preview of 12 leave 8, while 5
  // hits give -7 and no button.
  const hiddenCount = items.length - previewCount;
  // The sheet gets the full list, the previewed hits included. With three columns a preview cell
  // is 33.3% wide.
  return (
    <SearchSection title={texts[`${kind}Title`]}>
      {items.length === 0 && <Typography color="mute">{fill(texts[`${kind}None`], { text })}</Typography>}
      <View style={styles.preview}>
        {items.slice(0, previewCount).map((item) => (
          <View key={item.id} style={{ width: `${100 / columns}%` }}>
            {renderItem(item)}
          </View>
        ))}
      </View>
      {hiddenCount > 0 && (
        <BrandButton
          title={fill(texts[`${kind}More`], { n: hiddenCount })}
          variant="secondary"
          onPress={all.open}
        />
      )}
      <Sheet
        {...all.props}
        visible={all.visible && isFocused}
        title={texts[`${kind}All`]}
        height="100%"
        scroll={false}
        right={<TextButton title={texts.close} color={P.accent} onPress={all.close} />}
      >
        <Typography color="accent" style={styles.subtitle}>
          {fill(texts[`${kind}Related`], { text })}
        </Typography>
        <Grid columns={columns} data={items} keyExtractor={({ id }) => id} renderItem={renderItem} />
      </Sheet>
    </SearchSection>
  );
}

const styles = StyleSheet.create({
  searching: { alignItems: 'center', gap: 12, padding: 32 },
  failed: { flexGrow: 0, paddingVertical: 32 },
  preview: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 12 },
  subtitle: { paddingHorizontal: 20, paddingBottom: 8 },
});

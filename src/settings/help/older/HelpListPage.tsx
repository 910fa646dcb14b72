/*
 * Shows a picture banner above a scrolling list of rows, each running its own action when pressed.
 * With no entries just the banner is left.
 */
import { ScrollView, StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

import { HeaderHelpCenter } from './HeaderHelpCenter';

interface Props {
  title: string;
  /**
   * The label is also the React key, so labels within one list must differ.
   */
  entries: readonly { label: string; onPress: () => void }[];
}

/**
 * No back action is passed on, so the banner's button gets `undefined` and is left to its default.
 */
export function HelpListPage({ title, entries }: Props) {
  return (
    <View style={brand.screen}>
      <HeaderHelpCenter showMainPage title={title} />
      <ScrollView contentContainerStyle={styles.list}>
        {entries.map(({ label, onPress }) => (
          <ListRow key={label} chevron title={label} onPress={onPress} style={styles.row} />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { padding: 16 },
  row: { borderBottomWidth: 1, borderBottomColor: P.line },
});

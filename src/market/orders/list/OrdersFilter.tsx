/*
 * Draws the search field and filter chips above the order list. It keeps no state: the values come
 * in as props and changes go out through the callbacks.
 */
import { usePack } from '@/i18n/usePack';
import { ordersStrings } from '@/market/orders/ordersStrings';
import { Chip } from '@/ui/buttons/Chip';
import { SearchInput } from '@/ui/list/SearchInput';
import { ScrollView, StyleSheet, View } from '@/ui/primitives';

import type { OrderFilter } from './ListedOrder';

/**
 * `id` is the value given to `onFilter`, `text` a key into the strings; they differ for `active`,
 * which reads `inProgress`. The chips stand in this order.
 */
const FILTERS: { id: OrderFilter; text: 'all' | 'inProgress' | 'delivered' | 'cancelled' }[] = [
  { id: 'all', text: 'all' },
  { id: 'active', text: 'inProgress' },
  { id: 'delivered', text: 'delivered' },
  { id: 'cancelled', text: 'cancelled' },
];

interface Props {
  filter: OrderFilter;
  onFilter: (filter: OrderFilter) => void;
  text: string;
  onText: (text: string) => void;
}

export function OrdersFilter({ filter, onFilter, text, onText }: Props) {
  const strings = usePack(ordersStrings);
  return (
    <View style={styles.column}>
      <SearchInput value={text} onChangeText={onText} placeholder={strings.search} />
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.chips}>
        {FILTERS.map(({ id, text: name }) => (
          <Chip key={id} label={strings[name]} selected={filter === id} onPress={() => onFilter(id)} />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ column: { gap: 12 }, chips: { gap: 8 } });

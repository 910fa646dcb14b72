/*
 * Lays a product's pictures side by side in a row that scrolls sideways; an empty list still gives
 * one thumbnail, with an empty address.
 */
import { ItemThumb } from '@/market/cart/ItemThumb';
import { ScrollView, StyleSheet } from '@/ui/primitives';

const SIZE = 260;

export function Gallery({ pictures }: { pictures: readonly string[] }) {
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
      {(pictures.length > 0 ? pictures : ['']).map((uri) => (
        <ItemThumb key={uri} uri={uri} size={SIZE} icon="shopping-bag" />
      ))}
    </ScrollView>
  );
}

/**
 * flexGrow stretches a short row to the full width, so that a single picture sits in the middle.
 */
const styles = StyleSheet.create({ row: { flexGrow: 1, justifyContent: 'center', gap: 10 } });

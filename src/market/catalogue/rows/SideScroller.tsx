/*
 * Wraps FlashList as a horizontal row of cards with fixed gaps, where the caller's props override
 * the defaults but not the card wrapper around each item.
 */
import { FlashList, type FlashListProps } from '@/platform/FlashList';
import { StyleSheet, View } from '@/ui/primitives';

/**
 * Defined once outside the component, since a function made in each render would be a new
 * component type and remount the separators.
 */
const Gap = () => <View style={styles.gap} />;

/** Cards in a sideways list, inside the screen's gutter. */
export function SideScroller<Item>({ renderItem, ...props }: FlashListProps<Item>) {
  return (
    <FlashList
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      ItemSeparatorComponent={Gap}
      contentContainerStyle={styles.content}
      {...props}
      renderItem={(info) => <View style={styles.card}>{renderItem?.(info)}</View>}
    />
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row' },
  gap: { width: 12 },
  content: { paddingHorizontal: 16 },
});

import { FlashList, type FlashListProps } from '@shopify/flash-list';

import { directionProps, libraryDirectionProps } from '@/platform/direction';
import { StyleSheet, View } from '@/ui/primitives';

const Gap = () => <View style={styles.gap} />;

/** Cards in a sideways list, inside the screen's gutter. */
export function SideScroller<Item>({ renderItem, ...props }: FlashListProps<Item>) {
  return (
    <View {...libraryDirectionProps}>
      <FlashList
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        ItemSeparatorComponent={Gap}
        contentContainerStyle={styles.content}
        {...props}
        renderItem={(info) => (
          <View {...directionProps} style={styles.card}>
            {renderItem?.(info)}
          </View>
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row' },
  gap: { width: 12 },
  content: { paddingHorizontal: 16 },
});

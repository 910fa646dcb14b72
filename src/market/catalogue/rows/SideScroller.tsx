import { FlashList, type FlashListProps } from '@shopify/flash-list';

import { StyleSheet, View } from '@/ui/primitives';

const Gap = () => <View style={styles.gap} />;

/** Cards in a sideways list, inside the screen's gutter. */
export function SideScroller<Item>(props: FlashListProps<Item>) {
  return (
    <FlashList
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      ItemSeparatorComponent={Gap}
      contentContainerStyle={styles.content}
      {...props}
    />
  );
}

const styles = StyleSheet.create({ gap: { width: 12 }, content: { paddingHorizontal: 16 } });

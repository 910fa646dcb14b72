/*
 * Draws a row of cards that scrolls sideways and ends in a tile for adding one more. The store and
 * product sections fill `Shelf` with `ShelfCard`s and decide themselves what a press does.
 */
import { Children, type ReactNode } from 'react';

import { brand } from '@/seller/kit/brand';
import { Touchable } from '@/ui/buttons/Touchable';
import { UIImage } from '@/ui/images/UIImage';
import { ScrollView, StyleSheet, Text, View } from '@/ui/primitives';

/** A few cards in a row, closed by the tile that adds one. */
export function Shelf({
  addIcon,
  addLabel,
  onAdd,
  children,
}: {
  addIcon: ReactNode;
  addLabel: string;
  /**
   * Called without the press event, as is the `onPress` of a card.
   */
  onAdd: () => void;
  children: ReactNode;
}) {
  // `Children.toArray` leaves out null and false children and gives the others keys. The add tile
  // is drawn even when no card is left.
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
      {Children.toArray(children)}
      <Touchable onPress={() => onAdd()} style={brand.addTile}>
        {addIcon}
        <Text style={brand.addTileLabel}>+ {addLabel}</Text>
      </Touchable>
    </ScrollView>
  );
}

interface CardProps {
  picture?: string;
  title: string;
  meta: string;
  onPress: () => void;
  /**
   * Drawn under the meta line and inside the touchable, so a press there opens the card too.
   */
  children?: ReactNode;
}

export function ShelfCard({ picture, title, meta, onPress, children }: CardProps) {
  // A missing or empty picture takes up no room, and the card then starts with its title.
  return (
    <Touchable onPress={() => onPress()} style={brand.itemCard}>
      {picture ? <UIImage source={{ uri: picture }} standIn="picture" style={styles.picture} /> : null}
      <Text numberOfLines={1} style={brand.itemTitle}>
        {title}
      </Text>
      <View>
        <Text style={brand.itemMeta}>{meta}</Text>
      </View>
      {children}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, paddingHorizontal: 20, paddingVertical: 6 },
  picture: { aspectRatio: 1, marginBottom: 12, borderRadius: 12 },
});

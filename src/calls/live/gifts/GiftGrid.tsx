/*
 * Lays the gifts of a loaded catalog out as a grid, marks the chosen one and hands the id of a
 * pressed one to its parent. It keeps no choice of its own: the mark follows the selected id that
 * comes back in, and Loaded stands between the catalog's load and the grid.
 */
import type { Id } from '@/lib/sameId';
import type { Load } from '@/lib/useLoad';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { Loaded } from '@/ui/states/Loaded';
import { labelFit } from '@/ui/text/labelFit';
import { Typography } from '@/ui/text/Typography';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import type { LiveGiftCatalog } from './LiveGift';
import { amountText } from './TopList';

interface Props {
  catalog: Load<LiveGiftCatalog>;
  /**
   * Compared strictly with the ids of the catalog, so 3 and "3" are different gifts. Undefined
   * marks none.
   */
  selected: Id | undefined;
  onSelect: (id: Id) => void;
}

export function GiftGrid({ catalog, selected, onSelect }: Props) {
  return (
    <Loaded source={catalog}>
      {({ gifts }) => (
        <View style={styles.grid}>
          {gifts.map(({ id, emoji, name, price }) => (
            <Touchable
              key={id}
              selected={id === selected}
              onPress={() => onSelect(id)}
              style={[styles.cell, id === selected && styles.selected]}
            >
              <Text style={styles.emoji}>{emoji}</Text>
              <Text {...labelFit(name)} style={styles.name}>
                {name}
              </Text>
              <Typography variant="caption" center>
                {amountText(price)} vCVQ
              </Typography>
            </Touchable>
          ))}
        </View>
      )}
    </Loaded>
  );
}

/**
 * A quarter of the width gives four cells to a row, so nine gifts take rows of 4, 4 and 1. The
 * transparent border keeps the room that the yellow one needs, and choosing a gift moves nothing.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: {
    width: '25%',
    alignItems: 'center',
    gap: 2,
    paddingVertical: 10,
    borderRadius: 14,
    borderWidth: 2,
    borderColor: 'transparent',
  },
  selected: { borderColor: P.yellow, backgroundColor: P.surfaceAlt },
  emoji: { fontSize: 32, lineHeight: 42 },
  name: { fontFamily: fonts.PoppinsMedium, fontSize: 12, textAlign: 'center' },
});

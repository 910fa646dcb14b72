/*
 * Draws a country as a checkbox row without state of its own: a press only hands the item up, and
 * the tick follows `isSelected`.
 */
import { Checkbox } from '@/ui/inputs/Checkbox';
import { StyleSheet } from '@/ui/primitives';

import type { MarkedCountry } from './useMarkedCountries';

interface Props {
  item: MarkedCountry;
  onPress: (item: MarkedCountry) => void;
}

export function LocationListItem({ item, onPress }: Props) {
  return (
    <Checkbox label={item.name} checked={item.isSelected} onChange={() => onPress(item)} style={styles.row} />
  );
}

const styles = StyleSheet.create({ row: { marginHorizontal: 16 } });

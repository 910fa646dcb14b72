/*
 * Sets a category's one-colour picture in the middle of a rounded tile, which picks its drawing by
 * name.
 */
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { DynamicIcon } from './DynamicIcon';

/** A category's picture on a yellow tile twice its size. */
export function CategoryBadge({ name, iconSize }: { name: string; iconSize: number }) {
  // An `iconSize` of 22 gives a tile of 44; the corner radius stays 12 at any size.
  return (
    <View style={[styles.tile, { width: iconSize * 2, height: iconSize * 2 }]}>
      <DynamicIcon title={name} size={iconSize} color={P.onYellow} />
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { borderRadius: 12, alignItems: 'center', justifyContent: 'center', backgroundColor: P.yellow },
});

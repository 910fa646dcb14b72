/*
 * Draws a store's image as a circle, or a yellow disc with a shopping bag when there is no image
 * address.
 */
import { Icon } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

/** A store's round logo in a line of text or a row. */
export function StoreLogo({ uri, size = 38 }: { uri?: string; size?: number }) {
  // Half the size as radius makes the circle. The bag scales along: a size of 44 gives a radius of
  // 22 and an icon of 20.
  const shape = { width: size, height: size, borderRadius: size / 2 };
  return uri ? (
    <UIImage source={{ uri }} standIn="picture" style={[styles.edge, shape]} />
  ) : (
    <View style={[styles.disc, shape]}>
      <Icon name="shopping-bag" size={Math.round(size * 0.45)} color={P.onYellow} />
    </View>
  );
}

const styles = StyleSheet.create({
  edge: { overflow: 'hidden', borderWidth: StyleSheet.hairlineWidth, borderColor: P.line },
  disc: { alignItems: 'center', justifyContent: 'center', backgroundColor: P.yellow },
});

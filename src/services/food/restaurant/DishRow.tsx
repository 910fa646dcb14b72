/*
 * Draws one dish of a menu as a pressable row: the texts on one side, and on the other a picture,
 * if there is one, with a round badge. The badge shows a plus until the dish is in the cart, then
 * how many of it are. The row changes nothing itself: a press hands the dish to the parent, and
 * the new count comes back as a prop.
 */
import { formatEur } from '@/core/format/money/euros';
import { useLanguage } from '@/i18n/appLanguage';
import type { FoodMenuItem } from '@/services/food/Restaurant';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

interface Props {
  dish: FoodMenuItem;
  /** Of it in the cart. */
  count: number;
  /**
   * Stops presses on the whole row, the plus included, since the badge has no press handler of its
   * own. The row's styles here do not depend on it.
   */
  disabled: boolean;
  onPress: (dish: FoodMenuItem) => void;
}

export function DishRow({ dish, count, disabled, onPress }: Props) {
  const language = useLanguage();
  // The picture decides the layout: with one, the badge is pinned to its corner; without one, it
  // stands alone in a narrow column. An empty description is left out, so it takes up no line.
  const { name, description, priceEur, image } = dish;
  return (
    <Touchable disabled={disabled} onPress={() => onPress(dish)} style={styles.row}>
      <View style={styles.texts}>
        <Typography variant="strong">{name}</Typography>
        {description ? (
          <Typography variant="caption" numberOfLines={2}>
            {description}
          </Typography>
        ) : null}
        <Typography variant="strong">{formatEur(priceEur, language)}</Typography>
      </View>
      <View style={image ? styles.withPicture : styles.bare}>
        {image && <UIImage source={{ uri: image }} style={styles.picture} />}
        <View style={[styles.badge, image && styles.onPicture, count > 0 && styles.chosen]}>
          {count > 0 ? <Text style={styles.count}>{count}</Text> : <Icon name="plus" size={16} />}
        </View>
      </View>
    </Touchable>
  );
}

/**
 * The picture measures 80 inside a box of 84, so the badge, pinned to the bottom end of the box,
 * sticks out 4 points past the picture on both sides. The badge has a minimum width instead of a
 * fixed one, which lets it widen for longer counts, and its radius of 15 is half its height.
 * `chosen` comes last in the style list so that its red replaces the surface colour.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginBottom: 10,
    padding: 12,
    borderWidth: 2,
    borderColor: P.edge,
    borderRadius: 16,
    backgroundColor: P.surface,
  },
  texts: { flex: 1, gap: 2 },
  withPicture: { width: 84, height: 84 },
  bare: { width: 32 },
  picture: { width: 80, height: 80, borderRadius: 12 },
  badge: {
    minWidth: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: P.edge,
    borderRadius: 15,
    backgroundColor: P.surface,
  },
  onPicture: { position: 'absolute', bottom: 0, end: 0 },
  chosen: { backgroundColor: P.red },
  count: { fontFamily: fonts.PoppinsSemiBold, fontSize: 13, color: P.onRed },
});

/*
 * Draws five stars, either as one read-only image or as five buttons that report the star pressed.
 * It keeps no rating of its own, so after a press the parent must pass the new one.
 */
import { fill } from '@/i18n/fill';
import { useStrings } from '@/i18n/useStrings';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

const STARS = [1, 2, 3, 4, 5];

interface Props {
  rating?: number | null;
  onPress?: (star: number) => void;
  starSize?: number;
  disable?: boolean;
}

export function Rating({ rating, onPress, starSize = 16, disable }: Props) {
  const strings = useStrings();
  // Rounds down, as there are no half stars: 4.7 fills four, and a missing rating fills none.
  const full = Math.floor(rating ?? 0);
  const labelOf = (n: number) => fill(strings.starsOutOfFive, { n });
  const iconOf = (star: number) => (
    <Icon
      key={star}
      type="Ionicons"
      name={star <= full ? 'star' : 'star-outline'}
      size={starSize}
      color={star <= full ? P.accent : P.mute}
    />
  );

  // Without a handler the stars are read-only too. Screen readers then get one labelled image
  // instead of five icons.
  if (disable || !onPress) {
    return (
      <View accessible role="img" aria-label={labelOf(full)} style={styles.row}>
        {STARS.map(iconOf)}
      </View>
    );
  }
  // Only the star equal to the rounded rating is marked selected, though the lower ones are filled
  // as well. A rating of 0 selects none.
  return (
    <View style={styles.row}>
      {STARS.map((star) => (
        <Touchable
          key={star}
          accessibilityLabel={labelOf(star)}
          selected={star === full}
          onPress={() => onPress(star)}
          style={styles.target}
        >
          {iconOf(star)}
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 3 },
  target: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});

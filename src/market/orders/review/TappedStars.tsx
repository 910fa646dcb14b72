/*
 * A row of five tappable stars for choosing a rating. It keeps no state: a tap reports the star's
 * number through onRate, and the row changes once the parent passes the new rating back.
 */
import { Touchable } from '@/ui/buttons/Touchable';
import { cs } from '@/ui/checkout/cs';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { labelFit } from '@/ui/text/labelFit';
import { P } from '@/ui/theme/P';

const STARS = [1, 2, 3, 4, 5];

interface Props {
  /** 0 before one is chosen. */
  rating: number;
  onRate: (rating: number) => void;
  /**
   * Gives each star its accessibility label, so the caller decides the wording.
   */
  labelOf: (star: number) => string;
  /** Written under the stars, from the first to the last. */
  captions?: readonly string[];
}

/** The big stars of a review that is being written. */
export function TappedStars({ rating, onRate, labelOf, captions }: Props) {
  // With rating 3, stars 1 to 3 are filled but only the third is marked as selected.
  return (
    <View style={styles.row}>
      {STARS.map((star) => {
        // Stars count from 1 and captions from 0, so star 5 takes captions[4].
        const caption = captions?.[star - 1];
        return (
          <Touchable
            key={star}
            accessibilityLabel={labelOf(star)}
            selected={star === rating}
            onPress={() => onRate(star)}
            style={styles.star}
          >
            <Icon
              type="Ionicons"
              name={star <= rating ? 'star-sharp' : 'star-outline'}
              size={44}
              color={star <= rating ? P.accent : P.mute}
            />
            {caption && (
              <Text {...labelFit(caption)} style={cs.mute}>
                {caption}
              </Text>
            )}
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 4 },
  star: { flex: 1, maxWidth: 60, minHeight: 48, alignItems: 'center' },
});

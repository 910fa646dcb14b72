/*
 * Shows the stars that a ride already has, or else a form to give them. The form keeps its stars
 * and comment as a draft under ratingOf and passes both to rating.submit.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useTyped } from '@/lib/useTyped';
import { TappedStars } from '@/market/orders/review/TappedStars';
import { corvXStrings } from '@/services/rides/corvXStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { BrandField } from '@/ui/inputs/BrandField';
import { StyleSheet } from '@/ui/primitives';
import { Form } from '@/ui/screen/Form';
import { Typography } from '@/ui/text/Typography';

import { MAX_COMMENT, type useRideActions } from './useRideActions';

/**
 * Taken from the hook's return type, so RideScreen can spread all its actions in here, and a
 * change in the hook shows up as a type error.
 */
type Props = Pick<ReturnType<typeof useRideActions>, 'ratingOf' | 'rating' | 'stars'>;

/** Asks for a rating once, and then shows it. */
export function RatingCard({ ratingOf, rating, stars }: Props) {
  const strings = usePack(corvXStrings);
  // The draft outlives the screen, so a rating that failed can be sent again after coming back. 0
  // means that no star was tapped yet, which keeps the send button disabled.
  const [chosen, setChosen] = useTyped(ratingOf, 0, 'stars');
  const [comment, setComment] = useTyped(ratingOf, '', 'comment');

  if (stars)
    return (
      <FramedCard>
        <Typography center variant="strong">
          {fill(strings.rated, { n: stars })}
        </Typography>
      </FramedCard>
    );
  return (
    <Form sending={rating}>
      <FramedCard style={styles.card}>
        <Typography role="heading" variant="heading" center>
          {strings.rateTitle}
        </Typography>
        <TappedStars rating={chosen} onRate={setChosen} labelOf={String} />
        <BrandField
          placeholder={strings.rateComment}
          maxLength={MAX_COMMENT}
          value={comment}
          onChangeText={setComment}
        />
        <BrandButton
          title={strings.rateSend}
          disabled={chosen === 0}
          loading={rating.busy}
          onPress={() => rating.submit(chosen, comment)}
        />
      </FramedCard>
    </Form>
  );
}

const styles = StyleSheet.create({ card: { gap: 10 } });

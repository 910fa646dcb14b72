/*
 * Asks for a rating of one to five stars and acts on the answer. The chosen star is the only
 * state, and the buttons and the dismissal of the dialog all go through closeWith, which resets
 * the stars, closes the dialog and then runs the answer. Sending leads on by the number of stars,
 * while cancelling or dismissing only marks the member as asked.
 */
import { useState } from 'react';

import { markAsked, neverAskAgain, requestAppReview } from '@/core/rating/appRating';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { feedStrings } from '@/social/feed/feedStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { IconButton } from '@/ui/buttons/IconButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { Icon } from '@/ui/icons/Icon';
import { Dialog } from '@/ui/overlays/Dialog';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';
import { withAlpha } from '@/ui/theme/rgb';

const STARS = [1, 2, 3, 4, 5];
/**
 * 4 and 5 stars lead to the review, 1 to 3 to the contact screen.
 */
const LOWEST_HAPPY_RATING = 4;

/** A happy member is led to the store's review, any other to support. */
async function followUp(rating: number) {
  // Stored before anything opens, so the member counts as asked whatever they do next. If it
  // rejects, neither way is taken.
  await markAsked();
  if (rating >= LOWEST_HAPPY_RATING) await requestAppReview();
  else navigate(screens.Getintouch);
}

export function RatingPrompt({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const common = useStrings();
  const strings = usePack(feedStrings);
  // Zero means that no star is chosen yet, and keeps the send button disabled.
  const [rating, setRating] = useState(0);

  // Returns the press handler. The reset does not reach the answer: followUp was given the rating
  // of the render in which the button was pressed, so 5 stays 5. The dialog does not wait for the
  // answer to finish.
  const closeWith = (answer: () => Promise<void>) => () => {
    setRating(0);
    onClose();
    void answer();
  };

  // Stars up to the rating are red, but only the chosen one is marked as selected: at 3, the first
  // three are red and the third is selected.
  return (
    <Dialog visible={visible} onClose={closeWith(markAsked)} label={strings.ratingTitle} style={styles.card}>
      <View style={styles.tile}>
        <Icon type="Ionicons" name="heart" size={28} color={P.white} />
      </View>
      <Typography role="heading" variant="title" center>
        {strings.ratingTitle}
      </Typography>
      <Typography color="mute" center>
        {strings.ratingSubtitle}
      </Typography>
      <View style={styles.stars}>
        {STARS.map((star) => (
          <IconButton
            key={star}
            icon={{ type: 'Ionicons', name: 'star' }}
            size={32}
            label={String(star)}
            selected={star === rating}
            color={star <= rating ? P.red : withAlpha(P.edge, 0.6)}
            onPress={() => setRating(star)}
          />
        ))}
      </View>
      <BrandButton
        title={strings.ratingSend}
        disabled={rating === 0}
        onPress={closeWith(() => followUp(rating))}
      />
      <BrandButton variant="ghost" title={common.cancel} onPress={closeWith(markAsked)} />
      <TextButton title={strings.ratingNever} color={P.mute} onPress={closeWith(neverAskAgain)} />
    </Dialog>
  );
}

const styles = StyleSheet.create({
  card: { maxWidth: 360 },
  tile: {
    width: 56,
    height: 56,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: P.red,
  },
  stars: { flexDirection: 'row', justifyContent: 'center', gap: 4 },
});

/*
 * Lists a product's reviews a few at a time, each with its author, stars, date, texts and the
 * seller's reply where there is one. The complete list is already in memory, so the button below
 * merely raises the number shown and loads nothing. An empty list gives a short note instead.
 */
import { useState } from 'react';

import { useLocale } from '@/i18n/appLanguage';
import { localDate } from '@/i18n/localDate';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { Rating } from '@/market/catalogue/controls/Rating';
import { type ProductReview, reviewerName } from '@/market/product/ProductReview';
import { productStrings } from '@/market/product/productStrings';
import { TextButton } from '@/ui/buttons/TextButton';
import { Avatar } from '@/ui/images/Avatar';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { Section } from './Section';

/**
 * Both the number shown at first and the step by which the button raises it.
 */
const REVIEWS_AT_A_TIME = 5;

export function ProductReviews({ reviews }: { reviews: readonly ProductReview[] }) {
  const { readMore } = useStrings();
  const strings = usePack(productStrings);
  const locale = useLocale();
  // May grow past the length of the list, which slice tolerates. With 12 reviews the list shows 5,
  // then 10, then all 12 while this stands at 15, and the button goes away. With exactly 5 it
  // never appears.
  const [shown, setShown] = useState(REVIEWS_AT_A_TIME);

  // Reviews appear in the order they were passed in; nothing is sorted here. Title, text, date and
  // reply are each left out when empty, so a review may consist of stars and a name alone.
  return (
    <Section title={strings.reviews}>
      {reviews.length === 0 && <Typography color="mute">{strings.noReviews}</Typography>}
      {reviews.slice(0, shown).map((review) => (
        <View key={review.id} style={styles.review}>
          <Avatar uri={review.user?.Profile?.avatarUrl} size={36} />
          <View style={styles.body}>
            <Typography variant="strong" numberOfLines={1}>
              {reviewerName(review)}
            </Typography>
            <View style={styles.verdict}>
              <Rating rating={review.rating} starSize={13} />
              {review.createdAt && (
                <Typography variant="caption">{localDate(review.createdAt, locale).format('LL')}</Typography>
              )}
            </View>
            {review.title ? <Typography variant="strong">{review.title}</Typography> : null}
            {review.review ? <Typography>{review.review}</Typography> : null}
            {review.sellerResponse ? (
              <View style={styles.reply}>
                <Typography variant="caption">{strings.reviewSellerReply}</Typography>
                <Typography>{review.sellerResponse}</Typography>
              </View>
            ) : null}
          </View>
        </View>
      ))}
      {reviews.length > shown && (
        <TextButton title={readMore} onPress={() => setShown(shown + REVIEWS_AT_A_TIME)} />
      )}
    </Section>
  );
}

/**
 * The body takes the width beside the avatar, so long texts wrap there instead of running out of
 * the row.
 */
const styles = StyleSheet.create({
  review: { flexDirection: 'row', gap: 12, paddingVertical: 4 },
  body: { flex: 1, gap: 2 },
  reply: { gap: 2, marginTop: 6, padding: 10, borderRadius: 12, backgroundColor: P.surfaceAlt },
  verdict: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});

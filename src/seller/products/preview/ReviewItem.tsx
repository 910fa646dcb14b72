/*
 * Draws one review as a card: who wrote it, the stars, the date, then the text and the seller's
 * reply. The rating is first brought to a whole number from 0 to 5, and that one number decides
 * the icons, the visible figure and the spoken label, so they cannot disagree. Parts that the
 * review lacks are left out instead of leaving a gap.
 */
import dayjs from 'dayjs';
import { clamp, range } from 'es-toolkit';

import { usePack } from '@/i18n/usePack';
import { readNumber } from '@/lib/read';
import { type ProductReview, reviewerName } from '@/market/product/ProductReview';
import { sb } from '@/seller/kit/sb';
import { Icon } from '@/ui/icons/Icon';
import { Avatar } from '@/ui/images/Avatar';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { isDarkTheme, P } from '@/ui/theme/P';

import { previewStrings } from './previewStrings';

const FULL = '#FFDB00';
/**
 * The theme is asked once, when the module loads, so a later change of theme does not reach this
 * colour by itself.
 */
const HOLLOW = isDarkTheme() ? '#D3D3D3' : '#7C7C7C';

/** Out of five, in whole stars. */
export const starsOf = (rating: unknown) => clamp(Math.round(readNumber(rating) ?? 0), 0, 5);

export function ReviewItem({ review }: { review: ProductReview }) {
  const { reviewSellerReply } = usePack(previewStrings);
  // A rating of 4.5 gives 5 stars, 3.4 gives 3 and 7 is held at 5. One that cannot be read gives
  // 0.
  const stars = starsOf(review.rating);
  // A title of nothing but spaces becomes an empty string here and is then not drawn.
  const title = review.title?.trim();

  // The row of stars is one element to a screen reader, read out as 4/5 and not icon by icon.
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Avatar uri={review.user?.Profile?.avatarUrl} size={36} />
        <View style={styles.who}>
          <Text numberOfLines={1} style={sb.title}>
            {reviewerName(review)}
          </Text>
          <View accessible role="img" aria-label={`${stars}/5`} style={styles.stars}>
            {range(5).map((index) => (
              <Icon
                key={index}
                type="Ionicons"
                name={index < stars ? 'star' : 'star-outline'}
                size={14}
                color={index < stars ? FULL : HOLLOW}
              />
            ))}
            <Text style={sb.meta}>{`${stars}/5`}</Text>
          </View>
        </View>
        {review.createdAt ? (
          <Text style={styles.date}>{dayjs(review.createdAt).format('DD/MM/YYYY hh:mm A')}</Text>
        ) : null}
      </View>
      {title ? <Text style={sb.title}>{title}</Text> : null}
      {review.review ? <Text style={sb.body}>{review.review}</Text> : null}
      {review.sellerResponse ? (
        <View style={styles.reply}>
          <Text style={sb.eyebrow}>{reviewSellerReply}</Text>
          <Text style={sb.body}>{review.sellerResponse}</Text>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8, padding: 14, borderWidth: 1, borderColor: P.line, borderRadius: 14 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  who: { flex: 1, gap: 2 },
  stars: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  date: { fontSize: 11, color: P.mute },
  reply: { gap: 4, padding: 10, borderRadius: 10, backgroundColor: P.surfaceAlt },
});

/*
 * Shows one product review as a card: stars, title, text, author with date, and then the replies
 * to it. It keeps no state and takes everything from the item, whose optional parts are left out
 * when they are missing.
 */
import dayjs from 'dayjs';

import { usePack } from '@/i18n/usePack';
import { Rating } from '@/market/catalogue/controls/Rating';
import { type ProductReview, reviewerName } from '@/market/product/ProductReview';
import { Card } from '@/ui/Card';
import { Divider } from '@/ui/Divider';
import { Avatar } from '@/ui/images/Avatar';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { reviewsStrings } from './reviewsStrings';

export function CommentCard({ item }: { item: ProductReview }) {
  const { replyFrom } = usePack(reviewsStrings);
  // A review may come without a reply list, which counts as no replies. Deleted replies are still
  // in the data and have to be dropped here.
  const replies = (item.ProductReplyReview ?? []).filter(({ isDeleted }) => !isDeleted);

  // The brackets in the date pattern keep the word "at" from being read as format letters, so a
  // date reads like 05/03/2025 at 14:07. Replies are keyed by their place after the filter.
  return (
    <Card style={styles.card}>
      {/* Half a star counts as a whole one. */}
      <Rating rating={Math.ceil(item.rating)} disable />
      <Typography variant="strong">{item.title}</Typography>
      {item.review ? <Typography>{item.review}</Typography> : null}
      <View style={styles.author}>
        <Avatar uri={item.user?.Profile?.avatarUrl} size={32} />
        <Typography numberOfLines={1} style={styles.name}>
          {reviewerName(item)}
        </Typography>
        {item.createdAt && (
          <Typography variant="caption" numberOfLines={1} adjustsFontSizeToFit>
            {dayjs(item.createdAt).format('DD/MM/YYYY [at] HH:mm')}
          </Typography>
        )}
      </View>
      {replies.map(({ userId, replyDes }, place) => (
        <View key={place}>
          <Divider />
          <Typography variant="caption" style={styles.reply}>
            {replyFrom} {userId}
          </Typography>
          <Typography style={styles.reply}>{replyDes}</Typography>
        </View>
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 6, marginBottom: 12 },
  author: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1 },
  reply: { textAlign: 'end' },
});

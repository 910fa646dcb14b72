/*
 * Lists the reviews handed over in the route parameters under a header with their average and a
 * row for each star bucket. Pressing a row sets the filter, which narrows the list below but not
 * the header. Nothing is loaded here, and a route without reviews gives an empty list.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { Rating } from '@/market/catalogue/controls/Rating';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { FlashList } from '@/platform/FlashList';
import { useClearOfSystemBar } from '@/ui/layout/useClearOfSystemBar';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Typography } from '@/ui/text/Typography';

import { CommentCard } from './CommentCard';
import { bucketReviews } from './reviewBuckets';
import { ReviewRow } from './ReviewRow';
import { reviewsStrings } from './reviewsStrings';

/** All that buyers wrote about one product, with the spread of their ratings. */
export function AllReviewPage() {
  const { reviews = [] } = useRouteParams(screens.AllReviewPage);
  const strings = usePack(reviewsStrings);
  // While undefined, every review is listed.
  const [filter, setFilter] = useState<number>();
  // Counted from all reviews, not the filtered ones, so the average and the bars stay the same
  // while the list narrows.
  const { average, fullStars, buckets } = bucketReviews(reviews);

  // The list does the scrolling, so the screen's own is turned off. useClearOfSystemBar is a hook
  // called inside this JSX: an early return above it would change the order of hooks between
  // renders.
  return (
    <BrandScreen title={strings.review} scroll={false}>
      <FlashList
        data={filter ? reviews.filter(({ rating }) => rating === filter) : reviews}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <CommentCard item={item} />}
        contentContainerStyle={useClearOfSystemBar(styles.list)}
        ListHeaderComponent={
          <View style={styles.spread}>
            <View style={styles.summary}>
              <Rating rating={fullStars} disable />
              <Typography variant="strong">
                {average} {strings.outOf} 5 {strings.stars}
              </Typography>
            </View>
            {buckets.map(({ id, star, count, progress }) => (
              <ReviewRow
                key={id}
                star={star}
                progress={progress}
                onPressFilter={count > 0 ? () => setFilter(star) : undefined}
              />
            ))}
          </View>
        }
      />
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  list: { padding: 16 },
  spread: { marginBottom: 16 },
  summary: { flexDirection: 'row', alignItems: 'center', gap: 10, marginBottom: 8 },
});

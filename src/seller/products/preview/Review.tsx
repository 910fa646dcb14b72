/*
 * Gives either a line saying that there are no reviews yet or a button that opens the page of all
 * reviews, handing it the list already loaded.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import type { ProductReview } from '@/market/product/ProductReview';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { TextButton } from '@/ui/buttons/TextButton';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { previewStrings } from './previewStrings';

/** What stands above a product's reviews, or in their place. */
export function Review({ reviews }: { reviews?: ProductReview[] | null }) {
  const { viewAll } = useStrings();
  const { noReviewsYet } = usePack(previewStrings);
  // Undefined, null and an empty list are treated alike, so the button below always has at least
  // one review to pass on.
  if (!reviews || reviews.length === 0) return <Typography center>{noReviewsYet}</Typography>;
  return (
    <View style={styles.link}>
      <TextButton title={viewAll} onPress={() => navigate(screens.AllReviewPage, { reviews })} />
    </View>
  );
}

const styles = StyleSheet.create({ link: { alignSelf: 'flex-end' } });

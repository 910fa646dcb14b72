import { shouldAskForReview } from '@/core/rating/appRating';
import { useLoad } from '@/lib/useLoad';

/** Opens the prompt once, when the rating rules allow it. */
export function useRatingPrompt() {
  const isDue = useLoad(['rating-due'], shouldAskForReview);
  return { visible: isDue.data === true, onClose: () => isDue.update(() => false) };
}

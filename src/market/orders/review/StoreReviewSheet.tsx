/*
 * The sheet in which a buyer rates a store. A star rating is required and the text is optional.
 * The form sends both through StoreReviews, thanks the buyer in an alert and closes; a refusal is
 * turned into words by its code and shown in an alert instead.
 */
import { codeText } from '@/core/http/codeText';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { showAlert } from '@/platform/alert';
import { BigButton } from '@/ui/buttons/BigButton';
import { BrandTextArea } from '@/ui/inputs/BrandTextArea';
import { Sheet } from '@/ui/overlays/Sheet';
import { useOpeningKey } from '@/ui/overlays/useOpeningKey';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';

import { StoreReviews } from './StoreReviews';
import { storeReviewOutcomes, storeReviewStrings } from './storeReviewStrings';
import { TappedStars } from './TappedStars';

const MAX_LENGTH = 500;

interface Props {
  visible: boolean;
  /**
   * Nothing can be sent without it: the button stays disabled.
   */
  storeId?: string;
  storeName?: string;
  orderId?: string;
  onClose: () => void;
  /**
   * Runs only after the review was accepted, unlike onClose, which also runs when the sheet is
   * dismissed.
   */
  onDone?: () => void;
}

/** New at every opening. */
export function StoreReviewSheet(props: Props) {
  // The new key remounts the form, so its state doesn't carry over from the last opening.
  return <ReviewForm key={useOpeningKey(props.visible)} {...props} />;
}

function ReviewForm({ visible, storeId, storeName, orderId, onClose, onDone }: Props) {
  const strings = usePack(storeReviewStrings);
  const outcomes = usePack(storeReviewOutcomes);
  const { storeCantMessage } = useStrings();
  // The order id keeps reviews of one store apart when they belong to different orders.
  const what = ['store-review', storeId, orderId];
  const [rating, setRating] = useTyped(what, 0, 'rating');
  const [review, setReview] = useTyped(what, '', 'review');

  const sending = useSubmit(
    async () => {
      // Repeats the condition that disables the button, and narrows storeId to a string for the
      // call below.
      if (!storeId || rating === 0) return false;
      // Text of spaces alone is sent as an empty review. A failure throws here, before the thanks
      // and onDone.
      await StoreReviews.submit(storeId, rating, review.trim(), orderId);
      showAlert({ title: outcomes.thanks, message: outcomes.thanksText });
      onDone?.();
      return true;
    },
    {
      what,
      onError(error) {
        // REASONS points to storeCantMessage, which lives in the common strings, so it is merged
        // with the outcomes to look up all the reasons in one object.
        const texts = { ...outcomes, storeCantMessage };
        const message = codeText(error, texts, REASONS, 'within') ?? outcomes.failed;
        showAlert({ title: outcomes.notSent, message });
      },
      onDone: onClose,
    },
  );

  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      sending={sending}
      eyebrow={strings.reviewStoreEyebrow}
      title={fill(strings.reviewStoreTitle, { store: storeName || strings.thisStore })}
      footer={
        <BigButton
          title={strings.reviewSendStore}
          loading={sending.busy}
          disabled={rating === 0 || !storeId}
          onPress={sending.submit}
        />
      }
    >
      <View style={styles.column}>
        <Text style={brand.body}>{strings.reviewStoreSubtitle}</Text>
        <TappedStars rating={rating} onRate={setRating} labelOf={(star) => `${star} stars`} />
        <BrandTextArea
          value={review}
          onChangeText={setReview}
          maxLength={MAX_LENGTH}
          placeholder={strings.reviewStorePlaceholder}
        />
      </View>
    </Sheet>
  );
}

/**
 * Maps the server's codes to keys of the merged texts. It may stand below the component because it
 * is read only when a sending fails, long after the module has loaded.
 */
const REASONS = {
  STORE_BLOCKED: 'storeCantMessage',
  ALREADY_REVIEWED: 'already',
  REVIEW_NOT_ALLOWED: 'notAllowed',
} as const;

const styles = StyleSheet.create({ column: { gap: 16 } });

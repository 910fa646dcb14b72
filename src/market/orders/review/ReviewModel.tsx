/*
 * The sheet in which a buyer rates one product of an order with stars, a title and a text. The
 * outer component only gives the form a key for each opening; the form holds the fields and sends
 * them through publishReview. Once that succeeds the caller is told, a reply is shown if there is
 * one, and the sheet closes through the same callback as cancelling.
 */
import { blockErrorText } from '@/chat/embed/blockErrorText';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLastPresent } from '@/lib/useLastPresent';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import type { OrderLine } from '@/market/orders/MarketOrder';
import { DecisionButtons } from '@/ui/buttons/DecisionButtons';
import { SectionTitle } from '@/ui/checkout/SectionTitle';
import { BrandField } from '@/ui/inputs/BrandField';
import { Sheet } from '@/ui/overlays/Sheet';
import { useOpeningKey } from '@/ui/overlays/useOpeningKey';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { leaveForm } from '@/ui/screen/leaveForm';
import { brand } from '@/ui/theme/brand';
import { toast } from '@/ui/toast';

import { productReviewStrings, ratingTexts } from './productReviewStrings';
import { publishReview } from './publishReview';
import { ReviewedItem } from './ReviewedItem';
import { TappedStars } from './TappedStars';

const MAX_LENGTH = 1000;

interface Props {
  isVisible: boolean;
  /** A line of a delivered order, with the order's id as its own. */
  selectedOrder: OrderLine | undefined;
  cryptoValue?: number;
  /** It is published, wherever the buyer is by now. */
  onPressSubmit: () => void;
  onPressCancle: () => void;
}

/** Rates one product of an order. Every opening starts empty. */
export function ReviewModel(props: Props) {
  // A changed key makes React mount a new form, so the state of the last opening is dropped.
  return <ReviewForm key={useOpeningKey(props.isVisible)} {...props} />;
}

function ReviewForm({ isVisible, selectedOrder, cryptoValue = 0, onPressSubmit, onPressCancle }: Props) {
  const common = useStrings();
  const strings = usePack(productReviewStrings);
  const texts = usePack(ratingTexts);
  // OrderedReview clears the order in the same render that hides the sheet, so the line is read
  // through useLastPresent and not straight from the prop.
  const line = useLastPresent(selectedOrder);
  // Names the review for the typed fields and the sending alike. The product id is needed beside
  // the order id, since one order can bring several products.
  const what = ['product-review', line?.id, line?.productId];
  const [title, setTitle] = useTyped(what, '', 'title');
  const [review, setReview] = useTyped(what, '', 'review');
  const [rating, setRating] = useTyped(what, 0, 'rating');

  const sending = useSubmit(
    async () => {
      if (!line) return false;
      // The rating starts at 0, which means that no star was tapped. Nothing is published then,
      // and the buyer is told to pick one.
      if (rating < 1) {
        toast.show(strings.reviewPickStars);
        return false;
      }
      // The line's id is the order's here: OrderedReview overwrites it before passing the line in.
      const { productId, id: orderId } = line;
      const reply = await publishReview({
        title,
        review,
        rating,
        ratingScale: '1-5',
        productId,
        orderId,
      });
      // Stands after the await, so a failed publish throws past it and the caller never counts the
      // product as rated.
      onPressSubmit();
      if (reply) toast.show(reply);
      return true;
    },
    {
      what,
      // An error that blockErrorText has no words for falls back to the general text.
      onError: (error) => toast.show(blockErrorText(error, common) ?? strings.reviewNotSent, toast.LONG),
      onDone: onPressCancle,
    },
  );

  return (
    <Sheet
      visible={isVisible}
      onClose={onPressCancle}
      sending={sending}
      closeOnBackdrop={false}
      height="92%"
      title={strings.reviewProductTitle}
      footer={
        <DecisionButtons
          title={common.submit}
          busy={sending.busy}
          onPress={sending.submit}
          onCancel={() => leaveForm(sending, onPressCancle)}
        />
      }
    >
      <Text style={brand.body}>{strings.reviewProductSubtitle}</Text>
      <SectionTitle title={texts.purchased} />
      {line && <ReviewedItem line={line} cryptoValue={cryptoValue} />}
      <View style={styles.stars}>
        <TappedStars
          rating={rating}
          onRate={setRating}
          labelOf={(star) => `${star}/5`}
          captions={[texts.awful, texts.bad, texts.ok, texts.great, texts.amazing]}
        />
      </View>
      <SectionTitle title={strings.tellUsSmthMore} />
      <BrandField label={strings.title} placeholder={strings.title2} value={title} onChangeText={setTitle} />
      <BrandField
        multiline
        numberOfLines={4}
        maxLength={MAX_LENGTH}
        label={strings.Description}
        placeholder={texts.placeholder}
        value={review}
        onChangeText={setReview}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  stars: { marginTop: 20 },
});

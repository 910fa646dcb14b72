/*
 * Holds the sheet in which a seller answers a review or reports it; isReportModal picks the texts,
 * the request and the draft. The field and the buttons share the typed text through useTyped under
 * the same key, and submitting hands that text to useSubmit. A sent reply goes to the parent
 * through onReplied. If a colleague answered first, the send fails with AnsweredError, and the
 * replies it carries go to the parent and into a notice above the field.
 */
import { useState } from 'react';

import { blockErrorText } from '@/chat/embed/blockErrorText';
import { Review } from '@/core/api/Review';
import { AlreadyMadeError } from '@/core/sending/AlreadyMadeError';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import type { What } from '@/lib/underWay';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { sellerListStrings } from '@/seller/kit/sellerListStrings';
import { SellerSheet } from '@/seller/kit/SellerSheet';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { pair } from '@/ui/buttons/pair';
import { BrandField } from '@/ui/inputs/BrandField';
import { StyleSheet, View } from '@/ui/primitives';
import { leaveForm } from '@/ui/screen/leaveForm';
import { mayRepeat } from '@/ui/screen/mayRepeat';
import { outcomeText } from '@/ui/screen/outcomeText';
import { Notice } from '@/ui/states/Notice';
import { toast } from '@/ui/toast';

import { AnsweredError, reviewReplies } from './reviewReplies';
import { reviewsStrings } from './reviewsStrings';

interface Props {
  isVisible: boolean;
  /** Reports the review in place of answering it. */
  isReportModal: boolean;
  onPressCancle: () => void;
  selectedReviewId: string;
  /** How many replies it had when the sheet was opened. */
  replyCount: number;
  onReplied: (reply: string) => void;
  /** Hears of all replies where a colleague has written one meanwhile. */
  onAnswered: (replies: string[]) => void;
}

export function ReportBottomModal({
  isVisible,
  isReportModal,
  onPressCancle,
  selectedReviewId,
  replyCount,
  onReplied,
  onAnswered,
}: Props) {
  const common = useStrings();
  const strings = usePack(reviewsStrings);
  const { tryLater } = usePack(sellerListStrings);
  // Names the draft and the sending alike. The kind comes first, so a report and a reply to the
  // same review keep separate texts.
  const what = [isReportModal ? 'review report' : 'review reply', selectedReviewId];

  // All replies carried by the last AnsweredError, including those the seller had already seen.
  const [found, setFound] = useState<string[]>([]);
  // Leaves only what was written since the sheet opened: with a replyCount of 1 and two replies
  // found, the notice shows the second. This needs replyCount to stay as it was at opening, though
  // the parent's row has grown.
  const newReplies = found.slice(replyCount);

  const note = { productReviewId: Number(selectedReviewId), avatar: null };
  const sending = useSubmit(
    async (text: string) => {
      if (isReportModal) toast.show(await Review.orderReportSeller({ reportDescription: text, ...note }));
      else {
        // After a refused send the seller has the found replies in view, so they count as known
        // the next time: a replyCount of 1 and two found give 2. Without this a second try would
        // still state the old count.
        const words = await reviewReplies.begin(selectedReviewId)({
          reviewId: selectedReviewId,
          text: text.trim(),
          known: Math.max(replyCount, found.length),
        });
        // The answer is shown only if it is text; the reply is passed on either way.
        if (typeof words === 'string') toast.show(words);
        onReplied(text);
      }
    },
    {
      what,
      mayRepeat: isReportModal ? mayRepeat : undefined,
      onDone: onPressCancle,
      // A colleague's answer returns early, since it needs the notice and the parent's update
      // besides a toast. An AlreadyMadeError brings its own message; other errors go through
      // blockErrorText, with outcomeText where that has no words.
      onError(error) {
        if (error instanceof AnsweredError) {
          setFound(error.replies);
          onAnswered(error.replies);
          return toast.show(strings.answeredMeanwhile, toast.LONG);
        }
        const words = error instanceof AlreadyMadeError ? error.message : blockErrorText(error, common);
        toast.show(words ?? outcomeText(error, tryLater), toast.LONG);
      },
    },
  );

  return (
    <SellerSheet
      visible={isVisible}
      title={isReportModal ? strings.reportReview : strings.replyReview}
      onClose={onPressCancle}
      sending={sending}
      contentStyle={styles.content}
      footer={
        <NoteButtons
          what={what}
          busy={sending.busy}
          onCancel={() => leaveForm(sending, onPressCancle)}
          onSend={sending.submit}
        />
      }
    >
      {newReplies.length > 0 && <Notice message={newReplies.join('\n')} />}
      <NoteField what={what} label={isReportModal ? strings.describeIssue : strings.writeAnswer} />
    </SellerSheet>
  );
}

/**
 * Typing changes state in here and in NoteButtons, while the sheet around them does not read the
 * text.
 */
function NoteField({ what, label }: { what: What; label: string }) {
  const [text, setText] = useTyped(what, '');
  return (
    <BrandField
      multiline
      numberOfLines={10}
      label={label}
      value={text}
      onChangeText={setText}
      style={styles.field}
    />
  );
}

interface NoteButtonsProps {
  what: What;
  busy: boolean;
  onCancel: () => void;
  onSend: (text: string) => void;
}

/**
 * Reads the same draft as NoteField, so both must be given the same key. The text is handed to
 * onSend at the press, and spaces alone keep the button disabled.
 */
function NoteButtons({ what, busy, onCancel, onSend }: NoteButtonsProps) {
  const common = useStrings();
  const [text] = useTyped(what, '');
  return (
    <View style={pair.row}>
      <BrandButton variant="ghost" title={common.cancel} staysOpen onPress={onCancel} style={pair.half} />
      <BrandButton
        title={common.submit}
        loading={busy}
        // A reply is public, and can never be taken back.
        disabled={text.trim() === ''}
        onPress={() => onSend(text)}
        style={pair.half}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: 14, paddingBottom: 12 },
  field: { minHeight: 200 },
});

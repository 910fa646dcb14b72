import { useState } from 'react';

import { blockErrorText } from '@/chat/embed/blockErrorText';
import { Review } from '@/core/api/Review';
import { AlreadyMadeError } from '@/core/sending/AlreadyMadeError';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { sellerListStrings } from '@/seller/kit/sellerListStrings';
import { SellerSheet } from '@/seller/kit/SellerSheet';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { StyleSheet, View } from '@/ui/primitives';
import { toast } from '@/ui/toast';

import { reviewReplies } from './reviewReplies';
import { reviewsStrings } from './reviewsStrings';

interface Props {
  isVisible: boolean;
  /** Reports the review in place of answering it. */
  isReportModal: boolean;
  onPressCancle: () => void;
  selectedReviewId: string;
  onReplied: (reply: string) => void;
}

export function ReportBottomModal({
  isVisible,
  isReportModal,
  onPressCancle,
  selectedReviewId,
  onReplied,
}: Props) {
  const common = useStrings();
  const strings = usePack(reviewsStrings);
  const { tryLater } = usePack(sellerListStrings);
  const [reply, setReply] = useState('');
  const [report, setReport] = useState('');

  const note = { productReviewId: Number(selectedReviewId), avatar: null };
  const sending = useSubmit(
    async () => {
      if (isReportModal) toast.show(await Review.orderReportSeller({ reportDescription: report, ...note }));
      else {
        const words = await reviewReplies.begin(selectedReviewId)({
          reviewId: selectedReviewId,
          text: reply.trim(),
        });
        if (typeof words === 'string') toast.show(words);
        onReplied(reply);
      }
    },
    {
      onDone: onPressCancle,
      onError(error) {
        const text = error instanceof AlreadyMadeError ? error.message : blockErrorText(error, common);
        toast.show(text ?? tryLater, toast.LONG);
      },
    },
  );

  return (
    <SellerSheet
      visible={isVisible}
      title={isReportModal ? strings.reportReview : strings.replyReview}
      onClose={onPressCancle}
      sending={sending}
      onHidden={() => {
        setReply('');
        setReport('');
      }}
      contentStyle={styles.content}
    >
      <BrandField
        multiline
        numberOfLines={10}
        label={isReportModal ? strings.describeIssue : strings.writeAnswer}
        value={isReportModal ? report : reply}
        onChangeText={isReportModal ? setReport : setReply}
        style={styles.field}
      />
      <View style={styles.buttons}>
        <BrandButton
          variant="ghost"
          title={common.cancel}
          staysOpen
          onPress={onPressCancle}
          style={styles.button}
        />
        <BrandButton
          title={common.submit}
          loading={sending.busy}
          onPress={() => sending.submit()}
          style={styles.button}
        />
      </View>
    </SellerSheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: 14, paddingBottom: 12 },
  field: { minHeight: 200 },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});

import { useState } from 'react';

import { blockErrorText } from '@/chat/embed/blockErrorText';
import { Review } from '@/core/api/Review';
import { isRefusal } from '@/core/http/readFailure';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { sellerListStrings } from '@/seller/kit/sellerListStrings';
import { SellerSheet } from '@/seller/kit/SellerSheet';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { StyleSheet, View } from '@/ui/primitives';
import { toast } from '@/ui/toast';

import { fetchIsAnsweredWith } from './fetchIsAnsweredWith';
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
  /** Sent, but the answer was lost: it may be public already. */
  const [unsureReply, setUnsureReply] = useState<string>();

  async function sendReply() {
    const isPublic = unsureReply === reply && (await fetchIsAnsweredWith(selectedReviewId, reply));
    if (!isPublic) toast.show(await Review.orderReviewSeller({ replyDescription: reply, ...note }));
    onReplied(reply);
  }

  const note = { productReviewId: Number(selectedReviewId), avatar: null };
  const { submit, busy } = useSubmit(
    async () => {
      if (isReportModal) toast.show(await Review.orderReportSeller({ reportDescription: report, ...note }));
      else await sendReply();
      onPressCancle();
    },
    (error) => {
      if (!isReportModal && !isRefusal(error)) setUnsureReply(reply);
      toast.show(blockErrorText(error, common) ?? tryLater, toast.LONG);
    },
  );

  return (
    <SellerSheet
      visible={isVisible}
      title={isReportModal ? strings.reportReview : strings.replyReview}
      onClose={() => !busy && onPressCancle()}
      onHidden={() => {
        setReply('');
        setReport('');
        setUnsureReply(undefined);
      }}
      contentStyle={styles.content}
    >
      <BrandField
        multiline
        numberOfLines={10}
        label={isReportModal ? strings.describeIssue : strings.writeAnswer}
        editable={!busy}
        value={isReportModal ? report : reply}
        onChangeText={isReportModal ? setReport : setReply}
        style={styles.field}
      />
      <View style={styles.buttons}>
        <BrandButton
          variant="ghost"
          title={common.cancel}
          disabled={busy}
          onPress={onPressCancle}
          style={styles.button}
        />
        <BrandButton title={common.submit} loading={busy} onPress={submit} style={styles.button} />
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

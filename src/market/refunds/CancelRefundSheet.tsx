/*
 * Asks the member to confirm the withdrawal of a refund request, sends it and tells the outcome in
 * a toast. The parent opens the sheet by passing a request and closes it by passing none. A
 * success runs reload and then onClose; a failure runs reload too but leaves the sheet open for
 * another try.
 */
import { Order } from '@/core/api/Order';
import { serverWords } from '@/core/http/serverWords';
import { answerOr } from '@/core/sending/answerOr';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { readText } from '@/lib/read';
import { useLastPresent } from '@/lib/useLastPresent';
import { useSubmit } from '@/lib/useSubmit';
import { DecisionButtons } from '@/ui/buttons/DecisionButtons';
import { Sheet } from '@/ui/overlays/Sheet';
import { Text } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';
import { toast } from '@/ui/toast';

import { fetchNewestRequests } from './fetchNewestRequests';
import type { RefundRequest } from './RefundRequest';
import { refundStrings } from './refundStrings';

/** True if the member's requests no longer hold it. */
async function findWithdrawn(id: string) {
  const { requests, isWhole } = await fetchNewestRequests();
  // Absence counts only if the whole list was read. A partial list, or one that still holds the
  // id, gives undefined and not false, which means "not shown to be withdrawn".
  return (isWhole && !requests.some((request) => request.id === id)) || undefined;
}

interface Props {
  /** The sheet asks about it while there is one. */
  request: RefundRequest | undefined;
  onClose: () => void;
  /** Runs after a failure too, because the request may be gone all the same. */
  reload: () => void;
}

export function CancelRefundSheet({ request: asked, onClose, reload }: Props) {
  const strings = usePack(refundStrings);
  // Visibility follows asked, while the text and the sending use this value, so the product's name
  // need not vanish while the sheet closes.
  const request = useLastPresent(asked);

  const sending = useSubmit(
    async () => {
      if (!request) return false;
      const reply = await answerOr(Order.cancelRefund(request.id), () => findWithdrawn(request.id));
      // A text in the reply goes before the sheet's own wording.
      toast.show(readText(reply) ?? strings.cancelled);
      reload();
      return true;
    },
    {
      what: ['refund-cancellation', request?.id],
      onError(error) {
        toast.show(serverWords(error) ?? strings.cancelFailed);
        reload();
      },
      onDone: onClose,
    },
  );

  return (
    <Sheet
      visible={asked !== undefined}
      onClose={onClose}
      sending={sending}
      eyebrow={strings.requestEyebrow}
      title={strings.cancelTitle}
      footer={
        <DecisionButtons
          title={strings.cancelRequest}
          cancelTitle={strings.keep}
          busy={sending.busy}
          onPress={sending.submit}
          onCancel={onClose}
        />
      }
    >
      <Text style={brand.body}>{fill(strings.cancelText, { product: request?.productName ?? '' })}</Text>
    </Sheet>
  );
}

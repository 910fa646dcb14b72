import { Order } from '@/core/api/Order';
import { readFailure } from '@/core/http/readFailure';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { readText } from '@/lib/read';
import { useLastPresent } from '@/lib/useLastPresent';
import { useSubmit } from '@/lib/useSubmit';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';
import { toast } from '@/ui/toast';

import type { RefundRequest } from './RefundRequest';
import { refundStrings } from './refundStrings';

interface Props {
  /** The sheet asks about it while there is one. */
  request: RefundRequest | undefined;
  onClose: () => void;
  onCancelled: () => void;
}

export function CancelRefundSheet({ request: asked, onClose, onCancelled }: Props) {
  const strings = usePack(refundStrings);
  const request = useLastPresent(asked);

  const { submit, busy } = useSubmit(
    async () => {
      if (!request) return;
      const reply = await Order.cancelRefund(request.id);
      toast.show(readText(reply) ?? strings.cancelled);
      onClose();
      onCancelled();
    },
    (error) => toast.show(readFailure(error).serverMessage ?? strings.cancelFailed),
  );

  return (
    <Sheet
      visible={asked !== undefined}
      onClose={onClose}
      busy={busy}
      eyebrow={strings.requestEyebrow}
      title={strings.cancelTitle}
      footer={
        <View style={styles.buttons}>
          <BrandButton
            variant="ghost"
            title={strings.keep}
            disabled={busy}
            onPress={onClose}
            style={styles.button}
          />
          <BrandButton title={strings.cancelRequest} loading={busy} onPress={submit} style={styles.button} />
        </View>
      }
    >
      <Text style={brand.body}>{fill(strings.cancelText, { product: request?.productName ?? '' })}</Text>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});

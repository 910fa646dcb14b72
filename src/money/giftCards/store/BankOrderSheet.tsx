import { useIsFocused } from '@react-navigation/native';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useLastPresent } from '@/lib/useLastPresent';
import { giftMoney } from '@/money/giftCards/giftMoney';
import type { GiftBankOrder } from '@/money/giftCards/GiftPurchase';
import { giftStrings } from '@/money/giftCards/giftStrings';
import { compactIban } from '@/money/payments/bank/BankOrder';
import { BankTransferDetails } from '@/money/payments/bank/BankTransferDetails';
import { BigButton } from '@/ui/buttons/BigButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { cs } from '@/ui/checkout/cs';
import { copyWithToast } from '@/ui/copyWithToast';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

interface Props {
  order: GiftBankOrder | undefined;
  onClose: () => void;
}

export function BankOrderSheet({ order, onClose }: Props) {
  const s = usePack(giftStrings);
  const last = useLastPresent(order);
  // An order that is ready late waits until the member is back in the store.
  const isFocused = useIsFocused();
  const amount = giftMoney(last?.order.faceAmount, 'EUR');
  return (
    <Sheet
      visible={order !== undefined && isFocused}
      eyebrow={s.gcbBankEyebrow}
      title={fill(s.gcbBankTitle, { amount })}
      onClose={onClose}
    >
      {last && (
        <View style={styles.view}>
          <Text style={cs.body}>
            {fill(s.gcbBankSub, { value: giftMoney(last.order.totalValue, 'EUR') })}
          </Text>
          <BankTransferDetails
            bank={last.bank}
            amountText={amount}
            amountRaw={String(last.order.faceAmount)}
            causale={last.order.causale}
          />
          <Text style={cs.mute}>{s.gcbBankNote}</Text>
          {last.kycRequired && <Text style={[cs.body, styles.warning]}>{s.gcbBankKyc}</Text>}
          <BigButton
            icon="copy"
            title={s.gcbBankCopyAll}
            onPress={() => copyWithToast(`${compactIban(last.bank)}\n${last.order.causale}`, s.bankCopied)}
          />
          <TextButton underlined title={s.gcbBankDone} onPress={onClose} />
        </View>
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  view: { gap: 12, paddingBottom: 16 },
  warning: { color: P.redText },
});

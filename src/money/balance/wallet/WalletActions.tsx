/*
 * Row of four shortcuts under the wallet card. Topping up and sending are left to the caller,
 * which owns the sheets they open, while activity and statement navigate from here.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { balanceStrings } from '@/money/balance/balanceStrings';
import { BANKING_ROUTE } from '@/money/balance/routes';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { QuickAction } from '@/ui/buttons/QuickAction';
import { StyleSheet, View } from '@/ui/primitives';

/**
 * Both callbacks are handed on as press handlers unchanged, so whatever a press passes along
 * reaches them too.
 */
export function WalletActions({ onTopUp, onSend }: { onTopUp: () => void; onSend: () => void }) {
  const common = useStrings();
  const s = usePack(balanceStrings);
  return (
    <View style={styles.actions}>
      <QuickAction icon="plus" label={s.walletTopUp} onPress={onTopUp} />
      <QuickAction icon="send" label={common.send} onPress={onSend} />
      <QuickAction icon="list" label={s.walletActivity} onPress={() => navigate(BANKING_ROUTE)} />
      <QuickAction
        icon="file-text"
        label={s.walletStatement}
        onPress={() => navigate(screens.walletStatement)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  actions: { flexDirection: 'row', paddingVertical: 4 },
});

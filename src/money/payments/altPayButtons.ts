import { getPack } from '@/i18n/usePack';
import { showAlert, type AlertButton } from '@/platform/alert';

import { bankStrings } from './bank/bankStrings';
import type { BtcStrings } from './bitcoin/btcStrings';

/** An alert cannot open while another is still leaving. */
const ALERT_EXIT_MS = 350;

type Action = (() => void) | null | undefined;

/** What goes between Cancel and Buy in a purchase alert. Android has room for one, so two ways share it. */
export function altPayButtons(s: BtcStrings, payByBank: Action, payInBitcoin: Action): [AlertButton?] {
  const bank = payByBank ? { text: getPack(bankStrings).btoPayBank, onPress: payByBank } : undefined;
  const bitcoin = payInBitcoin ? { text: s.btcPayBtc, onPress: payInBitcoin } : undefined;
  if (!bank || !bitcoin) {
    const only = bank ?? bitcoin;
    return only ? [only] : [];
  }

  const offerBoth = () =>
    showAlert({ title: s.btcOtherMethods, buttons: [{ text: s.btcNotNow, style: 'cancel' }, bank, bitcoin] });
  return [{ text: s.btcOtherMethods, onPress: () => void setTimeout(offerBoth, ALERT_EXIT_MS) }];
}

/*
 * Wraps an alert in a promise, which a network button settles with its method and any other way
 * out with null.
 */
import { fill } from '@/i18n/fill';
import { watchAccount } from '@/lib/accountChange';
import { showAlert } from '@/platform/alert';

import type { BtcConfig, BtcMethod } from './BtcConfig';
import type { BtcStrings } from './btcStrings';

/** Confirms a price and lets the member choose among the networks on offer. Gives null for "Not now". */
export function askForNetwork(
  { methods }: BtcConfig,
  price: { item: string; amount: string },
  s: BtcStrings,
): Promise<BtcMethod | null> {
  // Taken before the alert opens, so a change of account while it is up is noticed: the choice
  // then counts as null, and nobody pays on another member's answer.
  const isSameMember = watchAccount();
  return new Promise((resolve) => {
    // A network that is not on offer leaves undefined in the list of buttons.
    const choice = (method: BtcMethod, text: string) =>
      methods[method] ? { text, onPress: () => resolve(isSameMember() ? method : null) } : undefined;
    // Serves both the button and the dismissal. A promise settles once, so a dismissal reported
    // after a choice changes nothing.
    const decline = () => resolve(null);

    showAlert({
      title: s.btcEyebrow,
      message: fill(methods.lightning ? s.btcConfirmBody : s.btcConfirmBodyOne, price),
      buttons: [
        { text: s.btcNotNow, style: 'cancel', onPress: decline },
        choice('onchain', s.btcOnchain),
        choice('lightning', s.btcLightning),
      ],
      onDismiss: decline,
    });
  });
}

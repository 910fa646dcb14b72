/*
 * Shows how a card payment stands, and keeps up with it while it is open. The session comes from
 * outside and is replaced as the payment moves on; the sheet remembers the last one that was on
 * show before it began to close. That one goes to onClose, so the owner can tell an end that the
 * buyer saw from one that came too late. Once an end is on a watched screen, it is also noted as
 * told.
 */
import { useEffect, useState } from 'react';

import { formatFiat } from '@/core/format/money/fiat';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useIsWatched } from '@/navigation/useIsWatched';
import { BigButton } from '@/ui/buttons/BigButton';
import { Sheet } from '@/ui/overlays/Sheet';
import { useMountedSheet } from '@/ui/overlays/useMountedSheet';
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { isUnderWay, noteTold } from './cardPayment';
import { cardPayStrings } from './cardPayStrings';
import type { PaymentSession } from './PaymentSession';
import { StatePill } from './StatePill';

/**
 * Picks the key of the sentence under the state. States without a case of their own, such as open
 * and crediting, fall through to spChecking.
 */
function messageKey({ state, creditedToBalance }: PaymentSession, isEarlier: boolean) {
  // Has to come before the plain credited case, or a buyer whose money only reached the balance
  // would read that the order is confirmed.
  if (state === 'credited' && creditedToBalance) return 'spPaidBalance';
  if (state === 'credited') return isEarlier ? 'spPaidEarlier' : 'spPaid';
  if (state === 'expired') return 'spExpired';
  return state === 'review' || state === 'failed' ? 'spReview' : 'spChecking';
}

interface Props {
  session: PaymentSession;
  /** The order that it pays may not be the one on the screen. */
  isEarlier: boolean;
  /** Given what the buyer had seen when closing it: the payment may end while the sheet slides away. */
  onClose: (seen: PaymentSession) => void;
}

export function StripeResultSheet({ session, isEarlier, onClose }: Props) {
  const common = useStrings();
  const strings = usePack(cardPayStrings);
  // The session last shown while the sheet was visible, which may lag behind the prop during
  // closing.
  const [seen, setSeen] = useState(session);
  // If the buyer closes at crediting and the payment turns credited during the slide, onClose
  // still gets crediting. useStripePay then keeps the payment and opens a new sheet for its end.
  const sheet = useMountedSheet(() => onClose(seen));
  // Setting state while rendering makes React render again at once; the comparison stops it after
  // one round. Without the visible check, an end that arrives during closing would count as seen.
  if (sheet.props.visible && seen !== session) setSeen(session);

  const { code } = session;
  // The hook stands first so that it runs in each render; behind the && it would be skipped while
  // the payment is under way.
  const isTold = useIsWatched() && !isUnderWay(session);
  // Depends on the code and not on the session: noteTold puts a new session object in the store,
  // which would otherwise set off this effect again and again.
  useEffect(() => {
    if (isTold) noteTold(code);
  }, [isTold, code]);

  return (
    <Sheet
      {...sheet.props}
      eyebrow={strings.spEyebrow}
      title={fill(strings.spAmount, { amount: formatFiat(session.amountEur, 'EUR') })}
      footer={<BigButton title={common.Done} icon="check" onPress={sheet.close} />}
    >
      <View aria-live="polite" style={styles.status}>
        <StatePill state={session.state} />
        {['open', 'crediting'].includes(session.state) && (
          <ActivityIndicator aria-hidden size="large" color={P.red} />
        )}
        <Typography center>{strings[messageKey(session, isEarlier)]}</Typography>
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({ status: { alignItems: 'center', gap: 14, paddingVertical: 12 } });

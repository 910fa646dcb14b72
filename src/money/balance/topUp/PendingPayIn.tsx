/*
 * Shows one pay-in request from the amount to send up to the claim by transaction hash. Three
 * facts choose what is visible: whether the request has expired, whether a transaction is recorded
 * for it, and whether one may be recorded after a failed claim. Any of them hides the amount and
 * the address, and the address also waits until the network rules are confirmed. The claim stays
 * in every state and reports back through noteRecorded and setMaybeRecorded. After a claim or a
 * cancellation, onChanged tells the parent to look again.
 */
import { useState } from 'react';

import { serverNow } from '@/core/http/serverClock';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { createAccountStore } from '@/lib/createAccountStore';
import { useLoad } from '@/lib/useLoad';
import { useNow } from '@/lib/useNow';
import { useStore } from '@/lib/useStore';
import { useSubmit } from '@/lib/useSubmit';
import { balanceStrings } from '@/money/balance/balanceStrings';
import { NetworkRules } from '@/money/balance/cards/NetworkRules';
import { hasExpired, type PayInIntent } from '@/money/balance/client/PayInIntent';
import { WalletOffline } from '@/money/balance/client/WalletOffline';
import { confirmAlert } from '@/platform/confirmAlert';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Card } from '@/ui/Card';
import { copyWithToast } from '@/ui/copyWithToast';
import { StyleSheet, View } from '@/ui/primitives';
import { formStrings } from '@/ui/screen/formStrings';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { isClaimed, noteClaimed } from './claimedPayIns';
import { PayInAddress } from './PayInAddress';
import { PayInClaim } from './PayInClaim';
import { timeLeft } from './payInRules';

/**
 * The time left is worded in whole minutes, so a tick every 30 seconds is fine enough for it; an
 * expiry can go unnoticed for about one tick.
 */
const CLOCK_TICK_MS = 30_000;

/** The intents whose network rules the member has confirmed. Never stored: a new start asks again. */
const acknowledgedIntents = createAccountStore<readonly string[]>(() => []);

interface Props {
  intent: PayInIntent;
  onChanged: () => void;
  title?: string;
  creditedText?: string;
  cancelLabel?: string;
}

export function PendingPayIn({ intent, onChanged, title, creditedText, cancelLabel }: Props) {
  const strings = useStrings();
  const s = usePack(balanceStrings);
  const { maybeSent } = usePack(formStrings);
  // Looked up by intent id, so that confirming the rules for one request does not uncover the
  // address of another.
  const isAcknowledged = useStore(acknowledgedIntents, (ids) => ids.includes(intent.id));
  const nowMs = useNow(CLOCK_TICK_MS, serverNow);
  const isOver = hasExpired(intent, nowMs);

  // Whoever has sent it may not be asked to send it again.
  const claimed = useLoad(['claimed pay-in', intent.id], () => isClaimed(intent.id));
  // Anything but a loaded true counts as not recorded.
  const isRecorded = claimed.data === true;
  // Held in the state of this card only, whereas noteClaimed stores the recorded mark; a card that
  // is mounted anew starts from false.
  const [isMaybeRecorded, setMaybeRecorded] = useState(false);
  const isOnItsWay = isRecorded || isMaybeRecorded;

  // The loaded value changes first, so the amount goes without waiting for the storage. The write
  // runs unawaited, which leaves no unhandled rejection because noteClaimed catches its own
  // failure.
  function noteRecorded() {
    claimed.update(() => true);
    void noteClaimed(intent.id);
  }

  const cancelTitle = cancelLabel ?? s.walletCancelTopUp;
  // A "no" returns before the service is called and without a reload. Once confirmed, a failed
  // call is swallowed, so onChanged runs after success and failure alike.
  const cancellation = useSubmit(async () => {
    const question = {
      title: cancelTitle,
      message: s.walletCancelConfirm,
      confirmText: strings.yes,
      cancelText: strings.no,
    };
    if (!(await confirmAlert({ ...question, destructive: true }))) return;
    // The reload shows whether the request is gone.
    await WalletOffline.cancelPayIn(intent.id).catch(() => undefined);
    onChanged();
  });

  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <Typography role="heading" variant="eyebrow" color="redText">
          {title ?? s.walletTopUpPending}
        </Typography>
        {!isOnItsWay && (
          <Typography variant="caption">
            {isOver ? s.walletExpired : `${s.walletExpiresIn} ${timeLeft(intent.expiresAt, nowMs, s)}`}
          </Typography>
        )}
      </View>
      {isOnItsWay && <Typography>{isRecorded ? s.walletClaimWaiting : maybeSent}</Typography>}
      {!isOver && !isOnItsWay && (
        <>
          <Touchable onPress={() => copyWithToast(intent.amountExact, s.walletAmountCopied)}>
            <Typography variant="strong">{s.walletSendExactly}</Typography>
            <Typography variant="display">
              {intent.amountExact} <Typography variant="title">USDC</Typography>
            </Typography>
          </Touchable>
          <NetworkRules />
          {isAcknowledged ? (
            <PayInAddress intent={intent} />
          ) : (
            <BrandButton
              icon="check"
              title={s.walletRulesOk}
              onPress={() => acknowledgedIntents.update((ids) => [...ids, intent.id])}
            />
          )}
        </>
      )}
      <View>
        <PayInClaim
          intentId={intent.id}
          creditedText={creditedText}
          onRecorded={noteRecorded}
          onFailed={setMaybeRecorded}
          onClaimed={onChanged}
        />
        {/* The money has gone out already, and would be credited to nobody. */}
        {(!isRecorded || isOver) && (
          <TextButton underlined title={cancelTitle} onPress={() => cancellation.submit()} />
        )}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, paddingBottom: 6, borderWidth: 2, borderColor: P.red },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
});

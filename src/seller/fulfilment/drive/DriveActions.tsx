/*
 * Offers the store the steps that its delivery's status allows: handing the parcel over, searching
 * for a courier again, or shipping without one. The first two go through useSubmit, and shipping
 * goes through usePayment with a confirmation first. On success the new tracking goes to the
 * parent through onMoved; on failure onFailed lets the parent load the true state. The component
 * keeps no copy of the status, so the buttons change once the parent passes a new one.
 */
import { readFailure } from '@/core/http/readFailure';
import { usePayment } from '@/core/payment/usePayment';
import { answerOr } from '@/core/sending/answerOr';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import type { ZibboDriveTracking } from '@/market/delivery/DriveDelivery';
import { ZibboDriveApi } from '@/market/delivery/ZibboDriveApi';
import { zibboDriveStrings } from '@/market/delivery/zibboDriveStrings';
import { confirmAlert } from '@/platform/confirmAlert';
import { sb } from '@/seller/kit/sb';
import { storeWords } from '@/seller/kit/storeWords';
import { BigButton } from '@/ui/buttons/BigButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';
import { formStrings } from '@/ui/screen/formStrings';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import { drivePanelStrings } from './drivePanelStrings';

interface Props {
  orderId: string;
  status: string;
  onMoved: (tracking: ZibboDriveTracking) => void;
  /** Somebody else may have moved the delivery on. */
  onFailed: () => unknown;
}

/** What the store can do about its courier delivery. */
export function DriveActions({ orderId, status, onMoved, onFailed }: Props) {
  const strings = usePack(drivePanelStrings);
  const { offline } = usePack(zibboDriveStrings);
  const { maybeSent } = usePack(formStrings);
  const { cancel } = useStrings();

  // Being offline has its own text. Other errors take the store's wording if storeWords has one,
  // else the general one.
  function fail(error: unknown) {
    toast.show(readFailure(error).code === 'OFFLINE' ? offline : (storeWords(error) ?? strings.sActionError));
    void onFailed();
  }

  const moving = useSubmit(async () => {
    // One submit serves both big buttons: AWAITING_READY reports the parcel ready, and NO_DRIVER,
    // the other status that draws the button, asks for a retry.
    const isNew = status === 'AWAITING_READY';
    const sending = isNew ? ZibboDriveApi.ready(orderId) : ZibboDriveApi.fallback(orderId, 'RETRY');
    // Tells whether the step took effect when its own answer cannot: a status that differs from
    // the one shown counts as moved, the same status as not moved.
    const findMoved = async () => {
      const now = await ZibboDriveApi.order(orderId);
      return now.delivery.status === status ? undefined : now;
    };
    onMoved(await answerOr(sending, findMoved));
  }, fail);

  // It pays the buyer's fee back.
  const shipping = usePayment({
    what: ['ship-normally', orderId],
    confirm: () =>
      confirmAlert({
        title: strings.sShipConfirm,
        message: strings.sShipHint,
        cancelText: cancel,
        confirmText: strings.sShip,
      }),
    send: () =>
      ZibboDriveApi.fallback(orderId, 'SHIP').catch((error: unknown) => {
        // Reloads after a failure of whatever kind, then throws again so that usePayment still
        // learns of it and can tell a refusal from an unknown outcome.
        void onFailed();
        throw error;
      }),
    toldAs: { done: strings.sFallback, refused: strings.sActionError, unknown: maybeSent },
    onDone: onMoved,
    onRefused: fail,
  });

  // Both steps move the same delivery, so while one runs the other is disabled too.
  const isBusy = moving.busy || shipping.busy;
  if (status === 'SEARCHING') return <ActivityIndicator color={P.red} />;
  if (status === 'AWAITING_READY')
    return (
      <View style={styles.actions}>
        <BigButton title={strings.sReady} loading={moving.busy} disabled={isBusy} onPress={moving.submit} />
        <TextButton title={strings.sShip} disabled={isBusy} onPress={shipping.pay} />
      </View>
    );
  // Later statuses, and the CANCELLED that the panel passes for a cancelled order, leave the store
  // nothing to do.
  if (status !== 'NO_DRIVER') return null;
  return (
    <View style={styles.actions}>
      <BigButton title={strings.sRetry} loading={moving.busy} disabled={isBusy} onPress={moving.submit} />
      <BigButton
        title={strings.sShip}
        color={P.surfaceAlt}
        textColor={P.ink}
        loading={shipping.busy}
        disabled={isBusy}
        onPress={shipping.pay}
      />
      <Text style={[sb.meta, styles.hint]}>{strings.sShipHint}</Text>
    </View>
  );
}

const styles = StyleSheet.create({ actions: { gap: 10 }, hint: { textAlign: 'center' } });

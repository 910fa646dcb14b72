/*
 * Gathers what a screen needs to act on one ride: sharing it, rating it, answering the question
 * about its meter and cancelling it. Each action pairs a `CorvXApi` call with the texts for its
 * outcomes; sharing and rating go through `useSubmit`, the meter answers and the cancellation
 * through `usePayment`. The last two call `reload` once done. A given rating and an answered meter
 * question are also kept in local state, so the returned values follow them without waiting for a
 * new `ride`.
 */
import { noop } from 'es-toolkit';
import { useState } from 'react';

import { codeText } from '@/core/http/codeText';
import { usePayment } from '@/core/payment/usePayment';
import { sendingStrings } from '@/core/sending/sendingStrings';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { cutText } from '@/lib/cutText';
import { useSubmit } from '@/lib/useSubmit';
import { balanceStrings } from '@/money/balance/balanceStrings';
import { confirmAlert } from '@/platform/confirmAlert';
import { share } from '@/platform/share';
import { CorvXApi } from '@/services/rides/CorvXApi';
import { corvXStrings } from '@/services/rides/corvXStrings';
import type { CorvXRide } from '@/services/rides/Ride';
import { useRideErrorText } from '@/services/rides/rideErrors';
import { hasSetOut, isFreeCancel, isRideFinal } from '@/services/rides/rideSteps';
import { formStrings } from '@/ui/screen/formStrings';
import { toast } from '@/ui/toast';

export const MAX_COMMENT = 300;

/** What a passenger can do about a ride. */
export function useRideActions(ride: CorvXRide, reload: () => Promise<void>) {
  const strings = usePack(corvXStrings);
  const { alreadyMade } = usePack(sendingStrings);
  const { maybeSent } = usePack(formStrings);
  const balanceTexts = usePack(balanceStrings);
  const errorText = useRideErrorText();
  const tell = (error: unknown) => toast.show(errorText(error, strings.actionError));
  const [given, setGiven] = useState<number>();
  const [isMeterAnswered, setMeterAnswered] = useState(false);
  const { id } = ride;

  const sharing = useSubmit(
    async () => share.text({ message: fill(strings.shareMsg, { url: await CorvXApi.share(id) }) }),
    () => toast.show(strings.shareError),
  );

  const ratingOf = ['ride-rating', id];
  const rating = useSubmit(
    async (stars: number, comment: string) => {
      // Trimming comes before cutting, so spaces at the front use up none of the permitted length.
      await CorvXApi.rate(id, stars, cutText(comment.trim(), MAX_COMMENT));
      toast.show(strings.rateThanks);
      return stars;
    },
    { what: ratingOf, onError: tell, onDone: setGiven },
  );

  /** Both answers settle what the ride costs. */
  const answer = (isRight: boolean) => ({
    what: ['ride-meter', id],
    terms: isRight,
    /** Answers what holds. That is the first answer, which may have arrived without a word. */
    async send() {
      // Read afresh, since `ride` may date from before an answer that has already reached the
      // server.
      const { meterConfirmPending, finalEur, meterEur } = (await CorvXApi.ride(id)).ride;
      // With no question pending, the prices tell which answer holds: a final 18 against a meter
      // of 18 gives true, 15 against 18 gives false.
      if (!meterConfirmPending) return finalEur === meterEur;
      await CorvXApi.confirmMeter(id, isRight);
      return isRight;
    },
    toldAs: { done: strings.meterDone, refused: strings.actionError },
    onDone(held: boolean) {
      setMeterAnswered(true);
      // Saying "wrong" when "right" already holds compares true with false, so the toast tells
      // that the answer had been made before.
      toast.show(held === isRight ? strings.meterDone : alreadyMade, toast.LONG);
      void reload();
    },
    onRefused(error: unknown) {
      // More than was paid in advance may be more than the passenger has.
      const short = codeText(error, balanceTexts, {
        INSUFFICIENT_BALANCE: 'walletNotEnoughErr',
        VCVQ_VESTING_LOCKED: 'walletNotEnoughErr',
      });
      // `short` is only the fallback here: `errorText` puts an outage, its own known code and the
      // server's sentence before it.
      toast.show(errorText(error, short ?? strings.actionError));
    },
  });
  const meterRight = usePayment(answer(true));
  const meterWrong = usePayment(answer(false));

  // Judges the rendered ride unless handed a newer one. The clock is read at each call, so the
  // answer can change while the screen stays open.
  const isFree = ({ status, assignedAt } = ride) => isRideFinal(status) || isFreeCancel(status, assignedAt);

  const agreesToCancel = (message: string) =>
    confirmAlert({
      title: strings.cancelConfirm,
      message,
      confirmText: strings.cancelRide,
      cancelText: strings.back,
      destructive: true,
    });

  const agreesToFee = (now: CorvXRide) =>
    agreesToCancel(hasSetOut(now) ? strings.cancelFee : strings.cancelFeeAhead);

  // Resolves to whether the cancellation may go ahead, which can take two questions. With a driver
  // found 1:50 ago the first one says it is free; if it is answered 20 seconds later, the two
  // minutes are over and the fee has to be agreed to as well.
  async function confirmCancel() {
    if (!isFree()) return agreesToFee(ride);
    if (!(await agreesToCancel(strings.cancelFree))) return false;
    // A driver may have been found while the phone was in a pocket, or the question stood open.
    const now = await CorvXApi.ride(id).catch(noop);
    // A failed read leaves `now` undefined. Whether a fee is due is then unknown, so the passenger
    // is asked once more instead of being held to the free answer.
    if (!now) return agreesToCancel(strings.cancelUnsure);
    return isFree(now.ride) || agreesToFee(now.ride);
  }

  const cancelling = usePayment({
    what: ['ride-cancel', id],
    confirm: confirmCancel,
    send: () => CorvXApi.cancel(id),
    toldAs: {
      done: strings.cancelled,
      refused: strings.actionError,
      // Without a fee no balance tells.
      unknown: isFree() ? maybeSent : undefined,
    },
    onDone() {
      toast.show(strings.cancelled);
      void reload();
    },
    onRefused: tell,
  });

  return {
    sharing,
    ratingOf,
    rating,
    stars: given ?? ride.myRating,
    meterRight,
    meterWrong,
    asksMeter: ride.meterConfirmPending && !isMeterAnswered,
    cancelling,
  };
}

/*
 * Stacks the job in hand, the offer to answer or the waiting notice, the work booked ahead and the
 * history. A key made from the offer ties the parts together: when it changes, the card is mounted
 * anew, the time of the change is noted to guard against stray taps, and the new offer is reported
 * through `onOffer`.
 */
import {
  type ComponentRef,
  type ComponentType,
  type ReactNode,
  useEffect,
  useEffectEvent,
  useRef,
} from 'react';

import { isJustNow } from '@/lib/lastTap';
import { useOnChange } from '@/lib/useOnChange';
import { StyleSheet, View } from '@/ui/primitives';
import { Notice } from '@/ui/states/Notice';

import { JobHistory, type JobHistoryProps } from './JobHistory';
import type { OfferProps } from './OfferCard';
import type { Shift } from './useDriverWork';
import type { useOfferAnswers } from './useOfferAnswers';

interface Work {
  id: string;
  expiresAt?: string;
}

interface Props<Offer extends Work> {
  panel: ReturnType<typeof useOfferAnswers<Offer, unknown>> & {
    offer: Offer | undefined;
    isLooking: boolean;
    dropOffer: (offer: Offer) => void;
  };
  OfferCard: ComponentType<OfferProps<Offer>>;
  waitingText: string;
  history: JobHistoryProps | undefined;
  /** The job in hand. */
  children: ReactNode;
  /** What is booked for later. */
  ahead?: ReactNode;
  onOffer: Shift['onOffer'];
}

/** The job in hand, the offer to answer, and the jobs done. */
export function WorkPanel<Offer extends Work>({
  panel: { offer, isLooking, accepting, decline, dropOffer },
  OfferCard,
  waitingText,
  history,
  children,
  ahead,
  onOffer,
}: Props<Offer>) {
  const panel = useRef<ComponentRef<typeof View>>(null);
  // The expiry belongs to the key, so the same job offered again gets a fresh card and countdown.
  // Without an offer the key is undefined.
  const key = offer && `${offer.id} ${offer.expiresAt}`;
  // `replacedAt` marks a change that a tap may have missed. If offer A goes and B comes a moment
  // later, `before` is undefined but `changedAt` is recent, so B still counts as a replacement.
  // After a longer gap it is 0.
  const last = useRef({ key, changedAt: 0, replacedAt: 0 });
  useOnChange(key, () => {
    const { key: before, changedAt } = last.current;
    const now = Date.now();
    last.current = { key, changedAt: now, replacedAt: before || isJustNow(changedAt) ? now : 0 };
  });
  /** A tap may have been meant for the offer that stood there until now, and which nobody can have seen go. */
  const isMeant = () => !isJustNow(last.current.replacedAt);
  // Effect events read the latest offer and callback, so the effect below can depend on the key
  // alone and a reloaded copy of the same offer is not reported again.
  const tell = useEffectEvent(() => onOffer(offer && { offer, panel }));
  const forget = useEffectEvent(() => onOffer());
  // The cleanup runs before the next report and on unmount, so an old offer is withdrawn before a
  // new one is announced.
  useEffect(() => {
    tell();
    return () => forget();
  }, [key]);

  return (
    <View ref={panel} style={styles.panel}>
      {children}
      {offer && (
        <OfferCard
          key={key}
          offer={offer}
          busy={accepting.busy}
          onAccept={() => isMeant() && accepting.submit(offer)}
          onDecline={() => isMeant() && decline(offer)}
          onEnd={() => accepting.busy || dropOffer(offer)}
        />
      )}
      {isLooking && !offer && <Notice icon="navigation" tone="neutral" message={waitingText} />}
      {ahead}
      {history && <JobHistory {...history} />}
    </View>
  );
}

const styles = StyleSheet.create({ panel: { gap: 14 } });

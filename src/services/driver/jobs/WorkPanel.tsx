import type { ComponentType, ReactNode } from 'react';

import { StyleSheet, View } from '@/ui/primitives';
import { Notice } from '@/ui/states/Notice';

import { JobHistory, type JobHistoryProps } from './JobHistory';
import type { OfferProps } from './OfferCard';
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
}

/** The job in hand, the offer to answer, and the jobs done. */
export function WorkPanel<Offer extends Work>({
  panel: { offer, isLooking, accepting, declining, dropOffer },
  OfferCard,
  waitingText,
  history,
  children,
}: Props<Offer>) {
  return (
    <View style={styles.panel}>
      {children}
      {offer && (
        <OfferCard
          key={`${offer.id} ${offer.expiresAt}`}
          offer={offer}
          busy={accepting.busy}
          onAccept={() => accepting.submit(offer)}
          onDecline={() => declining.submit(offer)}
          onEnd={() => accepting.busy || dropOffer(offer)}
        />
      )}
      {isLooking && !offer && <Notice icon="navigation" tone="neutral" message={waitingText} />}
      {history && <JobHistory {...history} />}
    </View>
  );
}

const styles = StyleSheet.create({ panel: { gap: 14 } });

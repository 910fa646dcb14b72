/*
 * Lays out one offer on a yellow card: title and countdown at the head, then whatever the caller
 * nests, the stops, the pay and the two answers. The card keeps no state of its own. The offer,
 * the busy flag and the callbacks come from the caller, and presses go straight back through them.
 */
import type { ReactNode } from 'react';

import { usePack } from '@/i18n/usePack';
import { deliveryJobStrings } from '@/services/driver/deliveryJobStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { OfferCountdown } from './OfferCountdown';

export interface OfferProps<Offer> {
  offer: Offer;
  /**
   * True while an acceptance is being sent. Decline is then disabled and accept shows that it is
   * loading.
   */
  busy: boolean;
  onAccept: () => void;
  onDecline: () => void;
  /**
   * Called by the countdown, not by a press, once no seconds are left. It also fires right after
   * mounting if the offer has run out by then.
   */
  onEnd: () => void;
}

/**
 * Only the two times are asked of an offer, because the countdown alone reads it here. That lets
 * rides and other work share the card.
 */
interface Props extends OfferProps<{ expiresAt?: string; offeredAt?: string }> {
  title: string;
  stops: ReactNode;
  /** What the driver earns. */
  pay: string;
  /** Between the title and the stops. */
  children?: ReactNode;
}

/** Work to take or to leave, while its time runs. */
export function OfferCard({ offer, title, stops, pay, busy, onAccept, onDecline, onEnd, children }: Props) {
  const strings = usePack(deliveryJobStrings);
  return (
    <FramedCard style={styles.card}>
      <View style={styles.head}>
        <Typography role="heading" variant="title" color="onYellow" style={styles.title}>
          {title}
        </Typography>
        <OfferCountdown offer={offer} onEnd={onEnd} />
      </View>
      {children}
      <View style={styles.stops}>{stops}</View>
      <Typography variant="heading" color="onYellow">
        {pay}
      </Typography>
      <View style={styles.buttons}>
        <BrandButton
          variant="ghost"
          title={strings.decline}
          disabled={busy}
          onPress={onDecline}
          style={styles.button}
        />
        <BrandButton title={strings.accept} loading={busy} onPress={onAccept} style={styles.button} />
      </View>
    </FramedCard>
  );
}

/**
 * Each button takes at least 40% of the row and grows from there, so two fit side by side with the
 * gap, and a long label wraps onto its own row.
 */
const styles = StyleSheet.create({
  card: { gap: 8, backgroundColor: P.yellow },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { flex: 1 },
  stops: { paddingHorizontal: 10, borderRadius: 12, backgroundColor: P.surface },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  button: { flexGrow: 1, minWidth: '40%', paddingHorizontal: 8 },
});

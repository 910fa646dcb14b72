/*
 * Shows the delivery's state as a headline card, with an arrival time while a courier is on the
 * way and an explanation where the texts have one. Texts are looked up by status, as `st_` and
 * `ex_` keys, so a status without a title text shows its raw name.
 */
import { etaClock } from '@/core/format/travel';
import { fill } from '@/i18n/fill';
import { lookUp } from '@/i18n/lookUp';
import { usePack } from '@/i18n/usePack';
import type { DriveDelivery } from '@/market/delivery/DriveDelivery';
import { deliveryShowsDriver } from '@/market/delivery/driveStatus';
import { zibboDriveStrings } from '@/market/delivery/zibboDriveStrings';
import { TestBadge } from '@/services/embed/TestBadge';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/**
 * Not the same as the final statuses: 'NO_DRIVER' is here though it is not final, and 'DELIVERED'
 * is final but not here.
 */
const UNLUCKY = ['CANCELLED', 'NO_DRIVER', 'FALLBACK'];

interface Props {
  delivery: DriveDelivery;
  /**
   * Undefined and 0 both hide the arrival line.
   */
  etaMinutes?: number;
  /** When the last answer came. */
  heardAt: number;
}

export function DeliveryStatus({ delivery: { status, isTest }, etaMinutes, heardAt }: Props) {
  const strings = usePack(zibboDriveStrings);
  const isUnlucky = UNLUCKY.includes(status);
  const explanation = lookUp(strings, `ex_${status}`);
  // Card and text colours change together: the dark background goes with the light text, and the
  // unlucky statuses get neither. The arrival time is counted from `heardAt`, the moment the
  // estimate came, so a later render does not push it back.
  return (
    <FramedCard style={[styles.card, !isUnlucky && styles.dark]}>
      {isTest && <TestBadge label={strings.testFree} />}
      <Typography variant="title" aria-live="polite" color={isUnlucky ? 'redText' : 'onInkBg'}>
        {lookUp(strings, `st_${status}`) ?? status}
      </Typography>
      {etaMinutes && deliveryShowsDriver(status) ? (
        <Typography variant="strong" color="yellow">
          {fill(strings.etaArrive, { time: etaClock(etaMinutes, heardAt) })}
        </Typography>
      ) : null}
      {explanation && <Typography color={isUnlucky ? 'ink' : 'onInkBg'}>{explanation}</Typography>}
    </FramedCard>
  );
}

const styles = StyleSheet.create({ card: { gap: 6 }, dark: { backgroundColor: P.inkBg } });

/*
 * Draws one stay booking as a card: the property's name, the dates and nights, the status, and a
 * badge if it is a test. Whatever differs between guest and host comes from the caller, as lines
 * of text in `details` and as `children` at the bottom.
 */
import type { ReactNode } from 'react';

import { lookUp } from '@/i18n/lookUp';
import { forwardArrow } from '@/i18n/rtlFlip';
import { usePack } from '@/i18n/usePack';
import { TestBadge } from '@/services/embed/TestBadge';
import { Card } from '@/ui/Card';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import type { StayBooking } from './StayBooking';
import { staysStrings } from './staysStrings';
import { useStayCounts } from './useStayCounts';

/**
 * Each entry of `details` is also its React key, so two equal lines in one card would clash.
 */
interface Props {
  booking: StayBooking;
  /** What only the guest or only the host reads, and may do. */
  details: readonly string[];
  children?: ReactNode;
}

/** A booking in the guest's and in the host's list. */
export function BookingCard({ booking, details, children }: Props) {
  const strings = usePack(staysStrings);
  const { propertyName, isTest, checkIn, checkOut, nights, status } = booking;
  // `useStayCounts` is a hook called inside the markup, so no early return may be put before this.
  // A status without an `st_` text is shown as it came.
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <Typography variant="heading" numberOfLines={2} style={styles.name}>
          {propertyName}
        </Typography>
        {isTest && <TestBadge label={strings.testBadge} />}
      </View>
      <Typography>{`${checkIn} ${forwardArrow()} ${checkOut} · ${useStayCounts().nights(nights)}`}</Typography>
      {details.map((detail) => (
        <Typography key={detail}>{detail}</Typography>
      ))}
      <Typography variant="mono">{lookUp(strings, `st_${status}`) ?? status}</Typography>
      {children}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 4, marginBottom: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1 },
});

/*
 * Shows a received booking as a `BookingCard` with the host's own details, and below them the way
 * to cancel it. No state is kept here: without `cancelling` there is a button that calls
 * `onCancel`, and with it a reason field and a confirming button, both wired to the caller's
 * state.
 */
import { compact } from 'es-toolkit';

import { formatEur } from '@/core/format/money/euros';
import { useLanguage } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { BookingCard } from '@/services/stays/BookingCard';
import type { StayBooking } from '@/services/stays/StayBooking';
import { staysStrings } from '@/services/stays/staysStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { StyleSheet } from '@/ui/primitives';

import { hostStrings } from './hostStrings';

const MAX_REASON = 300;

interface Props {
  booking: StayBooking;
  /** The cancellation of this booking, while its panel is open. */
  cancelling?: { reason: string; setReason: (reason: string) => void; busy: boolean; confirm: () => void };
  /**
   * Asks the caller to open the panel. The cancellation itself goes through `cancelling.confirm`.
   */
  onCancel: () => void;
}

/** A booking that the host has received, and may cancel for a reason. */
export function HostBooking({ booking, cancelling, onCancel }: Props) {
  const strings = usePack(hostStrings);
  const guestStrings = usePack(staysStrings);
  const language = useLanguage();
  const { status, guestUserName, hostPayoutEur, cancelReason } = booking;

  // Both controls need the status `CONFIRMED`, so the panel goes away with that status even while
  // `cancelling` is still passed. A missing guest name shows as a dash. Without a `cancelReason`
  // the last detail is falsy, and `compact` drops it, which leaves two lines instead of three.
  return (
    <BookingCard
      booking={booking}
      details={compact([
        fill(strings.guestName, { name: guestUserName ? `@${guestUserName}` : '—' }),
        fill(strings.hostShare, { amount: formatEur(hostPayoutEur, language) }),
        cancelReason && fill(guestStrings.reason, { reason: cancelReason }),
      ])}
    >
      {status === 'CONFIRMED' && !cancelling && (
        <BrandButton
          small
          variant="ghost"
          title={guestStrings.cancelBooking}
          onPress={onCancel}
          style={styles.action}
        />
      )}
      {status === 'CONFIRMED' && cancelling && (
        <>
          <BrandField
            placeholder={strings.cancelReason}
            maxLength={MAX_REASON}
            value={cancelling.reason}
            onChangeText={cancelling.setReason}
          />
          <BrandButton
            small
            variant="danger"
            title={strings.cancelConfirm}
            loading={cancelling.busy}
            onPress={cancelling.confirm}
            style={styles.action}
          />
        </>
      )}
    </BookingCard>
  );
}

const styles = StyleSheet.create({ action: { marginTop: 8 } });

/*
 * Lists the guest's stays and lets confirmed ones be cancelled row by row. A cancellation that
 * succeeds is noted in the shared record of changes first, and then the list is loaded again. One
 * that fails shows its error and loads the list too, because the outcome may differ from what the
 * error says.
 */
import { compact } from 'es-toolkit';

import { formatEur } from '@/core/format/money/euros';
import { useLanguage } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { createRecordChanges } from '@/lib/createRecordChanges';
import { useLoad } from '@/lib/useLoad';
import { useRowSubmit } from '@/lib/useRowSubmit';
import { HistoryScreen } from '@/services/kit/HistoryScreen';
import { BookingCard } from '@/services/stays/BookingCard';
import type { StayBooking } from '@/services/stays/StayBooking';
import { StaysApi } from '@/services/stays/StaysApi';
import { useStaysErrorText, useStaysTexts } from '@/services/stays/staysErrors';
import { staysStrings } from '@/services/stays/staysStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { StyleSheet } from '@/ui/primitives';
import { toast } from '@/ui/toast';

interface RowProps {
  booking: StayBooking;
  isCancelling: boolean;
  onCancel: (booking: StayBooking) => void;
}

/**
 * Lives outside the component, so a noted cancellation is still known when the screen is closed
 * and opened again.
 */
const bookingChanges = createRecordChanges<StayBooking>();

function GuestBooking({ booking, isCancelling, onCancel }: RowProps) {
  const strings = usePack(staysStrings);
  const language = useLanguage();
  // `access` and `cancelReason` may be empty; `compact` then drops their line instead of leaving a
  // blank one.
  const { status, totalEur, access, cancelReason } = booking;

  return (
    <BookingCard
      booking={booking}
      details={compact([
        `${strings.total}: ${formatEur(totalEur, language)}`,
        access && fill(strings.address, { address: access }),
        cancelReason && fill(strings.reason, { reason: cancelReason }),
      ])}
    >
      {status === 'CONFIRMED' && (
        <BrandButton
          small
          variant="ghost"
          title={strings.cancelBooking}
          loading={isCancelling}
          onPress={() => onCancel(booking)}
          style={styles.action}
        />
      )}
    </BookingCard>
  );
}

/** The stays that a member has booked. */
export function StaysBookingsScreen() {
  const strings = useStaysTexts();
  // The language is part of the key, so a change of language loads the list anew.
  const bookings = useLoad(['stay-bookings', useLanguage()], StaysApi.myBookings, bookingChanges);
  const errorText = useStaysErrorText();
  // Busy is asked by booking id, so the button of one row spins while the others stay usable.
  const cancel = useRowSubmit('stay booking', ({ id }: StayBooking) =>
    StaysApi.cancel(id).then(
      () => {
        // The reload may fail.
        bookingChanges.note(id, { status: 'CANCELLED' });
        // Returned, so the submit lasts until the reload has ended; after a failure it isn't
        // waited for.
        return bookings.reload();
      },
      (error: unknown) => {
        // This handler is the second argument of `then`, so it gets the failure of the cancelling
        // alone. A reload that fails after a success isn't told as a failed cancellation.
        toast.show(errorText(error));
        // It may be cancelled, by the lost try or by the host, which the list then shows.
        void bookings.reload();
      },
    ),
  );

  return (
    <HistoryScreen
      eyebrow="Zwistay"
      title={strings.myBookings}
      source={bookings}
      texts={strings}
      empty={{ icon: 'home', title: strings.noBookings, action: strings.findStay }}
      renderItem={(booking) => (
        <GuestBooking booking={booking} isCancelling={cancel.isBusy(booking.id)} onCancel={cancel.submit} />
      )}
    />
  );
}

const styles = StyleSheet.create({ action: { marginTop: 8 } });

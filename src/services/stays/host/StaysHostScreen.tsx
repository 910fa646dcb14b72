/*
 * Loads a host's application and bookings together, polls them, and shows them as one list of
 * rows. `useRows` flattens the data into rows, and `renderRow` turns each into a title, a note, a
 * property or a booking. `useCancellation` holds which booking's panel is open and the reason
 * typed, and writes a successful cancellation into the loaded data before it reloads. Properties
 * are added and edited on another screen, which gets the loaded application.
 */
import { useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useOnSeen } from '@/core/sending/useOnSeen';
import { usePolling } from '@/core/usePolling';
import { useLanguage } from '@/i18n/appLanguage';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useStore } from '@/lib/useStore';
import { useSubmit } from '@/lib/useSubmit';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { sentForms } from '@/services/kit/sentForms';
import { ServiceList } from '@/services/kit/ServiceList';
import type { HostApplication } from '@/services/stays/HostApplication';
import type { StayBooking } from '@/services/stays/StayBooking';
import type { StayProperty } from '@/services/stays/StayProperty';
import { StaysApi, stayProperties } from '@/services/stays/StaysApi';
import { useStaysErrorText, useStaysTexts } from '@/services/stays/staysErrors';
import { BigButton } from '@/ui/buttons/BigButton';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { SectionTitle } from '@/ui/checkout/SectionTitle';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Typography } from '@/ui/text/Typography';
import { toast } from '@/ui/toast';

import { HostBooking } from './HostBooking';
import { HostCard, HostProperty } from './HostCards';
import { hostStrings } from './hostStrings';

/**
 * Both requests run at once under the same signal. If either fails, the whole load fails, so the
 * screen never has bookings without the application.
 */
async function fetchHostArea(signal: AbortSignal) {
  const [app, bookings] = await Promise.all([StaysApi.application(signal), StaysApi.hostBookings(signal)]);
  return { app, bookings };
}

/**
 * The kinds are told apart by which key is present, so a row must carry just one of `title`,
 * `none`, `property` and `booking`.
 */
type Row = { key: string } & (
  | { title: 'properties' | 'hostBookings' }
  | { none: string }
  | { property: StayProperty }
  | { booking: StayBooking }
);

/** One row for each thing, so that a long list mounts only what shows. */
function useRows(app: HostApplication | undefined, bookings: readonly StayBooking[] = []): Row[] {
  const strings = usePack(hostStrings);
  const { noBookings } = useStaysTexts();
  // Without a host there are no rows, not even titles, which leaves room for the button to apply.
  if (!app?.host) return [];
  const { properties } = app.host;
  // Two properties and no bookings give five rows: a title, the two, a second title and a note.
  // The prefixes keep keys apart when a property and a booking have the same id.
  return [
    { key: 'properties', title: 'properties' },
    ...properties.map((property) => ({ key: `property ${property.id}`, property })),
    ...(properties.length > 0 ? [] : [{ key: 'no properties', none: strings.noProperties }]),
    { key: 'bookings', title: 'hostBookings' },
    ...bookings.map((booking) => ({ key: `booking ${booking.id}`, booking })),
    ...(bookings.length > 0 ? [] : [{ key: 'no bookings', none: noBookings }]),
  ];
}

/**
 * It has no `id`, so it matches no booking and every panel is closed.
 */
const CLOSED = { reason: '' };
/** For what comes of a review, and new bookings. */
const POLL_MS = 30_000;

/** One cancellation at a time. The reason typed so far goes along to the next booking. */
function useCancellation(
  bookings: readonly StayBooking[] = [],
  { note, reload }: { note: (id: string, reason: string) => void; reload: () => Promise<unknown> },
) {
  const errorText = useStaysErrorText();
  const [panel, setPanel] = useState<{ id?: string; reason: string }>(CLOSED);
  const { reason } = panel;
  // Works on the latest state, so a keystroke keeps the `id` that is current and cannot bring back
  // an earlier panel.
  const setReason = (typed: string) => setPanel((now) => ({ ...now, reason: typed }));
  const { submit, busy } = useSubmit(
    async (id: string) => {
      // When this throws, the steps below are skipped: the panel stays open with its reason, ready
      // for another try. The `reason` sent is also the one noted, even if typing goes on
      // meanwhile.
      await StaysApi.hostCancel(id, reason);
      // The reload may fail.
      note(id, reason);
      // Another booking's may have been opened meanwhile.
      setPanel((now) => (now.id === id ? CLOSED : now));
      await reload();
    },
    (error) => {
      toast.show(errorText(error));
      // It may be cancelled, by the lost try or by the guest, which the list then shows.
      void reload();
    },
  );
  return {
    reason,
    busy,
    open(id: string) {
      // It may have been cancelled although no answer came, and that was its reason.
      const isSpent = bookings.some((booking) => booking.id === panel.id && booking.cancelReason);
      // With `Flood` typed for booking 7, opening booking 9 gives it `Flood` too. If the list
      // already shows 7 with a cancel reason, 9 starts empty.
      setPanel((now) => ({ id, reason: isSpent ? '' : now.reason }));
    },
    // Gives the panel's state to the open booking and `undefined` to the others, which
    // `HostBooking` takes as closed. `busy` belongs to the hook and not to a booking, so a panel
    // opened during a running cancellation is busy as well.
    of: (id: string) =>
      id === panel.id ? { reason, setReason, busy, confirm: () => submit(id) } : undefined,
  };
}

/** A host's application, properties and bookings. */
export function StaysHostScreen() {
  const strings = usePack(hostStrings);
  const texts = useStaysTexts();
  const { bottom } = useSafeAreaInsets();
  const area = useLoad(['stays-host', useLanguage(), useStore(sentForms)], fetchHostArea);
  usePolling(area, POLL_MS);
  const app = area.data?.app;
  const host = app?.host;
  // Once the host has found the property of a lost answer, the next one is new, though it be in the same house.
  useOnSeen(host?.properties, (seen) => stayProperties.noteSeen(seen.map(({ id }) => id)));
  // False while nothing is loaded and for any other status. This governs the properties; the
  // button for the application itself follows the looser rule in `HostCard`, which excludes
  // `SUSPENDED` alone.
  const mayEdit = host?.status === 'PENDING' || host?.status === 'APPROVED';
  const cancellation = useCancellation(area.data?.bookings, {
    reload: area.reload,
    // Changes one booking in the loaded data and keeps the rest. The new status takes the cancel
    // controls off its card, and a reason set here is what `open` later recognises as spent.
    note: (id, cancelReason) =>
      area.update(({ bookings, ...rest }) => ({
        ...rest,
        bookings: bookings.map((each) =>
          each.id === id ? { ...each, status: 'CANCELLED', cancelReason } : each,
        ),
      })),
  });
  // `null` stands for a new property. `app` goes along because the form takes its property types,
  // amenities and least number of photos from it; before it is loaded, nothing opens.
  const openForm = (property: StayProperty | null) =>
    app && navigate(screens.staysPropertyForm, { property, app });

  // The title is the last case and has no test of its own, so a new kind of row needs its branch
  // above it.
  function renderRow(row: Row) {
    if ('none' in row) return <Typography color="mute">{row.none}</Typography>;
    if ('property' in row)
      return (
        <HostProperty property={row.property} onEdit={mayEdit ? () => openForm(row.property) : undefined} />
      );
    if ('booking' in row) {
      const { id } = row.booking;
      return (
        <HostBooking
          booking={row.booking}
          cancelling={cancellation.of(id)}
          onCancel={() => cancellation.open(id)}
        />
      );
    }
    const canAdd = row.title === 'properties' && mayEdit;
    return (
      <SectionTitle
        title={strings[row.title]}
        right={canAdd && <BrandButton small title={strings.addProperty} onPress={() => openForm(null)} />}
      />
    );
  }

  // The rows read `cancellation`, which is not part of the items, so it goes in as `extraData`.
  // Without that, a list that skips unchanged items could miss a newly opened panel or a typed
  // letter.
  return (
    <BrandScreen eyebrow="Zwistay" title={texts.hostArea} scroll={false} avoidKeyboard>
      <ServiceList
        source={area}
        items={useRows(app, area.data?.bookings)}
        texts={texts}
        header={
          <View style={styles.head}>
            <Typography>{strings.hostIntro}</Typography>
            {host && <HostCard host={host} />}
          </View>
        }
        empty={
          <BigButton
            title={strings.applyTitle}
            onPress={() => navigate(screens.staysHostApply, { host: null })}
          />
        }
        bottomInset={bottom}
        extraData={cancellation}
        keyExtractor={({ key }) => key}
        renderItem={({ item }) => renderRow(item)}
      />
    </BrandScreen>
  );
}

const styles = StyleSheet.create({ head: { gap: 14, paddingVertical: 14 } });

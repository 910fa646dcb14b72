/*
 * Loads the parcel of an order and draws its state, carrier, expected days and latest reported
 * events in a card. What appears without a parcel depends on the fallback: a caller that passes
 * one also gets the loading and error states, while without one the card stays out of sight until
 * there is something to show.
 */
import type { ReactNode } from 'react';

import { dotted } from '@/core/format/dotted';
import { hadNoAnswer } from '@/core/http/readFailure';
import { useLanguage } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { momentText } from '@/i18n/momentText';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';
import { ShippoApi } from '@/market/delivery/ShippoApi';
import { shippoStrings } from '@/market/delivery/shippoStrings';
import { cs } from '@/ui/checkout/cs';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';
import { P } from '@/ui/theme/P';

/**
 * Taken from the front of the list as it arrives, without sorting: five events a to e show a to d.
 */
const MOST_EVENTS = 4;

interface Props {
  order: { id: string };
  /** In place of the card when no carrier follows the parcel. */
  fallback?: ReactNode;
}

/** Where the parcel of an order is, as its carrier says. */
export function ShippoTrackingCard({ order, fallback }: Props) {
  const strings = usePack(shippoStrings);
  const language = useLanguage();
  // The order's id is part of the key, so each order has a load of its own.
  const load = useLoad(['parcel', order.id], (signal) => ShippoApi.tracking(order.id, signal));
  const { data: parcel, reload } = load;
  // The orders have been loaded again, and the parcel may have come further.
  useOnChange(order, () => parcel && reload());
  // A fallback of `false`, as TrackSheet may pass, draws nothing here.
  if (load.status === 'loading') return fallback && <LoadingState />;
  // Without an answer there may be a carrier all the same.
  if (!parcel && fallback && hadNoAnswer(load.failure))
    return <ErrorState error={load.error} onRetry={reload} />;
  // Reached when the server did answer but gave no parcel, and also after a missing answer if
  // there is no fallback.
  if (!parcel) return fallback;

  const { status, carrier, service, deliveryDays, trackingNumber, events } = parcel;
  // Hides the expected days once the parcel has arrived. Before that, 1 takes the singular text, 2
  // fills the plural one, and 0 or nothing leaves the row out.
  const isDelivered = status === 'DELIVERED';
  const isStuck = status === 'EXCEPTION';
  // Any state other than these two gets the truck.
  const icon = isDelivered ? 'check-circle' : isStuck ? 'alert-triangle' : 'truck';

  return (
    <FramedCard style={styles.card}>
      <Text style={[cs.mono, styles.caption]}>{strings.trTitle}</Text>
      <View style={styles.state}>
        <Icon name={icon} color={isStuck ? P.redText : P.ink} />
        <Text style={cs.name}>{strings[`st_${status}`]}</Text>
      </View>
      {carrier ? <Text style={cs.mute}>{fill(strings.trCarrier, { carrier, service }).trim()}</Text> : null}
      {deliveryDays && !isDelivered ? (
        <Text style={cs.mute}>
          {deliveryDays === 1 ? strings.trEtaDay : fill(strings.trEta, { days: deliveryDays })}
        </Text>
      ) : null}
      {events.slice(0, MOST_EVENTS).map(({ date, message, city }, place) => (
        <Text key={place} numberOfLines={2} style={cs.mute}>
          {dotted(momentText(date, language), message, city)}
        </Text>
      ))}
      {events.length === 0 && trackingNumber ? <Text style={cs.mute}>{strings.trNoEvents}</Text> : null}
    </FramedCard>
  );
}

const styles = StyleSheet.create({
  card: { gap: 6 },
  caption: { textTransform: 'uppercase' },
  state: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});

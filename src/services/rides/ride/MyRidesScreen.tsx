/*
 * Lists the member's rides, loads them again whenever a ride push arrives, and passes the ids that
 * the list reports as seen to noteRideSeen.
 */
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { HistoryScreen } from '@/services/kit/HistoryScreen';
import { useCorvXPush } from '@/services/kit/servicePushes';
import { CorvXApi, noteRideSeen } from '@/services/rides/CorvXApi';
import { corvXStrings } from '@/services/rides/corvXStrings';

import { RideRow } from './RideRow';

export function MyRidesScreen() {
  const strings = usePack(corvXStrings);
  const rides = useLoad(['rides'], (signal) => CorvXApi.myRides(signal));
  // The push only sets off a reload. What the rows show comes from the service's answer.
  useCorvXPush('rideUpdate', rides.reload);

  return (
    <HistoryScreen
      eyebrow="CorvX"
      title={strings.ridesTitle}
      source={rides}
      texts={strings}
      empty={{ icon: 'navigation', title: strings.noRides, action: strings.bookFirst }}
      renderItem={(ride) => <RideRow ride={ride} />}
      onSeen={(seen) => noteRideSeen(...seen.map(({ id }) => id))}
    />
  );
}

import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { HistoryScreen } from '@/services/kit/HistoryScreen';
import { CorvXApi } from '@/services/rides/CorvXApi';
import { corvXStrings } from '@/services/rides/corvXStrings';

import { RideRow } from './RideRow';

export function MyRidesScreen() {
  const strings = usePack(corvXStrings);
  return (
    <HistoryScreen
      eyebrow="CorvX"
      title={strings.ridesTitle}
      source={useLoad(['rides'], CorvXApi.myRides)}
      texts={strings}
      empty={{ icon: 'navigation', title: strings.noRides, action: strings.bookFirst }}
      renderItem={(ride) => <RideRow ride={ride} />}
    />
  );
}

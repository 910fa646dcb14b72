import { useIsFocused } from '@react-navigation/native';
import { orderBy } from 'es-toolkit';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { goBack } from '@/navigation/navigate';
import { ServiceList } from '@/services/kit/ServiceList';
import { isServiceOff } from '@/services/kit/serviceProblems';
import { CorvXApi } from '@/services/rides/CorvXApi';
import { corvXStrings } from '@/services/rides/corvXStrings';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';

import { RideRow } from './RideRow';

export function MyRidesScreen() {
  const strings = usePack(corvXStrings);
  const { bottom } = useSafeAreaInsets();
  const rides = useLoad(['rides'], CorvXApi.myRides);
  useOnReturn(useIsFocused(), rides.reload);
  const listed = isServiceOff(rides.error) ? [] : (rides.data ?? []);

  return (
    <BrandScreen eyebrow="CorvX" title={strings.ridesTitle} scroll={false}>
      <ServiceList
        source={rides}
        items={orderBy(listed, [({ createdAt = '' }) => createdAt], ['desc'])}
        texts={strings}
        empty={
          <EmptyState
            icon="navigation"
            title={strings.noRides}
            action={{ label: strings.bookFirst, onPress: goBack }}
          />
        }
        bottomInset={bottom}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <RideRow ride={item} />}
      />
    </BrandScreen>
  );
}

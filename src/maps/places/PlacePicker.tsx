import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useDebouncedValue } from '@/lib/useDebouncedValue';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { Icon } from '@/ui/icons/Icon';
import { SearchInput } from '@/ui/list/SearchInput';
import { Sheet } from '@/ui/overlays/Sheet';
import { ActivityIndicator } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { EmptyState } from '@/ui/states/EmptyState';
import { Loaded } from '@/ui/states/Loaded';

import {
  type DevicePosition,
  explainLocationOff,
  LocationOffError,
  readDevicePosition,
} from './devicePosition';
import { placeStrings } from './placeStrings';
import { type Place, searchPlaces } from './searchPlaces';

interface Choices {
  onSendCurrent: (position: DevicePosition) => void;
  onPick: (place: Place) => void;
  onShareLive: () => void;
}

/** @provisional Only its chat mode, without a map or nearby places. */
export function PlacePicker({
  visible,
  onClose,
  ...choices
}: Choices & { visible: boolean; onClose: () => void }) {
  return (
    <Sheet visible={visible} onClose={onClose} title={useStrings().plcChatLocation} height="70%">
      <PlaceChoices {...choices} />
    </Sheet>
  );
}

function PlaceChoices({ onSendCurrent, onPick, onShareLive }: Choices) {
  const { noDataFound } = useStrings();
  const strings = usePack(placeStrings);
  const [text, setText] = useState('');
  const query = useDebouncedValue(text.trim(), 300);
  const places = useLoad(query ? [query] : null, () => searchPlaces(query));
  const locate = useSubmit(
    async () => onSendCurrent(await readDevicePosition()),
    (error) => error instanceof LocationOffError && explainLocationOff(error),
  );

  return (
    <>
      <SearchInput value={text} onChangeText={setText} placeholder={strings.plcSearch} />
      <ListRow
        title={strings.plcSendCurrent}
        leading={locate.busy ? <ActivityIndicator aria-hidden /> : <Icon name="crosshair" />}
        onPress={() => locate.submit()}
      />
      <ListRow title={strings.llvShare} leading={<Icon name="radio" />} onPress={onShareLive} />
      {query ? (
        <Loaded source={places}>
          {(found) =>
            found.length === 0 ? (
              <EmptyState title={noDataFound} />
            ) : (
              found.map((place) => (
                <ListRow
                  key={place.id}
                  title={place.name}
                  subtitle={place.address}
                  leading={<Icon name="map-pin" />}
                  onPress={() => onPick(place)}
                />
              ))
            )
          }
        </Loaded>
      ) : null}
    </>
  );
}

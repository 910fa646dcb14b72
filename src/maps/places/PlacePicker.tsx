import { type PropsWithChildren, useState } from 'react';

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

import { explainLocationOff, type GeoPosition, requirePosition } from './devicePosition';
import { LocationOffError } from './LocationDeniedError';
import type { Place, StoredPlace } from './Place';
import { searchPlaces, selectPlace } from './placesApi';
import { placeStrings } from './placeStrings';

interface ChatMode {
  mode?: 'chat';
  onSendCurrent: (position: GeoPosition) => void;
  onShareLive: () => void;
}

interface PostMode {
  mode: 'post';
  onUseCurrent?: () => void;
}

type Props = (ChatMode | PostMode) & {
  visible: boolean;
  onClose: () => void;
  onPick: (place: StoredPlace) => void;
};

/** @provisional Without a map or nearby places. */
export function PlacePicker({ visible, onClose, onPick, ...choices }: Props) {
  const { plcChatLocation } = useStrings();
  const strings = usePack(placeStrings);
  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      title={choices.mode === 'post' ? strings.plcAddPlace : plcChatLocation}
      height="70%"
    >
      <PlaceSearch onPick={onPick}>
        {choices.mode === 'post' ? (
          choices.onUseCurrent && (
            <ListRow
              title={strings.plcUseCurrent}
              leading={<Icon name="crosshair" />}
              onPress={choices.onUseCurrent}
            />
          )
        ) : (
          <ChatChoices {...choices} />
        )}
      </PlaceSearch>
    </Sheet>
  );
}

function ChatChoices({ onSendCurrent, onShareLive }: ChatMode) {
  const strings = usePack(placeStrings);
  const locate = useSubmit(
    async () => onSendCurrent(await requirePosition()),
    (error) => error instanceof LocationOffError && explainLocationOff(error),
  );

  return (
    <>
      <ListRow
        title={strings.plcSendCurrent}
        leading={locate.busy ? <ActivityIndicator aria-hidden /> : <Icon name="crosshair" />}
        onPress={() => locate.submit()}
      />
      <ListRow title={strings.llvShare} leading={<Icon name="radio" />} onPress={onShareLive} />
    </>
  );
}

function PlaceSearch({ onPick, children }: PropsWithChildren<Pick<Props, 'onPick'>>) {
  const { noDataFound } = useStrings();
  const strings = usePack(placeStrings);
  const [text, setText] = useState('');
  const query = useDebouncedValue(text.trim(), 300);
  const places = useLoad(query ? [query] : null, () => searchPlaces(query));

  const pick = useSubmit(async (place: Place) => {
    const stored = await selectPlace(place);
    if (stored) onPick(stored);
  });

  return (
    <>
      <SearchInput value={text} onChangeText={setText} placeholder={strings.plcSearch} />
      {children}
      {query ? (
        <Loaded source={places}>
          {(found) =>
            found.length === 0 ? (
              <EmptyState title={noDataFound} />
            ) : (
              found.map((place) => (
                <ListRow
                  key={place.providerId}
                  title={place.name}
                  subtitle={place.address}
                  leading={<Icon name="map-pin" />}
                  onPress={() => pick.submit(place)}
                />
              ))
            )
          }
        </Loaded>
      ) : null}
    </>
  );
}

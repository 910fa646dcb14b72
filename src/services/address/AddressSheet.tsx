/*
 * Shows a sheet in which the member picks a place by current position, by search or from the saved
 * addresses. `AddressSheet` supplies the frame, and `Choice` draws what `useAddressChoice` keeps:
 * the query, the search, the saved list and the two look-ups. Whichever way is taken, the result
 * reaches the caller through `onPick`.
 */
import { compact } from 'es-toolkit';

import { usePack } from '@/i18n/usePack';
import { placeStrings } from '@/maps/places/placeStrings';
import type { Point } from '@/services/kit/preciseLocation';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Icon } from '@/ui/icons/Icon';
import { SearchInput } from '@/ui/list/SearchInput';
import { Sheet } from '@/ui/overlays/Sheet';
import { useOpeningKey } from '@/ui/overlays/useOpeningKey';
import { StyleSheet } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { Loaded } from '@/ui/states/Loaded';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { addressSheetStrings } from './addressSheetStrings';
import type { FoodAddress } from './FoodAddress';
import { useAddressChoice } from './useAddressChoice';

interface Props {
  visible: boolean;
  onClose: () => void;
  /** The sheet stays open until its caller hides it. */
  onPick: (address: FoodAddress) => void;
  /** Where the search begins. */
  near?: Point;
  title?: string;
}

/**
 * Saved addresses show only while the query is blank, and spaces alone count as blank. With "ca"
 * typed they are gone already, though the hook has no search key before the third character.
 */
function Choice(props: Pick<Props, 'near' | 'onPick'> & { isShown: boolean }) {
  const strings = usePack(addressSheetStrings);
  const { query, setQuery, search, saved, position, savedPick, pickPlace } = useAddressChoice(props);
  // Either look-up blocks the location button and the saved rows. The places found stay enabled on
  // purpose: they have their coordinates already, and `pickPlace` cancels whatever is still under
  // way.
  const isBusy = position.busy || savedPick.busy;
  const { plcLoadError, plcNoResults } = usePack(placeStrings);
  const { loading, error, found } = search;
  // After a failure earlier places are hidden, so that they do not stand under the error. Until
  // then `found` is shown even while a new search loads.
  const places = error === undefined ? found : [];
  // "No results" needs a finished search with an empty list. While `found` is undefined the
  // comparison is false, and false renders nothing.
  const notice = error === undefined ? !loading && places?.length === 0 && plcNoResults : plcLoadError;

  return (
    <>
      <BrandButton
        variant="secondary"
        icon="navigation"
        title={strings.useMine}
        loading={position.busy}
        disabled={isBusy}
        onPress={position.submit}
      />
      <SearchInput
        placeholder={strings.search}
        value={query}
        onChangeText={setQuery}
        busy={loading}
        style={styles.search}
      />
      {notice && <Typography color="mute">{notice}</Typography>}
      {places?.map((place) => (
        <ListRow
          key={place.providerId}
          title={place.name}
          subtitle={compact([place.address, place.city]).join(', ')}
          subtitleLines={1}
          leading={<Icon name="map-pin" color={P.redText} />}
          onPress={() => pickPlace(place)}
        />
      ))}
      {query.trim() === '' && (
        <>
          <Typography variant="eyebrow">{strings.saved}</Typography>
          <Loaded source={saved}>
            {(list) =>
              list.length === 0 ? (
                <Typography color="mute">{strings.noneSaved}</Typography>
              ) : (
                list.map((address) => (
                  <ListRow
                    key={address.id}
                    title={address.address}
                    subtitle={compact([address.PostalCode, address.city, address.countryCode]).join(' ')}
                    subtitleLines={1}
                    leading={<Icon name="home" />}
                    disabled={isBusy}
                    onPress={() => savedPick.submit(address)}
                  />
                ))
              )
            }
          </Loaded>
        </>
      )}
    </>
  );
}

/** Picks a place with its position. */
export function AddressSheet({ visible, onClose, onPick, near, title }: Props) {
  const strings = usePack(addressSheetStrings);
  // React mounts `Choice` anew when its key changes, which discards the typed query along with the
  // rest of its state.
  return (
    // Always as high, so that nothing moves while the member types.
    <Sheet visible={visible} onClose={onClose} title={title ?? strings.title} height="85%">
      <Choice key={useOpeningKey(visible)} isShown={visible} near={near} onPick={onPick} />
    </Sheet>
  );
}

const styles = StyleSheet.create({ search: { marginVertical: 12 } });

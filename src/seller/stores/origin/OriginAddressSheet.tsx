/*
 * Shows the form for a store's origin address, with a country picker as a second sheet over it.
 * Texts and the chosen country go through `change` into `useOriginForm`, which loads, merges and
 * saves them; this component keeps only whether the picker is open and what was searched in it. A
 * successful save passes the address to the caller and then closes the sheet.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import type { Id } from '@/lib/sameId';
import { useLastPresent } from '@/lib/useLastPresent';
import type { StoreAddress } from '@/market/store/StoreRecord';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { BrandField } from '@/ui/inputs/BrandField';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { MakesRoom } from '@/ui/layout/MakesRoom';
import { Sheet } from '@/ui/overlays/Sheet';
import { useOpeningKey } from '@/ui/overlays/useOpeningKey';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { LoadingState } from '@/ui/states/LoadingState';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

import { CountryChoice } from './CountryChoice';
import { originStrings } from './originStrings';
import { useOriginForm } from './useOriginForm';

interface Props {
  visible: boolean;
  /**
   * Without a store no address is loaded, and a save sends nothing.
   */
  storeId?: Id;
  storeName?: string;
  onClose: () => void;
  /** Gets the address as the server keeps it, which belongs on the store's record. */
  onSaved?: (origin: StoreAddress) => void;
}

/** Sets where a store's parcels leave from. */
export function OriginAddressSheet(props: Props) {
  // A new key mounts the sheet afresh, which shuts the picker and empties its search. Typed
  // address fields are kept by `useOriginForm` for each store and outlast this.
  return <OpenedSheet key={useOpeningKey(props.visible)} {...props} />;
}

function OpenedSheet({ visible, storeId, storeName, onClose, onSaved }: Props) {
  const strings = usePack(originStrings);
  const [isPicking, setIsPicking] = useState(false);
  // Kept here and not in the picker, so that leaving it with "Back" keeps the search. Choosing a
  // country clears it.
  const [search, setSearch] = useState('');
  // A caller may drop `storeId` as it closes the sheet. The last one given keeps the form from
  // changing while it is still in sight.
  const shownId = useLastPresent(storeId);
  // `visible || undefined` turns false into a missing value, so `isOpened` is false before the
  // first opening and stays true after it. A sheet that was never opened loads nothing, and a
  // closing one keeps its data.
  const { fields, change, countries, country, isLoading, isReady, saving } = useOriginForm({
    storeId: shownId,
    isOpened: useLastPresent(visible || undefined) ?? false,
    // The caller gets the address while the sheet is still open, and only then is asked to close
    // it.
    onSaved(origin) {
      onSaved?.(origin);
      onClose();
    },
  });

  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      sending={saving}
      eyebrow={storeName ?? strings.store}
      title={strings.title}
    >
      {isLoading && <LoadingState />}
      <MakesRoom isAway={isLoading}>
        <BrandField
          label={strings.street}
          placeholder="Via Roma 1"
          value={fields.address}
          onChangeText={(address) => change({ address })}
        />
        <View style={styles.pair}>
          <BrandField
            label={strings.postalCode}
            placeholder="00100"
            keyboardType="numbers-and-punctuation"
            autoCapitalize="characters"
            value={fields.PostalCode}
            onChangeText={(PostalCode) => change({ PostalCode })}
            containerStyle={styles.postalCode}
          />
          <BrandField
            label={strings.city}
            placeholder="Rome"
            value={fields.city}
            onChangeText={(city) => change({ city })}
            containerStyle={styles.city}
          />
        </View>
        <BrandField
          label={strings.province}
          placeholder="RM"
          value={fields.province}
          onChangeText={(province) => change({ province })}
        />
        <FieldFrame label={strings.country}>
          <Touchable
            accessibilityLabel={`${strings.country}, ${country?.name ?? strings.selectCountry}`}
            onPress={() => setIsPicking(true)}
            style={[brand.input, styles.country]}
          >
            <Text numberOfLines={1} style={[styles.countryName, !country && styles.placeholder]}>
              {country?.name ?? strings.selectCountry}
            </Text>
            <Icon name="chevron-down" size={20} />
          </Touchable>
        </FieldFrame>
        <BrandButton
          title={strings.save}
          disabled={!isReady}
          loading={saving.busy}
          onPress={() => saving.submit()}
          style={styles.save}
        />
      </MakesRoom>
      {/* The form stays beneath: its texts keep a notification from closing it. */}
      <Sheet visible={isPicking} onClose={() => setIsPicking(false)} title={strings.country} scroll={false}>
        <CountryChoice
          source={countries}
          chosen={country}
          search={search}
          onSearch={setSearch}
          onChoose={({ id, name }) => {
            // Id and name have to change together, because the form finds its country by either.
            // With the id of France but the name still Italy, whichever comes first in the list
            // would be taken. The id becomes a string, as the address keeps it.
            change({ countryId: String(id), country: name });
            setIsPicking(false);
            setSearch('');
          }}
          onBack={() => setIsPicking(false)}
        />
      </Sheet>
    </Sheet>
  );
}

/**
 * Postal code and city share a row as 1 to 1.6: of 272 points, 12 go to the gap, 100 to the code
 * and 160 to the city.
 */
const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: 12 },
  postalCode: { flex: 1 },
  city: { flex: 1.6 },
  country: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 52 },
  countryName: { flex: 1, fontSize: 15 },
  placeholder: { color: P.placeholder },
  save: { marginTop: 20 },
});

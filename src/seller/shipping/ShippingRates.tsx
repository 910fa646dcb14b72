/*
 * Draws the screen on which a seller names a shipping profile, chooses its stores and sees where
 * each one delivers. The stores live in local state, and their ids decide which zones are loaded;
 * those zones then feed the name field and the card of each store. A card only reports a press:
 * the screen answers by setting state that opens the sheet for countries or for the origin
 * address. Added countries and a saved origin are not merged into the zones here but lead to a
 * reload of them.
 */
import { isSubset } from 'es-toolkit';
import { useState } from 'react';

import { Shipping } from '@/core/api/Shipping';
import { readFailure } from '@/core/http/readFailure';
import { answerOr } from '@/core/sending/answerOr';
import type { Country } from '@/core/store/slices/AppState';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { readRecord, readText } from '@/lib/read';
import { useLastPresent } from '@/lib/useLastPresent';
import { useLoad } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';
import { useSubmit } from '@/lib/useSubmit';
import type { StoreAddress, StoreRecord } from '@/market/store/StoreRecord';
import { useSellerStores } from '@/market/store/useSellerStores';
import { goBack } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { sb } from '@/seller/kit/sb';
import { teamWords } from '@/seller/kit/storeWords';
import { OriginAddressSheet } from '@/seller/stores/origin/OriginAddressSheet';
import { TextButton } from '@/ui/buttons/TextButton';
import { Card } from '@/ui/Card';
import { BrandField } from '@/ui/inputs/BrandField';
import { useOpeningKey } from '@/ui/overlays/useOpeningKey';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { BrandHeaderAction } from '@/ui/screen/BrandHeaderAction';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { toast } from '@/ui/toast';

import { AddStoreBM } from './AddStoreBM';
import { CreateAreaBM } from './CreateAreaBM';
import { fetchCountries } from './fetchCountries';
import { RateTable } from './RateTable';
import { shippingTexts } from './shippingTexts';
import { countriesOf, readRateTable, readZones } from './ShippingZone';
import { StoreAreas } from './StoreAreas';
import { nameTurns, useProfileName } from './useProfileName';

/**
 * Limits the input and the counter alike: "Standard" shows as 8/30.
 */
const MAX_NAME = 30;

/** A shipping profile: its name, its stores, and the countries that each delivers to. */
export function ShippingRates() {
  const { selectedItem } = useRouteParams(screens.shippingRates);
  const texts = usePack(shippingTexts);
  // The route parameter only seeds this state. Opened for a store, the list starts with that one;
  // for a new profile it starts empty and grows through the store sheet.
  const [stores, setStores] = useState<StoreRecord[]>(selectedItem ? [selectedItem] : []);
  const [isTableShown, setTableShown] = useState(false);
  const [isAddingStore, setAddingStore] = useState(false);
  // The store itself is the open flag of its sheet: undefined means closed, so a sheet can't be
  // open without a store.
  const [areaStore, setAreaStore] = useState<StoreRecord>();
  const [originStore, setOriginStore] = useState<StoreRecord>();
  // Part of the React key of the sheet below, so a changed value mounts the sheet anew and drops
  // its local state.
  const storeSheetKey = useOpeningKey(isAddingStore);
  const areaSheetKey = useOpeningKey(areaStore !== undefined);
  const ownStores = useSellerStores();
  // The key is constant because the price table doesn't depend on the stores. An answer without a
  // table gives null, and then the button that shows it is left out too.
  const rates = useLoad([], async (signal) => readRateTable(await Shipping.autoRates(signal)));

  // Stores 7 and 9 give "7,9", which is both the load key and the argument of the request. Adding
  // or removing a store therefore changes the key; a new origin address doesn't.
  const storeIds = stores.map(({ id }) => id).join(',');
  // Without stores the key is null, so no request goes out with an empty id list. The read goes
  // through nameTurns instead of straight to the service, because a name may still be on its way
  // when the screen opens again.
  const areas = useLoad(storeIds ? ['shipping-areas', storeIds] : null, async (signal) =>
    readZones(await nameTurns.get()(() => Shipping.fetchAllLocationByStore(storeIds, signal))),
  );
  // The callback runs on a change in either direction, so the flag is tested again to show the
  // toast only when the zones fall behind.
  useOnChange(areas.isBehind, () => areas.isBehind && toast.show(texts.notLoaded));
  const profile = useProfileName(areas);

  // Closing the sheet clears areaStore, and the last present store keeps this key from changing at
  // that moment. The sheet and the submit must get the same key, as both work on the same draft.
  const what = ['shipping area', useLastPresent(areaStore)?.id];
  const adding = useSubmit(
    async (chosen: Country[]) => {
      if (!areaStore) return;
      const { id } = areaStore;
      const places = countriesOf(areas.data ?? [], id);
      // A place with a state covers just that region, so the country as a whole still counts as
      // absent and can be added.
      const isThere = (name: string) => places.some(({ country, state }) => country === name && !state);
      // With Italy there already, choosing Italy and Japan sends Japan alone. Choosing only Italy
      // leaves nothing here, so the full choice is sent and the service's own refusal tells the
      // seller.
      const others = chosen.filter(({ name }) => !isThere(name));
      // With one that is there already, the service adds none of the others.
      const countries = others.length > 0 ? others : chosen;
      const names = countries.map(({ name }) => name);
      const sending = Shipping.createZone({
        storeIds: [Number(id)],
        countryIds: countries.map((country) => country.id),
      });
      // When no answer arrives, the countries are read again, and the request counts as done if
      // all the sent names are among them. A false result becomes undefined, since false would
      // pass for an answer.
      const answer = await answerOr(sending, async () => {
        const there = (await fetchCountries(id)).map(({ country }) => country);
        return isSubset(there, names) || undefined;
      });
      // A refusal can also come as an error text inside an ordinary answer. Throwing it leads to
      // onError, as a failed request does, and keeps the success toast from showing.
      const refusal = readText(readRecord(answer).error);
      if (refusal) throw new Error(refusal);
      toast.show(fill(texts.added, { countries: names.join(', ') }));
      void areas.reload();
    },
    {
      what,
      onError(error) {
        // This rests on the wording of the message. Without "already" in it, the text about the
        // seller's role comes next, and the general one last.
        const isThere = readFailure(error).message.includes('already');
        toast.show(isThere ? texts.alreadyAdded : (teamWords(error) ?? texts.notAdded));
        // They may be there all the same.
        void areas.reload();
      },
      // A failure leaves areaStore set, so the sheet stays open with its choice for another try.
      onDone: () => setAreaStore(undefined),
    },
  );

  // Puts the new address into the one store that was edited, so its card shows it at once. The ids
  // stay the same and cause no new load, which is why the zones are reloaded by hand.
  function keepOrigin(StoreAddress: StoreAddress) {
    setStores(stores.map((store) => (store.id === originStore?.id ? { ...store, StoreAddress } : store)));
    void areas.reload();
  }

  // With a store from the route the list is fixed: its card gets no remove button and the link for
  // adding is hidden. The card that asks for a first store can thus appear only in a new profile.
  return (
    <BrandScreen
      title={texts.title}
      eyebrow={texts.eyebrow}
      right={<BrandHeaderAction title={texts.done} onPress={goBack} />}
      contentStyle={styles.content}
    >
      <Card>
        <Text style={sb.title}>{texts.costsTitle}</Text>
        <Text style={sb.meta}>{texts.costsText}</Text>
        {rates.data && (
          <TextButton
            title={isTableShown ? texts.hideTable : texts.seeTable}
            onPress={() => setTableShown(!isTableShown)}
          />
        )}
        {isTableShown && rates.data && <RateTable rates={rates.data} />}
      </Card>
      <BrandField
        label={texts.profileName}
        placeholder={texts.profileNameExample}
        hint={`${profile.name.length}/${MAX_NAME}`}
        maxLength={MAX_NAME}
        value={profile.name}
        // A name that is typed before the zones are there would have nowhere to go.
        editable={areas.status !== 'loading'}
        onChangeText={profile.change}
      />
      <View style={sb.between}>
        <Text style={sb.cardTitle}>{texts.stores}</Text>
        {!selectedItem && <TextButton title={texts.addStoreLink} onPress={() => setAddingStore(true)} />}
      </View>
      {stores.map((store) => (
        <StoreAreas
          key={store.id}
          store={store}
          areas={areas}
          onRemove={selectedItem ? undefined : () => setStores(stores.filter(({ id }) => id !== store.id))}
          onEditOrigin={() => setOriginStore(store)}
          onAddCountries={() => setAreaStore(store)}
        />
      ))}
      {stores.length === 0 && (
        <Card onPress={() => setAddingStore(true)}>
          <Text style={sb.body}>{texts.addFirstStore}</Text>
        </Card>
      )}
      <AddStoreBM
        key={`stores ${storeSheetKey}`}
        visible={isAddingStore}
        storyData={ownStores}
        selected={stores}
        onClose={() => setAddingStore(false)}
        onChange={setStores}
      />
      <CreateAreaBM
        key={`area ${areaSheetKey}`}
        what={what}
        isVisible={areaStore !== undefined}
        adding={adding}
        onPressCancle={() => setAreaStore(undefined)}
      />
      <OriginAddressSheet
        visible={originStore !== undefined}
        storeId={originStore?.id}
        storeName={originStore?.name}
        onClose={() => setOriginStore(undefined)}
        onSaved={keepOrigin}
      />
    </BrandScreen>
  );
}

const styles = StyleSheet.create({ content: { gap: 16 } });

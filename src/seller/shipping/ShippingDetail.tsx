/*
 * Shows two cards from one load: the shipping profiles, and the stores that use the DHL service. A
 * profile is edited on another screen, so the list loads again when the seller comes back. A
 * store's origin address is edited in a sheet on this screen, which causes no such return; its
 * onSaved starts the reload instead. The sheet stands outside the loaded content, so it does not
 * depend on what Loaded shows while a reload runs.
 */
import { Fragment, useState } from 'react';

import { Shipping } from '@/core/api/Shipping';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import type { StoreRecord } from '@/market/store/StoreRecord';
import { goBack, navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { sb } from '@/seller/kit/sb';
import { SellerScreen } from '@/seller/kit/SellerScreen';
import { sellerStrings } from '@/seller/kit/sellerStrings';
import { storeEditorStrings } from '@/seller/stores/editor/storeEditorStrings';
import { OriginAddressSheet } from '@/seller/stores/origin/OriginAddressSheet';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { useSheet } from '@/ui/overlays/useSheet';
import { ScrollView, StyleSheet, Text, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { Loaded } from '@/ui/states/Loaded';
import { P } from '@/ui/theme/P';

import { shippingStrings } from './shippingStrings';
import { shippingTexts } from './shippingTexts';
import { readShippingProfiles } from './ShippingZone';
import { StorePicture } from './StorePicture';

/** How each of the seller's stores ships. */
export function ShippingDetail() {
  const { sellerMode } = usePack(sellerStrings);
  const strings = usePack(shippingStrings);
  const texts = usePack(shippingTexts);
  const { originNone } = usePack(storeEditorStrings);
  // With no dependencies this loads at mount and then only through reload. The signal is handed to
  // the request so that an outdated one can be aborted.
  const source = useLoad([], async (signal) => readShippingProfiles(await Shipping.getShippingRate(signal)));
  // Picks up what was changed on the rates screen, such as a first delivery area, which makes the
  // notice below its profile disappear.
  useOnReturn(useIsWatched(), source.reload);
  const address = useSheet();
  // The store whose address is being edited. It is undefined until a store is first pressed, hence
  // the optional reads at the sheet, and nothing clears it when the sheet closes.
  const [moved, setMoved] = useState<StoreRecord>();

  return (
    <SellerScreen eyebrow={sellerMode} title={strings.ShippingDelivery} onBack={goBack}>
      <Loaded source={source}>
        {({ profiles, dhlStores }) => (
          <ScrollView contentContainerStyle={sb.listContent}>
            <View style={[sb.card, styles.card]}>
              <Text style={sb.cardTitle}>{texts.profiles}</Text>
              <Text style={sb.meta}>{texts.profilesText}</Text>
              <BrandButton
                icon="plus"
                title={strings.newShipping}
                onPress={() => navigate(screens.shippingRates)}
              />
              {profiles.map((store) => {
                // Shared by the row and the notice, so both open the same profile. The button for
                // a new one goes to the same screen without selectedItem.
                const edit = () => navigate(screens.shippingRates, { selectedItem: store });
                // The Fragment carries the key, since a profile may render two siblings. The
                // notice needs a count of exactly 0; a profile whose count is missing shows none.
                return (
                  <Fragment key={store.id}>
                    <ListRow
                      title={store.name.toUpperCase()}
                      subtitle={store.description}
                      leading={<Icon name="truck" size={22} />}
                      trailing={<Icon name="edit-2" size={18} color={P.mute} />}
                      onPress={edit}
                    />
                    {store.shippingAreas === 0 && (
                      <Touchable onPress={edit} style={styles.notice}>
                        <Text style={[sb.title, styles.onYellow]}>{texts.noAreas}</Text>
                        <Text style={[sb.meta, styles.onYellow]}>{texts.noAreasText}</Text>
                      </Touchable>
                    )}
                  </Fragment>
                );
              })}
            </View>
            <View style={[sb.card, styles.card]}>
              <Text style={sb.cardTitle}>{texts.dhlService}</Text>
              <Text style={sb.meta}>{strings.allRates}</Text>
              {dhlStores.map((store) => (
                <Touchable
                  key={store.id}
                  onPress={() => {
                    // Set in the same press that opens the sheet, so the sheet gets the id and
                    // name of this store and not of the one edited before.
                    setMoved(store);
                    address.open();
                  }}
                  style={[sb.row, styles.store]}
                >
                  <StorePicture store={store} />
                  <View style={styles.texts}>
                    <Text style={sb.title}>{store.name}</Text>
                    <Text style={sb.meta}>{fill(texts.products, { count: store.ProductLength })}</Text>
                    <View style={[sb.row, styles.place]}>
                      <Icon name="map-pin" size={13} color={P.mute} />
                      <Text style={sb.meta}>{store.StoreAddress?.address ?? originNone}</Text>
                    </View>
                  </View>
                  <Icon name="edit-2" size={18} color={P.mute} />
                </Touchable>
              ))}
            </View>
          </ScrollView>
        )}
      </Loaded>
      <OriginAddressSheet
        {...address.props}
        storeId={moved?.id}
        storeName={moved?.name}
        onSaved={source.reload}
      />
    </SellerScreen>
  );
}

/**
 * The texts take the free width, which pushes the edit icon to the end of the row and makes long
 * addresses wrap instead of running under it.
 */
const styles = StyleSheet.create({
  card: { gap: 10 },
  notice: { gap: 4, padding: 12, borderRadius: 12, backgroundColor: P.yellow },
  onYellow: { color: P.onYellow },
  store: { gap: 12 },
  texts: { flex: 1, gap: 2 },
  place: { gap: 4 },
});

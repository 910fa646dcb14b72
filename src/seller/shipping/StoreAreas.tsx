/*
 * Draws the card of one store, with its origin address and the countries it delivers to. The zones
 * of all the profile's stores come in as one shared load, from which the card picks its own by
 * store id. It holds no state: presses on the origin, the add button and the remove button go back
 * to the parent, while each country row gets the shared load itself.
 */
import { compact } from 'es-toolkit';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import type { Load } from '@/lib/useLoad';
import type { StoreRecord } from '@/market/store/StoreRecord';
import { sb } from '@/seller/kit/sb';
import { IconButton } from '@/ui/buttons/IconButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { Loaded } from '@/ui/states/Loaded';
import { Notice } from '@/ui/states/Notice';
import { P } from '@/ui/theme/P';

import { CountryRow } from './CountryRow';
import { shippingTexts } from './shippingTexts';
import { countriesOf, type ShippingZone } from './ShippingZone';
import { StorePicture } from './StorePicture';

interface Props {
  store: StoreRecord;
  /**
   * Covers every store of the profile, so its data must be filtered by store id before it is shown
   * or counted.
   */
  areas: Load<ShippingZone[]>;
  /** Takes the store out of the profile, where that is possible. */
  onRemove?: () => void;
  /**
   * The parent owns the sheets; this and the next callback only tell it for which store to open
   * one.
   */
  onEditOrigin: () => void;
  onAddCountries: () => void;
}

/** Where one store ships from, and to. */
export function StoreAreas({ store, areas, onRemove, onEditOrigin, onAddCountries }: Props) {
  const texts = usePack(shippingTexts);
  const origin = store.StoreAddress;
  // A city or country without a street address counts as no origin. Empty parts are dropped before
  // joining, so a missing city gives "street, country" without a double comma.
  const originText = origin?.address && compact([origin.address, origin.city, origin.country]).join(', ');
  // Empty both while the zones are unknown and when there are none. The heading below therefore
  // checks areas.data before it shows a count, and the notice about no countries sits inside
  // Loaded.
  const places = countriesOf(areas.data ?? [], store.id);

  return (
    <View style={[sb.card, styles.card]}>
      <View style={[sb.row, styles.head]}>
        <StorePicture store={store} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={sb.title}>
            {store.name}
          </Text>
          <Text style={sb.meta}>{fill(texts.products, { count: store.ProductLength })}</Text>
        </View>
        {onRemove && <IconButton icon="x" label={texts.removeStore} onPress={onRemove} />}
      </View>
      <ListRow
        title={texts.shipsFrom}
        subtitle={originText || texts.noOrigin}
        subtitleLines={2}
        titleStyle={originText ? undefined : styles.missing}
        chevron
        onPress={onEditOrigin}
      />
      <View style={[sb.between, styles.head]}>
        <Text style={[sb.title, styles.texts]}>
          {areas.data &&
            (places.length === 1 ? texts.deliversToOne : fill(texts.deliversTo, { count: places.length }))}
        </Text>
        <TextButton title={texts.addCountries} onPress={onAddCountries} />
      </View>
      <Loaded source={areas}>
        {() =>
          places.length > 0 ? (
            places.map((place) => (
              <CountryRow key={place.id} place={place} storeId={store.id} areas={areas} />
            ))
          ) : (
            <Notice tone="warning" message={texts.noCountries} />
          )
        }
      </Loaded>
    </View>
  );
}

/**
 * The flexible texts take the width that is left in a row, which keeps the button beside them at
 * the edge.
 */
const styles = StyleSheet.create({
  card: { gap: 8, marginHorizontal: 0 },
  head: { gap: 12 },
  texts: { flex: 1 },
  missing: { color: P.redText },
});

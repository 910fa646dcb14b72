/*
 * Builds the header that PlaceScreen shows over its posts: a map, a tile with the category's icon,
 * the names, the address and chips that lead to maps. Whatever the venue lacks is left out, so the
 * header also works for a bare position or for a place that is known by name alone. The map and
 * the chips depend on one derived value, spot, and therefore appear or vanish together.
 */
import { useWindowDimensions } from 'react-native';

import { usePack } from '@/i18n/usePack';
import { StaticMap } from '@/maps/view/StaticMap';
import { Chip } from '@/ui/buttons/Chip';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { openInMaps } from './openMaps';
import { openCorvMap } from './openPlace';
import type { Venue } from './Place';
import { categoryIcon } from './placeLabels';
import { placeStrings } from './placeStrings';

const MAP_HEIGHT = 220;

/** A place over its posts: the map, the names and the ways there. */
export function PlaceHead({ place, title, hasPosts }: { place: Venue; title: string; hasPosts: boolean }) {
  const strings = usePack(placeStrings);
  // The map takes the full width of the window and lies outside the padded block, so it runs from
  // edge to edge while the texts below are inset by 16.
  const { width } = useWindowDimensions();
  // The category is passed unchanged to the icon lookup, and its underscores become spaces for
  // display: "fast_food" is shown as "fast food".
  const { lat, lng, category, address } = place;
  // Both coordinates are compared with undefined because 0 is a valid latitude or longitude. The
  // copy gives them the type number, which the map needs, and spot is false when one is missing.
  const spot = lat !== undefined && lng !== undefined && { ...place, lat, lng };

  return (
    <View>
      {spot && (
        <Touchable accessibilityLabel={strings.plcOpenInMaps} onPress={() => void openInMaps(spot)}>
          <StaticMap lat={spot.lat} lng={spot.lng} width={width} height={MAP_HEIGHT} />
        </Touchable>
      )}
      <View style={styles.texts}>
        <View style={styles.names}>
          <View style={styles.tile}>
            <Icon name={categoryIcon(category)} color={P.onYellow} />
          </View>
          <View style={styles.name}>
            <Typography variant="title">{title}</Typography>
            {category ? <Typography variant="eyebrow">{category.replaceAll('_', ' ')}</Typography> : null}
          </View>
        </View>
        {address ? <Typography color="mute">{address}</Typography> : null}
        {spot && (
          <View style={styles.ways}>
            <Chip icon="navigation" label={strings.plcDirections} onPress={() => openCorvMap(spot)} />
            <Chip icon="map" label={strings.lmapViewOnMap} onPress={() => openCorvMap(spot)} />
            <Chip icon="map" label={strings.plcOpenInMaps} onPress={() => void openInMaps(spot)} />
          </View>
        )}
        {hasPosts && <Typography variant="eyebrow">{strings.plcPostsHere}</Typography>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  texts: { gap: 12, padding: 16 },
  names: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  tile: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: P.yellow,
  },
  name: { flex: 1 },
  ways: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});

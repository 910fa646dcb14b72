/*
 * Shows a place as a list row, with a subtitle that helps to tell similar names apart. If there is
 * no distance and the address doesn't mention the city, the city is added: "5 Main Street" and
 * "Leeds" give "5 Main Street, Leeds". Otherwise the distance label and the address are joined.
 */
import { compact } from 'es-toolkit';

import { dotted } from '@/core/format/dotted';
import { Icon } from '@/ui/icons/Icon';
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { P } from '@/ui/theme/P';

import type { Place } from './Place';
import { categoryIcon, distanceLabel } from './placeLabels';

/**
 * Busy and disabled are separate so that a list can block its rows while just the tapped one shows
 * a spinner.
 */
interface Props {
  place: Place;
  busy?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/** Without a distance, the city tells whether it is the one they mean. */
const whereIs = ({ distanceM, address = '', city = '' }: Place) =>
  distanceM === undefined && !address.includes(city)
    ? compact([address, city]).join(', ')
    : dotted(distanceLabel(distanceM), address);

export function PlaceRow({ place, busy, disabled, onPress }: Props) {
  return (
    <ListRow
      title={place.name}
      subtitle={whereIs(place)}
      subtitleLines={1}
      leading={
        <View style={styles.tile}>
          {busy ? (
            <ActivityIndicator aria-hidden color={P.red} />
          ) : (
            <Icon name={categoryIcon(place.category)} size={18} color={P.ink} />
          )}
        </View>
      }
      disabled={disabled}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  tile: {
    width: 38,
    height: 38,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 19,
    backgroundColor: P.surfaceAlt,
  },
});

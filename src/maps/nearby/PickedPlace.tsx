/*
 * Shows one place as a card with a single row, where a tap on the row opens the place and the
 * cross calls onClose.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { openPlace } from '@/maps/places/openPlace';
import type { Place } from '@/maps/places/Place';
import { categoryIcon } from '@/maps/places/placeLabels';
import { IconButton } from '@/ui/buttons/IconButton';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { P } from '@/ui/theme/P';

import { nearbyStrings } from './nearbyStrings';

/**
 * The subtitle falls back from the address to the category, with underscores as spaces:
 * "fast_food" reads "fast food". Without either it stays undefined. A posts count that is missing
 * or 0 leaves the value out.
 */
export function PickedPlace({ place, onClose }: { place: Place; onClose: () => void }) {
  const { close } = useStrings();
  const strings = usePack(nearbyStrings);
  return (
    <Card style={styles.card}>
      <ListRow
        title={place.name}
        subtitle={place.address ?? place.category?.replaceAll('_', ' ')}
        value={place.postsCount ? fill(strings.lmapPostsAt, { n: place.postsCount }) : undefined}
        leading={<Icon name={categoryIcon(place.category)} color={P.redText} />}
        action={<IconButton icon="x" label={close} onPress={onClose} />}
        onPress={() => openPlace(place)}
      />
    </Card>
  );
}

const styles = StyleSheet.create({ card: { marginHorizontal: 16, paddingVertical: 4 } });

/*
 * Turns the known facts about a parcel into a row of tags and leaves out the unknown ones.
 */
import { compact } from 'es-toolkit';

import { fill } from '@/i18n/fill';
import { lookUp } from '@/i18n/lookUp';
import { usePack } from '@/i18n/usePack';
import { zibboDriveStrings } from '@/market/delivery/zibboDriveStrings';
import type { DeliveryJob } from '@/services/driver/DeliveryJob';
import { Tag } from '@/ui/marks/Tag';
import { StyleSheet, View } from '@/ui/primitives';

/** What kind of parcel the marketplace sends. */
export function ZibboInfo({ parcel }: { parcel: NonNullable<DeliveryJob['parcel']> }) {
  const strings = usePack(zibboDriveStrings);
  const { packageSize, weightKg, itemsCount } = parcel;
  // A size without a translation shows its key, such as pkg_XL, so it does not vanish. A weight of
  // 0 keeps its tag because only undefined drops it, but a count of 0 gives none. One item has a
  // text of its own.
  const details = compact([
    packageSize && (lookUp(strings, `pkg_${packageSize}`) ?? `pkg_${packageSize}`),
    weightKg !== undefined && fill(strings.kg, { n: weightKg }),
    itemsCount && (itemsCount === 1 ? strings.dItem : fill(strings.dItems, { n: itemsCount })),
  ]);
  return (
    <View style={styles.line}>
      <Tag tone="danger" icon="shopping-bag" label={strings.dZibboOrder} />
      {details.map((detail) => (
        <Tag key={detail} label={detail} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ line: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 } });

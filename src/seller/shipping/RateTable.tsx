/*
 * Draws the rates as a grid, with a heading of weight bands and a row of rounded prices for each
 * zone. Prices meet their band by position alone, so each row needs them in the order of bands.
 * Bands and zone names serve as keys and must not repeat.
 */
import { usePack } from '@/i18n/usePack';
import { sb } from '@/seller/kit/sb';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { shippingTexts } from './shippingTexts';
import type { RateTable as Rates } from './ShippingZone';

/** What a parcel costs by weight and zone. */
export function RateTable({ rates: { bands, rows } }: { rates: Rates }) {
  const texts = usePack(shippingTexts);
  return (
    <View>
      <View style={[sb.row, styles.row]}>
        <Text style={[sb.mono, styles.zone]}>{texts.zone}</Text>
        {bands.map((band) => (
          <Text key={band} style={[sb.mono, styles.cell]}>
            {band}kg
          </Text>
        ))}
      </View>
      {rows.map(({ name, prices }) => (
        <View key={name} style={[sb.row, styles.row]}>
          <Text numberOfLines={2} style={[sb.meta, styles.zone]}>
            {name}
          </Text>
          {prices.map((price, place) => (
            <Text key={place} style={[sb.mono, styles.cell]}>
              {Math.round(price)}
            </Text>
          ))}
        </View>
      ))}
      <Text style={[sb.meta, styles.note]}>{texts.tableNote}</Text>
    </View>
  );
}

/**
 * Heading and rows share these widths, which keeps the columns aligned. With four bands the zone
 * takes 2 of 6 parts, about a third.
 */
const styles = StyleSheet.create({
  row: { gap: 4, paddingVertical: 6, borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: P.line },
  zone: { flex: 2 },
  cell: { flex: 1, textAlign: 'end' },
  note: { marginTop: 8 },
});

/*
 * Draws the sample as columns side by side, since each header gets its own view with one cell per
 * row. The rows line up only because every cell keeps to a single line with the same padding, and
 * a dash fills the place of a value that cannot be read. Wide feeds scroll sideways.
 */
import { readId } from '@/lib/read';
import type { FeedPreview } from '@/seller/connectors/ShopConnection';
import { useShopConnectorsStrings } from '@/seller/connectors/shopConnectorsText';
import { sb } from '@/seller/kit/sb';
import { ScrollView, StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

/** The first products of a feed under the names of its columns. */
export function SampleRows({ preview: { headers, sample } }: { preview: FeedPreview }) {
  const { t } = useShopConnectorsStrings();
  // Without rows the title and the count go too. The count is that of the sample, not of the whole
  // feed.
  if (sample.length === 0) return null;
  return (
    <>
      <View style={sb.between}>
        <Text role="heading" style={sb.title}>
          {t('sampleTitle')}
        </Text>
        <Text style={sb.meta}>{t('rowsN', { n: sample.length })}</Text>
      </View>
      <ScrollView horizontal>
        {headers.map((header) => (
          <View key={header} style={styles.column}>
            <Text numberOfLines={1} style={[sb.mono, styles.cell, styles.header]}>
              {header}
            </Text>
            {sample.map((row, index) => (
              <Text key={index} numberOfLines={1} style={[sb.meta, styles.cell]}>
                {readId(row[header]) ?? '—'}
              </Text>
            ))}
          </View>
        ))}
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  column: { maxWidth: 180 },
  cell: {
    paddingVertical: 6,
    paddingEnd: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: P.line,
  },
  header: { backgroundColor: P.surfaceAlt },
});

/*
 * Shows what is known of a book as a summary followed by rows of label and value. The book's own
 * fields are merged with two computed ones, the language name and the file line, and a row appears
 * only where the merged value is truthy.
 */
import { compact } from 'es-toolkit';

import { useLanguage } from '@/i18n/appLanguage';
import { usePack } from '@/i18n/usePack';
import { BOOK_LANGS, EMPTY_BOOK_INFO } from '@/market/product/digital/BookInfo';
import { fileKindLabel, fileSizeLabel } from '@/market/product/digital/fileLabels';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { productStrings } from '@/market/product/productStrings';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { Section } from './Section';

/**
 * Sets the order of the rows. Each name is looked up both in the values and in the product
 * strings, so a new field needs an entry in both.
 */
const FIELDS = ['author', 'publisher', 'language', 'pages', 'year', 'isbn', 'download'] as const;

export function BookDetails({
  product: { bookInfo = EMPTY_BOOK_INFO, digitalFile: file },
}: {
  product: ProductRecord;
}) {
  const strings = usePack(productStrings);
  const appLanguage = useLanguage();
  // The spread comes first so that the language label replaces the stored code. A code missing
  // from BOOK_LANGS becomes undefined, and its row disappears.
  const values = {
    ...bookInfo,
    language: BOOK_LANGS.find(({ code }) => code === bookInfo.language)?.label,
    download:
      file &&
      compact([fileKindLabel(file.mimeType, file.fileName), fileSizeLabel(file.size, appLanguage)]).join(
        ' · ',
      ),
  };

  return (
    <Section title={strings.bookDetails}>
      {bookInfo.summary ? <Typography>{bookInfo.summary}</Typography> : null}
      {FIELDS.filter((field) => values[field]).map((field) => (
        <View key={field} style={styles.row}>
          <Typography color="mute">{strings[field]}</Typography>
          <Typography variant="strong" style={styles.value}>
            {values[field]}
          </Typography>
        </View>
      ))}
    </Section>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  value: { flexShrink: 1 },
});

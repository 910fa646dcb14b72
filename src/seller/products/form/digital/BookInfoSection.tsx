/*
 * Draws the inputs for a book's details and holds no state of its own. An edit goes to `onChange`
 * as a whole new `BookInfo`, copied from `value` with one field replaced, so an input shows what
 * was typed once the parent passes that object back as `value`. `setBook` in `useDigitalProduct`
 * takes such an object and keeps just the fields that differ from the ones it has.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { typedDigits } from '@/lib/amount';
import { BOOK_LANGS, BOOK_SUMMARY_MAX, type BookInfo } from '@/market/product/digital/BookInfo';
import { sb } from '@/seller/kit/sb';
import { Chip } from '@/ui/buttons/Chip';
import { BrandField } from '@/ui/inputs/BrandField';
import { BrandTextArea } from '@/ui/inputs/BrandTextArea';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { StyleSheet, Text, View } from '@/ui/primitives';

import { sellerFileStrings } from './sellerFileStrings';

interface Props {
  value: BookInfo;
  onChange: (value: BookInfo) => void;
}

/**
 * Pressing the chosen language again sets it back to an empty string, so a seller can undo the
 * choice. A language without a label of its own shows the translated text for "other".
 */
export function BookInfoSection({ value, onChange }: Props) {
  const common = useStrings();
  const s = usePack(sellerFileStrings);
  // The props that tie an input to one field of the book. `clean` runs before the text is stored:
  // pages and year pass through `typedDigits`, while the others are kept as typed. Both of those
  // stay strings here.
  const field = (name: keyof BookInfo, clean = (text: string) => text) => ({
    value: value[name],
    autoCorrect: false,
    onChangeText: (text: string) => onChange({ ...value, [name]: clean(text) }),
  });

  return (
    <View>
      <Text role="heading" style={sb.title}>
        {s.bkSectionTitle}
      </Text>
      <Text style={sb.meta}>{s.bkSectionHint}</Text>
      <BrandField label={s.bkAuthor} maxLength={200} {...field('author')} />
      <BrandField label={s.bkPublisher} maxLength={200} {...field('publisher')} />
      <FieldFrame label={common.language}>
        <View style={styles.chips}>
          {BOOK_LANGS.map(({ code, label }) => (
            <Chip
              key={code}
              label={label || s.bkLangOther}
              selected={value.language === code}
              onPress={() => onChange({ ...value, language: value.language === code ? '' : code })}
            />
          ))}
        </View>
      </FieldFrame>
      <View style={styles.pair}>
        <BrandField
          label={s.bkPages}
          maxLength={5}
          keyboardType="number-pad"
          containerStyle={styles.half}
          {...field('pages', typedDigits)}
        />
        <BrandField
          label={s.bkYear}
          maxLength={4}
          keyboardType="number-pad"
          containerStyle={styles.half}
          {...field('year', typedDigits)}
        />
      </View>
      <BrandField
        label="ISBN"
        placeholder="978-…"
        maxLength={20}
        keyboardType="numbers-and-punctuation"
        {...field('isbn')}
      />
      <BrandTextArea
        label={s.bkSummary}
        maxLength={BOOK_SUMMARY_MAX}
        value={value.summary}
        onChangeText={(summary) => onChange({ ...value, summary })}
        style={styles.summary}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  pair: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
  summary: { marginTop: 14 },
});

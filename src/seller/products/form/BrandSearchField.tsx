import { type Ref, useImperativeHandle, useRef } from 'react';
import { Keyboard } from 'react-native';

import { fill } from '@/i18n/fill';
import { useOnUnmount } from '@/lib/useOnUnmount';
import { Touchable } from '@/ui/buttons/Touchable';
import { BrandField } from '@/ui/inputs/BrandField';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { useBrandSearch } from './useBrandSearch';

/** A tap on a row takes the focus away first, and must still find its row. */
const CLOSE_AFTER_MS = 200;

export interface BrandSearchHandle {
  /** Takes what is being typed as the brand, without waiting, and answers the brand that stands. */
  commit: () => string;
}

interface Props {
  /** The brand that was taken last. */
  value: string;
  onChange: (brand: string) => void;
  label: string;
  placeholder: string;
  /** Of the row that takes the text as it was typed, for {q}. */
  otherTpl?: string;
  /** Of the row that takes the brand away. */
  noneLabel: string;
  ref?: Ref<BrandSearchHandle>;
}

/** Offers known brands while the seller types, and takes any other text as a new one. */
export function BrandSearchField({
  value,
  onChange,
  label,
  placeholder,
  otherTpl = 'Use “{q}”',
  noneLabel,
  ref,
}: Props) {
  const search = useBrandSearch();
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);
  useOnUnmount(() => clearTimeout(closing.current));

  function close() {
    clearTimeout(closing.current);
    search.setQuery('');
    search.setOpen(false);
  }

  function take(brand: string) {
    if (brand) onChange(brand);
    close();
    return brand || value;
  }

  useImperativeHandle(ref, () => ({ commit: () => take(search.query.trim()) }));

  function pick(brand: string) {
    onChange(brand);
    close();
    Keyboard.dismiss();
  }

  return (
    <View style={styles.field}>
      <BrandField
        label={label}
        placeholder={placeholder}
        autoCapitalize="words"
        autoCorrect={false}
        value={search.isOpen ? search.query : value}
        onFocus={() => {
          clearTimeout(closing.current);
          search.setQuery('');
          search.setOpen(true);
        }}
        onChangeText={(text) => {
          search.setQuery(text);
          search.setOpen(true);
        }}
        onBlur={() => {
          const typed = search.query.trim();
          closing.current = setTimeout(() => take(typed), CLOSE_AFTER_MS);
        }}
      />
      {search.isOpen && (
        <View style={styles.list}>
          {value && !search.query ? (
            <Touchable onPress={() => pick('')} style={styles.row}>
              <Text numberOfLines={1} style={styles.other}>
                {noneLabel}
              </Text>
            </Touchable>
          ) : null}
          {search.isLoading && <ActivityIndicator aria-hidden style={styles.row} />}
          {search.brands.map(({ id, name }) => (
            <Touchable key={id} onPress={() => pick(name)} style={styles.row}>
              <Text numberOfLines={1}>{name}</Text>
            </Touchable>
          ))}
          {search.other ? (
            <Touchable onPress={() => pick(search.other)} style={styles.row}>
              <Text numberOfLines={1} style={styles.other}>
                {fill(otherTpl, { q: search.other })}
              </Text>
            </Touchable>
          ) : null}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: 6 },
  list: { borderWidth: 1, borderColor: P.line, borderRadius: 12, backgroundColor: P.surface },
  row: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: P.line,
  },
  other: { color: P.redText },
});

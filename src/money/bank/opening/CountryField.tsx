/*
 * A text field that doubles as a country search. At rest it shows the name of the chosen country;
 * from focus on it shows the query, with the matches in a list floating beneath. A tap on a match
 * reports its code through onChange and ends the search, while leaving the field without a choice
 * keeps the old value.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';

import { useLanguage } from '@/i18n/appLanguage';
import { B } from '@/money/bank/kit/B';
import { Field } from '@/money/bank/kit/Field';
import { s } from '@/money/bank/kit/s';
import { useT } from '@/money/bank/kit/useT';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { useRoomBelow } from '@/ui/screen/useRoomBelow';

import { countryName, findCountries } from './findCountries';

/** So that a tap on a result still lands. */
const BLUR_MS = 150;

interface Props {
  label: string;
  /** A country code. */
  value: string;
  onChange: (code: string) => void;
}

export function CountryField({ label, value, onChange }: Props) {
  const t = useT();
  const language = useLanguage();
  // Separate from the value, so typing never changes the chosen country; only choose does.
  const [query, setQuery] = useState('');
  // Decides what the field displays and whether there are results at all.
  const [isSearching, setIsSearching] = useState(false);
  const results = isSearching ? findCountries(query, language) : [];
  // Asks the form for extra space only while the list shows, since a list positioned absolutely
  // adds no height of its own.
  useRoomBelow(results.length > 0);

  // Focus calls this with an empty text, which clears the name from the field, so the member types
  // at once instead of deleting it first.
  function search(text: string) {
    setQuery(text);
    setIsSearching(true);
  }

  function choose(code: string) {
    onChange(code);
    setQuery('');
    setIsSearching(false);
    // Dismissing the keyboard blurs the field, whose delayed handler then just sets isSearching to
    // false once more.
    Keyboard.dismiss();
  }

  return (
    <>
      <Field
        label={label}
        placeholder={t('bqCountrySearch')}
        autoCapitalize="words"
        autoCorrect={false}
        value={isSearching ? query : countryName(value, language)}
        onFocus={() => search('')}
        onBlur={() => setTimeout(() => setIsSearching(false), BLUR_MS)}
        onChangeText={search}
      />
      {results.length > 0 && (
        <View style={styles.above}>
          <View style={styles.results}>
            {results.map(({ code, shown }, index) => (
              <Touchable
                key={code}
                onPress={() => choose(code)}
                style={[s.row, styles.result, index > 0 && s.ruled]}
              >
                <Text style={[s.body, s.grow]}>{shown}</Text>
                <Text style={s.small}>{code}</Text>
              </Touchable>
            ))}
          </View>
        </View>
      )}
    </>
  );
}

/**
 * The outer view has no height, as its only child is absolute, so the list covers what follows
 * instead of pushing it down. Its zIndex and the elevation of the list keep it on top.
 */
const styles = StyleSheet.create({
  // Never around the field: Android would take a field out of its place to raise it, and the keyboard would close.
  above: { zIndex: 1 },
  results: {
    position: 'absolute',
    top: 4,
    start: 0,
    end: 0,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: B.line,
    backgroundColor: B.surface,
    elevation: 6,
    boxShadow: '0 6px 16px rgba(0, 0, 0, 0.2)',
  },
  result: { minHeight: 44, paddingHorizontal: 14, paddingVertical: 8 },
});

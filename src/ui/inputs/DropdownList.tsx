/*
 * Draws the options of a `Dropdown`, with a search field above them if asked for. What is typed
 * stays in this component and narrows the rows by the text of `labelOf`. A press passes the whole
 * item to `onChoose`; closing and reporting are left to the owner.
 */
import { useState, type ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

import { useStrings } from '@/i18n/useStrings';
import { matcherFor } from '@/lib/matcherFor';
import { FlashList } from '@/platform/FlashList';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, Text, TextInput } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

/**
 * `Dropdown` reckons its popover's height with these two, so they must change along with the
 * styles below. A taller row from `renderItem` means that fewer fit.
 */
export const OPTION_HEIGHT = 46;
export const SEARCH_HEIGHT = 58;

export interface DropdownListProps<Item> {
  data: readonly Item[];
  search?: boolean;
  /**
   * Null or undefined from it falls back to the plain label.
   */
  renderItem?: (item: Item, selected: boolean) => ReactNode;
  /** The background of the chosen row. */
  activeColor?: string;
  itemTextStyle?: StyleProp<TextStyle>;
  inputSearchStyle?: StyleProp<TextStyle>;
}

interface Props<Item> extends DropdownListProps<Item> {
  /**
   * Must be the very object from `data`: rows are compared by reference, and an equal copy would
   * mark none.
   */
  chosen: Item | undefined;
  labelOf: (item: Item) => string;
  onChoose: (item: Item) => void;
}

export function DropdownList<Item>({
  data,
  search,
  renderItem,
  activeColor = P.yellowSoft,
  itemTextStyle,
  inputSearchStyle,
  chosen,
  labelOf,
  onChoose,
}: Props<Item>) {
  const strings = useStrings();
  const [query, setQuery] = useState('');
  // Tests the label even where `renderItem` draws something else, so a search finds no text that
  // stands only there.
  const fits = matcherFor(query);

  // With taps "handled", a press on a row chooses it while the keyboard is up; otherwise the first
  // tap would only put the keyboard away.
  return (
    <>
      {search && (
        <TextInput
          placeholder={strings.search}
          value={query}
          onChangeText={setQuery}
          style={[brand.input, styles.search, inputSearchStyle]}
        />
      )}
      <FlashList
        data={data.filter((item) => fits(labelOf(item)))}
        keyboardShouldPersistTaps="handled"
        ListEmptyComponent={<Text style={[brand.hint, styles.empty]}>{strings.noResults}</Text>}
        renderItem={({ item }) => (
          <Touchable
            selected={item === chosen}
            onPress={() => onChoose(item)}
            style={[styles.option, item === chosen && { backgroundColor: activeColor }]}
          >
            {renderItem?.(item, item === chosen) ?? (
              <Text numberOfLines={1} style={[styles.label, itemTextStyle]}>
                {labelOf(item)}
              </Text>
            )}
          </Touchable>
        )}
      />
    </>
  );
}

/**
 * The search field is 58 - 16 = 42 high, and its margins of 8 above and below fill up
 * `SEARCH_HEIGHT`.
 */
const styles = StyleSheet.create({
  search: { height: SEARCH_HEIGHT - 16, margin: 8, paddingVertical: 0, borderRadius: 10, fontSize: 14 },
  option: { minHeight: OPTION_HEIGHT, justifyContent: 'center', paddingHorizontal: 14 },
  label: { fontSize: 15 },
  empty: { padding: 14 },
});

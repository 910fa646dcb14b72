/*
 * Shows the chosen tokens in a box that opens a popover with a checkbox row for each item. The
 * choice lives in the component and starts from `selected`; a tap changes it and reports the whole
 * new list, and closing the popover reports it once more. A later change of the ids in `selected`
 * replaces the choice.
 */
import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { listedCoin } from '@/core/coins/ERC20_COINS';
import { lookUp } from '@/i18n/lookUp';
import { useOnChange } from '@/lib/useOnChange';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { TokenIcon } from '@/ui/marks/TokenIcon';
import { Popover } from '@/ui/overlays/Popover';
import { useAnchor } from '@/ui/overlays/useAnchor';
import { ScrollView, StyleSheet, Text } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

/**
 * Given to the popover both as its height and as its greatest height; a longer list scrolls
 * inside.
 */
const LIST_HEIGHT = 300;

interface Currency {
  /**
   * Items are compared by this alone, so a reloaded item still counts as chosen although it is
   * another object. It must be unique among the items, as it is also the row's key.
   */
  id: number;
  name?: string;
  token: string;
}

interface Props<Item extends Currency> {
  /** Shown while nothing is chosen. */
  label: string;
  selected?: readonly Item[];
  items: readonly Item[];
  /** Translates the names that it has a text for. */
  strings: Readonly<Record<string, string>>;
  onValueChange: (items: Item[]) => void;
  modifier?: StyleProp<ViewStyle>;
  brand?: boolean;
}

/** Picks several pay tokens. */
export function FormDropdownCurrency<Item extends Currency>({
  label,
  selected = [],
  items,
  strings,
  onValueChange,
  modifier,
  brand,
}: Props<Item>) {
  const { anchorRef, anchor, visible, open, close } = useAnchor();
  const [chosen, setChosen] = useState<readonly Item[]>(selected);
  // Ids 1 and 3 are compared as the text "1,3". A parent that passes a new array with the same ids
  // on each render, or the default empty one, thus does not reset the choice.
  useOnChange(selected.map(({ id }) => id).join(), () => setChosen(selected));

  // Prefers the translation, then the name as it came, and a dash for an item without a name.
  const textOf = ({ name }: Item) => (name ? (lookUp(strings, name) ?? name) : '-');
  // With nothing chosen the joined text is empty, and the label takes its place.
  const shown = chosen.map(textOf).join(', ') || label;

  function toggle(item: Item) {
    const others = chosen.filter(({ id }) => id !== item.id);
    // A shorter list means the item was chosen and is now taken out. With 1 and 3 chosen, tapping
    // 3 leaves 1, while tapping 5 gives 1, 3, 5: the order is that of the taps, not of the list.
    const next = others.length < chosen.length ? others : [...chosen, item];
    setChosen(next);
    onValueChange(next);
  }

  function finish() {
    close();
    // Reports even when nothing was tapped. The copy gives the caller an array of its own, which
    // it may change without touching the state kept here.
    onValueChange([...chosen]);
  }

  return (
    <>
      <Touchable
        ref={anchorRef}
        accessibilityLabel={chosen.length > 0 ? `${label}, ${shown}` : label}
        aria-expanded={visible}
        onPress={open}
        style={[styles.row, styles.box, brand && styles.square, modifier]}
      >
        <Text numberOfLines={1} style={styles.text}>
          {shown}
        </Text>
        <Icon name={visible ? 'chevron-up' : 'chevron-down'} size={20} />
      </Touchable>
      <Popover
        anchor={anchor}
        visible={visible}
        onClose={finish}
        label={label}
        height={LIST_HEIGHT}
        style={[{ width: anchor.width, maxHeight: LIST_HEIGHT }, brand && styles.square]}
      >
        <ScrollView>
          {items.map((item) => {
            const isChosen = chosen.some(({ id }) => id === item.id);
            return (
              <Touchable
                key={item.id}
                role="checkbox"
                aria-checked={isChosen}
                onPress={() => toggle(item)}
                style={[styles.row, styles.option]}
              >
                <TokenIcon symbol={listedCoin(item.token)} size={28} />
                <Text numberOfLines={1} style={styles.text}>
                  {textOf(item)}
                </Text>
                <Icon
                  type="Ionicons"
                  name={isChosen ? 'checkmark-circle' : 'ellipse-outline'}
                  size={22}
                  color={isChosen ? P.success : P.mute}
                />
              </Touchable>
            );
          })}
        </ScrollView>
      </Popover>
    </>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 50, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 14 },
  box: { borderWidth: 1, borderColor: P.line, borderRadius: 14, backgroundColor: P.surface },
  square: { borderWidth: 2, borderColor: P.edge, borderRadius: 0, backgroundColor: P.surface },
  text: { flex: 1, fontFamily: fonts.InterRegular, fontSize: 15, color: P.ink },
  option: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: P.line },
});

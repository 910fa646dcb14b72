/*
 * Shows the chosen item in a box and opens a popover with the options below or beside it, as the
 * anchor decides. `useAnchor` holds whether it is open and where; the choice stays with the
 * parent. The props not named here go on to `DropdownList`, which filters and draws the rows and
 * calls back with the item. The height is worked out here beforehand, because the popover is given
 * it as a number.
 */
import { useImperativeHandle, type ReactNode, type Ref } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import { useStrings } from '@/i18n/useStrings';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { Popover } from '@/ui/overlays/Popover';
import { useAnchor } from '@/ui/overlays/useAnchor';
import { StyleSheet, Text } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { DropdownList, OPTION_HEIGHT, SEARCH_HEIGHT, type DropdownListProps } from './DropdownList';

/**
 * The half row leaves an option cut off, which shows that there is more to scroll to.
 */
const MAX_OPTIONS_SHOWN = 5.5;
const BORDER_WIDTH = 2;

interface Props<Item> extends DropdownListProps<Item> {
  labelField: keyof Item;
  valueField: keyof Item;
  /** The `valueField` of the chosen item. */
  value: unknown;
  onChange: (item: Item) => void;
  placeholder?: string;
  /** Names it for screen readers; the placeholder unless given. */
  label?: string;
  disabled?: boolean;
  dark?: boolean;
  renderLeftIcon?: () => ReactNode;
  iconColor?: string;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  placeholderStyle?: StyleProp<TextStyle>;
  selectedTextStyle?: StyleProp<TextStyle>;
  ref?: Ref<{ open: () => void; close: () => void }>;
}

/** The select box of forms. Put it in a `FieldFrame` to give it a label and an error. */
export function Dropdown<Item>({
  labelField,
  valueField,
  value,
  onChange,
  placeholder,
  label,
  disabled,
  dark,
  renderLeftIcon,
  iconColor,
  style,
  containerStyle,
  placeholderStyle,
  selectedTextStyle,
  ref,
  ...list
}: Props<Item>) {
  const strings = useStrings();
  const { anchorRef, anchor, visible, open, close } = useAnchor();
  // Without a dependency list the handle is renewed after each render, so a parent calls the
  // current `open` and `close`.
  useImperativeHandle(ref, () => ({ open, close }));

  const labelOf = (item: Item) => String(item[labelField]);
  // Compared with `===`: a `value` of '5' does not find an item with 5. Without a match the box
  // shows the prompt, as if nothing were chosen.
  const chosen = list.data.find((item) => item[valueField] === value);
  const prompt = placeholder ?? strings.select;
  const name = label ?? prompt;
  // At least one row, so that the text for an empty list has room. It counts all of the data, so
  // the popover keeps its height while a search narrows the list.
  const rows = Math.min(Math.max(list.data.length, 1), MAX_OPTIONS_SHOWN);
  // Three options without a search give 3 * 46 + 4 = 142; ten with one give 5.5 * 46 + 58 + 4 =
  // 315. The borders count because they lie within a view's height.
  const height = rows * OPTION_HEIGHT + (list.search ? SEARCH_HEIGHT : 0) + 2 * BORDER_WIDTH;

  // Also runs for the item that is chosen already, so `onChange` may bring the same one again.
  function choose(item: Item) {
    close();
    onChange(item);
  }

  // `frame` comes after the caller's styles in both places, so the border keeps the width that the
  // height was reckoned with.
  return (
    <>
      <Touchable
        ref={anchorRef}
        accessibilityLabel={chosen ? `${name}, ${labelOf(chosen)}` : name}
        aria-expanded={visible}
        disabled={disabled}
        onPress={open}
        style={[styles.box, disabled && styles.disabled, style, styles.frame]}
      >
        {renderLeftIcon?.()}
        <Text
          numberOfLines={1}
          style={[styles.text, chosen ? selectedTextStyle : [styles.placeholder, placeholderStyle]]}
        >
          {chosen ? labelOf(chosen) : prompt}
        </Text>
        <Icon name={visible ? 'chevron-up' : 'chevron-down'} size={20} color={iconColor} />
      </Touchable>
      <Popover
        visible={visible}
        onClose={close}
        anchor={anchor}
        height={height}
        label={name}
        style={[{ width: anchor.width, height }, containerStyle, styles.frame, dark && styles.dark]}
      >
        <DropdownList
          {...list}
          itemTextStyle={[dark && styles.onDark, list.itemTextStyle]}
          activeColor={list.activeColor ?? (dark ? P.inkBg : undefined)}
          chosen={chosen}
          labelOf={labelOf}
          onChoose={choose}
        />
      </Popover>
    </>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 50,
    paddingHorizontal: 12,
    backgroundColor: P.surface,
  },
  frame: { borderWidth: BORDER_WIDTH, borderColor: P.edge, borderRadius: 12 },
  disabled: { opacity: 0.5 },
  text: { flex: 1, fontSize: 15 },
  placeholder: { fontSize: 14, color: P.placeholder },
  dark: { backgroundColor: '#111111' },
  onDark: { color: P.white },
});

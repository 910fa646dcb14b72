/*
 * Shows the current option on a trigger and opens a floating radio list under an anchor. A pick is
 * stored locally, passed to the parent as the whole option, and closes the list. What is shown
 * comes from the parent's `value` when there is one, and from the local pick otherwise.
 */
import { useState } from 'react';

import { useStrings } from '@/i18n/useStrings';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { Popover } from '@/ui/overlays/Popover';
import { useAnchor } from '@/ui/overlays/useAnchor';
import { ScrollView, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import type { Option } from './Option';

/**
 * Given to the popover as its height. Longer lists scroll inside it.
 */
const LIST_HEIGHT = 500;

interface Props<Item> {
  options: readonly Item[];
  onSelect: (option: Item) => void;
  /** The picked option's. Without it the last pick is the dropdown's own. */
  value?: Option['value'];
  /** Leaves only the arrow on the trigger. */
  isHideText?: boolean;
  /**
   * Switches to the pill trigger, the square-cornered panel, other text variants and a red mark on
   * the picked radio.
   */
  brand?: boolean;
}

/** Picks one of a seller's stores from a floating list. */
export function CustomDropdown<Item extends Option>({
  options,
  onSelect,
  value,
  isHideText,
  brand,
}: Props<Item>) {
  const strings = useStrings();
  const { anchorRef, anchor, visible, open, close } = useAnchor();
  const [lastPick, setLastPick] = useState<Item>();
  // A `value` that matches no option gives undefined, not the last pick. With options 1 and 2 and
  // `value` 7, the trigger reads the "all stores" text and no radio is on.
  const picked = value === undefined ? lastPick : options.find((option) => option.value === value);
  const label = picked?.label ?? strings.allStoresOption;

  function pick(option: Item) {
    // Stored even when the parent controls `value`. It shows only if `value` is undefined, so a
    // parent that passes `value` must update it in `onSelect` for the pick to appear.
    setLastPick(option);
    onSelect(option);
    close();
  }

  return (
    <View ref={anchorRef} collapsable={false} style={styles.anchor}>
      <Touchable
        accessibilityLabel={label}
        aria-expanded={visible}
        onPress={visible ? close : open}
        style={[styles.row, brand && styles.pill]}
      >
        {!isHideText && (
          <Typography variant={brand ? 'eyebrow' : 'strong'} color="ink" numberOfLines={1}>
            {label}
          </Typography>
        )}
        <Icon name="chevron-down" size={18} />
      </Touchable>
      <Popover
        anchor={anchor}
        visible={visible}
        onClose={close}
        label={label}
        height={LIST_HEIGHT}
        style={[styles.panel, brand && styles.brandPanel]}
      >
        <ScrollView role="radiogroup" contentContainerStyle={styles.list}>
          {options.map((option) => {
            // Compared by value, not by object, so the mark survives a parent that rebuilds its
            // options on each render.
            const isPicked = option.value === picked?.value;
            // The key joins value and label, so two options may share a value as long as their
            // labels differ. Both would then be marked as picked.
            return (
              <Touchable
                key={`${option.value}-${option.label}`}
                role="radio"
                aria-checked={isPicked}
                onPress={() => pick(option)}
                style={styles.row}
              >
                <Icon
                  type="Ionicons"
                  name={isPicked ? 'radio-button-on' : 'radio-button-off'}
                  size={20}
                  color={isPicked && brand ? P.red : P.ink}
                />
                <Typography variant={brand ? 'title' : 'body'} numberOfLines={1} style={styles.option}>
                  {option.label}
                </Typography>
              </Touchable>
            );
          })}
        </ScrollView>
      </Popover>
    </View>
  );
}

const styles = StyleSheet.create({
  anchor: { alignSelf: 'flex-start' },
  row: { minWidth: 44, minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
  pill: { paddingHorizontal: 14, borderWidth: 1, borderColor: P.edge, borderRadius: 22 },
  panel: { width: 265 },
  brandPanel: { borderRadius: 0, backgroundColor: P.bg },
  list: { paddingHorizontal: 14, paddingVertical: 6 },
  option: { flexShrink: 1, fontSize: 15 },
});

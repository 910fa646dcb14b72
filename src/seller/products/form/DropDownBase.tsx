/*
 * A button that shows the present choice and opens a popover with the rows to choose from. The
 * text shown is the component's own state: it starts from the label, changes at once when a row is
 * picked, and gives way again when the parent passes a different label. The picked row goes to
 * onSelectItem, and the parent may answer with a new label.
 */
import { type ReactNode, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { lookUp } from '@/i18n/lookUp';
import { useStrings } from '@/i18n/useStrings';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { FieldFrame, type FieldFrameProps } from '@/ui/inputs/FieldFrame';
import { Popover } from '@/ui/overlays/Popover';
import { useAnchor } from '@/ui/overlays/useAnchor';
import { ScrollView, StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

/**
 * Given to the popover both as its height and as the maximum in its style, so the two must stay
 * equal; longer lists scroll.
 */
const LIST_HEIGHT = 300;
const ICON_SIZE = 24;

/**
 * The name does three jobs: it is the text, the React key and what marks a row as chosen. Two rows
 * with the same name would clash.
 */
interface Row {
  /** A key of the main texts, or the text itself. */
  name: string;
  /** A drawing. */
  imageUrl?: string;
}

interface Props<Item extends Row> extends Pick<FieldFrameProps, 'required' | 'field'> {
  data?: readonly Item[];
  /** What the button says before a row is chosen. */
  label?: string;
  title?: string;
  onSelectItem: (item: Item) => void;
  /** Draws a row's mark in place of its drawing. */
  renderIcon?: (item: Item) => ReactNode;
  /** Stands in the list while it has no rows. */
  awaited?: ReactNode;
  container?: StyleProp<ViewStyle>;
}

/** A list of things with a drawing each, which opens under its button. */
export function DropDownBase<Item extends Row>({
  data = [],
  label = '',
  title,
  onSelectItem,
  renderIcon,
  awaited,
  container,
  ...frame
}: Props<Item>) {
  const strings = useStrings();
  // The button's measured position places the popover and also sets its width, so the list is as
  // wide as the button.
  const { anchorRef, anchor, visible, open, close } = useAnchor();
  // The label seen last, kept only to notice when the parent passes another one.
  const [given, setGiven] = useState(label);
  const [shown, setShown] = useState(label);
  // A new label takes the place of the row chosen last.
  if (label !== given) {
    // Setting state during the render makes React render again before anything is painted, and
    // storing the label first is what ends the repetition. An empty label is remembered but not
    // shown, so going from 'Books' to '' leaves 'Books' on the button.
    setGiven(label);
    if (label) setShown(label);
  }
  // A name that is no key of the main texts is shown as it is.
  const textOf = (name: string) => lookUp(strings, name) || name;

  // The button shows the new name without waiting for the parent. If the parent keeps the same
  // label, the picked name stays.
  function choose(item: Item) {
    close();
    setShown(item.name);
    onSelectItem(item);
  }

  // A row's mark comes from renderIcon first, then from its drawing, and otherwise is a plain grid
  // icon. The rule is left out under the last row.
  return (
    <FieldFrame {...frame} label={title} style={container}>
      <Touchable
        ref={anchorRef}
        accessibilityLabel={[title, textOf(shown)].filter(Boolean).join(', ')}
        aria-expanded={visible}
        onPress={open}
        style={styles.button}
      >
        <Text numberOfLines={1} style={styles.text}>
          {textOf(shown)}
        </Text>
        <Icon name={visible ? 'chevron-up' : 'chevron-down'} size={20} />
      </Touchable>
      <Popover
        anchor={anchor}
        visible={visible}
        onClose={close}
        label={title ?? textOf(shown)}
        height={LIST_HEIGHT}
        style={{ width: anchor.width, maxHeight: LIST_HEIGHT }}
      >
        <ScrollView role="radiogroup" keyboardShouldPersistTaps="handled">
          {data.length === 0 && <View style={styles.awaited}>{awaited}</View>}
          {data.map((item, index) => (
            <Touchable
              key={item.name}
              role="radio"
              aria-checked={item.name === shown}
              onPress={() => choose(item)}
              style={[styles.row, index < data.length - 1 && styles.ruled]}
            >
              <View style={styles.icon}>
                {renderIcon?.(item) ??
                  (item.imageUrl ? (
                    <UIImage source={{ uri: item.imageUrl }} contentFit="contain" style={styles.icon} />
                  ) : (
                    <Icon name="grid" size={ICON_SIZE} />
                  ))}
              </View>
              <Text numberOfLines={1} style={styles.text}>
                {textOf(item.name)}
              </Text>
            </Touchable>
          ))}
        </ScrollView>
      </Popover>
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 50,
    paddingHorizontal: 14,
    borderWidth: 2,
    borderColor: P.edge,
    borderRadius: 12,
    backgroundColor: P.surface,
  },
  awaited: { paddingVertical: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48, paddingHorizontal: 14 },
  ruled: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: P.line },
  icon: { width: ICON_SIZE, height: ICON_SIZE },
  text: { flex: 1, fontSize: 15, color: P.ink },
});

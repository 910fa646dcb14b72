/*
 * Draws a button that opens a Popover with one row for each item. useAnchor supplies the open
 * state and the anchor beside which the Popover is placed, and its ref sits on the button. A
 * tapped row goes through choose, which closes the menu and then runs the item's action.
 */
import type { ComponentType } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import { useStrings } from '@/i18n/useStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon, toGlyph, type IconSource } from '@/ui/icons/Icon';
import { ScrollView, StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';
import { MIN_TARGET } from '@/ui/theme/sizes';

import { Popover } from './Popover';
import { useAnchor } from './useAnchor';

/**
 * The Popover panel has a border of 1 at the top and 1 at the bottom, which the rows need on top
 * of their own height.
 */
const FRAME_HEIGHT = 2;
/**
 * Five and a half rows: the row cut in half shows that the list scrolls on.
 */
const MAX_HEIGHT = 5.5 * MIN_TARGET;

export interface MenuItem {
  label: string;
  icon?: IconSource;
  /**
   * Drawn without props, so it takes neither the size nor the danger colour that `icon` gets. If
   * both are given, both are drawn.
   */
  Icon?: ComponentType;
  danger?: boolean;
  onPress?: () => void;
}

interface Props {
  data: readonly MenuItem[];
  title?: string;
  /** One of the actions is on its way. */
  loading?: boolean;
  container?: StyleProp<ViewStyle>;
  styleBtn?: StyleProp<ViewStyle>;
  styleTitle?: StyleProp<TextStyle>;
  dropdownStyle?: StyleProp<ViewStyle>;
  /** As high as its rows unless given. */
  dropdownHeight?: number;
}

/** A three-dots button with a floating list of actions. */
export function MenuOption({
  data,
  title,
  loading,
  container,
  styleBtn,
  styleTitle,
  dropdownStyle,
  dropdownHeight,
}: Props) {
  const strings = useStrings();
  const { anchorRef, anchor, visible, open, close } = useAnchor();
  // Three items ask for three rows plus 2. Six or more hit the cap and scroll, and a given
  // dropdownHeight is capped as well.
  const height = Math.min(dropdownHeight ?? data.length * MIN_TARGET + FRAME_HEIGHT, MAX_HEIGHT);

  // The action starts right after close is called; it does not wait until the menu has left the
  // screen.
  function choose(item: MenuItem) {
    close();
    item.onPress?.();
  }

  return (
    <View style={container}>
      {title ? <Text style={[styles.title, styleTitle]}>{title}</Text> : null}
      <IconButton
        ref={anchorRef}
        icon="more-horizontal"
        label={title || strings.more}
        color={P.mute}
        loading={loading}
        onPress={open}
        style={styleBtn}
      />
      <Popover
        visible={visible}
        onClose={close}
        anchor={anchor}
        height={height}
        label={title || strings.more}
        style={dropdownStyle}
      >
        <ScrollView>
          {data.map((item, index) => (
            <MenuRow key={index} item={item} onPress={() => choose(item)} />
          ))}
        </ScrollView>
      </Popover>
    </View>
  );
}

/**
 * The item's Icon is renamed to Picture because it would otherwise hide the imported Icon used on
 * the same row.
 */
function MenuRow({
  item: { label, icon, Icon: Picture, danger },
  onPress,
}: {
  item: MenuItem;
  onPress: () => void;
}) {
  const color = danger ? P.redText : P.ink;
  return (
    <Touchable onPress={onPress} style={styles.row}>
      {icon && <Icon {...toGlyph(icon)} size={18} color={color} />}
      {Picture && <Picture />}
      <Text numberOfLines={1} style={[styles.label, { color }]}>
        {label}
      </Text>
    </Touchable>
  );
}

/**
 * The row height has to stay MIN_TARGET, as the menu's height is worked out from it.
 */
const styles = StyleSheet.create({
  title: { marginBottom: 4, fontSize: 15, color: P.mute },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: MIN_TARGET,
    paddingStart: 16,
    paddingEnd: 34,
  },
  label: { flexShrink: 1, fontSize: 14 },
});

/*
 * Picks a token from a popover as wide as its button. The button's text and coin live in local
 * state: a pick replaces them, and so does a later change of the `label` or `itemCurrent` props.
 * The token held by the other side stays listed, but dimmed and disabled.
 */
import { useState } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import { listedCoin } from '@/core/coins/ERC20_COINS';
import { t } from '@/i18n/translator';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { TokenIcon } from '@/ui/marks/TokenIcon';
import { Popover } from '@/ui/overlays/Popover';
import { useAnchor } from '@/ui/overlays/useAnchor';
import { ScrollView, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';
import { verticalScale } from '@/ui/theme/scaling';

interface Props<Item> {
  /**
   * Tokens must be unique, since each one is its row's key and is also what the selected and taken
   * checks compare.
   */
  data?: readonly Item[];
  /** The button's text until a pick. */
  label?: string;
  /**
   * Shown above the button, and also names the popover. Without it the popover is named by the
   * button's text.
   */
  title?: string;
  /** The button's coin until a pick. */
  itemCurrent?: string;
  /** The token that the other side of the pair holds, which cannot be picked. */
  itemCompare?: string;
  onSelectItem?: (item: Item) => void;
  /**
   * The style props from here on are gathered in `looks` and placed after the control's own
   * styles, so they win over them.
   */
  container?: StyleProp<ViewStyle>;
  dropdownStyle?: StyleProp<ViewStyle>;
  styleBtn?: StyleProp<ViewStyle>;
  styleTitle?: StyleProp<TextStyle>;
  styleLabel?: StyleProp<TextStyle>;
}

export function DropDownAsset<Item extends { token: string }>({
  data = [],
  label = '',
  title,
  itemCurrent,
  itemCompare,
  onSelectItem,
  ...looks
}: Props<Item>) {
  const { anchorRef, anchor, visible, open, close } = useAnchor();
  // `label` and `itemCurrent` record the props last seen, while `text` and `symbol` are what the
  // button shows. Keeping both lets a pick stand while the parent renders again with unchanged
  // props.
  const [shown, setShown] = useState({ label, itemCurrent, text: label, symbol: itemCurrent });
  // State set during render, one prop per pass: if both changed, the label is handled first and
  // the coin on the next pass. An empty label or a missing coin is recorded but leaves the button
  // as it is. After picking ETH over the label "Pick", a new label "USDC" makes the text "USDC",
  // while the same "Pick" leaves "ETH".
  if (shown.label !== label) setShown({ ...shown, label, text: label || shown.text });
  else if (shown.itemCurrent !== itemCurrent)
    setShown({ ...shown, itemCurrent, symbol: itemCurrent ?? shown.symbol });

  function pick(item: Item) {
    close();
    onSelectItem?.(item);
    // The props last seen are carried over unchanged. If `onSelectItem` makes the parent send a
    // new `label`, the next render notices the difference and that label replaces the token set
    // here.
    setShown({ ...shown, text: item.token, symbol: listedCoin(item.token) });
  }

  // The button's text goes through `t`, but a row counts as selected by comparing its token with
  // the untranslated text.
  return (
    <View style={[styles.field, looks.container]}>
      {title ? (
        <Typography variant="caption" style={looks.styleTitle}>
          {title}
        </Typography>
      ) : null}
      <View ref={anchorRef} collapsable={false}>
        <Touchable aria-expanded={visible} onPress={open} style={[styles.row, styles.button, looks.styleBtn]}>
          {shown.symbol ? <TokenIcon symbol={shown.symbol} size={20} /> : null}
          <Typography numberOfLines={1} style={[styles.text, looks.styleLabel]}>
            {t(shown.text)}
          </Typography>
          <Icon name="chevron-down" size={18} color={P.mute} />
        </Touchable>
      </View>
      <Popover
        anchor={anchor}
        visible={visible}
        onClose={close}
        label={title ?? shown.text}
        height={verticalScale(200)}
        style={[styles.list, { width: anchor.width }, looks.dropdownStyle]}
      >
        <ScrollView>
          {data.map((item) => (
            <Touchable
              key={item.token}
              selected={item.token === shown.text}
              disabled={item.token === itemCompare}
              onPress={() => pick(item)}
              style={[styles.row, item.token === itemCompare && styles.taken]}
            >
              <TokenIcon symbol={listedCoin(item.token)} size={20} />
              <Typography numberOfLines={1} style={styles.text}>
                {item.token}
              </Typography>
            </Touchable>
          ))}
        </ScrollView>
      </Popover>
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: 6 },
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12 },
  button: { borderWidth: 1, borderColor: P.edge, borderRadius: 12, backgroundColor: P.surface },
  text: { flex: 1 },
  list: { minHeight: verticalScale(100) },
  taken: { opacity: 0.4 },
});

/*
 * Shows a row of tabs that scrolls sideways and reports the one tapped. The selection is kept here
 * as an index, so a tap moves it without waiting for the owner, and a change of `selectedTab`
 * moves it as well. Labels come from `statusStrings`, and one of two style sheets gives the look.
 */
import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { lookUp } from '@/i18n/lookUp';
import { usePack } from '@/i18n/usePack';
import { useOnChange } from '@/lib/useOnChange';
import { Touchable } from '@/ui/buttons/Touchable';
import { ScrollView, StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';
import { moderateScale } from '@/ui/theme/scaling';
import { generateShadow } from '@/ui/theme/shadows';

import { statusStrings } from './statusStrings';

interface Props<Name extends string> {
  /** Each is labelled by the text of its capitals in `statusStrings`. */
  tabs: readonly Name[];
  /**
   * Gets the name as passed in `tabs`, not the translated label, along with its index. It is also
   * called when the tapped tab was already selected.
   */
  onPress: (name: Name, index: number) => void;
  /** The selection follows it. */
  selectedTab?: number;
  /** The chips of seller mode. */
  brand?: boolean;
  /** The selected tab, without `brand`. */
  activeTabStyles?: StyleProp<ViewStyle>;
  styleContainer?: StyleProp<ViewStyle>;
}

/** Narrows a list to one status. */
export function TabSwitch<Name extends string>({
  tabs,
  onPress,
  selectedTab,
  brand = false,
  activeTabStyles,
  styleContainer,
}: Props<Name>) {
  const strings = usePack(statusStrings);
  // Without `selectedTab` the first tab starts selected. An index outside the list selects none.
  const [selected, setSelected] = useState(selectedTab ?? 0);
  // Tells the owner nothing: `onPress` is reserved for taps. If the prop goes back to `undefined`,
  // the current selection stays.
  useOnChange(selectedTab, () => selectedTab !== undefined && setSelected(selectedTab));
  // `chip` and `plain` need the same keys, because the markup reads either one through `look`.
  // They are declared further down, which works because this line runs at render, after the module
  // has loaded.
  const look = brand ? chip : plain;

  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={[styles.strip, styleContainer]}
      contentContainerStyle={look.row}
    >
      <View role="tablist" style={look.tabs}>
        {tabs.map((name, index) => {
          const isSelected = index === selected;
          return (
            <Touchable
              key={name}
              role="tab"
              aria-selected={isSelected}
              hitSlop={8}
              onPress={() => {
                // Selecting first does not depend on the owner: one that ignores the tap still
                // sees the tab move.
                setSelected(index);
                onPress(name, index);
              }}
              style={[look.tab, isSelected && look.selected, isSelected && !brand && activeTabStyles]}
            >
              <Text numberOfLines={1} style={[look.label, isSelected && look.selectedLabel]}>
                {lookUp(strings, name.toUpperCase()) ?? ''}
              </Text>
            </Touchable>
          );
        })}
      </View>
    </ScrollView>
  );
}

const SELECTED_FILL = '#1A73E8';

/**
 * A `ScrollView` grows and shrinks by default. Without these zeros the strip would take up spare
 * height in a column, or be squeezed by its neighbours.
 */
const styles = StyleSheet.create({ strip: { flexGrow: 0, flexShrink: 0 } });

/**
 * The look for `brand`. The selected chip recolours its border along with its fill, so no grey
 * outline is left around it.
 */
const chip = StyleSheet.create({
  row: { paddingHorizontal: 20, paddingVertical: 6 },
  tabs: { flexDirection: 'row', gap: 8 },
  tab: {
    paddingHorizontal: 14,
    paddingVertical: 6,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: P.line,
    borderRadius: 999,
    backgroundColor: P.surface,
    ...generateShadow(P.black, 0, 1, 0.04, 3, 1),
  },
  selected: { borderColor: SELECTED_FILL, backgroundColor: SELECTED_FILL },
  label: {
    fontFamily: fonts.Mono,
    fontSize: 10,
    letterSpacing: 1.4,
    textTransform: 'uppercase',
    color: P.ink,
  },
  selectedLabel: { color: P.white },
});

/**
 * The look without `brand`. `activeTabStyles` is applied after `selected`, so it can override the
 * fill set here.
 */
const plain = StyleSheet.create({
  row: { paddingHorizontal: 24 },
  tabs: { flexDirection: 'row', gap: 8 },
  tab: {
    minWidth: 80,
    paddingHorizontal: 6,
    alignItems: 'center',
    paddingVertical: moderateScale(5),
    borderWidth: 1,
    borderColor: P.mute,
    borderRadius: 8,
  },
  selected: { backgroundColor: P.inkBg },
  label: { fontFamily: fonts.PoppinsRegular, fontSize: moderateScale(12), color: P.mute },
  selectedLabel: { color: P.onInkBg },
});

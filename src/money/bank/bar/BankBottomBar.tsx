/*
 * Draws the floating bar at the foot of the account, with the assistant button beside it, and
 * holds which sheet is open. A press either switches the tab through the parent or toggles a sheet
 * kept in local state. The tab and the open sheet together decide which item is lit. BarSheetView
 * is always rendered and receives that same state, so it can close itself and pass a chosen tab or
 * action back up.
 */
import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { CorvAiFab } from '@/ai/embed/CorvAiFab';
import { BAR } from '@/money/bank/frame/BAR';
import { useT } from '@/money/bank/kit/useT';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

import {
  BAR_ITEMS,
  type BarAction,
  type BarItem,
  type BarSheet,
  type DashboardTab,
  litItem,
} from './barItems';
import { BAR_HEIGHT, barBottom } from './barPlace';
import { BarSheetView } from './BarSheetView';

/**
 * Serves twice: as the space between bar and button, and as the amount by which the button is
 * smaller than the bar's height.
 */
const FAB_GAP = 8;
/** Here the words just fit beside each other. */
const NARROWEST = 320;

interface Props {
  tab: DashboardTab;
  setTab: (tab: DashboardTab) => void;
  /** The account may be given test money. */
  testCredit: boolean;
  onAction: (action: BarAction) => void;
}

/** The way about the account. It floats over the page, which stays within reach around it. */
export function BankBottomBar({ tab, setTab, testCredit, onAction }: Props) {
  const t = useT();
  const insets = useSafeAreaInsets();
  // Caps how far the system font size may enlarge the labels: a width of 400 allows 400 / 320 =
  // 1.25, and anything at or below 320 allows 1, so no enlargement.
  const { width } = useWindowDimensions();
  const [sheet, setSheet] = useState<BarSheet>();
  const lit = litItem(tab, sheet);

  function press(item: BarItem, opens: DashboardTab | undefined) {
    // Only these two items have a sheet. For the others this is undefined, which closes whatever
    // sheet is open.
    const opened = item === 'ops' || item === 'more' ? item : undefined;
    // Pressing the item of the open sheet closes it, while pressing the other sheet's item swaps
    // them: with 'ops' open, 'more' gives 'more' and 'ops' gives undefined.
    setSheet(opened === sheet ? undefined : opened);
    // Sheet items carry no tab, so the page behind stays where it was.
    if (opens) setTab(opens);
  }

  return (
    <>
      <View pointerEvents="box-none" style={[styles.place, { bottom: barBottom(insets.bottom) }]}>
        <View role="toolbar" style={styles.bar}>
          {BAR_ITEMS.map(({ item, label, icon, tab: opens }) => {
            const color = item === lit ? BAR.gold : BAR.faded;
            return (
              <Touchable
                key={item}
                accessibilityLabel={t(label)}
                selected={item === lit}
                onPress={() => press(item, opens)}
                style={styles.item}
              >
                <Icon name={icon} size={19} color={color} />
                <Text
                  adjustsFontSizeToFit
                  maxFontSizeMultiplier={Math.max(1, width / NARROWEST)}
                  numberOfLines={1}
                  style={[styles.label, { color }]}
                >
                  {t(label)}
                </Text>
              </Touchable>
            );
          })}
        </View>
        <CorvAiFab size={BAR_HEIGHT - FAB_GAP} />
      </View>
      <BarSheetView
        sheet={sheet}
        testCredit={testCredit}
        onClose={() => setSheet(undefined)}
        setTab={setTab}
        onAction={onAction}
      />
    </>
  );
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    start: 8,
    end: 8,
    flexDirection: 'row',
    alignItems: 'center',
    gap: FAB_GAP,
  },
  bar: {
    flex: 1,
    height: BAR_HEIGHT,
    flexDirection: 'row',
    paddingHorizontal: 2,
    borderRadius: BAR_HEIGHT / 2,
    borderWidth: 1,
    borderColor: 'rgba(245,240,232,0.14)',
    backgroundColor: BAR.fill,
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.35)',
  },
  // As wide as their words, which differ a lot.
  item: { flexGrow: 1, flexShrink: 1, minWidth: 32, alignItems: 'center', justifyContent: 'center', gap: 2 },
  label: { fontFamily: fonts.PoppinsMedium, fontSize: 10, lineHeight: 14 },
});

/*
 * Draws the bar floating over the tab screens and turns presses into navigation. It takes the tabs
 * to show from its parent and the selected one from the navigator's state. The count of unseen
 * chats, from the store and the shop chats together, goes to every icon and is spoken on the chat
 * tab. The bar hides while the keyboard is up, and the assistant's button is left out on the
 * buyer's home.
 */
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { useEffect, useState } from 'react';
import { useWindowDimensions } from 'react-native';

import { CorvAiFab } from '@/ai/embed/CorvAiFab';
import { useUnreadShopChats } from '@/chat/direct/list/chatLists';
import { useAppSelector } from '@/core/store/useAppSelector';
import { useStrings } from '@/i18n/useStrings';
import { extraScreens } from '@/navigation/extraScreens';
import { screens } from '@/navigation/screens';
import { whenDrawn } from '@/platform/appState';
import { useKeyboardState } from '@/platform/keyboard';
import { TAB_BAR_HEIGHT, useBottomTabBarClearance } from '@/ui/layout/useBottomTabBarClearance';
import { Pressable, StyleSheet, View } from '@/ui/primitives';
import { isDarkTheme } from '@/ui/theme/P';
import { generateShadow } from '@/ui/theme/shadows';

import { TabIcon } from './TabIcon';
import type { Tab } from './tabs';
import { ZwipTabBarBackground } from './ZwipTabBarBackground';

const MARGIN = 14;
const GAP = 10;
const BUTTON_SIZE = Math.round(TAB_BAR_HEIGHT);
const MAX_BAR_WIDTH = 320;

interface Props extends Pick<BottomTabBarProps, 'state' | 'navigation'> {
  tabs: Tab[];
}

/** The floating pill, with the assistant's button beside it. */
export function TabBar({ tabs, state, navigation }: Props) {
  const strings = useStrings();
  // The clearance includes the bar's own height, so taking that off leaves the gap below the bar.
  const bottom = useBottomTabBarClearance() - TAB_BAR_HEIGHT;
  const { width } = useWindowDimensions();
  // The smallest limit wins: a 400 wide window gives 296 by share, a 500 wide one would give 370
  // and is held to 320. The third limit keeps room for both margins, the gap and the button on
  // narrow windows.
  const barWidth = Math.min(0.74 * width, MAX_BAR_WIDTH, width - 2 * MARGIN - BUTTON_SIZE - GAP);
  const isKeyboardUp = useKeyboardState((keyboard) => keyboard.isVisible);
  const unseenRooms = useAppSelector((state) => state.appReducer.unseenChat);
  const [isDrawn, setDrawn] = useState(false);
  // `void` makes the effect return nothing, since React would take a returned value for a cleanup.
  useEffect(() => void whenDrawn().then(() => setDrawn(true)), []);
  const unseenChats = unseenRooms + useUnreadShopChats(isDrawn);
  // Must stay below the hooks, which have to run in the same order on each render.
  if (isKeyboardUp) return null;

  const selected = state.routes[state.index]?.name;

  // The event goes out even for the tab already selected, so its listeners can respond to a
  // repeated press. Navigation follows only for another tab, and only if no listener prevented the
  // default.
  function select(name: string) {
    const target = state.routes.find((route) => route.name === name)?.key;
    const { defaultPrevented } = navigation.emit({ type: 'tabPress', target, canPreventDefault: true });
    if (name !== selected && !defaultPrevented) navigation.navigate(name);
  }

  return (
    <View style={[styles.row, { bottom }]}>
      <View role="tablist" style={[styles.bar, { width: barWidth }]}>
        <ZwipTabBarBackground />
        {tabs.map(({ name, label, onPress }) => (
          <Pressable
            key={name}
            role="tab"
            aria-label={strings[label]}
            spoken={name === screens.nfts ? unseenChats : undefined}
            aria-selected={name === selected}
            onPress={onPress ?? (() => select(name))}
            style={styles.tab}
          >
            <TabIcon name={name} focused={name === selected} unseenChats={unseenChats} />
          </Pressable>
        ))}
      </View>
      {selected !== extraScreens.buyerHome && <CorvAiFab size={BUTTON_SIZE} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    start: MARGIN,
    end: MARGIN,
    flexDirection: 'row',
    alignItems: 'center',
    gap: GAP,
    pointerEvents: 'box-none',
  },
  bar: {
    flexDirection: 'row',
    height: TAB_BAR_HEIGHT,
    borderRadius: 999,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: isDarkTheme() ? 'rgba(245,240,232,0.18)' : 'rgba(11,11,11,0.15)',
    ...generateShadow('#000000', 0, -1, 0.12, 4, 3),
  },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});

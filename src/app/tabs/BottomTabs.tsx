/*
 * Builds the tab navigator for the side the member is on, buyer or seller, with its own `TabBar`
 * in place of the library's. One list from `tabsFor` feeds both the screens and the bar, so the
 * two agree on names and order. The navigator's layout publishes the selected route's name through
 * a context, and tabs without `staysMounted` read it to decide whether to render their content.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createContext, type ReactElement, use } from 'react';

import { useNeedsProfileMedia } from '@/accounts/profile/useNeedsProfileMedia';
import { guardScreens } from '@/app/routes/guardScreens';
import { useFeature } from '@/config/appConfigStore';
import { useIsSeller } from '@/core/store/useIsSeller';
import { lazyComponent } from '@/lib/lazyComponent';
import { SellerModeGate } from '@/seller/gate/SellerModeGate';
import { StyleSheet, View } from '@/ui/primitives';

import { TabBar } from './TabBar';
import { tabsFor } from './tabs';

const Tabs = createBottomTabNavigator();
/**
 * Undefined outside the navigator's layout, which matches no tab name.
 */
const SelectedTab = createContext<string | undefined>(undefined);
const ProfileGateScreen = lazyComponent(
  async () => (await import('@/accounts/profile/ProfileGateScreen')).ProfileGateScreen,
);

export function BottomTabs() {
  const isSeller = useIsSeller();
  const hasMarketTab = useFeature('zibboTab');
  // Takes the place of the whole navigator, so no tab is mounted while profile media is needed.
  if (useNeedsProfileMedia()) return <ProfileGateScreen />;

  const tabs = tabsFor({ isSeller, hasMarketTab });
  return (
    <View style={styles.root}>
      <Tabs.Navigator
        screenOptions={{ headerShown: false }}
        layout={({ state, children }) => (
          <SelectedTab value={state.routes[state.index]?.name}>{children}</SelectedTab>
        )}
        tabBar={({ state, navigation }) => <TabBar tabs={tabs} state={state} navigation={navigation} />}
      >
        {tabs.map(({ name, component, staysMounted }) => (
          <Tabs.Screen
            key={name}
            name={name}
            component={component}
            layout={staysMounted ? guardScreens : guardWhileSelected}
          />
        ))}
      </Tabs.Navigator>
      <SellerModeGate />
    </View>
  );
}

/**
 * The guard sits inside the check, so it unmounts along with the screen when another tab is
 * selected.
 */
function guardWhileSelected(screen: Parameters<typeof guardScreens>[0]) {
  return <WhileSelected name={screen.route.name}>{guardScreens(screen)}</WhileSelected>;
}

/**
 * Follows the selected tab and not the focus, so that a screen opened above the tabs unmounts nothing. The library's
 * `useNavigationState` misses a tab that is selected from such a screen.
 */
function WhileSelected({ name, children }: { name: string; children: ReactElement }) {
  // Returning null drops the content and its state, while the route itself stays in the navigator.
  return use(SelectedTab) === name ? children : null;
}

const styles = StyleSheet.create({ root: { flex: 1 } });

/*
 * Builds the root of the navigation: the initial page, the sign-in side, the app, the gate routes
 * and the routes shared by both sides, all in one stack. The container reports the current screen
 * to analytics when it is ready and after each change of state. Two overlays lie beside the
 * container, so they stay in place while the screens beneath them change.
 */
import { DarkTheme, NavigationContainer } from '@react-navigation/native';

import { InitialPage } from '@/app/boot/InitialPage';
import { featureRoutes } from '@/app/routes/featureRoutes';
import { guardScreens } from '@/app/routes/guardScreens';
import { ModeFlipOverlay } from '@/app/tabs/ModeFlipOverlay';
import { openBuyerTab } from '@/app/tabs/openBuyerTab';
import { GuideOverlay } from '@/components/guide/GuideOverlay';
import { trackScreen } from '@/config/analytics/track';
import { navigationRef } from '@/navigation/navigationRef';
import { reportUnhandledAction } from '@/navigation/reportUnhandledAction';
import { SHARED_ROOT_ROUTES } from '@/navigation/routeLayout';
import type { RouteName } from '@/navigation/RouteParams';
import { screens } from '@/navigation/screens';
import { direction } from '@/platform/direction';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { AppNavigation } from './AppNavigation';
import { AuthNavigation } from './AuthNavigation';
import { NO_GESTURE, Stack, STACK_OPTIONS, stackScreens } from './Stack';
import { useRootBackButton } from './useRootBackButton';

const THEME = { ...DarkTheme, colors: { ...DarkTheme.colors, primary: P.bg, background: P.bg } };
/**
 * These lie in the root stack and not in the app's, so they can be shown without the app being
 * mounted, and they are drawn without guardScreens, unlike the shared routes.
 */
const GATE_ROUTES = [
  screens.EnableSetting,
  screens.EnablePin,
  screens.SecurityFlow,
  screens.Tutorial,
  screens.RecoverySecurityPin,
];

function trackCurrentScreen() {
  const name = navigationRef.getCurrentRoute()?.name as RouteName | undefined;
  // The name is that of the innermost focused route, and undefined before there is one. A route
  // marked isSecret is left out altogether.
  if (name && !featureRoutes[name]?.isSecret) trackScreen(name);
}

/**
 * An action that no navigator takes goes to openBuyerTab first, and is reported if that returns a
 * falsy value.
 */
export function MainNavigation() {
  useRootBackButton();

  return (
    <View style={styles.root}>
      <NavigationContainer
        ref={navigationRef}
        theme={THEME}
        direction={direction.isRTL ? 'rtl' : 'ltr'}
        documentTitle={{ enabled: false }}
        onReady={trackCurrentScreen}
        onStateChange={trackCurrentScreen}
        onUnhandledAction={(action) => openBuyerTab(action) || reportUnhandledAction(action)}
      >
        <Stack.Navigator screenOptions={STACK_OPTIONS}>
          <Stack.Screen name={screens.initial} component={InitialPage} options={NO_GESTURE} />
          <Stack.Screen name={screens.auth} component={AuthNavigation} />
          <Stack.Screen
            name={screens.app}
            component={AppNavigation}
            options={{ ...NO_GESTURE, animation: 'none' }}
          />
          {stackScreens(GATE_ROUTES)}
          <Stack.Group screenLayout={guardScreens}>{stackScreens(SHARED_ROOT_ROUTES)}</Stack.Group>
        </Stack.Navigator>
      </NavigationContainer>
      <ModeFlipOverlay />
      <GuideOverlay />
    </View>
  );
}

const styles = StyleSheet.create({ root: { flex: 1, backgroundColor: P.bg } });

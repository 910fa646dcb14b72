/*
 * Watches the store and the navigation state, and sends a member back to the profile editor
 * whenever they are elsewhere in the app. The outer component decides from the user alone whether
 * to hold; the inner one, mounted only then, subscribes to navigation, reopens the editor and
 * covers other screens with a card. When a chosen username reaches the store, the inner one
 * unmounts and the hold ends.
 */
import { noop } from 'es-toolkit';
import { useEffect, useSyncExternalStore } from 'react';

import { useAppSelector } from '@/core/store/useAppSelector';
import { usePack } from '@/i18n/usePack';
import { safeNavigate } from '@/navigation/navigate';
import { navigationRef } from '@/navigation/navigationRef';
import { screens } from '@/navigation/screens';
import { backButton } from '@/platform/backButton';
import { Modal, StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';
import { withAlpha } from '@/ui/theme/rgb';

import { GateCard } from './GateCard';
import { hasCustomUsername } from './hasCustomUsername';
import { isProfileComplete } from './isProfileComplete';
import { profileGateStrings } from './profileGateStrings';

/**
 * Defined outside the component so that its identity stays the same and React does not subscribe
 * again on each render.
 */
const onNavigation = (listener: () => void) => navigationRef.addListener('state', listener);

/** Null at the lock, the tutorial and sign-in, where there is no profile editor to go to. */
function screenInApp() {
  const root = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  return root?.routes[root.index]?.name === screens.app
    ? (navigationRef.getCurrentRoute()?.name ?? null)
    : null;
}

const openEditor = () => safeNavigate(screens.editProfile);

function HoldOnEditor() {
  const strings = usePack(profileGateStrings);
  const screen = useSyncExternalStore(onNavigation, screenInApp);
  const isAway = screen !== null && screen !== screens.editProfile;

  useEffect(() => {
    // Null means that no app screen is showing, so back presses are left alone there.
    if (screen === null) return undefined;
    if (screen !== screens.editProfile) openEditor();
    // Answers true to claim the press; the returned function is the cleanup that runs before the
    // next effect and on unmount.
    return backButton.subscribe(() => true);
  }, [screen]);

  if (!isAway) return null;
  return (
    <Modal transparent animationType="fade" onRequestClose={noop}>
      <View style={styles.cover}>
        <GateCard
          tag={strings.usernameGateTag}
          title={strings.usernameGateTitle}
          body={strings.usernameGateBody}
          action={strings.usernameGateCta}
          onPress={openEditor}
        />
      </View>
    </Modal>
  );
}

/** Holds a member with a made-up username on the profile editor until they have chosen one. */
export function MandatoryUsernameGate() {
  // A member whose profile is still incomplete is not held here.
  const needsUsername = useAppSelector(
    ({ appReducer: { user } }) => isProfileComplete(user) && !hasCustomUsername(user),
  );
  return needsUsername ? <HoldOnEditor /> : null;
}

const styles = StyleSheet.create({
  cover: { flex: 1, justifyContent: 'center', padding: 24, backgroundColor: withAlpha(P.black, 0.92) },
});

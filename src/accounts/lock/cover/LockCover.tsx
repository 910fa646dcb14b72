/*
 * Draws the lock as a modal over the app, leaving the navigation beneath as it is. It shows the
 * logo until the lock's status is 'covered', then mounts a security flow of its own, which
 * `startUnlocking` sets to its first step.
 */
import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

import { createSecurityFlow } from '@/accounts/lock/flow/SecurityFlow';
import { SecurityFlowBody } from '@/accounts/lock/flow/SecurityFlowBody';
import { useStore } from '@/lib/useStore';
import { appLock, useIsLockCover } from '@/navigation/appLock';
import { backButton } from '@/platform/backButton';
import { AppLogo } from '@/ui/marks/AppLogo';
import { Modal, StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { startUnlocking } from './startUnlocking';

/** Lies over the whole app after a long absence, until the member has proved who they are. */
export function LockCover() {
  return useIsLockCover() ? <Cover /> : null;
}

function Cover() {
  const isRefused = useStore(appLock, ({ status }) => status === 'covered');
  // A field beneath may still hold the keyboard, which has no use over the logo.
  useEffect(() => Keyboard.dismiss(), []);

  return (
    <Modal isLock isScreen onRequestClose={backButton.exitApp}>
      {isRefused ? (
        <Unlock />
      ) : (
        <View style={styles.page}>
          <AppLogo size={120} />
        </View>
      )}
    </Modal>
  );
}

function Unlock() {
  // React calls the creator once per mount, so the flow survives renders, while a later cover
  // starts with no digits and no misses.
  const [flow] = useState(createSecurityFlow);
  // An effect may return only a cleanup function, so `void` drops the promise.
  useEffect(() => void startUnlocking(flow), [flow]);
  return <SecurityFlowBody flow={flow} />;
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: P.bg },
});

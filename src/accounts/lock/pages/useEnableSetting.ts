/*
 * Runs the biometric page: it asks for the sensor, then for the check, and on success unlocks or
 * moves on to choosing a PIN. Where a PIN is stored the prompt comes up unasked, otherwise it
 * waits for the button. A failed check opens the way to the PIN page.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { handleBiometricAuth } from '@/accounts/lock/handleBiometricAuth';
import { track } from '@/config/analytics/track';
import { useSubmit } from '@/lib/useSubmit';
import { replace } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { useAppState } from '@/platform/appState';
import { biometrics } from '@/platform/biometrics';
import { toast } from '@/ui/toast';

import { isPinStored, leaveForPinPage, unlockApp } from './lockPageExits';

export function useEnableSetting() {
  const { biometryType, pinSecurity } = useRouteParams(screens.EnableSetting);
  const [hasFailed, setFailed] = useState(false);
  const [hasStoredPin, setHasStoredPin] = useState(false);
  const isFocused = useIsFocused();
  const isActive = useAppState() === 'active';
  // A stored PIN offers the way out at once, even before a check has failed.
  const showPinInstead = hasFailed || hasStoredPin;

  function reportFailure() {
    track('ENABLE_SETTING_BIOMETRY_AUTH_FAIL');
    toast.show('Authentication failed');
    setFailed(true);
  }

  const { submit: handleFaceID } = useSubmit(async () => {
    track('ENABLE_SETTING_BIOMETRY_AUTH_START', { biometryType });
    if (!(await biometrics.sensor())) return toast.show('Biometric authentication not supported');
    if (!(await handleBiometricAuth())) return reportFailure();

    track('ENABLE_SETTING_BIOMETRY_AUTH_SUCCESS');
    // Without a stored PIN, passing the check does not unlock yet: a PIN has to be set first.
    if (pinSecurity) unlockApp();
    else replace(screens.EnablePin, { type: 'init', biometryType });
  }, reportFailure);

  const { submit: openPinPage } = useSubmit(() => leaveForPinPage(biometryType));

  // An effect event calls the current `handleFaceID` without making it a dependency that would
  // rerun the effect.
  const promptForStoredPin = useEffectEvent(() => {
    setHasStoredPin(true);
    handleFaceID();
  });

  useEffect(() => {
    // Runs again whenever the page regains focus or the app becomes active.
    if (isFocused && isActive) void isPinStored().then((isStored) => isStored && promptForStoredPin());
  }, [isFocused, isActive]);

  return {
    hasFailed,
    hasStoredPin,
    showPinInstead,
    onValidateSecurity: showPinInstead ? openPinPage : handleFaceID,
    // `leaveForPinPage` looks up the PIN itself, so skipping leads to choosing one only if none is
    // stored.
    onSkip: () => {
      track('ENABLE_SETTING_SKIP');
      openPinPage();
    },
  };
}

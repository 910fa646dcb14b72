/*
 * Connects the stored yes or no of the member with the choice that the queue and the session code
 * obey. A change is in force in memory at once, while storage follows in the background.
 */
import { useEffect } from 'react';

import { quietStorage } from '@/core/storage/quietStorage';
import { useStore } from '@/lib/useStore';

import { renewSession } from './analyticsSession';
import { analyticsChoice, clearQueue } from './eventQueue';

const STORAGE_KEY = 'analytics:enabled';

function applyChoice(isOn: boolean) {
  // Set before the renewal, which opens a session only if the choice is already 'on'.
  analyticsChoice.set(isOn ? 'on' : 'off');
  if (!isOn) clearQueue();
  void renewSession();
}

/** Puts the stored choice in force, unless one is in force already. */
export async function loadAnalyticsChoice() {
  const stored = await quietStorage.getText(STORAGE_KEY);
  // Checked after the read, since the member may have chosen meanwhile. Anything but '0', a
  // missing value included, means on.
  if (analyticsChoice.get() === 'unread') applyChoice(stored !== '0');
}

export function setAnalyticsEnabled(isOn: boolean) {
  void quietStorage.setText(STORAGE_KEY, isOn ? '1' : '0');
  applyChoice(isOn);
}

export function isAnalyticsEnabled(): boolean {
  return analyticsChoice.get() !== 'off';
}

export function useAnalyticsEnabled() {
  useEffect(() => void loadAnalyticsChoice(), []);
  return [useStore(analyticsChoice, isAnalyticsEnabled), setAnalyticsEnabled] as const;
}

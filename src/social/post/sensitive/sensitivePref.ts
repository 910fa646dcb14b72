/*
 * Keeps one on/off choice for the whole app, in memory and on the device. The first component to
 * use the hook starts the read from storage. A choice by the member takes effect at once and is
 * written to storage after that.
 */
import { useEffect } from 'react';

import { quietStorage } from '@/core/storage/quietStorage';
import { useAppSelector } from '@/core/store/useAppSelector';
import { createStore } from '@/lib/createStore';
import { useStore } from '@/lib/useStore';

import { isMinorUser } from './isMinorUser';

const STORAGE_KEY = 'cq.showSensitiveMedia';

const preference = createStore(false);
let origin: 'default' | 'device' | 'member' = 'default';

/** @public For code outside a component. */
export const getShowSensitive = preference.get;

export function initSensitivePref() {
  if (origin !== 'default') return;
  origin = 'device';
  void quietStorage.getText(STORAGE_KEY).then((stored) => {
    // A choice made while the read was under way has set origin to 'member', so the older stored
    // value does not overwrite it.
    if (origin === 'device') preference.set(stored === '1');
  });
}

export function setShowSensitive(show: boolean) {
  origin = 'member';
  preference.set(show);
  void quietStorage.setText(STORAGE_KEY, show ? '1' : '0');
}

/** Whether sensitive media show without a cover, which they never do for a minor. */
export function useShowSensitive(): [show: boolean, minor: boolean] {
  const minor = isMinorUser(useAppSelector((state) => state.appReducer.user));
  const isPreferred = useStore(preference);
  useEffect(() => initSensitivePref(), []);
  return [isPreferred && !minor, minor];
}

import { useSyncExternalStore } from 'react';

import { createEmitter } from '@/lib/createEmitter';

import type { AppConfig, TextKey } from './AppConfig';
import { DEFAULT_FEATURES, type FeatureKey } from './features';
import type { Habillage } from './season/Habillage';

const subscribers = createEmitter();
const changeListeners = createEmitter();
let loaded: AppConfig | undefined;

/** For hooks that draw from the configuration. They hear of a load first. */
export const subscribeAppConfig = subscribers.subscribe;

/** For modules that work something out again after each load. */
export const onAppConfigChange = changeListeners.subscribe;

export function setAppConfig(config: AppConfig) {
  loaded = config;
  subscribers.emit();
  changeListeners.emit();
}

export const getFeatures = () => loaded?.features ?? DEFAULT_FEATURES;

/** For code outside drawing. A component uses `useFeature`. */
export const getFeature = (key: FeatureKey): boolean => getFeatures()[key];

export function useFeature(key: FeatureKey): boolean {
  return useSyncExternalStore(subscribeAppConfig, () => getFeature(key));
}

/** For code outside drawing. A component uses `useRemoteText`. */
export function getText(key: TextKey, fallback: string): string {
  return loaded?.texts[key] ?? fallback;
}

export function useRemoteText(key: TextKey, fallback: string): string {
  return useSyncExternalStore(subscribeAppConfig, () => getText(key, fallback));
}

export function getHabillage(): Habillage | undefined {
  return loaded?.habillage;
}

/** @public The whole skin, whatever the time. */
export function useHabillage(): Habillage | undefined {
  return useSyncExternalStore(subscribeAppConfig, getHabillage);
}

import { noop } from 'es-toolkit';

import { createStore } from '@/lib/createStore';
import { readOneOf } from '@/lib/read';
import { storage } from '@/platform/storage';

/** What the marketplace's tab can show: the shop, food, rides and stays. */
export const SERVICE_KEYS = ['zibbo', 'eat', 'x', 'stays'] as const;

export type ServiceKey = (typeof SERVICE_KEYS)[number];

const STORAGE_KEY = '@zibbo_service_v1';

/** The member's last choice, also while that service is off. It belongs to the phone. */
export const chosenService = createStore<ServiceKey>('zibbo');

let isKnown = false;

export function chooseService(service: ServiceKey) {
  isKnown = true;
  chosenService.set(service);
  storage.setItem(STORAGE_KEY, service).catch(noop);
}

/** Brings back the choice of an earlier start. One made in this start wins. */
export async function restoreChosenService() {
  if (isKnown) return;
  const stored = readOneOf(await storage.getItem(STORAGE_KEY).catch(noop), SERVICE_KEYS);
  if (!isKnown && stored) chosenService.set(stored);
  isKnown = true;
}

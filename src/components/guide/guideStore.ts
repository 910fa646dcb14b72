import { quietStorage } from '@/core/storage/quietStorage';
import { createStore, type ReadableStore } from '@/lib/createStore';
import { storage } from '@/platform/storage';

/** A new version shows the guide to everybody again. */
export const GUIDE_VERSION = '444-1';

const SEEN_KEY = `guide:seen:${GUIDE_VERSION}`;

const running = createStore(false);

export const isGuideRunning: ReadableStore<boolean> = running;

export function startGuide() {
  running.set(true);
}

/** Starts the guide unless it was finished or skipped on this phone. */
export async function maybeAutoStartGuide() {
  try {
    if ((await storage.getItem(SEEN_KEY)) !== '1') startGuide();
  } catch {
    // Not knowing, it is better to stay quiet than to repeat the guide at every start.
  }
}

export async function finishGuide() {
  running.set(false);
  await quietStorage.setText(SEEN_KEY, '1');
}

import { createAccountCache } from '@/lib/createAccountCache';
import { createAccountStore } from '@/lib/createAccountStore';
import { createEmitter } from '@/lib/createEmitter';
import { HOUR_MS } from '@/lib/durations';

import { Fans } from './Fans';

const CREATOR_MAX_AGE_MS = 60_000;

const settings = createAccountCache(Fans.settings, HOUR_MS);
const creator = createAccountCache(Fans.me, CREATOR_MAX_AGE_MS);
const changes = createEmitter();
/** How many there were, for what is drawn only after them. */
export const fansChangeCount = createAccountStore(() => 0);

export const getFansSettings = () => settings.read();
/** Rejects where nothing is known, as `getFansSettings` does. */
export const requireMyCreator = creator.read;
/** @public Null where nothing is known, for code that does not ask again. */
export const getMyCreator = (force?: boolean) => requireMyCreator(force).catch(() => null);
export const onFansChanged = changes.subscribe;

/** To be called after a payment, a lock, an application or a new offer. */
export function notifyFansChanged(): void {
  creator.clear();
  fansChangeCount.update((count) => count + 1);
  changes.emit();
}

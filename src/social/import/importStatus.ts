import { getFeature } from '@/config/appConfigStore';
import { createAccountCache } from '@/lib/createAccountCache';
import { createEmitter } from '@/lib/createEmitter';

import { SocialImport } from './SocialImport';

const STATUS_MAX_AGE_MS = 30_000;

const status = createAccountCache(SocialImport.me, STATUS_MAX_AGE_MS);
const changes = createEmitter();

const socialImportOn = () => getFeature('socialImport');

/** Null while the feature is off. It rejects where nothing is known. */
export const requireSocialImportMe = async (force = false) => (socialImportOn() ? status.read(force) : null);
/** @public Null where nothing is known, too, for code that does not ask again. */
export const getSocialImportMe = (force?: boolean) => requireSocialImportMe(force).catch(() => null);

export const onSocialImportChanged = changes.subscribe;

/** To be called after an account was added, verified or removed, and after a publish. */
export function socialImportChanged(): void {
  status.clear();
  changes.emit();
}

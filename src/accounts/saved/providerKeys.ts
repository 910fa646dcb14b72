/*
 * Carries two sign-in details between quiet storage, where they belong to the account in use, and
 * the fields of a saved account. Reading takes both at once, and applying writes both back.
 */
import { quietStorage } from '@/core/storage/quietStorage';

import type { SavedAccount } from './SavedAccount';

/** The sign-in screens write these two for the account in use. */
export const AUTH_PROVIDER_KEY = 'cq_auth_provider';
export const APPLE_NAME_KEY = 'cq_apple_name';

type ProviderKeys = Pick<SavedAccount, 'authProvider' | 'appleName'>;

export async function readProviderKeys(): Promise<ProviderKeys> {
  const [authProvider, appleName] = await Promise.all([
    quietStorage.getText(AUTH_PROVIDER_KEY),
    quietStorage.getText(APPLE_NAME_KEY),
  ]);
  return { authProvider, appleName };
}

/**
 * Null or an empty text removes the key, so applying an account without a value leaves nothing
 * behind from the one before.
 */
const put = (key: string, value: string | null) =>
  value ? quietStorage.setText(key, value) : quietStorage.remove(key);

export async function applyProviderKeys({ authProvider, appleName }: ProviderKeys) {
  await Promise.all([put(AUTH_PROVIDER_KEY, authProvider), put(APPLE_NAME_KEY, appleName)]);
}

export const removeProviderKeys = () => applyProviderKeys({ authProvider: null, appleName: null });

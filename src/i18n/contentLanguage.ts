import { detectDeviceLanguage } from './detectDeviceLanguage';
import type { Language } from './languages';
import { readStoredLanguage } from './readStoredLanguage';

// Every request waits for this, so storage is read once for each choice.
let stored: Promise<Language | undefined> | undefined;

/** The language in which the member wants to read content: the chosen one, else the phone's. */
export async function getContentLanguage(): Promise<Language | undefined> {
  stored ??= readStoredLanguage();
  return (await stored) ?? detectDeviceLanguage();
}

export function invalidateContentLanguage() {
  stored = undefined;
}

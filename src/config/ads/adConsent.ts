/*
 * Keeps the member's answer on ad measurement, in a store for the running app and as '1' or '0' on
 * the phone. At the start a stored answer is put in force; without one the question appears after
 * 2.5 seconds, and both of its buttons lead to setAdConsent, which saves the answer and hands it
 * to the measurement services.
 */
import { delay, once } from 'es-toolkit';
import { useEffect } from 'react';

import { quietStorage } from '@/core/storage/quietStorage';
import { detectDeviceLanguage } from '@/i18n/detectDeviceLanguage';
import { isSupportedLanguage } from '@/i18n/languages';
import { createStore } from '@/lib/createStore';
import { useStore } from '@/lib/useStore';
import { showAlert } from '@/platform/alert';

import { adConsentStrings } from './adConsentStrings';
import { applyConsent } from './measurement';

const STORAGE_KEY = 'ads:consent';
const ASK_AFTER_MS = 2500;

const consent = createStore<boolean | undefined>(undefined);

/**
 * No answer yet counts as no consent.
 */
export const hasAdConsent = () => consent.get() === true;

/** The texts in the given app language, else in the phone's. */
export function adTexts(language?: string) {
  return adConsentStrings.in(isSupportedLanguage(language) ? language : detectDeviceLanguage());
}

export async function setAdConsent(granted: boolean) {
  void quietStorage.setText(STORAGE_KEY, granted ? '1' : '0');
  // Set before the services are awaited, so hasAdConsent is right at once.
  consent.set(granted);
  await applyConsent(granted);
}

/** Puts a stored answer in force, and tells whether there was one. */
async function loadAdConsent(): Promise<boolean> {
  const stored = await quietStorage.getText(STORAGE_KEY);
  // An answer given while the storage was being read is newer, and wins over the stored one.
  if (stored !== null && consent.get() === undefined) {
    consent.set(stored === '1');
    await applyConsent(stored === '1');
  }
  // A stored refusal is an answer too, so the question does not come back.
  return stored !== null;
}

function askForConsent() {
  const { title, body, no, yes } = adTexts();
  showAlert({
    title,
    message: body,
    cancelable: false,
    buttons: [
      { text: no, style: 'cancel', onPress: () => void setAdConsent(false) },
      { text: yes, onPress: () => void setAdConsent(true) },
    ],
  });
}

/** Applies the stored answer, or asks for one at the first start. */
export const startAdAttribution = once(async () => {
  if (await loadAdConsent()) return;
  await delay(ASK_AFTER_MS);
  askForConsent();
});

export function useAdConsent() {
  useEffect(() => void loadAdConsent(), []);
  return [useStore(consent, hasAdConsent), setAdConsent] as const;
}

import { showAlert } from '@/platform/alert';
import { direction } from '@/platform/direction';
import { updates } from '@/platform/updates';
import { mayLeaveAccount } from '@/ui/inUse/mayLeaveAccount';

import { restartStrings } from './restartStrings';

export const RTL_LANGUAGES: readonly string[] = ['ar'];

/** The side at which reading starts, for an input: texts take `textAlign: 'start'`. */
export const textStart = direction.isRTL ? 'right' : 'left';

export function isRTLLanguage(code: string | null | undefined): boolean {
  return RTL_LANGUAGES.includes(code ?? '');
}

/** Sets the direction of the next start, and tells whether the running layout has the other one. */
export function applyLayoutDirection(code: string): boolean {
  const rtl = isRTLLanguage(code);
  try {
    direction.request(rtl);
  } catch {
    // When the platform refuses, a restart would change nothing.
    return false;
  }
  return direction.isRTL !== rtl;
}

/** Offers a restart when the new language reads in the other direction. */
export function onLanguageChangedForDirection(code: string) {
  if (!applyLayoutDirection(code)) return;
  const { title, body, later, restart, reopen } = restartStrings.in(code);
  async function reload() {
    if (await mayLeaveAccount()) await updates.reload().catch(() => showAlert({ title, message: reopen }));
  }
  showAlert({
    title,
    message: body,
    buttons: [
      { text: later, style: 'cancel' },
      { text: restart, onPress: () => void reload() },
    ],
  });
}

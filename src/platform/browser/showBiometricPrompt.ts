/*
 * Stands in for a fingerprint check with a sheet of three buttons, each of which settles the
 * promise with one outcome. Escape and a tap outside answer "cancelled" like the first button, so
 * giving up is an ordinary answer and not a rejection.
 */
import type { BiometricOutcome } from '@/platform/biometrics';
import type { SecurePrompt } from '@/platform/secureStore';

import { element } from './element';
import { showDialog } from './showDialog';

const FINGERPRINT = `<svg class="device-sensor" viewBox="0 0 24 24" aria-hidden="true"><path d="M6.5 4.2a10 10 0 0 1 11 0M3.5 9.5c3.5-5.5 13.5-5.5 17 0M6 18c-3-6 1-10 6-10 4 0 7 2.5 7 6.5M10 21c-4-5-2-10 2-10 2.5 0 4 1.5 4 3.5 0 1.5 1 2.8 2.5 2.8M12 14c0 3.5 1.5 5.5 4.5 6.5"/></svg>`;

/** The browser has no sensor, so whoever tries the app says what the sensor would have found. */
export function showBiometricPrompt({
  title,
  subtitle,
  cancel = 'Cancel',
}: SecurePrompt): Promise<BiometricOutcome> {
  return showDialog<BiometricOutcome>({
    shape: 'sheet',
    title,
    message: subtitle,
    // The markup is a constant of this module. The caller's own texts go separately, as `title`
    // and `message`, and never into `innerHTML`.
    content: () => element('div', { innerHTML: FINGERPRINT }),
    actions: [
      { text: cancel, value: 'cancelled' },
      { text: 'Wrong finger', style: 'destructive', value: 'failed' },
      { text: 'Touch sensor', value: 'success' },
    ],
    dismissal: { value: 'cancelled' },
  });
}

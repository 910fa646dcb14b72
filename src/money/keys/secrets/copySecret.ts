import { delay } from 'es-toolkit';

import { getStrings } from '@/i18n/useStrings';
import { clipboard } from '@/platform/clipboard';
import { toast } from '@/ui/toast';

import { afterDelay } from './afterDelay';

const WIPE_AFTER_MS = 10_000;
const FOCUS_WAIT_MS = 1000;

let cancelWipe: (() => void) | undefined;

async function wipe(secret: string) {
  try {
    // Just after a return, Android shows an empty clipboard until the window has the focus.
    const held = (await clipboard.read()) || (await delay(FOCUS_WAIT_MS).then(clipboard.read));
    if (held === secret) await clipboard.write('');
  } catch {
    // What cannot be read may be something else that the member copied.
  }
}

/** Copies a key or a phrase and takes it off the clipboard again, even when the screen has closed. */
export async function copySecret(secret: string, copiedText: string): Promise<void> {
  try {
    await clipboard.write(secret, { isSecret: true });
  } catch {
    toast.show(getStrings().wsecCopyFailed);
    return;
  }
  toast.show(copiedText, toast.LONG);
  cancelWipe?.();
  cancelWipe = afterDelay(WIPE_AFTER_MS, () => void wipe(secret));
}

import { isWithin } from '@/lib/isWithin';
import { biometrics } from '@/platform/biometrics';
import { confirmAlert } from '@/platform/confirmAlert';

let lastAuthAt = 0;
let hasSensor: boolean | undefined;
let promptUnderWay: Promise<boolean> | undefined;

/** Notes that the member has just proved who they are. */
export function markAuthenticated() {
  lastAuthAt = Date.now();
}

export const getLastAuthAt = () => lastAuthAt;

async function askForProof(reason: string) {
  hasSensor ??= (await biometrics.sensor()) !== null;
  if (hasSensor) {
    try {
      return (await biometrics.prompt({ message: reason })) === 'success';
    } catch (error) {
      // The fingers may have been removed in the phone's settings since.
      hasSensor = (await biometrics.sensor()) !== null;
      if (hasSensor) throw error;
    }
  }
  return confirmAlert({
    title: 'Confirm action',
    message: reason,
    confirmText: 'Confirm',
    cancelText: 'Cancel',
  });
}

async function prompt(reason: string, onPrompting?: (isOpen: boolean) => void) {
  onPrompting?.(true);
  // A sensor that fails is a refusal. Falling back to the dialog would let anybody through.
  const isProved = await askForProof(reason).catch(() => false);
  if (isProved) markAuthenticated();
  promptUnderWay = undefined;
  onPrompting?.(false);
  return isProved;
}

/** Never rejects. Callers share one prompt, and only the one that opened it is told through `onPrompting`. */
export async function ensureAuth(
  windowMs: number,
  reason: string,
  onPrompting?: (isOpen: boolean) => void,
): Promise<boolean> {
  return isWithin(getLastAuthAt(), windowMs) || (promptUnderWay ??= prompt(reason, onPrompting));
}

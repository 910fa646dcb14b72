import { getStrings } from '@/i18n/useStrings';
import { biometrics } from '@/platform/biometrics';

/** Whether the member passed the prompt; null when the phone cannot ask. */
export async function promptBiometric(message: string): Promise<boolean | null> {
  try {
    if (!(await biometrics.sensor())) return null;
    return (await biometrics.prompt({ message, cancelText: getStrings().cancel })) === 'success';
  } catch {
    return null;
  }
}

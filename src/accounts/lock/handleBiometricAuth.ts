import { appState } from '@/platform/appState';
import { biometrics } from '@/platform/biometrics';

const ask = () => biometrics.prompt({ message: 'Authenticate Identity' }).catch(() => 'failed');

/** A prompt that cannot be shown counts as a failed check. */
export async function handleBiometricAuth(): Promise<boolean> {
  const outcome = await ask();
  // The phone ends the prompt of whoever leaves, and asks anew on their return. Once: a phone may draw it as another app.
  const hasLeft = outcome === 'cancelled' && appState.current() !== 'active';
  return (hasLeft ? await ask() : outcome) === 'success';
}

import { biometrics } from '@/platform/biometrics';

/** A prompt that cannot be shown counts as a failed check. */
export async function handleBiometricAuth(): Promise<boolean> {
  const outcome = await biometrics.prompt({ message: 'Authenticate Identity' }).catch(() => 'failed');
  return outcome === 'success';
}

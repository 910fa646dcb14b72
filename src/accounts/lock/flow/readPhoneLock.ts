/*
 * Reads what the phone holds, the stored lock and the biometric sensor. A lock that cannot be read
 * stays distinct from no lock, whereas a sensor that throws counts as none.
 */
import { track } from '@/config/analytics/track';
import { BIOMETRY_ON, getEnabledBiometry, getSecurityPin } from '@/core/storage/appLock';
import { biometrics, type BiometryType } from '@/platform/biometrics';

/** `undefined` when the phone would not tell, which must never pass for "no lock". */
export async function readPhoneLock() {
  const [pin, marker] = await Promise.all([getSecurityPin(), getEnabledBiometry()]);
  // One unreadable value is enough: a known PIN with an unknown marker still gives `undefined`.
  if (pin === undefined || marker === undefined) return undefined;
  return { pin: pin || undefined, hasBiometricUnlock: marker === BIOMETRY_ON };
}

export async function readSensor(): Promise<BiometryType | null> {
  try {
    const sensor = await biometrics.sensor();
    if (!sensor) track('SECURITY_FLOW_BIOMETRY_SUPPORT_NOT_AVAILABLE');
    return sensor;
  } catch (error) {
    track('SECURITY_FLOW_ERROR_CHECKING_BIOMETRY_SUPPORT', { error: String(error) });
    return null;
  }
}

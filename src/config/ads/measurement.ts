// No failure of an outside measurement service is the member's concern, so all are ignored.
import { noop } from 'es-toolkit';

import { createQueue } from '@/lib/createQueue';
import { adKit, platformAnalytics } from '@/platform/adMeasurement';

// In turn, so that a refusal given while the kit is starting still stops it.
const inTurn = createQueue();
let isKitRunning = false;

async function applyToPlatformAnalytics(granted: boolean) {
  await platformAnalytics.setConsent({
    analyticsStorage: granted,
    adStorage: granted,
    adUserData: granted,
    adPersonalization: false,
  });
  await platformAnalytics.setCollectionEnabled(granted);
}

async function applyToKit(granted: boolean) {
  if (!adKit || granted === isKitRunning) return;
  isKitRunning = false;
  if (granted) isKitRunning = await adKit.start();
  else await adKit.stop();
}

export async function applyConsent(granted: boolean) {
  await applyToPlatformAnalytics(granted).catch(noop);
  await inTurn(() => applyToKit(granted)).catch(noop);
}

export async function reportSignIn({ isNewAccount }: { isNewAccount: boolean }) {
  const logEvent = async () => platformAnalytics[isNewAccount ? 'logSignUp' : 'logLogin']({ method: 'app' });
  await logEvent().catch(noop);
  await inTurn(async () => {
    if (isKitRunning) await adKit?.track(isNewAccount ? 'Registration' : 'Login');
  }).catch(noop);
}

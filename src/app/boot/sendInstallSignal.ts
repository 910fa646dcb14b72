import { isDeferredAttributionEnabled } from '@/config/buildSwitches';
import { Public } from '@/core/api/Public';
import { deviceInfo } from '@/platform/deviceInfo';
import { storage } from '@/platform/storage';

const SENT_KEY = '@corvanta/install-signal-sent-v1';

/** Tells the server of this installation, at most once whatever the outcome. True when this call got through. */
export async function sendInstallSignal(): Promise<boolean> {
  if (!isDeferredAttributionEnabled()) return false;

  try {
    if (await storage.getItem(SENT_KEY)) return false;
    await storage.setItem(SENT_KEY, String(Date.now()));
    await Public.installAttribution({
      platform: 'android',
      osVersion: deviceInfo.osVersion,
      locale: deviceInfo.locale(),
      timezone: deviceInfo.timeZone(),
    });
    return true;
  } catch {
    return false;
  }
}

import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { confirmAlert } from '@/platform/confirmAlert';
import { links } from '@/platform/links';
import { cameraBlocked } from '@/platform/pickers';

import { cameraStrings } from './cameraStrings';

/** Android shows nothing once the camera was refused for good, so the app leads to the settings. */
export const watchBlockedCamera = () =>
  cameraBlocked.subscribe(async () => {
    const strings = getPack(cameraStrings);
    const mayOpen = await confirmAlert({
      title: strings.permissionTitle,
      message: strings.permissionBody,
      confirmText: strings.openSettings,
      cancelText: getStrings().cancel,
    });
    if (mayOpen) await links.openSettings().catch(console.warn);
  });

/*
 * Asks for the camera and then the microphone, and tells the screen how that went. One load holds
 * both answers; while the camera is refused, a listener on the app's state checks again and
 * reloads once it is allowed.
 */
import { useEffect } from 'react';

import { ONCE } from '@/lib/useKeyedSource';
import { useLoad } from '@/lib/useLoad';
import { appState } from '@/platform/appState';
import { isAllowed } from '@/platform/isAllowed';
import { permissions } from '@/platform/permissions';

async function askForAccess() {
  const camera = await permissions.request('camera');
  // A refused microphone leaves the camera granted, and after a refused camera the microphone is
  // not asked for.
  return { camera, hasMicrophone: isAllowed(camera) && isAllowed(await permissions.request('microphone')) };
}

/** Asks on opening, and looks again when the member comes back from the phone's settings. */
export function useCameraAccess() {
  const { data, reload } = useLoad([ONCE, 'camera-access'], askForAccess);
  // Until the first answer is there, this and isGranted are both false.
  const isRefused = data !== undefined && !isAllowed(data.camera);

  useEffect(() => {
    if (!isRefused) return undefined;
    const lookAgain = async () => isAllowed(await permissions.check('camera')) && reload();
    return appState.subscribe((status) => status === 'active' && void lookAgain());
  }, [isRefused, reload]);

  return {
    isGranted: data !== undefined && !isRefused,
    isRefused,
    isBlocked: data?.camera === 'blocked',
    hasMicrophone: data?.hasMicrophone ?? false,
    ask: () => void reload(),
  };
}

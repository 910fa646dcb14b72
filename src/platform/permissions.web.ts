import { deviceMemory } from './browser/deviceMemory';
import type { Permission, Permissions, PermissionStatus } from './permissions';
import { recordSandboxCall } from './sandbox/recordSandboxCall';

async function askForMedia(constraints: MediaStreamConstraints): Promise<void> {
  const stream = await navigator.mediaDevices.getUserMedia(constraints);
  for (const track of stream.getTracks()) track.stop();
}

const GEOLOCATION = {
  name: 'geolocation',
  ask: () =>
    new Promise((resolve, reject) =>
      navigator.geolocation.getCurrentPosition(resolve, reject, { timeout: 5000, maximumAge: Infinity }),
    ),
} as const;

/** What the member of this pretended phone answers where the browser itself asks nothing. Granted unless a test sets it. */
const answers = deviceMemory<Partial<Record<Permission, PermissionStatus>>>('permissions');

/** A browser asks at first use. Photos and notifications need no leave of its own: the gallery and tray are ours. */
const BROWSER_PERMISSIONS: Partial<
  Record<Permission, { name: PermissionName; ask: () => Promise<unknown> }>
> = {
  camera: { name: 'camera', ask: () => askForMedia({ video: true }) },
  microphone: { name: 'microphone', ask: () => askForMedia({ audio: true }) },
  location: GEOLOCATION,
  coarseLocation: GEOLOCATION,
};

const STATUS_OF_STATE: Record<PermissionState, PermissionStatus> = {
  granted: 'granted',
  prompt: 'denied',
  denied: 'blocked',
};

async function check(permission: Permission): Promise<PermissionStatus> {
  const name = BROWSER_PERMISSIONS[permission]?.name;
  if (!name) {
    const answer = answers.get()?.[permission] ?? 'granted';
    return answer === 'blocked' ? 'denied' : answer;
  }
  // A browser that cannot be queried can still be asked.
  return navigator.permissions.query({ name }).then(
    ({ state }) => STATUS_OF_STATE[state],
    () => 'denied' as const,
  );
}

export const permissions: Permissions = {
  check,
  async request(permission) {
    const answer = answers.get()?.[permission];
    if (answer) {
      if (answer !== 'blocked') recordSandboxCall('permissions', 'ask', permission);
      return answer;
    }
    const status = await check(permission);
    if (status !== 'denied') return status;
    try {
      await BROWSER_PERMISSIONS[permission]?.ask();
      return 'granted';
    } catch (error) {
      return error instanceof DOMException && error.name === 'NotFoundError'
        ? 'unavailable'
        : check(permission);
    }
  },
};

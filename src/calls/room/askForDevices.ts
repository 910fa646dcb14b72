import { ensurePermission } from '@/platform/ensurePermission';
import { isAllowed } from '@/platform/isAllowed';

/** Asks for what a room needs. Whoever refuses their earphones hears it over the loudspeaker. */
export async function askForDevices({ camera }: { camera: boolean }) {
  const mayTalk = isAllowed(await ensurePermission('microphone'));
  if (mayTalk) await ensurePermission('earphones');
  const mayFilm = mayTalk && camera && isAllowed(await ensurePermission('camera'));
  return { mayTalk, mayFilm };
}

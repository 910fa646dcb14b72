import { readFailure } from '@/core/http/readFailure';
import { appState, whenActive } from '@/platform/appState';

/**
 * Behind other apps a phone cuts the line sooner or later. What was on its way then is sent again once the member is back.
 * `isOpen` tells whether it is still to be done.
 */
export async function againOnReturn(send: () => Promise<void>, isOpen: () => boolean): Promise<void> {
  let wasBehind = appState.current() !== 'active';
  const stop = appState.subscribe((status) => (wasBehind ||= status !== 'active'));
  try {
    return await send();
  } catch (error) {
    if (!wasBehind || readFailure(error).kind !== 'offline') throw error;
  } finally {
    stop();
  }
  await whenActive();
  if (isOpen()) await againOnReturn(send, isOpen);
}

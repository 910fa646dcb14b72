/*
 * Asks the sandbox for all its flags at each read and picks one, without regard to a fetch
 * interval.
 */
import type { RemoteConfig } from '@/platform/remoteConfig';
import { sandboxControls } from '@/platform/sandbox/recordSandboxCall';

/** Reads the key from the sandbox's flags. */
export const sandboxRemoteConfig: RemoteConfig = {
  async fetchText(key, { fallback, timeoutMs }) {
    const { data: flags } = await sandboxControls.get<Record<string, unknown>>('flags', {
      timeout: timeoutMs,
    });
    const value = flags[key];
    // A missing flag, or one such as `true`, gives the fallback.
    return typeof value === 'string' ? value : fallback;
  },
};

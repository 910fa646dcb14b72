import axios from 'axios';

import { sandboxOrigin } from '@/env';

/** Without the app's interceptors: the sandbox's controls are no part of the back end. */
export const sandboxControls = axios.create({ baseURL: `${sandboxOrigin}/__sandbox/`, timeout: 5000 });

/** Tells the sandbox what a hosted service would have been asked, so that a test can check it. */
export function recordSandboxCall(service: string, method: string, ...args: unknown[]): void {
  sandboxControls.post('calls', { service, method, args }).catch(() => {
    // The record is only for onlookers; the app goes on without a sandbox.
  });
}

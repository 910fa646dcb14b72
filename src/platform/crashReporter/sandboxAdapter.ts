/*
 * Passes captured messages and errors to `recordSandboxCall`, adding the user and the latest
 * breadcrumbs, which module variables hold between calls.
 */
import { recordSandboxCall } from '@/platform/sandbox/recordSandboxCall';

import type { Breadcrumb, CrashAdapter } from './CrashAdapter';

const MAX_BREADCRUMBS = 30;

let userId: string | null = null;
let breadcrumbs: Breadcrumb[] = [];

export const adapter: CrashAdapter = {
  start() {},
  setUser(id) {
    userId = id;
  },
  addBreadcrumb(breadcrumb) {
    // Builds a new array, so a list already handed to a report stays unchanged. The 31st
    // breadcrumb pushes out the first.
    breadcrumbs = [...breadcrumbs, breadcrumb].slice(-MAX_BREADCRUMBS);
  },
  captureMessage: (message, context) =>
    recordSandboxCall('crashReporter', 'captureMessage', message, { ...context, userId, breadcrumbs }),
  captureException: (error, context) =>
    recordSandboxCall('crashReporter', 'captureException', error instanceof Error ? error.message : error, {
      ...context,
      userId,
      breadcrumbs,
    }),
  span: (_options, work) => work(),
};

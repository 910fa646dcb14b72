import * as Sentry from '@sentry/react-native';

import { env } from '@/env';
import { deviceInfo } from '@/platform/deviceInfo';

import type { CrashAdapter } from './CrashAdapter';
import { isLeftOut } from './leftOut';
import { stripSecrets } from './stripSecrets';

// Live queries are refused for a moment at every sign-out, which is no fault.
const EXPECTED_REFUSAL = 'firestore/permission-denied';

function beforeSend(event: Sentry.ErrorEvent): Sentry.ErrorEvent | null {
  const exceptions = event.exception?.values ?? [];
  const texts = [event.message, ...exceptions.map(({ value }) => value)];
  if (texts.some((text) => typeof text === 'string' && text.includes(EXPECTED_REFUSAL))) return null;

  // Uncaught errors reach the kit without passing the face.
  for (const exception of exceptions) exception.value = stripSecrets(exception.value);
  return event;
}

export const adapter: CrashAdapter = {
  start() {
    if (!env.sentryDsn) return;
    Sentry.init({
      dsn: env.sentryDsn,
      environment: 'production',
      release: `${deviceInfo.packageId}@${deviceInfo.version}+${deviceInfo.buildNumber}`,
      dist: deviceInfo.buildNumber,
      enableNative: true,
      enableNativeCrashHandling: true,
      enableAutoSessionTracking: true,
      tracesSampleRate: 0,
      // Else every request carries the id of this run, which ties an anonymous one to those of its member.
      tracePropagationTargets: [],
      beforeSend,
      beforeBreadcrumb: (breadcrumb) => (isLeftOut(breadcrumb.data?.url) ? null : stripSecrets(breadcrumb)),
    });
  },
  setUser: (id) => Sentry.setUser(id === null ? null : { id }),
  addBreadcrumb: (breadcrumb) => Sentry.addBreadcrumb(breadcrumb),
  captureMessage: (message, context) => Sentry.captureMessage(message, context),
  captureException: (error, context) => Sentry.captureException(error, context),
  span: (options, work) => Sentry.startSpan(options, work),
};

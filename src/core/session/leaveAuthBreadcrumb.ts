import { crashReporter } from '@/platform/crashReporter';

/** The trail that explains a lost session. `data` describes tokens and never holds one. */
export function leaveAuthBreadcrumb(
  message: string,
  level: 'info' | 'warning' | 'error',
  data?: Record<string, unknown>,
) {
  crashReporter.addBreadcrumb({ category: 'auth.token', message, level, data });
}

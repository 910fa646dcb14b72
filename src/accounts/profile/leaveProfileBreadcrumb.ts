/*
 * Records a step of the profile flow as a crash report breadcrumb.
 */
import { crashReporter } from '@/platform/crashReporter';

export function leaveProfileBreadcrumb(message: string, data: Record<string, unknown>) {
  crashReporter.addBreadcrumb({ category: 'profile.gate', level: 'info', message, data });
}

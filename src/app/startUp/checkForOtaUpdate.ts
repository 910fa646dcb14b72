/*
 * Checks for an over-the-air update and fetches it, catching a failure of either call so that
 * start-up goes on.
 */
import { crashReporter } from '@/platform/crashReporter';
import { updates } from '@/platform/updates';

function note(level: 'info' | 'warning', message: string) {
  crashReporter.addBreadcrumb({ category: 'ota', level, message });
}

/** Downloads a waiting update, which runs from the next cold start. */
export async function checkForOtaUpdate() {
  if (!updates.isAvailable) return;

  // Names the call in progress, so the single catch can tell which of the two failed.
  let step = 'checkForUpdateAsync';
  try {
    if (!(await updates.check())) return;
    step = 'fetchUpdateAsync';
    await updates.fetch();
    note('info', 'OTA update fetched; will apply on next cold boot');
  } catch (error) {
    note('warning', `OTA ${step} failed: ${String(error)}`);
  }
}

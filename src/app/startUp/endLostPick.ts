import { noop } from 'es-toolkit';

import { isPickerOpen } from '@/platform/pickers';
import { updates } from '@/platform/updates';

/** The app's screens are new while a picker is still open: its answer is lost, and no other would open. */
export function endLostPick() {
  if (isPickerOpen()) void updates.reload().catch(console.warn);
  return noop;
}

import { createStore } from '@/lib/createStore';
import { whenStore } from '@/lib/whenStore';

/** On while the app lock covers everything: an alert or a toast would lie above it. */
export const areAlertsHeld = createStore(false);

/** Shows one at once, or as soon as it may be seen again. */
export function showOnceSeen(show: () => void) {
  if (areAlertsHeld.get()) void whenStore(areAlertsHeld, (isHeld) => !isHeld).then(show);
  else show();
}

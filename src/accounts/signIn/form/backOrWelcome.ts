import { canGoBack, goBack } from '@/navigation/navigate';
import { resetRoot } from '@/navigation/resets';
import { screens } from '@/navigation/screens';

/** A lost session leaves a single sign-in screen, with nothing under it to go back to. */
export function backOrWelcome() {
  if (canGoBack()) goBack();
  else resetRoot(screens.auth);
}

import { canGoBack, navigate, returnTo } from '@/navigation/navigate';
import { enterApp } from '@/navigation/resets';
import { screens } from '@/navigation/screens';

/** In the place of the set-up. At the start of the app that is all there is, so the app comes below it. */
export function openPayHome() {
  if (canGoBack()) return returnTo(screens.corvantaPayHome);
  enterApp();
  navigate(screens.corvantaPayHome);
}

import { getFeature } from '@/config/appConfigStore';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';

/** Does nothing while the marketplace's tab is switched off. */
export function openMarketplace() {
  if (getFeature('zibboTab')) navigate(screens.zibbo);
}

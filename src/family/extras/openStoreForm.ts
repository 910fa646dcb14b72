import { requireCompleteProfileForService } from '@/accounts/profile/requireCompleteProfileForService';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';

/** The way to a first store of one's own, for whoever has a complete profile. */
export function openStoreForm() {
  if (requireCompleteProfileForService()) navigate(screens.addstore);
}

import { getCurrentUser } from '@/core/store/getCurrentUser';
import { getPack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { showAlert } from '@/platform/alert';

import { isProfileComplete } from './isProfileComplete';
import { serviceAlertStrings } from './serviceAlertStrings';

/** The gate before a service that commits money. When it answers false it has asked the member to finish their profile. */
export function requireCompleteProfileForService(): boolean {
  if (isProfileComplete(getCurrentUser())) return true;

  const { title, body, go, later } = getPack(serviceAlertStrings);
  showAlert({
    title,
    message: body,
    buttons: [
      { text: later, style: 'cancel' },
      { text: go, onPress: () => navigate(screens.completeProfile) },
    ],
  });
  return false;
}

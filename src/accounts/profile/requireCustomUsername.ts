import type { User } from '@/core/user/User';
import { getStrings } from '@/i18n/useStrings';
import { safeNavigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { showAlert } from '@/platform/alert';

import { hasCustomUsername } from './hasCustomUsername';

/** The gate before a social action. When it answers false it has asked the member to choose a username. */
export function requireCustomUsername(user: User | null | undefined): boolean {
  if (hasCustomUsername(user)) return true;

  const strings = getStrings();
  showAlert({
    title: strings.chooseUsernameTitle,
    message: strings.chooseUsernameBody,
    buttons: [
      { text: strings.cancel, style: 'cancel' },
      { text: strings.chooseUsernameCta, onPress: () => safeNavigate(screens.editProfile) },
    ],
  });
  return false;
}

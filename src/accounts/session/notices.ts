import type { User } from '@/core/user/User';
import { getStrings } from '@/i18n/useStrings';
import { readText } from '@/lib/read';
import { showAlert } from '@/platform/alert';
import { toast } from '@/ui/toast';

export function alertFailure(message: unknown, fallback = getStrings().somethingWentWrong) {
  showAlert({ title: getStrings().authAlertTitle, message: readText(message) ?? fallback });
}

/** A member who had deactivated the account gets the reactivation question instead. */
export function welcome(user: User, serverMessage: unknown) {
  if (user.status !== 'removed') toast.show(readText(serverMessage) ?? getStrings().loginSuccess, toast.LONG);
}

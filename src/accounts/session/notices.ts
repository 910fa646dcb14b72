import type { Failure } from '@/core/http/readFailure';
import { readCodeInMessage } from '@/core/http/readServerText';
import type { User } from '@/core/user/User';
import { getStrings } from '@/i18n/useStrings';
import { readText } from '@/lib/read';
import { showAlert } from '@/platform/alert';
import { toast } from '@/ui/toast';

import { handleError, isKnownError } from './handleError';

export function alertFailure(message: unknown, fallback = getStrings().somethingWentWrong) {
  showAlert({ title: getStrings().authAlertTitle, message: readText(message) ?? fallback });
}

/** In the server's words, or the app's for a code. `fallback` stands in for what is only technical. */
export function reportFailure(failure: Failure, fallback?: string) {
  if (isKnownError(failure)) return handleError(failure);
  const { serverMessage } = failure;
  alertFailure(readCodeInMessage(serverMessage) ? undefined : serverMessage, fallback);
}

/** A member who had deactivated the account gets the reactivation question instead. */
export function welcome(user: User, serverMessage: unknown) {
  if (user.status !== 'removed') toast.show(readText(serverMessage) ?? getStrings().loginSuccess, toast.LONG);
}

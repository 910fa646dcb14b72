import { getStrings } from '@/i18n/useStrings';

import { CodedError } from './CodedError';
import { isRefusal } from './readFailure';

/** For `onFailure`: whatever is no refusal becomes a plain error whose message can be shown. */
export function paymentsUnreachable(error: CodedError) {
  if (isRefusal(error)) return;
  const serverMessage = getStrings().paymentsUnreachable;
  throw new CodedError(serverMessage, { ...error.failure, serverMessage });
}

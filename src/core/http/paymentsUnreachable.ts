import { getStrings } from '@/i18n/useStrings';

import { CodedError } from './CodedError';
import { isRefusal } from './readFailure';

/** For `onFailure`: whatever is no refusal becomes a plain error whose message can be shown. */
export function paymentsUnreachable(error: CodedError) {
  if (!isRefusal(error)) throw new CodedError(getStrings().paymentsUnreachable, error.failure);
}

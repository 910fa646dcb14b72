import { isRefusal, readFailure } from '@/core/http/readFailure';
import { readCodeInMessage } from '@/core/http/readServerText';
import { getStrings } from '@/i18n/useStrings';
import { outcomeText } from '@/ui/screen/outcomeText';

/** What the service said, in words. A code or the transport's own text would tell the member nothing. */
export function adsErrorText(error: unknown): string {
  const { serverMessage } = readFailure(error);
  return isRefusal(error) && serverMessage && !readCodeInMessage(serverMessage)
    ? serverMessage
    : outcomeText(error, getStrings().somethingWentWrong);
}

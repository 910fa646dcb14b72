import { codeText } from '@/core/http/codeText';
import { serverWords } from '@/core/http/serverWords';
import { usePack } from '@/i18n/usePack';
import { outageText } from '@/services/kit/serviceProblems';

import { corvXStrings } from './corvXStrings';

/** Words a refusal of the ride service: what the app knows, else the server's own sentence, else `fallback`. */
export function useRideErrorText() {
  const strings = usePack(corvXStrings);
  return (error: unknown, fallback: string): string =>
    outageText(error, strings) ??
    codeText(error, strings, { MARKET_NOT_AVAILABLE: 'marketOff' }) ??
    serverWords(error) ??
    fallback;
}

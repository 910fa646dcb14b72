import { codeText } from '@/core/http/codeText';
import { readFailure } from '@/core/http/readFailure';
import { usePack } from '@/i18n/usePack';
import { outageText } from '@/services/kit/serviceProblems';

import { corvXStrings } from './corvXStrings';

const IS_CODE = /^[A-Z_]+$/;

/** Words a refusal of the ride service: what the app knows, else the server's own sentence, else `fallback`. */
export function useRideErrorText() {
  const strings = usePack(corvXStrings);
  return (error: unknown, fallback: string): string => {
    const { serverMessage = '' } = readFailure(error);
    return (
      outageText(error, strings) ??
      codeText(error, strings, { MARKET_NOT_AVAILABLE: 'marketOff' }) ??
      (serverMessage && !IS_CODE.test(serverMessage) ? serverMessage : fallback)
    );
  };
}

import { isRefusal, readFailure } from '@/core/http/readFailure';
import { plainWords } from '@/core/sending/plainWords';
import { usePack } from '@/i18n/usePack';
import { shippoStrings } from '@/market/delivery/shippoStrings';

/** Why there is no label. */
export interface LabelFault {
  title: string;
  message?: string;
  /** The store has yet to say where its parcels leave from. */
  isOrigin?: boolean;
}

export function useLabelFaults() {
  const strings = usePack(shippoStrings);
  const known = new Map([
    ['SHIPPO_RATE_TOO_EXPENSIVE', strings.slTooExpensive],
    ['LABEL_PROVIDER_UNAVAILABLE', strings.slUnavailable],
    ['ORDER_NOT_MARKED_SHIPPED', strings.slRetryShip],
  ]);

  return (error: unknown): LabelFault => {
    const { code = '', message: ownWords, serverMessage: message = ownWords } = readFailure(error);
    const title = known.get(code);
    // Without an answer, the label may be there.
    if (code !== 'LABEL_PROVIDER_UNAVAILABLE' && !isRefusal(error))
      return { title: strings.offline, message: strings.slMaybeBought };
    if (title) return { title };
    return {
      title: strings.slError,
      message: message === 'Error' ? strings.errGeneric : plainWords(error, strings.errGeneric),
      isOrigin: code === 'ORIGIN_ADDRESS_MISSING',
    };
  };
}

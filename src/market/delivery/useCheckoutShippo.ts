import { readFailure } from '@/core/http/readFailure';
import { usePack } from '@/i18n/usePack';

import { shippoStrings } from './shippoStrings';

export interface CheckoutShippo {
  /** The chosen option's key by store id, or nothing when no store has one. */
  payload: (excludedStoreIds: string[]) => Record<string, string> | undefined;
  optionOf: (storeId: string | undefined) => { carrier: string } | undefined;
  reload: () => void;
}

const NO_RATES: CheckoutShippo = { payload: () => undefined, optionOf: () => undefined, reload() {} };

/** @provisional The carriers' rates for an address. No store has any yet. */
export const useCheckoutShippo = (_address: { addressId?: string; skip: boolean }) => NO_RATES;

export function useShippoCheckoutError() {
  const strings = usePack(shippoStrings);
  return (error: unknown) => {
    const { code = '', message } = readFailure(error);
    return code.startsWith('SHIPPO_') || message.includes('SHIPPO_RATE_UNAVAILABLE')
      ? strings.coUnavailable
      : undefined;
  };
}

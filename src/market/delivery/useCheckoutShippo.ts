import { mapValues, pickBy } from 'es-toolkit';
import { useState } from 'react';

import { readFailure } from '@/core/http/readFailure';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';

import { ShippoApi } from './ShippoApi';
import type { ShippoQuote } from './shippoRecords';
import { shippoStrings } from './shippoStrings';

export type CheckoutShippo = ReturnType<typeof useCheckoutShippo>;

/** The carrier option's key by store id. The store's own shipping has none. */
type Choices = Record<string, string | undefined>;

const NO_STORES: ShippoQuote['stores'] = [];

const proposed = (stores: ShippoQuote['stores']): Choices =>
  Object.fromEntries(
    stores.map(({ storeId, proposedKey, options }) => [storeId, proposedKey ?? options[0]?.key]),
  );

/** The carriers' rates for an address. One is chosen for every store that has any, until the buyer chooses otherwise. */
export function useCheckoutShippo({ addressId, skip }: { addressId?: string; skip: boolean }) {
  // What was refused must not be ordered again while new rates are on their way.
  const [refusals, setRefusals] = useState(0);
  const rates = useLoad(skip || !addressId ? null : ['carrier-rates', addressId, refusals], (signal) =>
    ShippoApi.quote(addressId ?? '', signal),
  );
  const quote = rates.data?.available ? rates.data : undefined;
  const stores = quote?.stores.filter(({ options }) => options.length > 0) ?? NO_STORES;
  const [own, setOwn] = useState<{ addressId?: string; choices: Choices }>({ choices: {} });
  const choices = own.addressId === addressId ? own.choices : {};
  const isOffered = (key: string | undefined, id: string) =>
    stores.some(
      ({ storeId, options }) => storeId === id && (!key || options.some((option) => option.key === key)),
    );
  const chosen = { ...proposed(stores), ...pickBy(choices, isOffered) };

  return {
    stores,
    isTest: quote?.isTest === true,
    chosen,
    choose: (storeId: string, key: string | undefined) =>
      setOwn({ addressId, choices: { ...choices, [storeId]: key } }),
    /** What the order is told, or nothing when no store has a carrier. */
    payload(excludedStoreIds: readonly string[] = []): Record<string, string> | undefined {
      const sent = pickBy(
        chosen,
        (key, storeId) => Boolean(key) && !excludedStoreIds.includes(String(storeId)),
      );
      return Object.keys(sent).length > 0 ? mapValues(sent, String) : undefined;
    },
    optionOf: (storeId: string | undefined) =>
      stores
        .find((store) => store.storeId === storeId)
        ?.options.find(({ key }) => storeId !== undefined && key === chosen[storeId]),
    /** After a refusal. No carrier that was chosen is chosen again, but a store's own shipping was not refused. */
    reload() {
      setOwn({ addressId, choices: pickBy(choices, (key) => !key) });
      setRefusals(refusals + 1);
    },
  };
}

export function useShippoCheckoutError() {
  const strings = usePack(shippoStrings);
  return (error: unknown) => {
    const { code = '', message } = readFailure(error);
    return code.startsWith('SHIPPO_') || message.includes('SHIPPO_RATE_UNAVAILABLE')
      ? strings.coUnavailable
      : undefined;
  };
}

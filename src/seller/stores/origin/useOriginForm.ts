import { isEqual } from 'es-toolkit';
import { useRef, useState } from 'react';

import { readFailure } from '@/core/http/readFailure';
import { answerOr } from '@/core/sending/answerOr';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { loadCountries } from '@/core/user/countryApi';
import { getPack } from '@/i18n/usePack';
import { type Id, sameId } from '@/lib/sameId';
import { useLoad } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';
import { useSubmit } from '@/lib/useSubmit';
import { noteOwnStore } from '@/market/store/ownStores';
import type { StoreAddress } from '@/market/store/StoreRecord';
import { ShippingApi } from '@/seller/shipping/ShippingApi';
import { toast } from '@/ui/toast';

import { originStrings } from './originStrings';

const EMPTY: StoreAddress = { address: '', city: '', province: '', PostalCode: '' };

interface Options {
  storeId: Id | undefined;
  visible: boolean;
  onSaved: (origin: StoreAddress) => void;
}

/** The address of one store. Another store starts with empty fields. */
export function useOriginForm({ storeId, visible, onSaved }: Options) {
  const dispatch = useAppDispatch();
  const [draft, setDraft] = useState<{ storeId?: Id; fields: StoreAddress }>({ fields: EMPTY });
  const fields = sameId(draft.storeId, storeId) ? draft.fields : EMPTY;
  const hasTyped = useRef(false);
  useOnChange(`${storeId} ${visible}`, () => (hasTyped.current = false));

  function change(changes: Partial<StoreAddress>) {
    hasTyped.current = true;
    setDraft({ storeId, fields: { ...fields, ...changes } });
  }

  const countries = useLoad(visible ? [] : null, loadCountries);
  const country = countries.data?.find(
    ({ id, name }) => sameId(id, fields.countryId) || name === fields.country,
  );
  const origin = useLoad(visible && storeId ? [storeId] : null, async (signal) => {
    const sent = await ShippingApi.getOrigin(storeId ?? '');
    if (sent && !signal.aborted && !hasTyped.current) setDraft({ storeId, fields: sent });
    return sent ?? null;
  });

  const address = fields.address.trim();
  const city = fields.city.trim();
  const postalCode = fields.PostalCode.trim();
  const isReady = Boolean(address && city && postalCode && country);

  const saving = useSubmit(
    async () => {
      if (!storeId || !country || !isReady) return false;
      const province = fields.province.trim();
      const sent = { address, city, province, postalCode, countryId: country.id };
      const saved = await answerOr(ShippingApi.saveOrigin(storeId, sent), async () => {
        const origin = await ShippingApi.getOrigin(storeId);
        const typed = { address, city, province, PostalCode: postalCode, countryId: String(country.id) };
        return isEqual({ ...origin, ...typed }, origin) ? origin : undefined;
      });
      dispatch(noteOwnStore(storeId, { StoreAddress: saved }));
      toast.show(getPack(originStrings).saved);
      return saved;
    },
    {
      what: ['shipping origin', storeId],
      onError: (error) =>
        toast.show(readFailure(error).serverMessage ?? getPack(originStrings).saveFailed, toast.LONG),
      onDone: onSaved,
    },
  );

  return {
    fields,
    change,
    countries,
    country,
    // What cannot be loaded is left for the seller to type.
    isLoading: origin.status === 'loading' || countries.status === 'loading',
    isReady,
    saving,
  };
}

/*
 * Holds the state of the origin address form: loaded values, typed changes over them, the
 * countries, and the save. A save first reads the address again and stops if that would alter what
 * the seller sees. It then sends the whole address, notes the answer on the stored store and
 * reports it through `onSaved`.
 */
import { isEqual } from 'es-toolkit';

import { CodedError } from '@/core/http/CodedError';
import { answerOr } from '@/core/sending/answerOr';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { loadCountries } from '@/core/user/countryApi';
import { getPack } from '@/i18n/usePack';
import { type Id, sameId } from '@/lib/sameId';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { noteOwnStore } from '@/market/store/ownStores';
import type { StoreAddress } from '@/market/store/StoreRecord';
import { storeWords } from '@/seller/kit/storeWords';
import { ShippingApi } from '@/seller/shipping/ShippingApi';
import { toast } from '@/ui/toast';

import { originStrings } from './originStrings';

/**
 * Gives the four texts a value before anything is loaded or typed, so that trimming them below
 * cannot fail.
 */
const EMPTY: StoreAddress = { address: '', city: '', province: '', PostalCode: '' };

interface Options {
  storeId: Id | undefined;
  /** Whether the sheet has been open. */
  isOpened: boolean;
  onSaved: (origin: StoreAddress) => void;
}

/** The address of one store. What is typed lies over it. */
export function useOriginForm({ storeId, isOpened, onSaved }: Options) {
  const dispatch = useAppDispatch();
  const what = ['shipping origin', storeId];
  const [typed, setTyped] = useTyped<Partial<StoreAddress>>(what, {});
  // `null` means that the store has no address yet, while `undefined` means that none was loaded.
  // `checkNewest` relies on the difference.
  const origin = useLoad(
    isOpened && storeId ? [storeId] : null,
    async () => (await ShippingApi.getOrigin(storeId ?? '')) ?? null,
  );
  // Later ones win: with "Market Street 3" loaded and "Market Street 30" typed, the typed street
  // shows above the loaded city.
  const fields = { ...EMPTY, ...origin.data, ...typed };

  const countries = useLoad(isOpened ? [] : null, loadCountries);
  const country = countries.data?.find(
    ({ id, name }) => sameId(id, fields.countryId) || name === fields.country,
  );

  const address = fields.address.trim();
  const city = fields.city.trim();
  const postalCode = fields.PostalCode.trim();
  // The province may stay empty.
  const isReady = Boolean(address && city && postalCode && country);

  /** An address goes as one whole. Where a colleague has changed it, the seller sees first what becomes of it. */
  async function checkNewest(id: Id) {
    const known = origin.data;
    if (known === undefined) return;
    // Nobody can take an address away.
    const newest = (await ShippingApi.getOrigin(id, known ?? undefined)) ?? known;
    // Compares the form as it would look over the newest address with the form as it looks now. A
    // new city counts if the seller left the city alone, but not if one was typed over it.
    if (isEqual({ ...EMPTY, ...newest, ...typed }, fields)) return;
    // The newest address goes beneath the typed fields before the throw, so the seller sees it and
    // the next save finds no difference.
    origin.update(() => newest);
    const { changed } = getPack(originStrings);
    throw new CodedError(changed, { serverMessage: changed });
  }

  const saving = useSubmit(
    async () => {
      if (!storeId || !country || !isReady) return false;
      await checkNewest(storeId);
      const province = fields.province.trim();
      const sent = { address, city, province, postalCode, countryId: country.id };
      const saved = await answerOr(ShippingApi.saveOrigin(storeId, sent), async () => {
        const origin = await ShippingApi.getOrigin(storeId);
        const typed = { address, city, province, PostalCode: postalCode, countryId: String(country.id) };
        // Laying the typed values over the address read back must change nothing; only then did
        // the save arrive. They carry the record's names and a string id, unlike `sent`.
        return isEqual({ ...origin, ...typed }, origin) ? origin : undefined;
      });
      dispatch(noteOwnStore(storeId, { StoreAddress: saved }));
      toast.show(getPack(originStrings).saved);
      return saved;
    },
    {
      what,
      onError: (error) => toast.show(storeWords(error) ?? getPack(originStrings).saveFailed, toast.LONG),
      onDone: onSaved,
    },
  );

  return {
    fields,
    change: (changes: Partial<StoreAddress>) => setTyped((now) => ({ ...now, ...changes })),
    countries,
    country,
    // What cannot be loaded is left for the seller to type.
    isLoading: origin.status === 'loading' || countries.status === 'loading',
    isReady,
    saving,
  };
}

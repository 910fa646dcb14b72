import { useState } from 'react';

import { Stores } from '@/core/api/Stores';
import { isRefusal, readFailure } from '@/core/http/readFailure';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { noteOwnStore } from '@/market/store/ownStores';
import { readStores, type StoreRecord } from '@/market/store/StoreRecord';
import { goBack, navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useMoveOn } from '@/navigation/useMoveOn';
import { pickers } from '@/platform/pickers';
import { STORE_PICTURE_SHAPE } from '@/seller/stores/form/ZibboSellerMediaInputComponent';
import { toast } from '@/ui/toast';

import { saveStore } from './saveStore';
import { storeEditorStrings } from './storeEditorStrings';
import { problemOf, savedFields, startForm, type StoreForm } from './StoreForm';

const NAME_TAKEN = 'Store name exist';

function failureText(error: unknown, isEdit: boolean): string {
  const strings = getPack(storeEditorStrings);
  const { status, serverMessage } = readFailure(error);
  if (status !== 400 || !serverMessage) return isEdit ? strings.editFailed : strings.addFailed;
  return serverMessage === NAME_TAKEN && !isEdit ? strings.nameTaken : serverMessage;
}

/** The store of that name, unless it was there before. */
async function findAdded(name: string, before: readonly StoreRecord[]) {
  const stores = readStores(await Stores.list());
  return stores.find((store) => store.name === name.trim() && !before.some(({ id }) => id === store.id));
}

/**
 * The form of a new store, or of the one given. A failure leaves everything as it was typed. What was not touched
 * follows the record, because a save sends all of it. `stores` are those that the seller has already.
 */
export function useStoreEditor(store: StoreRecord | undefined, stores: readonly StoreRecord[]) {
  const dispatch = useAppDispatch();
  const moveOn = useMoveOn();
  const [changes, setChanges] = useState<Partial<StoreForm>>({});
  /** Of a new store whose answer got lost: it may be there already. */
  const [unsureName, setUnsureName] = useState('');
  const form = { ...startForm(store), ...changes };
  const change = (more: Partial<StoreForm>) => setChanges((now) => ({ ...now, ...more }));

  const { submit: openImagePicker } = useSubmit(
    async () => {
      const [image] = (await pickers.pickFromLibrary({ kind: 'photo', crop: STORE_PICTURE_SHAPE })) ?? [];
      if (image) change({ selectedImage: { uri: image.uri, type: image.mimeType, name: image.name } });
    },
    () => toast.show(getStrings().somethingWentWrong),
  );

  const { submit, busy } = useSubmit(
    async () => {
      const strings = getPack(storeEditorStrings);
      const problem = problemOf(form, store);
      if (problem) return toast.show(strings[problem]);
      const added = unsureName ? await findAdded(unsureName, stores) : undefined;
      if (!(await saveStore(form, store ?? added))) return;
      if (store) dispatch(noteOwnStore(store.id, savedFields(form)));
      moveOn(() => {
        goBack();
        navigate(screens.stores);
      });
      if (store) toast.show(strings.storeSentToReview, toast.LONG);
      else toast.show(strings.added);
    },
    (error) => {
      if (!store && !isRefusal(error)) setUnsureName(form.name);
      toast.show(failureText(error, store !== undefined));
    },
  );

  return { form, change, openImagePicker, callAddNewStore: submit, busy };
}

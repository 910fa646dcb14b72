import { useState } from 'react';

import { readFailure } from '@/core/http/readFailure';
import { getPack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import type { StoreRecord } from '@/market/store/StoreRecord';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useLeaveScreen } from '@/navigation/useLeaveScreen';
import { pickers } from '@/platform/pickers';
import { STORE_PICTURE_RATIO } from '@/seller/stores/form/ZibboSellerMediaInputComponent';
import { toast } from '@/ui/toast';

import { saveStore } from './saveStore';
import { storeEditorStrings } from './storeEditorStrings';
import { problemOf, startForm, type StoreForm } from './StoreForm';

const NAME_TAKEN = 'Store name exist';

function failureText(error: unknown, isEdit: boolean): string {
  const strings = getPack(storeEditorStrings);
  const { status, serverMessage } = readFailure(error);
  if (status !== 400 || !serverMessage) return isEdit ? strings.editFailed : strings.addFailed;
  return serverMessage === NAME_TAKEN && !isEdit ? strings.nameTaken : serverMessage;
}

/** The form of a new store, or of the one given. A failure leaves everything as it was typed. */
export function useStoreEditor(store: StoreRecord | undefined) {
  const leave = useLeaveScreen();
  const [form, setForm] = useState(() => startForm(store));
  const change = (changes: Partial<StoreForm>) => setForm((now) => ({ ...now, ...changes }));

  async function openImagePicker() {
    const picked = await pickers.pickFromLibrary({ kind: 'photo', crop: [STORE_PICTURE_RATIO, 1] });
    const image = picked?.[0];
    if (image) change({ selectedImage: { uri: image.uri, type: image.mimeType, name: image.name } });
  }

  const { submit, busy } = useSubmit(
    async () => {
      const strings = getPack(storeEditorStrings);
      const problem = problemOf(form, store);
      if (problem) return toast.show(strings[problem]);
      if (!(await saveStore(form, store))) return;
      leave();
      navigate(screens.stores);
      if (store) toast.show(strings.storeSentToReview, toast.LONG);
      else toast.show(strings.added);
    },
    (error) => toast.show(failureText(error, store !== undefined)),
  );

  return { form, change, openImagePicker, callAddNewStore: submit, busy };
}

/*
 * Holds the form of a store and saves it, either as a new store or as changes to a given one. The
 * record supplies the starting form, and what the seller touched is kept apart and laid over it. A
 * save checks the fields, leaves out an edit that has nothing to send, and otherwise makes the
 * store or writes the changes over the newest record fetched from the server. After a success the
 * seller's own stores are loaded again.
 */
import { isEmptyObject, isEqual, mapValues, noop } from 'es-toolkit';

import { Stores } from '@/core/api/Stores';
import { CodedError } from '@/core/http/CodedError';
import { readFailure } from '@/core/http/readFailure';
import { answerOr } from '@/core/sending/answerOr';
import { plainWords } from '@/core/sending/plainWords';
import { useMake } from '@/core/sending/useMake';
import { useUnheard } from '@/core/sending/useUnheard';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { getPack, usePack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { changedFields } from '@/lib/ownChanges';
import { onlyNewest } from '@/lib/readNewest';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { loadOwnStores, noteOwnStore } from '@/market/store/ownStores';
import { readStore, requireStores, type StoreRecord } from '@/market/store/StoreRecord';
import { goBack, navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { pickers } from '@/platform/pickers';
import { isSellerGateCode } from '@/seller/gate/fetchSellerGate';
import { gateReason } from '@/seller/gate/gateReason';
import { teamWords } from '@/seller/kit/storeWords';
import { STORE_PICTURE_SHAPE } from '@/seller/stores/form/ZibboSellerMediaInputComponent';
import { useFieldProblems } from '@/ui/inputs/useFieldProblems';
import { toast } from '@/ui/toast';

import { newStores } from './newStores';
import { saveStore } from './saveStore';
import { storeEditorStrings } from './storeEditorStrings';
import { holds, problemsOf, savedFields, startForm, type StoreForm } from './StoreForm';

const NAME_TAKEN = 'Store name exist';

/**
 * A 400 with a message is a refusal with a reason: a gate code gets its own explanation, and a
 * taken name gets its own text for a new store, while on an edit it goes through `plainWords`.
 * Other failures, and a 400 without a message, get the words of `teamWords` or else the general
 * text for adding or editing.
 */
function failureText(error: unknown, isEdit: boolean): string {
  const strings = getPack(storeEditorStrings);
  const { status, serverMessage } = readFailure(error);
  const notSaved = isEdit ? strings.editFailed : strings.addFailed;
  if (status !== 400 || !serverMessage) return teamWords(error) ?? notSaved;
  const gateCode = isSellerGateCode(serverMessage);
  if (gateCode) return gateReason(gateCode);
  return serverMessage === NAME_TAKEN && !isEdit ? strings.nameTaken : plainWords(serverMessage, notSaved);
}

/**
 * The form of a new store, or of the one given. A failure leaves everything as it was typed. What was not touched
 * follows the record, because a save sends all of it.
 */
export function useStoreEditor(store: StoreRecord | undefined) {
  const dispatch = useAppDispatch();
  const what = ['store', store?.id ?? 'new'];
  const make = useMake(newStores, what, ({ name, description }) => [name, description]);
  const started = startForm(store);
  const [changes, setChanges] = useTyped<Partial<StoreForm>>(what, {}, '', started);
  const form = { ...started, ...changes };
  const { opened, hear } = useUnheard(what, started);
  // Builds on the latest changes instead of those of this render, so two calls in a row both keep
  // their fields.
  const change = (more: Partial<StoreForm>) => setChanges((now) => ({ ...now, ...more }));

  const texts = usePack(storeEditorStrings);
  const fields = useFieldProblems(mapValues(problemsOf(form, store), (problem) => problem && texts[problem]));

  const picking = useSubmit(
    async () => {
      // A picker closed without a choice gives an empty list here, and the earlier picture stays.
      const [image] = (await pickers.pickFromLibrary({ kind: 'photo', crop: STORE_PICTURE_SHAPE })) ?? [];
      if (image) change({ selectedImage: { uri: image.uri, type: image.mimeType, name: image.name } });
    },
    () => toast.show(getStrings().somethingWentWrong),
  );

  // Throws when the store is no longer in the list, which stops an edit of a deleted store before
  // anything is sent.
  async function fetchNewest(known: StoreRecord) {
    const [newest] = requireStores(await Stores.list(), onlyNewest(known, readStore));
    if (!newest) throw new CodedError('STORE_NOT_FOUND');
    return newest;
  }

  /** The server takes the whole store, so what was changed elsewhere since goes along. */
  async function edit(edited: StoreRecord) {
    const newest = await fetchNewest(edited);
    // The order matters: with a name typed here and a description changed elsewhere, the result
    // has the typed name and the other description.
    const sent = { ...startForm(newest), ...changes };
    const isSaved = await answerOr(saveStore(sent, newest), async () => {
      // Finding the changes in the list confirms the save. Not finding them gives undefined, not
      // false, so it does not pass for an answer from the server.
      const now = await fetchNewest(newest);
      return holds(now, changes, newest) || undefined;
    });
    // Noted right away with what was sent, because the reload in `save` may fail unnoticed.
    if (isSaved) dispatch(noteOwnStore(edited.id, savedFields(sent)));
    return isSaved;
  }

  /** What they have taken back here, a try without an answer may have saved. */
  const isUnchanged = async (edited: StoreRecord) =>
    isEqual(form, started) &&
    (isEmptyObject(changedFields(opened, form)) || holds(await fetchNewest(edited), changes, edited));

  async function save() {
    const strings = getPack(storeEditorStrings);
    if (!fields.check()) return false;
    // What is sent takes the store off the market until it has been reviewed again.
    if (store && (await isUnchanged(store))) return true;
    if (!store) await make(form);
    else if (!(await hear(form, edit(store)))) return false;
    // The store is saved by now, so a failed reload must not be reported as a failed save.
    await dispatch(loadOwnStores()).catch(noop);
    toast.show(store ? strings.storeSentToReview : strings.added, toast.LONG);
    return true;
  }

  const saving = useSubmit(save, {
    what,
    after: [picking],
    onError: (error) => toast.show(failureText(error, store !== undefined)),
    onDone() {
      goBack();
      navigate(screens.stores);
    },
  });

  return { form, fields, change, openImagePicker: picking.submit, callAddNewStore: saving.submit, saving };
}

import { isEqual, noop, uniqBy } from 'es-toolkit';

import {
  type AiStoreDraft,
  type AiStoreProduct,
  type AiStoreResult,
  readAiStoreResult,
} from '@/ai/shop/client/AiStoreDraft';
import { type AiImageJob, ZibboAi } from '@/ai/shop/client/ZibboAi';
import { invalidateZibboAiStatus } from '@/ai/shop/client/zibboAiStatus';
import { publishProducts } from '@/ai/shop/store/publishProducts';
import { isPublished, withMarksOf, withReadiness } from '@/ai/shop/store/storeRules';
import { pickAndUpload } from '@/ai/shop/uploadPhoto';
import { createKeptEntries } from '@/core/store/createKeptEntries';
import { watchAccount } from '@/lib/accountChange';
import { createAccountStore } from '@/lib/createAccountStore';
import { createQueue } from '@/lib/createQueue';
import { createStore } from '@/lib/createStore';
import { ownChanges } from '@/lib/ownChanges';
import { readIfRecord, readNumber } from '@/lib/read';

const PAUSE_MS = 1500;

interface EditorState {
  /** The picture that is being made or uploaded: "logo", "cover", or the id of a product. */
  busy?: string;
  /** Why the last picture failed. */
  error?: unknown;
  hasUnsaved: boolean;
  /** The seller's own name for the store, until it is checked and so chosen. */
  typedName: string;
  /** Products are being put into the store. */
  isPublishing: boolean;
  /** The digital products that went on sale during this visit. A draft holds no files for their buyers. */
  withoutFile: readonly string[];
}

/** What an upload changes of a product: the seller's own photo takes the place of every other picture. */
const ownPhoto = (url: string): Partial<AiStoreProduct> => ({
  photoUrl: url,
  sourcePhotoUrl: url,
  photoEnhanced: false,
  illustrationUrl: null,
});

/** What was put on sale, by draft and product. The app may end before the draft could be saved. */
const onSale = createKeptEntries('aiStoreOnSale', readNumber);

/** What is not known to be saved, by draft, and what it was made of. The app may end before the line is back. */
const unsaved = createKeptEntries('aiStoreUnsaved', (json) =>
  readIfRecord(json, (versions) => {
    const [opened, typed] = [readAiStoreResult(versions.opened), readAiStoreResult(versions.typed)];
    return opened && typed && { opened, typed };
  }),
);

type Edit = (store: AiStoreResult) => AiStoreResult;

/** A product that is on sale stays as it was published, whatever was typed before this phone knew. */
function withEdits(store: AiStoreResult, edits: readonly Edit[]): AiStoreResult {
  const onSale = new Map(store.products.filter(isPublished).map((product) => [product.id, product]));
  const edited = edits.reduce((now, edit) => edit(now), store);
  return { ...edited, products: edited.products.map((product) => onSale.get(product.id) ?? product) };
}

/**
 * The seller's working copy of a generated store: what the server holds, with the seller's edits made on it again. An edit
 * is kept until a write that carried it was answered. Each write reads first, so it undoes nothing of another phone.
 */
function createDraftEditor(draftId: string, generated: AiStoreResult) {
  const work = createStore(withReadiness(generated));
  const state = createStore<EditorState>({
    hasUnsaved: false,
    typedName: '',
    isPublishing: false,
    withoutFile: [],
  });
  const inTurn = createQueue();
  const isSameMember = watchAccount();
  /** The store as the server was last known to hold it. */
  let held = generated;
  let edits: readonly Edit[] = [];
  let timer: ReturnType<typeof setTimeout> | undefined;
  /** The one that is under way. */
  let picture: Promise<void> | undefined;

  const noteUnsaved = (hasUnsaved: boolean) => state.update((now) => ({ ...now, hasUnsaved }));

  const save = () =>
    inTurn(async () => {
      const draft = await read();
      const sent = edits;
      await ZibboAi.save(draftId, work.get());
      held = withEdits(held, sent);
      edits = edits.slice(sent.length);
      noteUnsaved(false);
      if (edits.length === 0 && unsaved.get()[draftId]) unsaved.set(draftId, undefined);
      return draft;
    });

  async function saveChanges() {
    clearTimeout(timer);
    if (!isSameMember() || edits.length === 0) return;
    unsaved.set(draftId, { opened: held, typed: work.get() });
    await save().catch(() => noteUnsaved(edits.length > 0));
  }

  function saveSoon() {
    clearTimeout(timer);
    timer = setTimeout(() => void saveChanges(), PAUSE_MS);
  }

  /** `change` may be made more than once, and on a newer store: it sets values, and adds nothing twice. */
  function edit(change: Edit) {
    edits = [...edits, change];
    work.update((store) => withReadiness(change(store)));
    saveSoon();
  }

  const editProduct = (id: string, fields: Partial<AiStoreProduct>) =>
    edit((store) => ({
      ...store,
      products: store.products.map((product) => (product.id === id ? { ...product, ...fields } : product)),
    }));

  const whenMarked = onSale.load().then(() => {
    for (const product of work.get().products) {
      const publishedProductId = onSale.get()[`${draftId}/${product.id}`];
      if (publishedProductId && !isPublished(product)) editProduct(product.id, { publishedProductId });
    }
  });

  void unsaved.load().then(() => {
    const kept = unsaved.get()[draftId];
    // Another phone may have published some of the products since.
    if (kept) edit((store) => withMarksOf(ownChanges({ ...kept, newest: store }), store));
  });

  async function read(signal?: AbortSignal): Promise<AiStoreDraft> {
    const known = held;
    const draft = await ZibboAi.draft(draftId, signal, known);
    if (signal?.aborted) return draft;
    // Another answer came meanwhile. This one may be older.
    if (held !== known) return read(signal);
    if (draft.result) {
      held = draft.result;
      const before = work.get();
      const newest = withEdits(held, edits);
      work.set(withReadiness(newest));
      // Another phone may have written an older copy, and would publish them again.
      const keepMarks: Edit = (store) => withMarksOf(store, before);
      if (!isEqual(keepMarks(newest), newest)) edit(keepMarks);
    }
    return draft;
  }

  /** One picture at a time. `make` answers the change that the picture is. */
  async function draw(target: string, make: () => Promise<() => void>) {
    if (state.get().busy !== undefined) return;
    state.update((now) => ({ ...now, busy: target, error: undefined }));
    picture = make().then((put) => put());
    const error = await picture.then(noop, (reason: unknown) => reason);
    picture = undefined;
    state.update((now) => ({ ...now, busy: undefined, error }));
  }

  /** Has a picture made by the AI. It works on the saved store, so that is written first. */
  async function requestPicture(jobFor: (store: AiStoreResult) => Omit<AiImageJob, 'draftId'>) {
    await save();
    const job = jobFor(work.get());
    const prompt = job.prompt?.trim() || undefined;
    const picture = await ZibboAi.image({ ...job, prompt, draftId });
    invalidateZibboAiStatus();
    return picture;
  }

  return {
    work,
    state,
    save,
    saveChanges,
    edit,
    editProduct,
    addProduct: (added: AiStoreProduct) =>
      edit((store) => ({ ...store, products: uniqBy([...store.products, added], ({ id }) => id) })),
    /** Reads the draft again. A line that works is a reason to save what could not be saved before. */
    async read(signal?: AbortSignal) {
      const draft = await read(signal);
      if (edits.length > 0) saveSoon();
      return draft;
    },
    typeName: (typedName: string) => state.update((now) => ({ ...now, typedName })),
    /** What is sold has the picture that is being made for it. Rejects when that fails. */
    whenDrawn: () => Promise.resolve(picture),
    /** The seller was told, and may have added them since. */
    forgetFiles: () => state.update((now) => (now.isPublishing ? now : { ...now, withoutFile: [] })),
    forgetError: () => state.update((now) => ({ ...now, error: undefined })),

    /** Puts the waiting products into the store. One run at a time; undefined when another one is under way. */
    async publish(storeId: number) {
      if (state.get().isPublishing) return undefined;
      state.update((now) => ({ ...now, isPublishing: true }));
      try {
        await picture;
        await whenMarked;
        // Another phone may have put some of them in.
        await read().catch(noop);
        return await publishProducts({
          draftId,
          storeId,
          read: work.get,
          onPublished({ id, kind, name }, publishedProductId) {
            onSale.set(`${draftId}/${id}`, publishedProductId);
            editProduct(id, { publishedProductId });
            if (kind === 'digital')
              state.update((now) => ({ ...now, withoutFile: [...now.withoutFile, name] }));
            // At once, so that an app that is closed now publishes nothing again.
            void saveChanges();
          },
        });
      } finally {
        await saveChanges();
        state.update((now) => ({ ...now, isPublishing: false }));
      }
    },

    drawArt: (kind: 'logo' | 'cover', prompt: string) =>
      draw(kind, async () => {
        const picture = await requestPicture(() => ({ kind, prompt }));
        return () => edit((result) => ({ ...result, [kind]: picture }));
      }),

    uploadArt: (kind: 'logo' | 'cover') =>
      draw(kind, async () => {
        const url = await pickAndUpload();
        return () => {
          if (url) edit((result) => ({ ...result, [kind]: { url, aiGenerated: false } }));
        };
      }),

    drawProduct: (id: string, kind: 'product' | 'enhance' | 'cutout') =>
      draw(id, async () => {
        const { url } = await requestPicture(({ products }) => {
          const productIndex = products.findIndex((product) => product.id === id);
          const prompt = kind === 'product' ? products[productIndex]?.illustrationPrompt : undefined;
          return { kind, productIndex, prompt };
        });
        return () =>
          editProduct(
            id,
            kind === 'product' ? { illustrationUrl: url } : { photoUrl: url, photoEnhanced: true },
          );
      }),

    uploadProduct: (id: string) =>
      draw(id, async () => {
        const url = await pickAndUpload();
        return () => {
          if (url) editProduct(id, ownPhoto(url));
        };
      }),
  };
}

export type DraftEditor = ReturnType<typeof createDraftEditor>;

const editors = createAccountStore<ReadonlyMap<string, DraftEditor>>(() => new Map());

/** The editor that a draft was last opened in. */
export const draftEditorOf = (draftId: string) => editors.get().get(draftId);

/** Each draft has one editor: two of them would undo each other's edits, and publish each product twice. */
export function openDraftEditor(draftId: string, generated: AiStoreResult): DraftEditor {
  const known = draftEditorOf(draftId);
  if (known) {
    known.forgetFiles();
    return known;
  }
  const editor = createDraftEditor(draftId, generated);
  editors.update((all) => new Map(all).set(draftId, editor));
  return editor;
}

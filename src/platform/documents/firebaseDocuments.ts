import {
  arrayRemove,
  arrayUnion,
  collection,
  deleteDoc,
  doc,
  type DocumentSnapshot,
  getDoc,
  getDocsFromServer,
  getFirestore,
  limit,
  onSnapshot,
  orderBy,
  query,
  setDoc,
  type SnapshotListenOptions,
  startAfter,
  Timestamp,
  updateDoc,
  where,
  writeBatch,
} from '@react-native-firebase/firestore';

import { convertValue, convertValues } from './convertValues';
import type { DocumentData, DocumentQuery, Documents, StoredDocument } from './Documents';
import { ListChange } from './ListChange';
import { untilRefused } from './untilRefused';

/** The database pages from its own snapshot of a document. */
const snapshots = new WeakMap<StoredDocument, DocumentSnapshot>();

const documentAt = (path: string) => doc(getFirestore(), path);
const collectionAt = (path: string) => collection(getFirestore(), path);

function toNative(value: unknown): unknown {
  if (value instanceof Date) return Timestamp.fromDate(value);
  if (!(value instanceof ListChange)) return undefined;
  return (value.kind === 'add' ? arrayUnion : arrayRemove)(
    ...value.items.map((item) => convertValue(item, toNative)),
  );
}

const encode = (data: DocumentData) => convertValues(data, toNative);

const toDate = (value: unknown) => (value instanceof Timestamp ? value.toDate() : undefined);

/** A live query hands over thousands for each change, of which hardly any is read: so only that is decoded. */
function decode(snapshot: DocumentSnapshot): StoredDocument {
  let data: DocumentData | undefined;
  const document = {
    id: snapshot.id,
    get data() {
      return (data ??= convertValues(snapshot.data() ?? {}, toDate));
    },
  };
  snapshots.set(document, snapshot);
  return document;
}

const decodeExisting = (snapshot: DocumentSnapshot) => (snapshot.exists() ? decode(snapshot) : null);

function buildQuery(wanted: DocumentQuery) {
  return query(
    collectionAt(wanted.collection),
    ...(wanted.where ?? []).map(([field, operator, value]) =>
      where(field, operator, convertValue(value, toNative)),
    ),
    ...(wanted.orderBy ? [orderBy(wanted.orderBy.field, wanted.orderBy.direction)] : []),
    ...(wanted.startAfter ? [startAfter(snapshots.get(wanted.startAfter))] : []),
    ...(wanted.limit ? [limit(wanted.limit)] : []),
  );
}

/** Has the database tell when the server has confirmed an answer, which changes nothing in it. */
const CONFIRMED = { includeMetadataChanges: true };

export const firebaseDocuments: Documents = {
  get: async (path) => decodeExisting(await getDoc(documentAt(path))),
  // Without a line the phone would answer with what it happens to hold, if need be with nothing.
  query: async (wanted) => (await getDocsFromServer(buildQuery(wanted))).docs.map(decode),
  async commit(writes) {
    const batch = writeBatch(getFirestore());
    for (const write of writes) {
      if ('set' in write) batch.set(documentAt(write.set), encode(write.data));
      else batch.update(documentAt(write.update), encode(write.data));
    }
    const arrival = batch.commit();
    await untilRefused(arrival);
    return { arrival };
  },
  set: (path, data, { merge = false } = {}) =>
    untilRefused(setDoc(documentAt(path), encode(data), { merge })),
  update: (path, fields) => untilRefused(updateDoc(documentAt(path), encode(fields))),
  async add(path, data) {
    const document = doc(collectionAt(path));
    await untilRefused(setDoc(document, encode(data)));
    return document.id;
  },
  delete: (path) => untilRefused(deleteDoc(documentAt(path))),
  // Ids are random and made on the phone, so any collection will do.
  newId: () => doc(collectionAt('ids')).id,
  watch: (path, onDocument, onError = console.warn) =>
    onSnapshot(
      documentAt(path),
      CONFIRMED,
      (snapshot) => {
        // That the phone does not know it says nothing.
        if (snapshot.exists() || !snapshot.metadata.fromCache) onDocument(decodeExisting(snapshot));
      },
      onError,
    ),
  watchQuery(wanted, onResult, onError = console.warn) {
    let isKnown = false;
    // Each time it tells anything the database hands over the whole list, which takes a long one a while.
    let stop = listen({ includeMetadataChanges: false }, () => {
      stop();
      stop = listen(CONFIRMED);
    });

    function listen(options: SnapshotListenOptions, onUnknown?: () => void) {
      return onSnapshot(
        buildQuery(wanted),
        options,
        (snapshot) => {
          const changes = snapshot.docChanges();
          if (isKnown && changes.length === 0) return;
          // That the phone holds none says nothing.
          if (!isKnown && snapshot.empty && snapshot.metadata.fromCache) return onUnknown?.();
          isKnown = true;
          onResult({
            documents: snapshot.docs.map(decode),
            changes: changes.map((change) => ({ type: change.type, document: decode(change.doc) })),
          });
        },
        onError,
      );
    }

    return () => stop();
  },
};

import {
  addDoc,
  arrayRemove,
  arrayUnion,
  collection,
  deleteDoc,
  doc,
  type DocumentSnapshot,
  getDoc,
  getDocs,
  getFirestore,
  limit,
  onSnapshot,
  orderBy,
  query,
  setDoc,
  startAfter,
  Timestamp,
  updateDoc,
  where,
} from '@react-native-firebase/firestore';

import { convertValue, convertValues } from './convertValues';
import type { DocumentData, DocumentQuery, Documents, StoredDocument } from './Documents';
import { ListChange } from './ListChange';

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

function decode(snapshot: DocumentSnapshot): StoredDocument {
  const data = convertValues(snapshot.data() ?? {}, (value) =>
    value instanceof Timestamp ? value.toDate() : undefined,
  );
  const document = { id: snapshot.id, data };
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

export const firebaseDocuments: Documents = {
  get: async (path) => decodeExisting(await getDoc(documentAt(path))),
  query: async (wanted) => (await getDocs(buildQuery(wanted))).docs.map(decode),
  set: async (path, data, { merge = false } = {}) => setDoc(documentAt(path), encode(data), { merge }),
  update: async (path, fields) => updateDoc(documentAt(path), encode(fields)),
  add: async (path, data) => (await addDoc(collectionAt(path), encode(data))).id,
  delete: async (path) => deleteDoc(documentAt(path)),
  // Ids are random and made on the phone, so any collection will do.
  newId: () => doc(collectionAt('ids')).id,
  watch: (path, onDocument, onError = console.warn) =>
    onSnapshot(documentAt(path), (snapshot) => onDocument(decodeExisting(snapshot)), onError),
  watchQuery: (wanted, onResult, onError = console.warn) =>
    onSnapshot(
      buildQuery(wanted),
      (snapshot) =>
        onResult({
          documents: snapshot.docs.map(decode),
          changes: snapshot
            .docChanges()
            .map((change) => ({ type: change.type, document: decode(change.doc) })),
        }),
      onError,
    ),
};

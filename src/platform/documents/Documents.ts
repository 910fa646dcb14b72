/** Times are `Date`s, in what is written and in what is read. A field that is `undefined` is not written. */
export type DocumentData = Record<string, unknown>;

export interface StoredDocument {
  id: string;
  data: DocumentData;
}

export type Condition = readonly [
  field: string,
  operator: '==' | '!=' | 'array-contains' | 'in',
  value: unknown,
];

export interface DocumentQuery {
  collection: string;
  where?: readonly Condition[];
  /** Documents that lack the field are left out. */
  orderBy?: { field: string; direction: 'asc' | 'desc' };
  /** A document as an earlier run of the query gave it, not a copy. */
  startAfter?: StoredDocument;
  limit?: number;
}

export interface DocumentChange {
  type: 'added' | 'modified' | 'removed';
  document: StoredDocument;
}

export interface QueryResult {
  documents: StoredDocument[];
  /** Since the last result; in the first one every document is "added". */
  changes: DocumentChange[];
}

/** One of several writes that belong together. The later ones see what the earlier ones did. */
export type DocumentWrite = { set: string; data: DocumentData } | { update: string; data: DocumentData };

/** Settles once the server has it, or refuses it, however late. */
export interface Kept {
  arrival: Promise<void>;
}

type OnError = (error: Error) => void;

/**
 * Paths alternate collection and id: "rooms/7", "users/1/conversations". Build them with `documentPath`.
 *
 * A write without a line is kept on the phone, also over a restart, and sent later. It counts as done, and live queries
 * show it at once.
 */
export interface Documents {
  get: (path: string) => Promise<StoredDocument | null>;
  /** Asks the server, and rejects without a line. */
  query: (query: DocumentQuery) => Promise<StoredDocument[]>;
  /** All of them, or none. Rejects when an updated document is missing. */
  commit: (writes: readonly DocumentWrite[]) => Promise<Kept>;
  set: (path: string, data: DocumentData, options?: { merge?: boolean }) => Promise<void>;
  /** Replaces the named top-level fields, and rejects when the document is missing. */
  update: (path: string, fields: DocumentData) => Promise<void>;
  /** Answers the new document's id. */
  add: (collection: string, data: DocumentData) => Promise<string>;
  delete: (path: string) => Promise<void>;
  /** An unused id, for a document that must know its own or is written in two places. */
  newId: () => string;
  watch: (
    path: string,
    onDocument: (document: StoredDocument | null) => void,
    onError?: OnError,
  ) => () => void;
  watchQuery: (
    query: DocumentQuery,
    onResult: (result: QueryResult) => void,
    onError?: OnError,
  ) => () => void;
}

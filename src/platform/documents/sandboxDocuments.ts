/*
 * Implements the document store over the sandbox's HTTP interface and live queries. Writes go into
 * the queue of phoneWrites together with steps that describe their effect; reads take the server's
 * answer and lay the steps still waiting over it. Documents stay in wire form, with times as $time
 * records, through merging, querying and comparing, and are decoded only when handed to the
 * caller.
 */
import { isEqual } from 'es-toolkit';

import { parseJson, readList, readNumber, readRecord, readText } from '@/lib/read';
import { randomUuid } from '@/platform/random';

import type { WriteStep } from './applyWrite';
import { convertValue, convertValues } from './convertValues';
import type { DocumentChange, DocumentData, DocumentQuery, Documents, StoredDocument } from './Documents';
import { ListChange } from './ListChange';
import { http, isRefused, withWrites, write, writesArrive, writesChange } from './phoneWrites';
import { runQuery } from './runQuery';
import { untilRefused } from './untilRefused';
import { watchSandbox } from './watchSandbox';

const urlOf = (path: string) => path.split('/').map(encodeURIComponent).join('/');

/**
 * A Date becomes { $time: milliseconds }, and a list change of kind add with the item x becomes {
 * $add: ['x'] }. Its items are converted too, since they may hold dates. For anything else
 * undefined makes convertValue look inside.
 */
function toWire(value: unknown): unknown {
  if (value instanceof Date) return { $time: value.getTime() };
  return value instanceof ListChange ? { [`$${value.kind}`]: convertValue(value.items, toWire) } : undefined;
}

/**
 * Undefined for whatever has no numeric $time, so that convertValue goes on into nested values.
 */
function fromWire(value: unknown): Date | undefined {
  const time = readNumber(readRecord(value).$time);
  return time === undefined ? undefined : new Date(time);
}

const encode = (data: object) => convertValues(data, toWire);

/**
 * Needs a text id that is not empty; otherwise the entry counts as no document.
 */
function readStored(value: unknown): StoredDocument | undefined {
  const { id, data } = readRecord(value);
  const documentId = readText(id);
  return documentId ? { id: documentId, data: readRecord(data) } : undefined;
}

const decode = ({ id, data }: StoredDocument): StoredDocument => ({
  id,
  data: convertValues(data, fromWire),
});

/**
 * Splits at the last slash, so a nested collection stays whole: a/1/b/2 gives the collection a/1/b
 * and the id 2.
 */
const splitPath = (path: string) => {
  const end = path.lastIndexOf('/');
  return { collection: path.slice(0, end), id: path.slice(end + 1) };
};

/** What the phone has been told, by path, for when it has no line. */
const copies = new Map<string, StoredDocument>();

function keepCopies(collection: string, documents: readonly StoredDocument[]) {
  for (const document of documents) copies.set(`${collection}/${document.id}`, document);
  return documents;
}

/** What the server has, with what it has not got yet written over it. */
function watchView(
  target: object,
  collection: string,
  select: (documents: StoredDocument[]) => StoredDocument[],
  onDocuments: (documents: StoredDocument[]) => void,
  onError?: (error: Error) => void,
) {
  // The server's last answer, undefined until the first one arrives; shown is what the caller was
  // last told. Both are in wire form.
  let known: readonly StoredDocument[] | undefined;
  let shown: StoredDocument[] | undefined;

  // Runs after each answer and each change of the queue. Before the first answer there is nothing
  // to tell, and an unchanged selection is not told twice.
  function tell() {
    const documents = known && select(withWrites(collection, known));
    if (!documents || isEqual(documents, shown)) return;
    shown = documents;
    onDocuments(documents.map(decode));
  }

  let stopWatch: (() => void) | undefined;
  function listen() {
    // The new watch starts before the old one stops. Otherwise the count of watches could fall to
    // zero, which closes the shared line.
    const stopBefore = stopWatch;
    stopWatch = watchSandbox({
      target,
      onResult(json) {
        known = keepCopies(collection, readList(parseJson(json), readStored));
        tell();
      },
      onError,
    });
    stopBefore?.();
  }

  // Runs just before the queue forgets these steps. Without taking them into known, the view would
  // fall back to the old values until the server's next result.
  function takeArrived(steps: readonly WriteStep[]) {
    const after = known && withWrites(collection, known, steps);
    // Also true before the first answer, when both are undefined, and for steps that change
    // nothing in this collection.
    if (isEqual(after, known)) return;
    known = after;
    // Others may have written over it since, which the server has told already.
    listen();
  }

  listen();
  // The last entry looks stopWatch up when called, because listen replaces it.
  const stops = [writesArrive.subscribe(takeArrived), writesChange.subscribe(tell), () => stopWatch?.()];
  return () => stops.forEach((stop) => stop());
}

const stepOf = (path: string, data: DocumentData, into?: WriteStep['into']): WriteStep => ({
  path,
  data: encode(data),
  into,
});

/**
 * With a and b before, and a changed a and a new c after, it gives b removed, a modified and c
 * added.
 */
function changesBetween(before: StoredDocument[], after: StoredDocument[]): DocumentChange[] {
  const removed = before.filter(({ id }) => !after.some((document) => document.id === id));
  return [
    ...removed.map((document): DocumentChange => ({ type: 'removed', document })),
    ...after.flatMap((document): DocumentChange[] => {
      const old = before.find(({ id }) => id === document.id);
      return isEqual(old, document) ? [] : [{ type: old ? 'modified' : 'added', document }];
    }),
  ];
}

/** As the hosted database with its library: what is written stays on the phone until the server has it or refuses. */
export const sandboxDocuments: Documents = {
  async get(path) {
    const { collection, id } = splitPath(path);
    // A failed request falls back to the copy last received, and keeps the error for the decision
    // below.
    const answer = await http.get(urlOf(path)).catch((error: unknown) => ({ data: copies.get(path), error }));
    const found = readStored(answer.data);
    // Waiting steps can bring in other documents of the collection, hence the filter by id.
    const [document] = withWrites(collection, found ? keepCopies(collection, [found]) : []).filter(
      (one) => one.id === id,
    );
    // A refusal is thrown even if there is a copy. Any other failure is thrown only if neither a
    // copy nor a waiting write yields the document.
    if ('error' in answer && (isRefused(answer.error) || !document)) throw answer.error;
    return document ? decode(document) : null;
  },
  async query(query) {
    const { data } = await http.post(urlOf(query.collection), encode(query));
    const found = keepCopies(query.collection, readList(data, readStored));
    // The query runs again here, because waiting writes can add documents, remove them or change
    // their order.
    return runQuery(withWrites(query.collection, found), encode(query) as unknown as DocumentQuery).map(
      decode,
    );
  },
  async commit(writes) {
    const steps = writes.map((one) =>
      'set' in one ? stepOf(one.set, one.data) : stepOf(one.update, one.data, 'named'),
    );
    const body = { writes: writes.map((one) => ({ ...one, data: encode(one.data) })) };
    const arrival = write({ method: 'POST', url: 'batch/commit', data: body }, steps);
    await untilRefused(arrival);
    // Wrapped in an object, because an async function that returned the promise itself would wait
    // for it to settle.
    return { arrival };
  },
  set: (path, data, { merge = false } = {}) =>
    untilRefused(
      write({ method: 'PUT', url: urlOf(path), data: encode(data), params: { merge } }, [
        stepOf(path, data, merge ? 'nested' : undefined),
      ]),
    ),
  update: (path, fields) =>
    untilRefused(
      write({ method: 'PATCH', url: urlOf(path), data: encode(fields) }, [stepOf(path, fields, 'named')]),
    ),
  async add(collection, data) {
    const id = sandboxDocuments.newId();
    await sandboxDocuments.set(`${collection}/${id}`, data);
    return id;
  },
  // A step without data stands for deletion, so the document disappears from views at once.
  delete: (path) => untilRefused(write({ method: 'DELETE', url: urlOf(path) }, [{ path }])),
  newId: () => randomUuid(),
  watch(path, onDocument, onError) {
    const { collection, id } = splitPath(path);
    const select = (documents: StoredDocument[]) => documents.filter((one) => one.id === id);
    return watchView({ path }, collection, select, ([document]) => onDocument(document ?? null), onError);
  },
  watchQuery(query, onResult, onError) {
    // Empty at first, so the first result reports each document as added.
    let previous: StoredDocument[] = [];
    const wanted = encode(query) as unknown as DocumentQuery;
    return watchView(
      wanted,
      query.collection,
      (documents) => runQuery(documents, wanted),
      (documents) => {
        const changes = changesBetween(previous, documents);
        previous = documents;
        onResult({ documents, changes });
      },
      onError,
    );
  },
};

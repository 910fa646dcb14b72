import axios from 'axios';
import { isEqual } from 'es-toolkit';

import { sandboxOrigin } from '@/env';
import { parseJson, readList, readNumber, readRecord, readText } from '@/lib/read';
import { randomUuid } from '@/platform/random';

import { convertValue, convertValues } from './convertValues';
import type { DocumentChange, Documents, StoredDocument } from './Documents';
import { ListChange } from './ListChange';
import { watchSandbox } from './watchSandbox';

const http = axios.create({ baseURL: `${sandboxOrigin}/ext/documents/` });

const urlOf = (path: string) => path.split('/').map(encodeURIComponent).join('/');

function toWire(value: unknown): unknown {
  if (value instanceof Date) return { $time: value.getTime() };
  return value instanceof ListChange ? { [`$${value.kind}`]: convertValue(value.items, toWire) } : undefined;
}

function fromWire(value: unknown): Date | undefined {
  const time = readNumber(readRecord(value).$time);
  return time === undefined ? undefined : new Date(time);
}

const encode = (data: object) => convertValues(data, toWire);

function decode(value: unknown): StoredDocument | null {
  const { id, data } = readRecord(value);
  const documentId = readText(id);
  return documentId ? { id: documentId, data: convertValues(readRecord(data), fromWire) } : null;
}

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

export const sandboxDocuments: Documents = {
  get: async (path) => decode((await http.get(urlOf(path))).data),
  query: async (query) => readList((await http.post(urlOf(query.collection), encode(query))).data, decode),
  async commit(writes) {
    await http.post('batch/commit', {
      writes: writes.map((write) => ({ ...write, data: encode(write.data) })),
    });
  },
  async set(path, data, options) {
    await http.put(urlOf(path), encode(data), { params: options });
  },
  async update(path, fields) {
    await http.patch(urlOf(path), encode(fields));
  },
  async add(collection, data) {
    const id = sandboxDocuments.newId();
    await sandboxDocuments.set(`${collection}/${id}`, data);
    return id;
  },
  async delete(path) {
    await http.delete(urlOf(path));
  },
  newId: () => randomUuid(),
  watch: (path, onDocument, onError) =>
    watchSandbox({
      target: { path },
      onResult: (json) => onDocument(readList(parseJson(json), decode)[0] ?? null),
      onError,
    }),
  watchQuery(query, onResult, onError) {
    let previous: StoredDocument[] = [];
    return watchSandbox({
      target: encode(query),
      onResult(json) {
        const documents = readList(parseJson(json), decode);
        const changes = changesBetween(previous, documents);
        previous = documents;
        onResult({ documents, changes });
      },
      onError,
    });
  },
};

import { EventEmitter } from 'node:events';

import type { DocumentData, DocumentQuery, StoredDocument } from '@/platform/documents/Documents';

import { isRecord } from '../kit/fields.ts';
import { found, refuse } from '../kit/refuse.ts';
import { createState } from '../kit/state.ts';
import { holds, runQuery } from './runQuery.ts';

const seeds: (() => Record<string, DocumentData>)[] = [];

/** By path. A time is kept as it travels, `{ $time: milliseconds }`. */
const documents = createState(() => new Map(seeds.flatMap((seed) => Object.entries(seed()))));

export const writes = new EventEmitter<{ write: [] }>().setMaxListeners(0);

/** Adds documents, by path, to the seeded world. Call it at the top of a topic's file. */
export function seedDocuments(seed: () => Record<string, DocumentData>): void {
  seeds.push(seed);
}

export const timestamp = (time: string | number = Date.now()) => ({ $time: new Date(time).getTime() });

const idOf = (path: string) => path.slice(path.lastIndexOf('/') + 1);

export function getDocument(path: string): StoredDocument | null {
  const data = documents().get(path);
  return data ? { id: idOf(path), data } : null;
}

export function queryDocuments(query: DocumentQuery): StoredDocument[] {
  const inCollection = [...documents()].filter(([path]) => path === `${query.collection}/${idOf(path)}`);
  return runQuery(
    inCollection.map(([path, data]) => ({ id: idOf(path), data })),
    query,
  );
}

/** Lays `value` over `old`, carrying out the list changes in it. */
function resolve(old: unknown, value: unknown, merge: boolean): unknown {
  if (!isRecord(value) || '$time' in value) return value;
  const list: unknown[] = Array.isArray(old) ? old : [];
  if (Array.isArray(value.$add))
    return value.$add.reduce(
      (items: unknown[], item) => (holds(items, item) ? items : [...items, item]),
      list,
    );
  if (Array.isArray(value.$remove)) return list.filter((item) => !holds(value.$remove, item));
  return resolveFields(merge && isRecord(old) ? old : {}, value, merge);
}

function resolveFields(old: DocumentData, fields: DocumentData, merge: boolean): DocumentData {
  return {
    ...old,
    ...Object.fromEntries(
      Object.entries(fields).map(([key, value]) => [key, resolve(old[key], value, merge)]),
    ),
  };
}

function write(path: string, data: DocumentData): void {
  documents().set(path, data);
  writes.emit('write');
}

export function setDocument(path: string, data: DocumentData, { merge = false } = {}): void {
  write(path, resolveFields((merge && documents().get(path)) || {}, data, merge));
}

/** Replaces the named fields whole, and refuses when the document is missing. */
export function updateDocument(path: string, fields: DocumentData): void {
  write(path, resolveFields(found(documents().get(path), 'not-found'), fields, false));
}

/** All of them, or none. */
export function commitDocuments(batch: readonly DocumentData[]): void {
  const made = new Set(batch.map(({ set }) => set));
  for (const { update } of batch)
    if (typeof update === 'string' && !made.has(update)) found(documents().get(update), 'not-found');
  for (const { set, update, data } of batch) {
    if (!isRecord(data)) refuse(400, 'invalid-argument');
    if (typeof set === 'string') setDocument(set, data);
    else updateDocument(String(update), data);
  }
}

export function deleteDocument(path: string): void {
  documents().delete(path);
  writes.emit('write');
}

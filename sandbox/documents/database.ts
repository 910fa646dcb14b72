/*
 * Holds the sandbox's documents in one map from path to data. Topics add seeds while they load,
 * and the state builds the map from them. Each change ends in a `write` event, on which the live
 * queries look again.
 */
import { EventEmitter } from 'node:events';

import type { DocumentData, DocumentQuery, StoredDocument } from '@/platform/documents/Documents';

import { applyWrite, type WriteStep } from '../../src/platform/documents/applyWrite.ts';
import { runQuery } from '../../src/platform/documents/runQuery.ts';
import { isRecord } from '../kit/fields.ts';
import { found, refuse } from '../kit/refuse.ts';
import { createState } from '../kit/state.ts';

/**
 * Kept as functions, so that a reset can run them again.
 */
const seeds: (() => Record<string, DocumentData>)[] = [];

/** By path. A time is kept as it travels, `{ $time: milliseconds }`. */
const documents = createState(() => new Map(seeds.flatMap((seed) => Object.entries(seed()))));

/**
 * Each connected socket adds a listener, and Node would warn above ten without this.
 */
export const writes = new EventEmitter<{ write: [] }>().setMaxListeners(0);

/** Adds documents, by path, to the seeded world. Call it at the top of a topic's file. */
export function seedDocuments(seed: () => Record<string, DocumentData>): void {
  seeds.push(seed);
}

/**
 * For example, '1970-01-01T00:00:01Z' gives `{ $time: 1000 }`.
 */
export const timestamp = (time: string | number = Date.now()) => ({ $time: new Date(time).getTime() });

const idOf = (path: string) => path.slice(path.lastIndexOf('/') + 1);

export function getDocument(path: string): StoredDocument | null {
  const data = documents().get(path);
  return data ? { id: idOf(path), data } : null;
}

export function queryDocuments(query: DocumentQuery): StoredDocument[] {
  // Takes direct children only: "chats" matches "chats/1" but not "chats/1/messages/2", whose id
  // would make it "chats/2".
  const inCollection = [...documents()].filter(([path]) => path === `${query.collection}/${idOf(path)}`);
  return runQuery(
    inCollection.map(([path, data]) => ({ id: idOf(path), data })),
    query,
  );
}

function write(step: WriteStep): void {
  // `found` refuses before `set` runs, so a failed update stores nothing and emits nothing.
  documents().set(step.path, found(applyWrite(documents().get(step.path), step), 'not-found'));
  writes.emit('write');
}

export function setDocument(path: string, data: DocumentData, { merge = false } = {}): void {
  write({ path, data, into: merge ? 'nested' : undefined });
}

/** Replaces the named fields whole, and refuses when the document is missing. */
export function updateDocument(path: string, fields: DocumentData): void {
  write({ path, data: fields, into: 'named' });
}

/** All of them, or none. */
export function commitDocuments(batch: readonly DocumentData[]): void {
  const made = new Set(batch.map(({ set }) => set));
  // Looks up the targets of updates before the first write, as a missing one met halfway would
  // leave earlier writes in place. A path that the batch itself sets need not exist yet.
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

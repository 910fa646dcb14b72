import axios, { type AxiosRequestConfig } from 'axios';
import { delay } from 'es-toolkit';

import { sandboxOrigin } from '@/env';
import { createEmitter } from '@/lib/createEmitter';
import { parseJson } from '@/lib/read';
import { storage } from '@/platform/storage';

import { applyWrite, type WriteStep } from './applyWrite';
import type { StoredDocument } from './Documents';

/** With the mark of what belongs to the pretended phone. */
const KEY = 'device:documentWrites';
const RETRY_MS = 1000;

interface Write {
  request: AxiosRequestConfig;
  steps: WriteStep[];
  settle?: { resolve: () => void; reject: (error: unknown) => void };
}

export const http = axios.create({ baseURL: `${sandboxOrigin}/ext/documents/` });

/** Only what the server itself refuses is given up. */
export const isRefused = (error: unknown) =>
  axios.isAxiosError(error) && (error.response?.status ?? 500) < 500;

/** The oldest first, each member's alike. The hosted database's library keeps them over a restart too. */
const waiting: Write[] = [];
const loaded = storage.getItem(KEY).then((stored) => {
  waiting.push(...((parseJson(stored ?? '[]') as Write[] | undefined) ?? []));
  void sendAll();
});

/** Tells what the server has by now, before the phone forgets it. */
export const writesArrive = createEmitter<readonly WriteStep[]>();
export const writesChange = createEmitter();

function note(change: () => unknown) {
  change();
  void storage.setItem(KEY, JSON.stringify(waiting.map(({ request, steps }) => ({ request, steps }))));
  writesChange.emit();
}

let isSending = false;

async function sendAll() {
  if (isSending) return;
  isSending = true;
  for (let next = waiting[0]; next; next = waiting[0]) {
    const { request, steps, settle } = next;
    const refusal = await http.request(request).then(
      () => undefined,
      (error: unknown) => error,
    );
    if (refusal && !isRefused(refusal)) {
      await delay(RETRY_MS);
      continue;
    }
    if (!refusal) writesArrive.emit(steps);
    note(() => waiting.shift());
    if (refusal) settle?.reject(refusal);
    else settle?.resolve();
  }
  isSending = false;
}

/** Settles only once the server has answered, however long that takes. */
export async function write(request: AxiosRequestConfig, steps: WriteStep[]): Promise<void> {
  await loaded;
  return new Promise((resolve, reject) => {
    note(() => waiting.push({ request, steps, settle: { resolve, reject } }));
    void sendAll();
  });
}

/** These documents of a collection after the steps, by default after what the server does not have yet. */
export function withWrites(
  collection: string,
  documents: readonly StoredDocument[],
  steps: readonly WriteStep[] = waiting.flatMap((one) => one.steps),
): StoredDocument[] {
  const byId = new Map(documents.map(({ id, data }) => [id, data]));
  for (const step of steps) {
    const id = step.path.slice(collection.length + 1);
    if (step.path !== `${collection}/${id}` || id.includes('/')) continue;
    const data = applyWrite(byId.get(id), step);
    if (data) byId.set(id, data);
    else byId.delete(id);
  }
  return Array.from(byId, ([id, data]) => ({ id, data }));
}

import type { Page } from '@playwright/test';
import { noop, remove } from 'es-toolkit';

import { BACK_END } from './backEndFaults.ts';

/** Shorter texts turn up in unrelated places by chance. */
const MIN_TELLING_LENGTH = 15;

function textsIn(value: unknown): string[] {
  if (typeof value === 'string') return value.length >= MIN_TELLING_LENGTH ? [value] : [];
  return typeof value === 'object' && value !== null ? Object.values(value).flatMap(textsIn) : [];
}

/** Stands between the app and the back end: notes what each answer told, and can hold answers back. */
export async function tapAnswers(page: Page) {
  const held: { method: string; deliver: () => Promise<void> }[] = [];
  const tap = {
    told: new Set<string>(),
    /** The answers to these methods wait for `release`. */
    heldMethods: new Array<string>(),
    /** Delivers the answers that wait, or those to one method. */
    async release(only?: string) {
      const due = remove(held, ({ method }) => only === undefined || method === only);
      await Promise.all(due.map(({ deliver }) => deliver()));
    },
  };

  await page.context().route(BACK_END, async (route) => {
    const { told } = tap;
    // A price is a question too, without which nothing can be sent.
    const method = route.request().url().endsWith('/quote') ? 'GET' : route.request().method();
    try {
      const response = await route.fetch();
      if (response.ok()) for (const text of textsIn(await response.json().catch(() => null))) told.add(text);
      const deliver = () => route.fulfill({ response }).catch(noop);
      if (tap.heldMethods.includes(method)) held.push({ method, deliver });
      else await deliver();
    } catch {
      // The screen that asked has gone, and took its request with it.
    }
  });
  return tap;
}

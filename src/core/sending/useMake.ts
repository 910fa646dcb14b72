import { compact, intersection } from 'es-toolkit';
import { useState } from 'react';

import type { What } from '@/lib/underWay';
import { useTyped } from '@/lib/useTyped';
import { randomUuid } from '@/platform/random';

import type { Make } from './createMaker';

interface Maker<Item, Body, Made> {
  begin: (formId?: string) => Make<Item, Body, Made>;
}

/** The last try, and the visit to the form that it was made on. */
interface Tried {
  visit: string;
  words: readonly string[];
}

/**
 * The `make` of a form whose text is kept by `useTyped`, under the same `what`. A member who finds their text again after
 * a lost answer goes on with the same thing; who starts anew makes another. So does who types the next thing over what
 * they found: where fewer than `least` of `wordsOf` are left of it, what was made of that stays as it is. Two things that
 * often have a word in common, such as two degrees of one school, take 2.
 */
export function useMake<Item, Body, Made>(
  maker: Maker<Item, Body, Made>,
  what: What,
  wordsOf: (body: Body) => readonly (string | undefined)[] = () => [],
  least = 1,
): Make<Item, Body, Made> {
  const [formId, keepFormId] = useTyped(what, randomUuid, 'form id');
  const [tried, keepTried] = useTyped<Tried | undefined>(what, undefined, 'tried');
  const [visit] = useState(randomUuid);

  return (body, known) => {
    const words = compact(wordsOf(body).map((word) => word?.trim()));
    const isOther =
      tried !== undefined &&
      tried.visit !== visit &&
      intersection(tried.words, words).length < Math.min(least, tried.words.length);
    const id = isOther ? randomUuid() : formId;
    keepFormId(id);
    keepTried({ visit, words });
    return maker.begin(id)(body, known);
  };
}

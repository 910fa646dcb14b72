import type { What } from '@/lib/underWay';
import { useTyped } from '@/lib/useTyped';
import { randomUuid } from '@/platform/random';

import type { Make } from './createMaker';

interface Maker<Item, Body, Made> {
  begin: (formId?: string) => Make<Item, Body, Made>;
}

/**
 * The `make` of a form whose text is kept by `useTyped`, under the same `what`. A member who finds their text again after
 * a lost answer goes on with the same thing; who starts anew makes another.
 */
export function useMake<Item, Body, Made>(
  maker: Maker<Item, Body, Made>,
  what: What,
): Make<Item, Body, Made> {
  const [formId, keepFormId] = useTyped(what, randomUuid, 'form id');

  return (body, known) => {
    keepFormId(formId);
    return maker.begin(formId)(body, known);
  };
}

import { useEffect, useEffectEvent, useRef } from 'react';

import { type Id, sameId } from '@/lib/sameId';

/** Opens the item that a route parameter names, once, as soon as the list holds it. */
export function useOpenOnce<Item extends { id: string }>(
  id: Id | undefined,
  items: readonly Item[],
  open: (item: Item) => void,
) {
  const openedId = useRef<string>(undefined);
  const onFound = useEffectEvent(open);
  const named = items.find((item) => sameId(id, item.id));

  useEffect(() => {
    if (!named || named.id === openedId.current) return;
    openedId.current = named.id;
    onFound(named);
  }, [named]);
}

import { useState } from 'react';

import { createQueue } from '@/lib/createQueue';

/** Acts on the rows of a list: on each row one after the other, so that none is lost. */
export function useActsInTurn() {
  const [queues] = useState(() => new Map<string, ReturnType<typeof createQueue>>());
  const [underWay, setUnderWay] = useState<readonly string[]>([]);

  return {
    isBusy: (id: string) => underWay.includes(id),
    act(id: string, work: () => Promise<unknown>) {
      const inTurn = queues.get(id) ?? createQueue();
      queues.set(id, inTurn);
      setUnderWay((ids) => [...ids, id]);
      const end = () => setUnderWay((ids) => ids.toSpliced(ids.indexOf(id), 1));
      inTurn(work).then(end, end);
    },
  };
}

import { CorvIn } from '@/jobs/client/CorvIn';
import type { CorvInRequest } from '@/jobs/client/CorvInPerson';
import { createRecordChanges } from '@/lib/createRecordChanges';
import { usePagedList } from '@/lib/usePagedList';
import { useRowSubmit } from '@/lib/useRowSubmit';

interface Answer {
  id: string;
  accepts: boolean;
}

const requestChanges = createRecordChanges<CorvInRequest>();

/** The member's connections, and the requests that wait for an answer. */
export function useNetwork() {
  const connections = usePagedList(['corvin-connections'], (page) => CorvIn.connections(page));
  const requests = usePagedList(
    ['corvin-requests'],
    async () => ({ items: await CorvIn.connectionRequests(), hasMore: false }),
    requestChanges,
  );
  const reload = () => Promise.all([connections.reload(), requests.reload()]);

  const answer = useRowSubmit('connection', async ({ id, accepts }: Answer) => {
    try {
      await (accepts ? CorvIn.acceptConnection(id) : CorvIn.declineConnection(id));
    } catch {
      // The request may be gone, or have been answered although no answer came back.
      await reload();
      return;
    }
    requestChanges.note(id, { isGone: true });
    if (accepts) await reload();
  });

  return {
    connections,
    requests,
    /** For a member who comes back, and finds their place in the list again. */
    catchUp: () => Promise.all([connections.catchUp(), requests.catchUp()]),
    accept: (id: string) => answer.submit({ id, accepts: true }),
    decline: (id: string) => answer.submit({ id, accepts: false }),
    isAnswering: answer.isBusy,
  };
}

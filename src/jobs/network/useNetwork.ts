import { CorvIn } from '@/jobs/client/CorvIn';
import type { CorvInConnection } from '@/jobs/client/CorvInPerson';
import { createRecordChanges } from '@/lib/createRecordChanges';
import { usePagedList } from '@/lib/usePagedList';
import { useRowSubmit } from '@/lib/useRowSubmit';

interface Answer {
  id: string;
  accepts: boolean;
}

const onePage = (load: () => Promise<CorvInConnection[]>) => async () => ({
  items: await load(),
  hasMore: false,
});

const requestChanges = createRecordChanges<CorvInConnection>();

/** The member's connections, as far as the first page goes, and the requests that wait for an answer. */
export function useNetwork() {
  const connections = usePagedList(
    ['corvin-connections'],
    onePage(() => CorvIn.connections()),
  );
  const requests = usePagedList(
    ['corvin-requests'],
    onePage(() => CorvIn.connectionRequests()),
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
    reload,
    accept: (id: string) => answer.submit({ id, accepts: true }),
    decline: (id: string) => answer.submit({ id, accepts: false }),
    isAnswering: answer.isBusy,
  };
}

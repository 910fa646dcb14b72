import { CorvIn } from '@/jobs/client/CorvIn';
import type { CorvInConnection } from '@/jobs/client/CorvInPerson';
import { usePagedList } from '@/lib/usePagedList';
import { useRowSubmit } from '@/lib/useRowSubmit';

const onePage = (load: () => Promise<CorvInConnection[]>) => async () => ({
  items: await load(),
  hasMore: false,
});

/** The member's connections, as far as the first page goes, and the requests that wait for an answer. */
export function useNetwork() {
  const connections = usePagedList(
    ['corvin-connections'],
    onePage(() => CorvIn.connections()),
  );
  const requests = usePagedList(
    ['corvin-requests'],
    onePage(() => CorvIn.connectionRequests()),
  );
  const reload = () => Promise.all([connections.reload(), requests.reload()]);

  const answer = useRowSubmit(async ({ id, accepts }: { id: string; accepts: boolean }) => {
    try {
      await (accepts ? CorvIn.acceptConnection(id) : CorvIn.declineConnection(id));
    } catch {
      // The request may be gone, or have been answered although no answer came back.
      await reload();
      return;
    }
    requests.remove(id);
    if (accepts) await reload();
  });

  return {
    connections,
    requests,
    reload,
    accept: (id: string) => answer({ id, accepts: true }),
    decline: (id: string) => answer({ id, accepts: false }),
  };
}

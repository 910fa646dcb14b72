import { jobChanges } from '@/jobs/board/jobChanges';
import { CorvIn } from '@/jobs/client/CorvIn';
import { useOnReturn } from '@/lib/useOnReturn';
import { usePagedList } from '@/lib/usePagedList';
import { useIsWatched } from '@/navigation/useIsWatched';

/** The posts of the member's own, in every status. The server sends them all at once. */
export function useMyJobs() {
  const jobs = usePagedList(['my-jobs'], async () => ({ items: await CorvIn.jobs.mine(), hasMore: false }), {
    ...jobChanges,
    takes: ({ canManage }) => canManage,
  });
  useOnReturn(useIsWatched(), jobs.reload);
  return jobs;
}

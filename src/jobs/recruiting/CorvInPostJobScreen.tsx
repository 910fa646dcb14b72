import { CorvIn } from '@/jobs/client/CorvIn';
import { useJobStrings } from '@/jobs/kit/useJobStrings';
import { useLoad } from '@/lib/useLoad';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Loaded } from '@/ui/states/Loaded';

import { JobFields } from './JobFields';
import { MyJobs } from './MyJobs';

/** Writes a new post, changes one, or lists the member's own, whichever its parameters say. */
export function CorvInPostJobScreen() {
  const { jobId, mine } = useRouteParams(screens.corvinPostJob);
  if (mine) return <MyJobs />;
  return jobId ? <OldJob jobId={jobId} /> : <JobFields />;
}

/** Nothing can be saved over a post that has not been read. */
function OldJob({ jobId }: { jobId: string }) {
  const strings = useJobStrings();
  const job = useLoad(['edited-job', jobId], () => CorvIn.jobs.get(jobId));
  if (job.data) return <JobFields job={job.data} />;
  return (
    <BrandScreen title={strings.editTitle}>
      <Loaded source={job}>{() => null}</Loaded>
    </BrandScreen>
  );
}

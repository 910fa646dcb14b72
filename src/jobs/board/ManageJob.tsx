/*
 * Gives a post's managers the way to its applicants, the switch between open and closed, and
 * sponsoring. The status picks the switch's text and target, and decides together with `sponsored`
 * what stands at the foot. Changes go through the page object, so the card itself keeps no copy of
 * the status.
 */
import type { CorvInJob } from '@/jobs/client/CorvInJob';
import { ActionButton } from '@/jobs/kit/ActionButton';
import { useIsOver } from '@/jobs/kit/useIsOver';
import { useJobStrings } from '@/jobs/kit/useJobStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { Card } from '@/ui/Card';
import { Tag } from '@/ui/marks/Tag';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { SponsorJob } from './SponsorJob';
import type { JobPage } from './useJobPage';

interface Props {
  job: CorvInJob;
  page: JobPage;
}

/** What only the post's managers see. */
export function ManageJob({ job, page: { setStatus, sending } }: Props) {
  const strings = useJobStrings();
  const isOpen = job.status === 'open';
  // Separate from the status: the deadline may have passed while the post still says "open".
  const isOver = useIsOver(job.deadline);

  // The switch sends the opposite of the present status: "open" sends "closed", and anything else
  // sends "open". The note on the deadline needs both a passed deadline and a post that is not
  // open, so it stands under the reopen button. A sponsored post keeps its tag even when closed,
  // while an unsponsored closed one shows nothing there.
  return (
    <Card style={styles.card}>
      <ActionButton
        icon="users"
        variant="secondary"
        label={`${strings.applicants} (${job.applicantCount})`}
        onPress={() => navigate(screens.corvinJobApplicants, { jobId: job.id })}
      />
      <ActionButton
        variant="neutral"
        label={isOpen ? strings.closeJob : strings.reopenJob}
        loading={sending.busy}
        onPress={() => setStatus(isOpen ? 'closed' : 'open')}
      />
      {isOver && !isOpen && <Typography color="mute">{strings.deadlinePassed}</Typography>}
      {job.sponsored ? (
        <Tag icon={{ type: 'Ionicons', name: 'star' }} tone="accent" label={strings.sponsored} />
      ) : (
        // In the feed, members could not apply for a closed one.
        isOpen && <SponsorJob jobId={job.id} />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: 12 } });

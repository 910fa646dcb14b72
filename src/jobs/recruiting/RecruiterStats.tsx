/*
 * Sums up the posts it is given in three figures: how many are open, how many applicants they have
 * together, and how many applications are new.
 */
import { sumBy } from 'es-toolkit';

import type { CorvInJob } from '@/jobs/client/CorvInJob';
import { useJobStrings } from '@/jobs/kit/useJobStrings';
import { FigureTile } from '@/ui/FigureTile';
import { StyleSheet, View } from '@/ui/primitives';

interface Props {
  jobs: CorvInJob[];
  /** Unknown until the server has counted. */
  newApplications: number | undefined;
}

export function RecruiterStats({ jobs, newApplications }: Props) {
  // `??` keeps a count of 0 as 0 and puts a dash for one that is unknown. Neither of the two is
  // highlighted.
  const strings = useJobStrings();
  return (
    <View style={styles.line}>
      <FigureTile
        value={jobs.filter(({ status }) => status === 'open').length}
        label={strings.recActiveJobs}
      />
      <FigureTile value={sumBy(jobs, ({ applicantCount }) => applicantCount)} label={strings.recApplicants} />
      <FigureTile
        value={newApplications ?? '–'}
        label={strings.recNew}
        highlight={Boolean(newApplications)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 10, marginBottom: 14 },
});

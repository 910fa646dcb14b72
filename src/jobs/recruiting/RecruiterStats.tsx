import { sumBy } from 'es-toolkit';

import type { CorvInJob } from '@/jobs/client/CorvInJob';
import { useJobStrings } from '@/jobs/kit/useJobStrings';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

interface Props {
  jobs: CorvInJob[];
  /** Unknown until the server has counted. */
  newApplications: number | undefined;
}

export function RecruiterStats({ jobs, newApplications }: Props) {
  const strings = useJobStrings();
  return (
    <View style={styles.line}>
      <Stat n={jobs.filter(({ status }) => status === 'open').length} label={strings.recActiveJobs} />
      <Stat n={sumBy(jobs, ({ applicantCount }) => applicantCount)} label={strings.recApplicants} />
      <Stat n={newApplications} label={strings.recNew} highlight={Boolean(newApplications)} />
    </View>
  );
}

interface StatProps {
  n: number | undefined;
  label: string;
  highlight?: boolean;
}

function Stat({ n, label, highlight }: StatProps) {
  return (
    <View accessible aria-label={`${label}: ${n ?? '–'}`} style={[styles.stat, highlight && styles.highlit]}>
      <Typography variant="title" color={highlight ? 'info' : 'ink'}>
        {n ?? '–'}
      </Typography>
      <Typography variant="caption" center numberOfLines={2}>
        {label}
      </Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 10, marginBottom: 14 },
  stat: {
    flex: 1,
    alignItems: 'center',
    paddingVertical: 12,
    paddingHorizontal: 6,
    borderWidth: 1,
    borderColor: P.line,
    borderRadius: 14,
    backgroundColor: P.surface,
  },
  highlit: { borderColor: P.info, backgroundColor: P.infoSoft },
});

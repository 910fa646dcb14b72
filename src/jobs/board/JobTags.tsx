import type { CorvInJob } from '@/jobs/client/CorvInJob';
import { jobEnumLabel, useJobStrings } from '@/jobs/kit/useJobStrings';
import { Tag } from '@/ui/marks/Tag';
import { StyleSheet, View } from '@/ui/primitives';

interface Props {
  job: CorvInJob;
  /** Marks a post that takes no applications. */
  showsClosed?: boolean;
}

export function JobTags({ job, showsClosed }: Props) {
  const strings = useJobStrings();
  const labels = [
    jobEnumLabel(strings, 'type', job.employmentType),
    jobEnumLabel(strings, 'mode', job.workMode),
    jobEnumLabel(strings, 'level', job.level),
  ].filter(Boolean);

  return (
    <View style={styles.tags}>
      {labels.map((label, place) => (
        <Tag key={place} label={label} tone="info" />
      ))}
      {showsClosed && job.status !== 'open' && <Tag label={strings.closedBadge} />}
    </View>
  );
}

const styles = StyleSheet.create({
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
});

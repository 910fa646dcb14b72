/*
 * Turns a post's employment type, work mode and level into a wrapping row of tags, with a closed
 * tag at the end where it applies.
 */
import type { CorvInJob } from '@/jobs/client/CorvInJob';
import { jobEnumLabel, useJobStrings } from '@/jobs/kit/useJobStrings';
import { Tag } from '@/ui/marks/Tag';
import { StyleSheet, View } from '@/ui/primitives';

/** The kind of job, and whether the post takes no applications. */
export function JobTags({ job }: { job: CorvInJob }) {
  const strings = useJobStrings();
  // A value without a label is dropped here, so it leaves no empty tag.
  const labels = [
    jobEnumLabel(strings, 'type', job.employmentType),
    jobEnumLabel(strings, 'mode', job.workMode),
    jobEnumLabel(strings, 'level', job.level),
  ].filter(Boolean);

  // Any status but "open" gets the closed tag. Places can serve as keys because the tags hold no
  // state.
  return (
    <View style={styles.tags}>
      {labels.map((label, place) => (
        <Tag key={place} label={label} tone="info" />
      ))}
      {job.status !== 'open' && <Tag label={strings.closedBadge} />}
    </View>
  );
}

const styles = StyleSheet.create({
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
});

/*
 * Draws one post as a card in a list, with a shortened form of what `JobHead` shows. The post
 * gives all the content, and the caller decides what a tap does.
 */
import { dotted } from '@/core/format/dotted';
import type { CorvInJob } from '@/jobs/client/CorvInJob';
import { CompanyLogo } from '@/jobs/kit/CompanyLogo';
import { useJobStrings } from '@/jobs/kit/useJobStrings';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { JobTags } from './JobTags';
import { companyName, salaryText } from './jobTexts';

interface Props {
  job: CorvInJob;
  /**
   * The job board opens the post's page here.
   */
  onPress: () => void;
}

export function JobRow({ job, onPress }: Props) {
  const strings = useJobStrings();
  // Unlike in `JobHead`, the salary stands without its label, and its line is dropped when there
  // is none.
  const salary = salaryText(job, strings);

  // A check in place of the arrow marks a post the member has applied to. It carries a spoken
  // label, as the icon is the only sign of it. The card stays tappable either way.
  return (
    <Card onPress={onPress} style={styles.row}>
      <CompanyLogo uri={job.company?.logoUrl} name={job.company?.name} size={48} />
      <View style={styles.texts}>
        <Typography variant="strong" numberOfLines={2}>
          {job.title}
        </Typography>
        <Typography variant="caption" numberOfLines={1}>
          {dotted(companyName(job), job.locationText)}
        </Typography>
        <JobTags job={job} />
        {salary ? <Typography variant="caption">{salary}</Typography> : null}
      </View>
      {job.myApplication ? (
        <View role="img" aria-label={strings.applied}>
          <Icon name="check" size={20} color={P.info} />
        </View>
      ) : (
        <Icon name="chevron-right" size={20} color={P.mute} />
      )}
    </Card>
  );
}

/**
 * Each row brings its own space below, since the board's list style sets none between rows.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 10, padding: 14 },
  texts: { flex: 1, gap: 4 },
});

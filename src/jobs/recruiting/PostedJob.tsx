/*
 * Draws one post as a card with its title, a tag for its status, and a caption with the number of
 * applicants and the deadline. The whole card can be tapped and passes the post's id on to the
 * board.
 */
import { dotted } from '@/core/format/dotted';
import type { CorvInJob } from '@/jobs/client/CorvInJob';
import { type JobStrings, useJobStrings } from '@/jobs/kit/useJobStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { Card } from '@/ui/Card';
import { Tag } from '@/ui/marks/Tag';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

/**
 * Whatever is neither open nor a draft is called closed.
 */
function jobStatusLabel(strings: JobStrings, status: CorvInJob['status']): string {
  if (status === 'open') return strings.recStatusOpen;
  return status === 'draft' ? strings.recStatusDraft : strings.recStatusClosed;
}

/** A post of the member's own. It opens the board of its applicants. */
export function PostedJob({ job: { id, title, status, applicantCount, deadline } }: { job: CorvInJob }) {
  // One applicant has a phrase of its own, while any other number, 0 included, stands before the
  // short word: 3 gives "3" and that word. A post without a deadline passes an empty part to
  // `dotted`.
  const strings = useJobStrings();
  return (
    <Card onPress={() => navigate(screens.corvinJobApplicants, { jobId: id })} style={styles.card}>
      <View style={styles.line}>
        <Typography variant="strong" numberOfLines={1} style={styles.title}>
          {title}
        </Typography>
        <Tag label={jobStatusLabel(strings, status)} tone={status === 'open' ? 'info' : 'neutral'} />
      </View>
      <Typography variant="caption">
        {dotted(
          applicantCount === 1 ? strings.applicantsOne : `${applicantCount} ${strings.recApplicantsShort}`,
          deadline && `${strings.recDeadline} ${deadline}`,
        )}
      </Typography>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 4, marginBottom: 10, padding: 14 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { flex: 1 },
});

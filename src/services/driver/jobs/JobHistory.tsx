/*
 * Shows past jobs in a framed card: a heading with the total earned, then a row for each job with
 * an icon, its texts and its pay or a test badge. Texts, total and jobs all come in as props, and
 * only the amounts are formatted here, in the app's language. An empty list shows the `none` text
 * under the heading.
 */
import { formatEur } from '@/core/format/money/euros';
import { useLanguage } from '@/i18n/appLanguage';
import { TestBadge } from '@/services/embed/TestBadge';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { Divider } from '@/ui/Divider';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/**
 * Of 25 jobs the first 20 are drawn in the order given, without sorting, so the caller's order
 * decides which are left out.
 */
const MOST_ROWS = 20;

export interface PastJob {
  /**
   * Key of the row, so it must be unique within the list.
   */
  id: string;
  title: string;
  /** When it was, and how far. */
  details: string;
  /**
   * False gives a muted cross and a pay of zero, whatever `payoutEur` says: a job with 6.5 that
   * was not done shows 0 euros.
   */
  isDone: boolean;
  /** In place of the pay. */
  testLabel?: string;
  payoutEur: number;
}

export interface JobHistoryProps {
  texts: { title: string; earnings: string; none: string };
  /**
   * Shown as given and not summed from `jobs`, so the cap on rows does not lower it.
   */
  earningsEur: number;
  jobs: readonly PastJob[];
}

/** What a courier or a driver has done and earned. */
export function JobHistory({ texts, earningsEur, jobs }: JobHistoryProps) {
  const language = useLanguage();
  // A `testLabel` takes precedence over the pay, whether or not the job was done.
  return (
    <FramedCard>
      <View style={styles.head}>
        <Typography role="heading" variant="title" style={styles.texts}>
          {texts.title}
        </Typography>
        <View style={styles.end}>
          <Typography variant="eyebrow">{texts.earnings}</Typography>
          <Typography variant="heading">{formatEur(earningsEur, language)}</Typography>
        </View>
      </View>
      {jobs.length === 0 && <Typography color="mute">{texts.none}</Typography>}
      {jobs.slice(0, MOST_ROWS).map(({ id, title, details, isDone, testLabel, payoutEur }) => (
        <View key={id}>
          <Divider />
          <View style={styles.row}>
            <Icon name={isDone ? 'check-circle' : 'x-circle'} size={18} color={isDone ? P.ink : P.mute} />
            <View style={styles.texts}>
              <Typography variant="strong" numberOfLines={1}>
                {title}
              </Typography>
              <Typography variant="caption">{details}</Typography>
            </View>
            {testLabel ? (
              <TestBadge label={testLabel} />
            ) : (
              <Typography variant="strong">{formatEur(isDone ? payoutEur : 0, language)}</Typography>
            )}
          </View>
        </View>
      ))}
    </FramedCard>
  );
}

/**
 * `texts` is used in the heading and in the rows; its `flex: 1` pushes the amounts to the far
 * edge.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 12, marginBottom: 6 },
  end: { alignItems: 'flex-end' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 8 },
  texts: { flex: 1 },
});

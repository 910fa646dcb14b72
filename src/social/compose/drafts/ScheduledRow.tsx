/*
 * Draws one scheduled post, with chips to move its time or to cancel it into a draft. Both actions
 * run through one submit helper, which reports a failure and then reloads the list, so the row
 * ends up showing what the server holds. Once the time has come, the row says that the post is
 * being published and offers neither chip.
 */
import { serverNow } from '@/core/http/serverClock';
import { useLocale } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useNow } from '@/lib/useNow';
import { useSubmit } from '@/lib/useSubmit';
import { confirmAlert } from '@/platform/confirmAlert';
import { composeStrings } from '@/social/compose/composeStrings';
import { fieldsOfPost } from '@/social/compose/form/fieldsOfPost';
import { ScheduleSheet } from '@/social/compose/schedule/ScheduleSheet';
import { fmtWhen } from '@/social/compose/schedule/scheduleTime';
import type { Post } from '@/social/post/Post';
import { Chip } from '@/ui/buttons/Chip';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/icons/Icon';
import { useSheet } from '@/ui/overlays/useSheet';
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import { PostSummary } from './PostSummary';
import { cancelToDraft, reschedule, scheduleFailureKey } from './scheduledPosts';

/**
 * How often the row looks at the clock again, so it can turn due up to 15 seconds late.
 */
const DUE_CHECK_MS = 15_000;

interface Props {
  userId: string;
  post: Post;
  reload: () => Promise<void>;
  onMovedToDrafts: () => void;
}

export function ScheduledRow({ userId, post, reload, onMovedToDrafts }: Props) {
  const { save } = useStrings();
  const strings = usePack(composeStrings);
  const locale = useLocale();
  const sheet = useSheet();
  // The server's clock decides, as a phone that runs fast would take the chips away too early.
  const now = useNow(DUE_CHECK_MS, serverNow);
  // A time that can't be parsed gives NaN, which makes the comparison false: such a post is not
  // due.
  const isDue = Date.parse(post.scheduledTime ?? '') <= now;

  const action = useSubmit(async (work: () => Promise<void>) => {
    // The error ends here, so that the reload follows a failure too. After a failure without an
    // answer the list may well have changed.
    await work().catch((error: unknown) => toast.show(strings[scheduleFailureKey(error)], toast.LONG));
    await reload();
  });

  const move = (time: string) =>
    action.submit(async () => {
      // A rejection skips the toast below, so a new time is announced only once it is confirmed.
      await reschedule(post.id, time);
      toast.show(fill(strings.pdRescheduled, { time: fmtWhen(time, locale) }), toast.LONG);
    });

  async function askToCancel() {
    // Asked outside the submit, so the row does not count as busy while the alert is open.
    const isSure = await confirmAlert({
      title: strings.pdCancelTitle,
      message: strings.pdCancelText,
      confirmText: strings.pdCancelSchedule,
      cancelText: strings.pdKeep,
      destructive: true,
    });
    if (!isSure) return;
    action.submit(async () => {
      // The tab must change last: it takes this row off the screen, and after a failure the member
      // should stay with the post. The reload still works then, as it belongs to the panel.
      await cancelToDraft(userId, post);
      toast.show(strings.pdCancelled, toast.LONG);
      onMovedToDrafts();
    });
  }

  return (
    <Card style={styles.card}>
      <PostSummary post={fieldsOfPost(post)}>
        <View style={styles.line}>
          <Icon name="clock" size={14} color={P.accent} />
          <Typography variant="caption" color="accent">
            {isDue ? strings.pdPublishing : fmtWhen(post.scheduledTime, locale)}
          </Typography>
        </View>
      </PostSummary>
      {action.busy && <ActivityIndicator aria-hidden />}
      {!action.busy && !isDue && (
        <View style={styles.line}>
          <Chip icon="calendar" label={strings.pdChangeTime} onPress={sheet.open} />
          <Chip icon="x" label={strings.pdCancelSchedule} onPress={() => void askToCancel()} />
        </View>
      )}
      <ScheduleSheet
        {...sheet.props}
        onClose={() => {
          // This handler comes after the spread and replaces any that the sheet's props bring, so
          // it has to close the sheet itself.
          sheet.close();
          // Left as it was, it is what another phone may have set meanwhile.
          void reload();
        }}
        title={strings.pdChangeTime}
        confirmTitle={save}
        initial={post.scheduledTime}
        onSelectDateTime={move}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10, padding: 10 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
});

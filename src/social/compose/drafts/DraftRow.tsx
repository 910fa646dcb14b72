/*
 * Shows one saved post as a card that opens it in the composer by its id, or deletes it once the
 * member has confirmed. Publishing and settling put ids into draftsGoingOut, and while this
 * draft's id is there the row can be neither opened nor deleted.
 */
import { useLocale } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useStore } from '@/lib/useStore';
import { useSubmit } from '@/lib/useSubmit';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { confirmAlert } from '@/platform/confirmAlert';
import { composeStrings } from '@/social/compose/composeStrings';
import { fmtWhen } from '@/social/compose/schedule/scheduleTime';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Card } from '@/ui/Card';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { toast } from '@/ui/toast';

import { draftsGoingOut } from './draftsGoingOut';
import type { PostDraft } from './PostDraft';
import { deleteDraft } from './postDrafts';
import { PostSummary } from './PostSummary';

export function DraftRow({ userId, draft }: { userId: string; draft: PostDraft }) {
  const common = useStrings();
  const strings = usePack(composeStrings);
  // Read through the store hook, so the row unlocks by itself when the id is taken out again.
  const isGoingOut = useStore(draftsGoingOut).includes(draft.id);
  const edited = fill(strings.pdEdited, { time: fmtWhen(draft.updatedAt, useLocale()) });
  const { media = [] } = draft;
  // The first item alone picks the sign: a video followed by two photos gives " · 3 ▶", three
  // photos give " · 3 ▣". Without media nothing is added.
  const mediaCount = media[0] ? ` · ${media.length} ${media[0].mediaType === 'video' ? '▶' : '▣'}` : '';

  const remove = useSubmit(
    async () => {
      const isSure = await confirmAlert({
        title: strings.pdDeleteTitle,
        message: strings.pdDeleteText,
        confirmText: common.delete,
        cancelText: common.cancel,
        destructive: true,
      });
      // Declining ends the submit quietly, with the draft untouched.
      if (isSure) await deleteDraft(userId, draft.id);
    },
    () => toast.show(strings.pdActionFailed),
  );

  // The delete button sits beside the touchable, not inside it, so pressing it doesn't open the
  // draft too.
  return (
    <Card style={styles.card}>
      <Touchable
        disabled={isGoingOut}
        style={styles.open}
        onPress={() => navigate(screens.createPost, { draftId: draft.id })}
      >
        <PostSummary post={draft}>
          <Typography variant="caption" numberOfLines={1}>
            {edited + mediaCount}
          </Typography>
          <Typography variant="caption" color={isGoingOut ? 'accent' : 'redText'}>
            {isGoingOut ? strings.pdPublishing : `${strings.pdContinue} ›`}
          </Typography>
        </PostSummary>
      </Touchable>
      {!isGoingOut && (
        <IconButton icon="trash-2" size={18} label={common.delete} onPress={() => remove.submit()} />
      )}
    </Card>
  );
}

/**
 * The summary's flex takes the width that the button leaves, and all of it while the button is
 * hidden.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 0, padding: 10, paddingEnd: 0 },
  open: { flex: 1 },
});

/*
 * Shows a child's numbers as tiles and lets the parent end the link. The overview comes from the
 * screen around the tabs with its loading state, so this tab does not request it again. Ending is
 * one submit: ask, end the link, then leave the screen, while a failure is shown and the parent
 * stays.
 */
import { isRefusal } from '@/core/http/readFailure';
import { Family } from '@/family/supervision/Family';
import { showFamilyError } from '@/family/supervision/familyError';
import { familyStrings } from '@/family/supervision/familyStrings';
import type { ChildOverview } from '@/family/supervision/supervisionRecords';
import { usePack } from '@/i18n/usePack';
import type { Load } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { goBack } from '@/navigation/navigate';
import { confirmAlert } from '@/platform/confirmAlert';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Card } from '@/ui/Card';
import { StyleSheet, View } from '@/ui/primitives';
import { Form } from '@/ui/screen/Form';
import { Loaded } from '@/ui/states/Loaded';
import { Typography } from '@/ui/text/Typography';

import { TabPage } from './TabPage';

interface Props {
  overview: Load<ChildOverview>;
  linkId: string;
}

/** Without an answer the link may have ended, which the parent's own list tells without another look at the child. */
const endOrFindEnded = (linkId: string) =>
  Family.end(linkId).catch(async (error: unknown) => {
    // A refusal is a clear answer and is thrown on. After a lost connection the list decides: a
    // link still in it has not ended, so the first error is thrown, and one that is gone counts as
    // ended. If the list cannot be had either, that error is thrown instead.
    if (isRefusal(error) || (await Family.me()).children.some((link) => link.linkId === linkId)) throw error;
  });

export function ChildSummary({ overview, linkId }: Props) {
  const strings = usePack(familyStrings);

  const ending = useSubmit(
    async () => {
      const isSure = await confirmAlert({
        title: strings.endLink,
        message: strings.endConfirm,
        confirmText: strings.confirm,
        cancelText: strings.cancel,
        destructive: true,
      });
      // False marks the submit as not done, so that backing out does not leave the screen.
      if (!isSure) return false;
      await endOrFindEnded(linkId);
      return true;
    },
    { onError: showFamilyError, onDone: goBack },
  );

  return (
    <TabPage>
      <Loaded source={overview}>
        {({ counts, postsLast7d }) => (
          <>
            <View style={styles.tiles}>
              <Tile label={strings.followers} value={counts.followers} />
              <Tile label={strings.following} value={counts.following} />
              <Tile label={strings.posts7d} value={postsLast7d ?? '—'} />
              <Tile label={strings.chatsCount} value={counts.chats} />
              <Tile label={strings.pending} value={counts.pendingRequests} />
            </View>
            <Form sending={ending}>
              <BrandButton
                variant="ghost"
                title={strings.endLink}
                loading={ending.busy}
                onPress={ending.submit}
              />
            </Form>
          </>
        )}
      </Loaded>
    </TabPage>
  );
}

/**
 * `value` may be text for the dash shown when the posts of the last 7 days are not given, which
 * must not read as 0.
 */
function Tile({ label, value }: { label: string; value: number | string }) {
  return (
    <Card style={styles.tile}>
      <Typography variant="caption">{label}</Typography>
      <Typography variant="display">{value}</Typography>
    </Card>
  );
}

/**
 * At 45% two tiles fit in a row and a third does not. Growing fills what is left, so the fifth
 * takes a whole row.
 */
const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  tile: { flexBasis: '45%', flexGrow: 1, padding: 14 },
});

/*
 * Draws one post: label strips above, then the card, with the inserts inside it except on the
 * homepage. The row selects its own post from the store and hands the card callbacks that lead to
 * the session's sheets and actions. The id decides which post is shown, while the index serves for
 * the active flag, the inserts and opening media.
 */
import { useIsFocused } from '@react-navigation/native';

import { useAppSelector } from '@/core/store/useAppSelector';
import { usePack } from '@/i18n/usePack';
import { useStore } from '@/lib/useStore';
import { useSubmit } from '@/lib/useSubmit';
import { feedStrings } from '@/social/feed/feedStrings';
import { GUTTER } from '@/social/post/card/cardStyles';
import { FeedPostCard } from '@/social/post/card/FeedPostCard';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { FeedInserts } from './FeedInserts';
import type { FeedSession } from './FeedSession';

interface Props {
  postId: string;
  index: number;
  session: FeedSession;
}

export function FeedRow({ postId, index, session }: Props) {
  const { feed, actions, sheets, isHomepage } = session;
  const strings = usePack(feedStrings);
  // A list can stay mounted beneath another screen, so being in view is not enough; the card is
  // active only with focus as well.
  const isFocused = useIsFocused();
  const isInView = useStore(feed.state, ({ activeIndex }) => activeIndex === index);
  // Trying the index first spares most lookups a search through the list. If a post moves from 4
  // to 5, the id at 4 no longer matches and the search finds it until the new index arrives.
  const post = useAppSelector(({ appReducer: { postList } }) =>
    // The index is behind for a moment when posts are added or removed above.
    postList[index]?.id === postId ? postList[index] : postList.find(({ id }) => id === postId),
  );
  const unjoin = useSubmit(actions.onUnjoinProfile);
  // A post can leave the store before the list has dropped its row; the row then draws nothing.
  if (!post) return null;

  // Without an author id the card gets no onFollow at all, rather than one that would ask to join
  // nobody.
  const authorId = post.createByUserId;
  return (
    <>
      {post.promoKey ? <LabelStrip text={post.promoLabel ?? strings.sponsoredLabel} /> : null}
      {post.isResurfaced && <LabelStrip text={strings.feedResurfacedLabel} />}
      <FeedPostCard
        post={post}
        isHomepage={isHomepage}
        active={isInView && isFocused}
        onPressMore={() => sheets.current?.onPressMore(post)}
        onPressShare={() => sheets.current?.openShareSheet(post)}
        onPressComment={() => sheets.current?.onOpenComment(post)}
        onUnJoin={unjoin.submit}
        onFollow={authorId ? () => actions.onPressJoin(authorId) : undefined}
        onOpenMedia={() => actions.onOpenMedia(index)}
      >
        {!isHomepage && <FeedInserts index={index} session={session} />}
      </FeedPostCard>
    </>
  );
}

function LabelStrip({ text }: { text: string }) {
  return (
    <Typography variant="eyebrow" color="mute" style={styles.label}>
      {text}
    </Typography>
  );
}

const styles = StyleSheet.create({ label: { paddingHorizontal: GUTTER, paddingTop: 10, paddingBottom: 4 } });

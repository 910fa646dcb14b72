/*
 * Shows the repost button of a post in one of two looks. A press undoes an existing repost
 * directly, or else opens a sheet where a comment can be added first. Button and sheet each call
 * useRepost for the same post, and the typed comment is held under a key with the post's id.
 */
import { usePack } from '@/i18n/usePack';
import { useTyped } from '@/lib/useTyped';
import type { Post } from '@/social/post/Post';
import { ActionButton } from '@/social/post/reactions/ActionButton';
import { RailButton } from '@/social/video/RailButton';
import { type MountedSheet, useOpenSheet } from '@/ui/overlays/SheetHost';
import { P } from '@/ui/theme/P';

import { RepostComposeSheet } from './RepostComposeSheet';
import { showRepostButton } from './repostRules';
import { repostStrings } from './repostStrings';
import { useRepost } from './useRepost';

interface Props {
  post: Post;
  /** Under a card, or over a full-screen video. */
  variant?: 'bar' | 'rail';
}

export function RepostButton({ post, variant = 'bar' }: Props) {
  const strings = usePack(repostStrings);
  const { reposted, count, busy, toggle } = useRepost(post);
  const openSheet = useOpenSheet();
  // A post that is already reposted keeps its button even where the rule would hide it, so the
  // repost can still be undone. The hooks stand above this return because they must run on every
  // render.
  if (!showRepostButton(post) && !reposted) return null;

  const button = {
    label: reposted ? strings.repostUndo : strings.repostAction,
    count,
    disabled: busy,
    onPress: reposted
      ? () => toggle()
      : () => openSheet((sheet) => <RepostSheet post={post} sheet={sheet} />),
  };

  return variant === 'rail' ? (
    <RailButton {...button} icon="repeat" color={reposted ? P.yellow : P.white} />
  ) : (
    <ActionButton {...button} icon="repeat" color={reposted ? P.redText : P.ink} />
  );
}

function RepostSheet({ post, sheet }: { post: Post; sheet: MountedSheet }) {
  // Contains the post's id, so comments typed for different posts have different keys.
  const what = ['quote', post.id];
  const [comment, setComment] = useTyped<string | undefined>(what, undefined);
  // The key goes along only when there is text. An empty comment counts as none, and makes a plain
  // repost.
  const { sending, toggle } = useRepost(post, comment ? what : undefined);

  function repost() {
    // A sheet that is sliding away has made its choice, and another toggle would take it back.
    if (!sheet.props.visible) return;
    // A quote stays in its field until the server has it.
    if (!comment) sheet.close();
    // For a quote the sheet is still open here, so its close function is handed on. For a plain
    // repost it has already been called.
    toggle(comment, sheet.close);
  }

  return (
    <RepostComposeSheet
      {...sheet.props}
      comment={comment}
      setComment={setComment}
      sending={sending}
      onRepost={repost}
    />
  );
}

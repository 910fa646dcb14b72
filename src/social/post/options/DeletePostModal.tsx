/*
 * Offers what the member can do with a post of their own, and opens a second sheet to choose who
 * can see it. Each action here goes through closeThen of useOptionsFrame, so the first sheet is
 * out of the way before an editor, a screen or the access sheet appears. The choice made in the
 * access sheet is written into a copy of the post and announced with markPostEdited.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { hasVideo } from '@/media/video/hasVideo';
import { extraScreens } from '@/navigation/extraScreens';
import { navigate } from '@/navigation/navigate';
import { AccessSheet } from '@/social/fans/AccessSheet';
import { fansStrings } from '@/social/fans/fansStrings';
import { useFansCreatorActive } from '@/social/fans/useFansCreatorActive';
import { markPostEdited } from '@/social/post/actions/editedPosts';
import type { Post } from '@/social/post/Post';
import { withAccess } from '@/social/post/postRules';
import { postStrings } from '@/social/post/postStrings';
import { BrandActionSheet } from '@/ui/overlays/BrandActionSheet';
import { BrandSheetRow } from '@/ui/overlays/BrandSheetRow';

import { useOptionsFrame, type OptionsFrameProps } from './useOptionsFrame';

/**
 * Maps an access level to its key in fansStrings. The const assertion keeps the values literal, so
 * they can index the pack. A post without a lock counts as 'everyone' and reads faAccessAll.
 */
const ACCESS_LABELS = { ppv: 'faAccessPpv', subscribers: 'faAccessSubs', everyone: 'faAccessAll' } as const;

interface Props extends OptionsFrameProps {
  /** The post. Without it there is no download, access or subtitles entry. */
  fansPost?: Post | null;
  /** These three run once the sheet has hidden. */
  onPressEdit: () => void;
  onPressDeletePost: () => void;
  onSponsor?: () => void;
}

/** The options of the member's own post. */
export function DeletePostModal({
  fansPost: post,
  onPressEdit,
  onPressDeletePost,
  onSponsor,
  ...frame
}: Props) {
  const common = useStrings();
  const strings = usePack(postStrings);
  const { sheet, tiles, closeThen } = useOptionsFrame(frame, post, common.share);
  // The post whose access is being chosen, and at the same time the switch that mounts
  // AccessSheet. It is set only through closeThen, so the two sheets do not overlap, and it is
  // cleared when AccessSheet closes.
  const [accessTarget, setAccessTarget] = useState<Post>();
  const fans = usePack(fansStrings);
  // True is passed only while the sheet is visible and has a post. AccessSheet does not look at
  // isCreator, so it stays up after isVisible has turned false.
  const isCreator = useFansCreatorActive(frame.isVisible && Boolean(post));

  // The sheets are siblings because the second must outlive the first. A pick of ppv at 5 gives
  // the post a fanLock with access 'ppv', priceEur 5 and locked false, and a pick of null drops
  // the lock.
  return (
    <>
      <BrandActionSheet
        {...sheet}
        eyebrow={strings.yourPost}
        highlight={
          onSponsor && {
            icon: 'trending-up',
            label: strings.sponsorPost,
            sub: strings.sponsorPostSub,
            onPress: () => closeThen(onSponsor),
          }
        }
        quick={[
          { key: 'edit', icon: 'edit-2', label: strings.editPost, onPress: () => closeThen(onPressEdit) },
          ...tiles,
        ]}
        danger={
          <BrandSheetRow
            icon="trash-2"
            label={strings.deletePost}
            danger
            last
            onPress={() => closeThen(onPressDeletePost)}
          />
        }
      >
        {post && isCreator && (
          <BrandSheetRow
            icon="lock"
            label={fans.faAccessTitle}
            sub={fans[ACCESS_LABELS[post.fanLock?.access ?? 'everyone']]}
            last={!hasVideo(post)}
            onPress={() => closeThen(() => setAccessTarget(post))}
          />
        )}
        {post && hasVideo(post) && (
          <BrandSheetRow
            icon="type"
            label={strings.subTitle}
            sub={strings.subMenuSub}
            last
            onPress={() => closeThen(() => navigate(extraScreens.subtitleEditor, { postId: post.id }))}
          />
        )}
      </BrandActionSheet>
      {accessTarget && (
        <AccessSheet
          visible
          postId={accessTarget.id}
          lock={accessTarget.fanLock}
          onPick={(choice) => markPostEdited(withAccess(accessTarget, choice))}
          onClose={() => setAccessTarget(undefined)}
        />
      )}
    </>
  );
}

/*
 * Shows a sheet of actions on one member, with a row for each action the props turn on. Sharing
 * and reporting only call the host. Opening the profile and blocking go through closeThen, which
 * closes the sheet as part of the action. Unfollowing sends its request with the sheet still open
 * and calls onClose once that succeeds.
 */
import type { User } from '@/core/user/User';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { blockAuthor } from '@/social/post/actions/blockAuthor';
import { changeFollow } from '@/social/post/actions/followUser';
import { openProfile } from '@/social/post/postNavigation';
import { storyStrings } from '@/social/stories/storyStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Sheet } from '@/ui/overlays/Sheet';
import { useAfterHidden } from '@/ui/overlays/useAfterHidden';
import { BrandRow } from '@/ui/rows/BrandRow';
import { BrandSection } from '@/ui/rows/BrandSection';
import { toast } from '@/ui/toast';

interface Props {
  isVisible: boolean;
  onClose: () => void;
  /**
   * The username makes the title, which is left out when it is empty or missing.
   */
  useritem: Pick<User, 'id' | 'username'>;
  /** Each of the rest turns on a row. The host closes the sheet for those whose action it gives. */
  onShareStory?: () => void;
  viewProfile?: boolean;
  unjoinProfile?: boolean;
  reportPost?: () => void;
  /**
   * Replaces the label of the report row; without reportPost it has no effect.
   */
  titleReport?: string;
  blockUser?: boolean;
}

/** What can be done about one member, from a story or its viewers. */
export function CustomModal({
  isVisible,
  onClose,
  useritem,
  onShareStory,
  viewProfile,
  unjoinProfile,
  reportPost,
  titleReport,
  blockUser,
}: Props) {
  const common = useStrings();
  const strings = usePack(storyStrings);
  // The two belong together: onHidden has to be given to the Sheet below for closeThen to learn
  // that the sheet is gone.
  const { closeThen, onHidden } = useAfterHidden(onClose);
  // After a failure the sheet stays open for another try.
  const unfollow = useSubmit(() => changeFollow(useritem.id, 'DELETE').then(onClose));

  // The text for a failure is handed to blockAuthor, so only success is announced here.
  async function block() {
    if (await blockAuthor(useritem, strings.blockFailed)) toast.show(strings.blocked);
  }

  // Cancel wraps onClose so that the press event is not passed on to the host.
  return (
    <Sheet
      visible={isVisible}
      onClose={onClose}
      onHidden={onHidden}
      title={useritem.username ? `@${useritem.username}` : undefined}
      footer={<BrandButton variant="ghost" title={common.cancel} onPress={() => onClose()} />}
    >
      <BrandSection>
        {onShareStory && <BrandRow icon="share-2" label={strings.sharestory} onPress={onShareStory} />}
        {viewProfile && (
          <BrandRow
            icon="user"
            label={strings.ViewProfile}
            onPress={() => closeThen(() => openProfile(useritem.id))}
          />
        )}
        {unjoinProfile && (
          <BrandRow icon="user-minus" label={strings.UnFollowUser} onPress={unfollow.submit} />
        )}
        {reportPost && (
          <BrandRow icon="flag" label={titleReport ?? strings.reportPost} danger onPress={reportPost} />
        )}
        {blockUser && (
          <BrandRow icon="slash" label={strings.blockUser} danger onPress={() => closeThen(block)} />
        )}
      </BrandSection>
    </Sheet>
  );
}

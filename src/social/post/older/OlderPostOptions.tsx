/*
 * Chooses between two sets of sheets by who owns the post. The author gets a menu to edit, sponsor
 * or delete, with a second sheet that confirms the deletion; anyone else gets follow, hide, report
 * and block. The menu's visibility belongs to the caller's sheet, while the confirmation is kept
 * here.
 */
import { openSponsorPost } from '@/ads/openSponsorPost';
import { CustomModal } from '@/social/post/options/CustomModal';
import { DeletePostModal } from '@/social/post/options/DeletePostModal';
import { DeleteStory } from '@/social/post/options/DeleteStory';
import type { Post } from '@/social/post/Post';
import { useSheet } from '@/ui/overlays/useSheet';

import type { OlderActions } from './useOlderActions';

interface Props {
  post: Post;
  isMine: boolean;
  isProfilePage?: boolean;
  sheet: ReturnType<typeof useSheet>;
  actions: OlderActions;
}

/** The sheets behind the older card's three dots. */
export function OlderPostOptions({ post, isMine, isProfilePage, sheet, actions }: Props) {
  // Created before the branch on isMine because hooks may not be conditional, although only the
  // author's sheets use it.
  const confirmation = useSheet();
  // The author's menu uses only visible and close. The menu for others also takes onHidden from
  // the same sheet and runs each choice through closeThen.
  const { visible, close, closeThen, props } = sheet;

  if (isMine) {
    return (
      <>
        <DeletePostModal
          isVisible={visible}
          onClose={close}
          fansPost={post}
          onPressEdit={actions.edit}
          onSponsor={() => openSponsorPost(post)}
          onPressDeletePost={confirmation.open}
        />
        <DeleteStory
          isPost
          isVisible={confirmation.visible}
          onClose={confirmation.close}
          onPressDelete={async () => {
            // Closes only when remove resolves to a truthy result; otherwise the confirmation
            // stays up and the author can press again.
            if (await actions.remove()) confirmation.close();
          }}
        />
      </>
    );
  }

  return (
    <CustomModal
      isVisible={visible}
      onClose={close}
      onHidden={props.onHidden}
      isFollowed={post.isFollowed}
      isProfilePage={isProfilePage}
      onJoinProfile={() => closeThen(() => actions.changeFollow('POST'))}
      onUnjoinProfile={() => closeThen(() => actions.changeFollow('DELETE'))}
      onHidePost={() => closeThen(actions.hide)}
      onReportPost={() => closeThen(actions.report)}
      onBlockUser={() => closeThen(actions.block)}
    />
  );
}

/*
 * Lists the options for a story, with a second sheet of reasons nested inside the first. Unfollow
 * and report close the options at once, while the block row leaves them open and brings up the
 * reasons.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { BlockUserModal } from '@/social/post/options/BlockUserModal';
import { storyStrings } from '@/social/stories/storyStrings';
import { BrandActionSheet } from '@/ui/overlays/BrandActionSheet';
import { BrandSheetRow } from '@/ui/overlays/BrandSheetRow';
import { useSheet } from '@/ui/overlays/useSheet';

/** The options of the sample story. There is no member behind it, so each choice only closes its sheet. */
export function FriendStoryModel({ isVisible, onClose }: { isVisible: boolean; onClose: () => void }) {
  const common = useStrings();
  const strings = usePack(storyStrings);
  // Has its own visibility, so closing the reasons returns to the options. The parent pauses the
  // story by the options alone, which keeps it paused throughout.
  const reasons = useSheet();

  return (
    <BrandActionSheet visible={isVisible} onClose={onClose} cancelLabel={common.cancel}>
      <BrandSheetRow icon="slash" label={strings.blockThisUser} danger onPress={reasons.open} />
      <BrandSheetRow icon="user-minus" label={strings.UnFollowUser} onPress={onClose} />
      <BrandSheetRow icon="flag" label={common.report} last onPress={onClose} />
      <BlockUserModal
        isVisible={reasons.visible}
        title={strings.reportStory}
        onClose={reasons.close}
        onPressOffencive={reasons.close}
        onPressSpam={reasons.close}
      />
    </BrandActionSheet>
  );
}

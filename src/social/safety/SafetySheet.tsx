import { usePack } from '@/i18n/usePack';
import type { Id } from '@/lib/sameId';
import { useSubmit } from '@/lib/useSubmit';
import { postStrings } from '@/social/post/postStrings';
import { profileStrings } from '@/social/profile/profileStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Sheet } from '@/ui/overlays/Sheet';
import { toast } from '@/ui/toast';

import { blockUser, unblockUser } from './safetyApi';

interface Props {
  target: { kind: 'user'; id: Id; username: string; blockedByMe?: boolean };
  onClose: () => void;
  onBlockChange?: (isBlocked: boolean) => void;
}

/** @provisional Only blocks and unblocks a member. */
export function SafetySheet({ target, onClose, onBlockChange }: Props) {
  const { blockUser: block } = usePack(postStrings);
  const { unBlock } = usePack(profileStrings);
  const toggle = useSubmit(async () => {
    await (target.blockedByMe ? unblockUser : blockUser)(target.id);
    onBlockChange?.(!target.blockedByMe);
    onClose();
  }, toast.show);

  return (
    <Sheet visible title={`@${target.username}`} onClose={onClose}>
      <BrandButton
        variant="danger"
        title={target.blockedByMe ? unBlock : block}
        loading={toggle.busy}
        onPress={() => toggle.submit()}
      />
    </Sheet>
  );
}

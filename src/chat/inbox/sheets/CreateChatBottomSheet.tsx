import { inboxStrings } from '@/chat/inbox/inboxStrings';
import { usePack } from '@/i18n/usePack';
import type { OverlayProps } from '@/ui/overlays/Overlay';
import { Sheet } from '@/ui/overlays/Sheet';
import { useSheet } from '@/ui/overlays/useSheet';

import { CreateGBottomSheet } from './CreateGBottomSheet';
import { FollowingsPicker } from './FollowingsPicker';
import type { PressedMember } from './MemberItem';
import { SHEET_EYEBROW } from './sheetTexts';

interface Props extends OverlayProps {
  onClose: () => void;
  /** The member whose chat is on its way. */
  busyId?: string;
  /** The sheet stays open until its caller closes it. */
  onHandleCreateChat: (member: PressedMember) => void;
}

export function CreateChatBottomSheet({ busyId, onHandleCreateChat, ...sheet }: Props) {
  const texts = usePack(inboxStrings);
  const group = useSheet();

  function closeBoth() {
    group.close();
    sheet.onClose();
  }

  return (
    <Sheet {...sheet} eyebrow={SHEET_EYEBROW} title={texts.newChat} scroll={false} height="82%">
      <FollowingsPicker busyId={busyId} onPick={onHandleCreateChat} onNewGroup={group.open} />
      <CreateGBottomSheet visible={group.visible} onClose={group.close} onCloseAll={closeBoth} />
    </Sheet>
  );
}

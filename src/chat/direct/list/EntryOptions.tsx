/*
 * Shows the options of one entry in a bottom sheet and asks for confirmation before a conversation
 * is left. The state and the work come from the actions passed in; what is kept here is a handle
 * to the question. Choices go through the sheet's closeThen, so the sheet is dismissed as part of
 * carrying them out.
 */
import { useRef } from 'react';

import { directStrings } from '@/chat/direct/directStrings';
import { type ChatEntry, isRoom } from '@/chat/documents/ChatEntry';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import type { IconName } from '@/ui/icons/Icon';
import { BrandActionSheet } from '@/ui/overlays/BrandActionSheet';
import { BrandSheetRow } from '@/ui/overlays/BrandSheetRow';
import { ConfirmModal, type ConfirmModalHandle } from '@/ui/overlays/ConfirmModal';
import type { useSheet } from '@/ui/overlays/useSheet';

import { looksOf } from './entryRules';
import type { EntryActions } from './useEntryActions';

interface Props {
  item: ChatEntry;
  actions: EntryActions;
  /**
   * Owned by the row, which opens it; this component spreads its props and closes it.
   */
  sheet: ReturnType<typeof useSheet>;
}

export function EntryOptions({ item, actions, sheet }: Props) {
  const common = useStrings();
  const strings = usePack(directStrings);
  // The question is shown by calling its handle, so no open flag is needed in state.
  const question = useRef<ConfirmModalHandle>(null);
  const { isMuted, isPinned, isArchived } = actions;
  // The heading prefers the room's own name or the peer's display name, whereas the row's title
  // prefers the collection name or the username. Where the name is missing, the heading falls back
  // to that title.
  const name = isRoom(item) ? item.roomName : item.receiver?.displayName;
  // Builds the props shared by the ordinary rows; danger and last are added where the row is
  // placed.
  const row = (icon: IconName, label: string, action: () => void) => ({
    icon,
    label,
    onPress: () => sheet.closeThen(action),
  });

  // Blocking is offered for a one-to-one conversation whose receiver is known, and contact info
  // for any one-to-one conversation; a room gets neither. Delete does not act at once but closes
  // the sheet and then brings up the question. The wording of that question depends on mayLeave.
  return (
    <>
      <BrandActionSheet
        {...sheet.props}
        eyebrow={name ?? looksOf(item).title}
        cancelLabel={common.cancel}
        danger={
          <>
            {!isRoom(item) && item.receiver && (
              <BrandSheetRow {...row('slash', strings.block, actions.block)} danger />
            )}
            <BrandSheetRow
              icon="trash-2"
              label={common.delete}
              onPress={() => sheet.closeThen(() => question.current?.show())}
              danger
              last
            />
          </>
        }
      >
        {!isRoom(item) && <BrandSheetRow {...row('info', strings.contactInfo, actions.openInfo)} />}
        <BrandSheetRow
          {...row(isMuted ? 'bell' : 'bell-off', isMuted ? strings.unmute : strings.mute, actions.toggleMute)}
        />
        <BrandSheetRow {...row('map-pin', isPinned ? common.unpin : common.pin, actions.togglePin)} />
        <BrandSheetRow
          {...row('archive', isArchived ? common.unArchive : common.archive, actions.toggleArchive)}
          last
        />
      </BrandActionSheet>
      <ConfirmModal
        ref={question}
        hideHeader
        message={
          actions.mayLeave
            ? strings.areYouSureToLeaveConversation
            : strings.youCannotLeaveConversationAsOnlyYouremain
        }
        yesTitle={common.yes.toUpperCase()}
        noTitle={common.no.toUpperCase()}
        onPressYes={actions.leave}
      />
    </>
  );
}

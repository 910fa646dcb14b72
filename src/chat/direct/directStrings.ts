/*
 * Supplies the English texts of the direct chat list as one pack, which the components beside it
 * read by key through usePack.
 */
import { definePack } from '@/i18n/definePack';

/**
 * The keys are what the code refers to, so renaming one means changing its readers too, while the
 * wording can change freely. The braces in pinnedCount mark a placeholder, and its name has to
 * stay as it is in the text.
 */
export const directStrings = definePack({
  en: {
    type_message: 'Type a message',
    uploading: 'Uploading',
    uploadFailed: 'Upload failed, please try again!',
    sendFailed: "Couldn't send. Try again.",
    edited: 'Edited',
    user_delete_message: 'You deleted this message',
    deleted: 'This message is deleted',
    pinnedCount: '{count} Pinned',
    no_pin_message: 'No pinned message',
    archived: 'Successful archive',
    archiveFailed: 'Failed archive ',
    unarchived: 'Successful unarchive',
    unarchiveFailed: 'Failed unarchive ',
    storeChats: 'Stores',
    directChats: 'Direct',
    archivedChats: 'Direct archive',
    title_noItem: 'No conversations',
    unread: 'Unread',
    contactInfo: 'Contact info',
    mute: 'Mute',
    unmute: 'Unmute',
    done: 'Done',
    block: 'Block',
    blocked: 'Blocked',
    areYouSureToLeaveConversation: 'Are you sure you want to leave this conversation?',
    youCannotLeaveConversationAsOnlyYouremain:
      "You can't leave this conversation, as you are its only member.",
  },
});

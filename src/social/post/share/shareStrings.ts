/*
 * Holds the English texts for sharing a post, in the sheet and in the chat message. Where {n}
 * stands, the number of recipients is filled in.
 */
import { definePack } from '@/i18n/definePack';

export const shareStrings = definePack({
  en: {
    sharedPostLabel: 'Shared a post',
    shareSentToN: 'Sent to {n}',
    shareSendError: 'Could not send',
    shareSendToN: 'Send ({n})',
    searchPeople: 'Search people and chats',
    noChats: 'Search for someone to send this post to.',
    copyLink: 'Copy link',
    qrCode: 'QR code',
    qrHint: 'Scan the code to open this post.',
    otherApps: 'Other apps',
    shareFailed: 'Could not share. Try again.',
  },
});

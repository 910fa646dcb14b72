import type { MeetingRecord } from '@/calls/meetings/MeetingRecord';
import { meetingStrings } from '@/calls/meetings/meetingStrings';
import { usePack } from '@/i18n/usePack';
import { share } from '@/platform/share';

/** Hands the meeting's link to another app. */
export function useInvite({ link }: MeetingRecord) {
  const { meetInviteText } = usePack(meetingStrings);
  // Whoever changes their mind needs no word about it.
  return () => void share.text({ message: `${meetInviteText}: ${link}` }).catch(() => undefined);
}

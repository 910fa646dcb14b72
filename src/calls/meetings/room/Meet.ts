import type { Captions } from '@/calls/meetings/captions/createCaptions';
import type { MeetingRecord } from '@/calls/meetings/MeetingRecord';
import type { MeetTalk } from '@/calls/meetings/talk/createMeetTalk';
import type { MediaRoom } from '@/platform/mediaRoom/MediaRoom';

/** The meeting that the member is in, as its views hand it on. */
export interface Meet {
  meeting: MeetingRecord;
  /** The host's rights. */
  admin: boolean;
  room: MediaRoom;
  talk: MeetTalk;
  captions: Captions;
}

/*
 * Adapts the general AddPeopleSheet to meetings. It supplies the labels, searches candidates and
 * sends invitations for one meeting id, and turns refusals into text. Visibility and the closing
 * callbacks pass straight through from the caller.
 */
import { getInviteCandidates, inviteToMeeting } from '@/calls/meetings/meetingApi';
import { meetingStrings } from '@/calls/meetings/meetingStrings';
import { type AddPeopleLabels, AddPeopleSheet } from '@/calls/people/AddPeopleSheet';
import { codeText } from '@/core/http/codeText';
import { usePack } from '@/i18n/usePack';

const MAX_INVITED = 20;

/**
 * Maps refusal codes to keys of meetingStrings. An error that codeText cannot match gets the
 * general meetActionFailed, so a new code still shows some text until it is added here.
 */
const REFUSALS = {
  MEETING_LOCKED_HOST_ONLY: 'meetAddPeopleLocked',
  MEETING_NOT_IN_ROOM: 'meetAddPeopleNotInRoom',
  MEETING_INVITE_RATE_LIMIT: 'meetAddPeopleRateLimit',
  MEETING_INVITE_TOO_MANY: 'meetAddPeopleMax',
  MEETING_ENDED: 'meetEnded',
} as const;

interface Props {
  visible: boolean;
  meetingId: string;
  onClose: () => void;
  onHidden: () => void;
  onShareLink: () => void;
}

/**
 * The meeting id is taken out because load, submit and reloadKey need it here; the remaining props
 * are spread onto the sheet unchanged.
 */
export function MeetAddPeopleSheet({ meetingId, ...sheet }: Props) {
  const strings = usePack(meetingStrings);
  const labels: AddPeopleLabels = {
    title: strings.meetAddPeople,
    invited: strings.meetAddPeopleInvited,
    action: strings.meetAddPeopleInvite,
    actionN: strings.meetAddPeopleInviteN,
    max: strings.meetAddPeopleMax,
    sentOne: strings.meetAddPeopleSentOne,
    sent: strings.meetAddPeopleSent,
    none: strings.meetAddPeopleNone,
    shareLink: strings.meetCopyInvite,
  };
  return (
    <AddPeopleSheet
      {...sheet}
      reloadKey={meetingId}
      max={MAX_INVITED}
      labels={labels}
      load={(query) => getInviteCandidates(meetingId, query)}
      submit={(userIds) => inviteToMeeting(meetingId, userIds)}
      errorText={(error) => codeText(error, strings, REFUSALS) ?? strings.meetActionFailed}
    />
  );
}

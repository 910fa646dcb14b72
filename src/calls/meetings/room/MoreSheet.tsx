/*
 * Offers the host's actions on the whole meeting: record, lock, mute everybody, copy the
 * invitation and end for all. Each row closes the sheet through closeThen and hands over what is
 * to follow. Calls to the server go through useAdminCall, with a text for success where one is
 * given. The labels follow the meeting record, so they change when the record does and not at the
 * press.
 */
import { lockMeeting, muteInMeeting, setRecording } from '@/calls/meetings/meetingApi';
import { isRecording } from '@/calls/meetings/MeetingRecord';
import { meetingStrings } from '@/calls/meetings/meetingStrings';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { confirmAlert } from '@/platform/confirmAlert';
import { BrandActionSheet } from '@/ui/overlays/BrandActionSheet';
import { BrandSheetRow } from '@/ui/overlays/BrandSheetRow';
import type { useSheet } from '@/ui/overlays/useSheet';

import type { Meet } from './Meet';
import { useAdminCall } from './useAdminCall';
import { useInvite } from './useInvite';

interface Props extends Pick<Meet, 'meeting'> {
  /**
   * The whole sheet object, not just its props, because the rows need closeThen.
   */
  sheet: ReturnType<typeof useSheet>;
  onEnd: () => void;
}

/** What only a host may do. */
export function MoreSheet({ meeting, sheet, onEnd }: Props) {
  const common = useStrings();
  const strings = usePack(meetingStrings);
  const adminCall = useAdminCall();
  const invite = useInvite(meeting);
  // Decides both the label of the first row and what record does, so the two agree within a
  // render.
  const records = isRecording(meeting);
  const { id, locked } = meeting;

  // Stopping goes ahead at once, while starting asks for confirmation first. A cancelled question
  // makes no call.
  async function record() {
    if (records) return adminCall(setRecording(meeting, false), strings.meetRecordingStopped);
    const isSure = await confirmAlert({
      title: strings.meetRecordTitle,
      message: strings.meetRecordBody,
      cancelText: common.cancel,
      confirmText: strings.meetRecord,
    });
    if (isSure) adminCall(setRecording(meeting, true));
  }

  // The lock row sends the opposite of the present state: a locked meeting shows 'unlock' and
  // calls lockMeeting(id, false). Muting passes no identity, which is what sets it apart from
  // muting one person in PersonRow.
  return (
    <BrandActionSheet {...sheet.props}>
      <BrandSheetRow
        danger
        icon="disc"
        label={records ? strings.meetStopRecording : strings.meetStartRecording}
        onPress={() => sheet.closeThen(() => void record())}
      />
      <BrandSheetRow
        icon={locked ? 'unlock' : 'lock'}
        label={locked ? strings.meetUnlock : strings.meetLock}
        onPress={() => sheet.closeThen(() => adminCall(lockMeeting(id, !locked)))}
      />
      <BrandSheetRow
        icon="mic-off"
        label={strings.meetMuteAll}
        onPress={() => sheet.closeThen(() => adminCall(muteInMeeting(id), strings.meetMutedAll))}
      />
      <BrandSheetRow icon="link" label={strings.meetCopyInvite} onPress={() => sheet.closeThen(invite)} />
      <BrandSheetRow
        danger
        last
        icon="x-circle"
        label={strings.meetEndForAll}
        onPress={() => sheet.closeThen(onEnd)}
      />
    </BrandActionSheet>
  );
}

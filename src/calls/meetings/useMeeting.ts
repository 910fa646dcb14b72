import { useEffect, useEffectEvent, useState } from 'react';

import { askForDevices } from '@/calls/room/askForDevices';
import { codeText } from '@/core/http/codeText';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { isCorvantaAdmin } from '@/core/user/isCorvantaAdmin';
import { usePack } from '@/i18n/usePack';
import { UnsafePathError } from '@/lib/apiPath';
import type { ParamsOf } from '@/navigation/RouteParams';
import { useCloseScreen, useReturnToEarlier } from '@/navigation/useCloseScreen';
import { toast } from '@/ui/toast';

import { endMeeting, joinMeeting, type MeetingAccess } from './meetingApi';
import { isSameCode } from './MeetingRecord';
import { meetingStrings } from './meetingStrings';
import { meetState } from './meetState';
import { startMeetingOnce } from './startMeetingOnce';

const REFUSALS = {
  MEETING_LOCKED: 'meetLocked',
  MEETING_FULL: 'meetFull',
  MEETING_ENDED: 'meetEnded',
  GROUP_CALLS_DISABLED: 'groupCallsAdminsOnly',
  MEETING_ADMIN_ONLY: 'meetAdminOnly',
  MEETING_NOT_FOUND: 'meetNotFound',
} as const;

type Params = ParamsOf<'Meeting'>;

const enter = (params: Params, isWanted: () => boolean) =>
  'start' in params && params.conversationId
    ? startMeetingOnce(params.conversationId, params.title, isWanted)
    : joinMeeting('code' in params ? params.code : '');

export interface Entrance extends MeetingAccess {
  /** The host's rights, which the platform's administrators have too. */
  admin: boolean;
  /** Hosts come in with these on, if the phone lets them. */
  microphone: boolean;
  camera: boolean;
}

/** The leave to enter the meeting of this screen, and the one way out of it. */
export function useMeeting(params: Params) {
  const strings = usePack(meetingStrings);
  const user = useCurrentUser();
  const closeScreen = useCloseScreen();
  const returnToOpen = useReturnToEarlier();
  const [entrance, setEntrance] = useState<Entrance>();
  const [isLeaving, setLeaving] = useState(false);

  function leave(endsForAll = false) {
    if (isLeaving) return;
    setLeaving(true);
    if (endsForAll && entrance)
      endMeeting(entrance.meeting.id).catch(() => toast.show(strings.meetActionFailed));
    closeScreen();
  }

  /** Nothing that comes after the member has left is heeded. */
  const open = useEffectEvent(async (isWanted: () => boolean): Promise<Entrance | undefined> => {
    // One that is open already is shown again, and this screen is not needed.
    if ('code' in params && isSameCode(meetState.get().code, params.code)) {
      returnToOpen();
      return undefined;
    }
    const { mayTalk, mayFilm } = await askForDevices({ camera: true });
    if (!isWanted()) return undefined;
    if (!mayTalk) {
      toast.show(strings.meetPermission, toast.LONG);
      closeScreen();
      return undefined;
    }
    try {
      const access = await enter(params, isWanted);
      if (!isWanted()) return undefined;
      const admin = isCorvantaAdmin(user) || access.meeting.isHost;
      meetState.set({ code: access.meeting.code });
      return { ...access, admin, microphone: admin, camera: admin && mayFilm };
    } catch (error) {
      if (!isWanted()) return undefined;
      const text =
        error instanceof UnsafePathError ? strings.meetNotFound : codeText(error, strings, REFUSALS);
      toast.show(text ?? strings.meetFailed, toast.LONG);
      closeScreen();
      return undefined;
    }
  });

  useEffect(() => {
    let isOpen = true;
    void open(() => isOpen).then((next) => next && setEntrance(next));
    return () => void (isOpen = false);
  }, []);

  const code = entrance?.meeting.code;
  const dismiss = useEffectEvent(() => leave());
  useEffect(() => {
    if (!code) return undefined;
    // A member is in one meeting at a time, so the next one that opens closes this.
    const stop = meetState.subscribe((now) => now.code !== code && dismiss());
    return () => {
      stop();
      if (meetState.get().code === code) meetState.set({ code: null });
    };
  }, [code]);

  return { entrance: isLeaving ? undefined : entrance, leave };
}

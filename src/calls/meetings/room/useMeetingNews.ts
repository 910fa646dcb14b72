/*
 * Keeps one meeting's record in a store that is made at the first render. Socket events bring
 * changes while the line is up, and each connection reads the whole record again. Both ways lead
 * to heed, which alone writes the store, or to onEnded, which leaves the record as it was.
 */
import { useState } from 'react';

import { getMeeting } from '@/calls/meetings/meetingApi';
import type { MeetingRecord } from '@/calls/meetings/MeetingRecord';
import { meetingStrings } from '@/calls/meetings/meetingStrings';
import { untilTold } from '@/calls/room/untilTold';
import { SOCKET_CONNECT } from '@/core/socket/socketEvents';
import { useSocketEvent } from '@/core/socket/useSocketEvent';
import { usePack } from '@/i18n/usePack';
import { createStore } from '@/lib/createStore';
import { readId, readRecord, readText, unwrapData } from '@/lib/read';
import { useIsMounted } from '@/lib/useIsMounted';
import { useStore } from '@/lib/useStore';
import { toast } from '@/ui/toast';

/** The meeting as the service last told of it. What a host asks for shows only once the service says so. */
export function useMeetingNews(initial: MeetingRecord, onEnded: () => void): MeetingRecord {
  const strings = usePack(meetingStrings);
  const isHere = useIsMounted();
  const [meeting] = useState(() => createStore(initial));

  // Gives undefined for news of another meeting, which the callers then drop.
  function ownNews(payload: unknown) {
    const news = readRecord(unwrapData(payload));
    return readId(news.meetingId) === initial.id ? news : undefined;
  }

  // The toast belongs to the step to 'on': 'starting' to 'on' shows it, 'on' to 'on' does not.
  // Without a recording state the former one stays, while the lock is replaced each time.
  function heed({ recording, locked }: Pick<MeetingRecord, 'recording' | 'locked'>) {
    const before = meeting.get();
    if (recording === 'on' && before.recording !== 'on') toast.show(strings.meetRecordingStarted, toast.LONG);
    meeting.set({ ...before, recording: recording ?? before.recording, locked });
  }

  /** Nobody repeats what was said while the line was lost, and everybody must know that they are recorded. */
  async function catchUp() {
    const before = meeting.get();
    const now = await untilTold(() => getMeeting(before.code), isHere);
    // heed puts a new object into the store, so another object here means that an event came
    // during the reading, and the answer may be older than that.
    if (!now || !isHere() || meeting.get() !== before) return;
    if (now.status === 'ended') onEnded();
    else heed(now);
  }

  useSocketEvent(SOCKET_CONNECT, () => void catchUp());
  useSocketEvent('MEETING_UPDATED', (payload) => {
    const news = ownNews(payload);
    if (news) heed({ recording: readText(news.recording), locked: Boolean(news.locked) });
  });
  useSocketEvent('MEETING_ENDED', (payload) => {
    if (ownNews(payload)) onEnded();
  });

  return useStore(meeting);
}

import { useState } from 'react';

import type { MeetingRecord } from '@/calls/meetings/MeetingRecord';
import { meetingStrings } from '@/calls/meetings/meetingStrings';
import { useSocketEvent } from '@/core/socket/useSocketEvent';
import { usePack } from '@/i18n/usePack';
import { readId, readRecord, readText, unwrapData } from '@/lib/read';
import { toast } from '@/ui/toast';

/** The meeting as the service last told of it. What a host asks for shows only once the service says so. */
export function useMeetingNews(initial: MeetingRecord, onEnded: () => void): MeetingRecord {
  const strings = usePack(meetingStrings);
  const [meeting, setMeeting] = useState(initial);

  function ownNews(payload: unknown) {
    const news = readRecord(unwrapData(payload));
    return readId(news.meetingId) === meeting.id ? news : undefined;
  }

  useSocketEvent('MEETING_UPDATED', (payload) => {
    const news = ownNews(payload);
    if (!news) return;
    const recording = readText(news.recording) ?? meeting.recording;
    if (recording === 'on' && meeting.recording !== 'on')
      toast.show(strings.meetRecordingStarted, toast.LONG);
    setMeeting({ ...meeting, recording, locked: Boolean(news.locked) });
  });
  useSocketEvent('MEETING_ENDED', (payload) => {
    if (ownNews(payload)) onEnded();
  });

  return meeting;
}

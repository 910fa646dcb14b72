import { fetchMessagePage } from '@/chat/room/history/historyApi';
import { isRefusal } from '@/core/http/readFailure';
import { serverNow } from '@/core/http/serverClock';
import { getCurrentUser } from '@/core/store/getCurrentUser';

import { joinMeeting, type MeetingAccess, startMeeting } from './meetingApi';

const CLOCK_DIFFERENCE_MS = 60_000;

/** Starts a chat's meeting. One whose answer was lost has put its card into the chat, and is entered by that. */
export async function startMeetingOnce(conversationId: string, title?: string): Promise<MeetingAccess> {
  const startedAt = serverNow();
  try {
    return await startMeeting(conversationId, title);
  } catch (error) {
    if (isRefusal(error)) throw error;
    const code = await findStarted(conversationId, startedAt).catch(() => undefined);
    if (!code) throw error;
    return joinMeeting(code);
  }
}

async function findStarted(conversationId: string, startedAt: number): Promise<string | undefined> {
  const { list } = await fetchMessagePage(conversationId, 1);
  const card = list.find(
    ({ senderId, createdAt, meta }) =>
      meta?.meetingCode &&
      meta.status !== 'ended' &&
      senderId === getCurrentUser()?.id &&
      Date.parse(createdAt) > startedAt - CLOCK_DIFFERENCE_MS,
  );
  return card?.meta?.meetingCode;
}

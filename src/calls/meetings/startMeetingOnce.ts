import { noop } from 'es-toolkit';

import { fetchMessagePage } from '@/chat/room/history/historyApi';
import { isRefusal } from '@/core/http/readFailure';
import { serverNow } from '@/core/http/serverClock';
import { getCurrentUser } from '@/core/store/getCurrentUser';

import { endMeeting, joinMeeting, type MeetingAccess, startMeeting } from './meetingApi';

const CLOCK_DIFFERENCE_MS = 60_000;

/**
 * Starts a chat's meeting. One whose answer was lost has put its card into the chat, and is entered by that. It may also be
 * one that the member has begun on another phone, so only what the answer names ends when it is no longer wanted.
 */
export async function startMeetingOnce(
  conversationId: string,
  title?: string,
  isWanted = () => true,
): Promise<MeetingAccess> {
  const startedAt = serverNow();
  try {
    const access = await startMeeting(conversationId, title);
    // Nobody would ever come into a meeting whose host left while it started.
    if (!isWanted()) await endMeeting(access.meeting.id).catch(noop);
    return access;
  } catch (error) {
    if (isRefusal(error) || !isWanted()) throw error;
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

import { mainApi } from '@/core/http/apiClient';
import { isRefusal } from '@/core/http/readFailure';
import { Link } from '@/core/links/shareLinks';
import { apiPath } from '@/lib/apiPath';
import { readId, readNumber, readRecord, readText, unwrapData } from '@/lib/read';
import { share } from '@/platform/share';

const contentOf = (answer: unknown) => readRecord(unwrapData(answer));

export const groupInviteLink = (code: string) => Link.BaseLink + apiPath`/join/${code}`;

export const myChatLink = (userId: string) => `${Link.BaseLink}/chat/${userId}`;

/** The group's link. */
export async function getGroupInvite(roomId: string, reset = false): Promise<string> {
  const code = readId(contentOf(await mainApi.post(apiPath`conversation/${roomId}/invite`, { reset })).code);
  if (!code) throw new Error('The answer holds no invite code');
  return groupInviteLink(code);
}

/** Puts a new link in place of the current one, which stops working. */
export async function renewGroupInvite(roomId: string): Promise<string> {
  const old = await getGroupInvite(roomId);
  try {
    return await getGroupInvite(roomId, true);
  } catch (error) {
    if (isRefusal(error)) throw error;
    // The new link may be there, although its answer got lost.
    const current = await getGroupInvite(roomId);
    if (current === old) throw error;
    return current;
  }
}

export async function previewInvite(code: string) {
  const { name, avatar, members, description } = contentOf(
    await mainApi.get(apiPath`conversation/invite/${code}`),
  );
  return {
    name: readText(name),
    avatar: readText(avatar),
    members: readNumber(members),
    description: readText(description),
  };
}

export async function joinInvite(code: string) {
  const join = () => mainApi.post(apiPath`conversation/invite/${code}/join`, {});
  // Who has joined although the answer got lost only learns the group's id by joining again.
  const answer = await join().catch((error: unknown) => (isRefusal(error) ? Promise.reject(error) : join()));
  return { conversationId: readId(contentOf(answer).conversationId) };
}

export async function shareLink(message: string, link: string): Promise<void> {
  // The member sees for themselves that the sheet did not open.
  await share.text({ message: `${message}\n${link}` }).catch(() => undefined);
}

import { ConversationTypeEnum } from '@/chat/core/chatKinds';
import { type ChatRoomSummary, readChatRoomSummary } from '@/chat/core/ChatRoomSummary';
import { fetchRooms } from '@/chat/embed/roomsApi';
import { Chat } from '@/core/api/Chat';
import { EndPoints } from '@/core/api/EndPoints';
import { reduceLink } from '@/core/format/urls';
import { mainApi } from '@/core/http/apiClient';
import { createMaker } from '@/core/sending/createMaker';
import { mayHold } from '@/core/sending/mayHold';
import { isUsableToken } from '@/core/session/jwt';
import { getAuthTokenAsync } from '@/core/session/sessionTokens';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import type { User } from '@/core/user/User';
import { readRecord, readText, unwrapData } from '@/lib/read';
import type { PickedFile } from '@/platform/pickers';
import { transfer } from '@/platform/transfer';

const UPLOAD_TIMEOUT_MS = 300_000;

export interface GroupDraft {
  name: string;
  description: string;
  /** The address of the uploaded picture, or the empty text. */
  picture: string;
  members: readonly User[];
}

/** Uploads a group's picture, and answers its address. */
export async function registerFile({ uri, mimeType }: PickedFile): Promise<string> {
  if (!isUsableToken(await getAuthTokenAsync())) throw new Error('create group: not signed in');
  const form = await transfer.createForm({
    file: { uri, type: mimeType, name: `${Date.now()}.${mimeType.split('/')[1]}` },
  });
  const headers = { 'Content-Type': 'multipart/form-data', Accept: 'application/json' };
  const answer = await mainApi.post(EndPoints.genUploadFileUrl, form, {
    headers,
    timeoutMs: UPLOAD_TIMEOUT_MS,
  });
  return readText(readRecord(answer).data) ?? '';
}

/** `isEarlier`: an earlier try has made it after all, as the form was then. */
type NewGroup = ChatRoomSummary & { isEarlier?: true };

async function createGroup({ name, description, picture, members }: GroupDraft): Promise<NewGroup> {
  const avatar = picture && reduceLink(picture);
  const answer = await Chat.CreateGroupChat({
    name,
    description,
    userIds: members.map(({ id }) => id),
    avatar,
    avatarThumb: avatar,
  });
  const room = readChatRoomSummary(unwrapData(answer));
  if (!room) throw new Error('NO_ROOM');
  return { ...room, type: 'GROUP' };
}

const ROOMS_READ = 20;

/** What was changed about a group that exists already is left to its own page. */
export const newGroups = createMaker({
  kind: 'chat-group',
  list: async (_draft, read): Promise<NewGroup[]> =>
    (await fetchRooms({ isArchived: false, type: ConversationTypeEnum.GROUP }, ROOMS_READ, read)).list,
  create: createGroup,
  asEarlier: (room): NewGroup => ({ ...room, isEarlier: true }),
  // A friend may have made a group of that name for the same occasion, with others in it.
  isIt: (made, { name }) => mayHold(made, { name, ownerId: getCurrentUser()?.id }),
});

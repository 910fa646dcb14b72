/*
 * Reads channels and their updates from the server, and sends what a member does with them.
 * Answers pass through the readers of `Channel`, so callers get typed values or nothing. Creating
 * a channel and posting an update go through `createMaker`, which is given a list of what exists
 * and a test that recognises the sent item in it. Joining and reacting go through `createChoice`,
 * which is given a way to send and a way to read the present state. The error helpers at the end
 * turn a failure into its body, its code and a text to show.
 */
import { mainApi } from '@/core/http/apiClient';
import { readFailure } from '@/core/http/readFailure';
import { requireList } from '@/core/http/requireRecord';
import { createChoice } from '@/core/sending/createChoice';
import { createMaker } from '@/core/sending/createMaker';
import { mayHold } from '@/core/sending/mayHold';
import { plainWords } from '@/core/sending/plainWords';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { lookUp } from '@/i18n/lookUp';
import { getPack } from '@/i18n/usePack';
import { apiPath } from '@/lib/apiPath';
import { readList, readRecord, readText, unwrapData } from '@/lib/read';

import { type Channel, readChannel, readChannelMessage, readRequirements } from './Channel';
import { channelStrings } from './channelStrings';

interface ChannelFields {
  name: string;
  emoji?: string;
  description?: string;
}

/**
 * Also how far back a reaction or a posted update is looked for, since both lookups ask for page 1
 * only.
 */
const PAGE_SIZE = 30;
const NOT_FOUND = 404;

/**
 * Takes both shapes of answer: `{ data: x }` and `{ channel: x }` give x for the name "channel".
 * `data` wins unless it is null or absent.
 */
const memberOf = (answer: unknown, name: string) => readRecord(answer).data ?? readRecord(answer)[name];
const channelOf = (answer: unknown) => readChannel(memberOf(answer, 'channel'));

export const getChannel = async (channelId: string) =>
  channelOf(await mainApi.get(apiPath`channels/${channelId}`));

export const getChannelByUser = async (userId: string) =>
  channelOf(await mainApi.get(apiPath`channels/by-user/${userId}`));

/** Newest first. */
export async function getChannelMessages(channelId: string, page = 1, limit = PAGE_SIZE, read = readList) {
  // `read` turns the raw list into messages, and a caller may pass a reader of its own, as the
  // reaction lookup does.
  const answer = await mainApi.get(apiPath`channels/${channelId}/messages`, { params: { page, limit } });
  const { list, messages } = readRecord(unwrapData(answer));
  return read(list ?? messages, readChannelMessage);
}

/** Nothing when it cannot be learnt: the server decides at the creation. */
export const getChannelRequirements = () =>
  mainApi.get('channels/requirements').then(
    (answer) => readRequirements(unwrapData(answer)),
    () => null,
  );

async function createChannel(fields: ChannelFields) {
  const channel = channelOf(await mainApi.post('channels', fields));
  // An answer without a readable channel counts as a failure, so a caller always gets one with an
  // id to edit or open.
  if (!channel) throw new Error('The answer holds no channel');
  return channel;
}

/** Each member has one. */
async function fetchOwnChannel() {
  const own = await getChannelByUser(getCurrentUser()?.id ?? '').catch((error: unknown) => {
    // Only this status means that the member has no channel. Any other failure is passed on,
    // because reporting "none" would hide a channel that may exist.
    if (readFailure(error).status === NOT_FOUND) return null;
    throw error;
  });
  return own ? [own] : [];
}

/**
 * In `edit`, a field left out becomes an empty string if the made channel has it, and stays
 * undefined if not. With the description "Where we walk" made and none given now, `''` is sent.
 */
export const newChannels = createMaker({
  kind: 'channel',
  list: fetchOwnChannel,
  create: createChannel,
  /** What the member has removed since is emptied. */
  edit: async (
    made: Channel,
    { name, emoji = made.emoji && '', description = made.description && '' }: ChannelFields,
  ) => (await updateChannel(made.id, { name, emoji, description })) ?? made,
  // The one that another phone has made meanwhile keeps its name.
  isIt: (made, { name }) => mayHold(made, { name }),
});

/**
 * `newChannels` names this constant above its declaration, which works because `edit` runs only
 * after the module has loaded.
 */
const updateChannel = async (channelId: string, fields: Partial<ChannelFields>) =>
  channelOf(await mainApi.patch(apiPath`channels/${channelId}`, fields));

/**
 * Only `true` is ever chosen here, so `send` can ignore the choice and join.
 */
const joining = createChoice<boolean>({
  send: (channelId) => mainApi.post(apiPath`channels/${channelId}/join`, {}),
  read: async (channelId) => (await getChannel(channelId))?.isMember,
});

export const joinChannel = (channelId: string): Promise<void> => joining.choose(channelId, true);

/** @public No screen leaves a channel yet. */
export async function leaveChannel(channelId: string): Promise<void> {
  await mainApi.post(apiPath`channels/${channelId}/leave`, {});
}

/**
 * Gives undefined when the answer holds no readable message, where `createChannel` throws.
 */
const postChannelMessage = async (channelId: string, message: { content: string }) =>
  readChannelMessage(
    memberOf(await mainApi.post(apiPath`channels/${channelId}/messages`, message), 'message'),
  );

interface Update {
  channelId: string;
  content: string;
}

/**
 * Two updates of a channel with the same content look alike to `isIt`.
 */
export const channelUpdates = createMaker({
  kind: 'channel-update',
  newestFirst: true,
  list: ({ channelId }: Update, read) => getChannelMessages(channelId, 1, PAGE_SIZE, read),
  create: ({ channelId, content }) => postChannelMessage(channelId, { content }),
  isIt: (made, sent) => made.content === sent.content,
});

/** The server turns the reaction over, so never send it again blindly. */
export async function reactChannelMessage(messageId: string, emoji: string): Promise<void> {
  await mainApi.post(apiPath`channels/messages/${messageId}/react`, { emoji });
}

/** By channel, update and emoji. */
const reactions = createChoice<boolean>({
  neverTwice: true,
  send(key) {
    // The key "7/42/🔥" splits into channel 7, update 42 and the emoji. Sending needs no channel,
    // but `read` does, to fetch the list.
    const [, messageId = '', emoji = ''] = key.split('/');
    return reactChannelMessage(messageId, emoji);
  },
  async read(key) {
    const [channelId = '', messageId, emoji = ''] = key.split('/');
    const updates = await getChannelMessages(channelId, 1, PAGE_SIZE, requireList);
    // An update that is not on the first page gives undefined, which is neither on nor off.
    return updates.find(({ id }) => id === messageId)?.myReactions.includes(emoji);
  },
});

/**
 * The server only turns a reaction over, so the state shown before the tap is passed along as the
 * opposite of the wanted one.
 */
export const reactToUpdate = (channelId: string, messageId: string, emoji: string, isOn: boolean) =>
  reactions.choose(`${channelId}/${messageId}/${emoji}`, isOn, { shown: !isOn });

/** Never rejects: a mark that is lost goes out with the next visit. */
export async function seenChannelMessage(messageId: string): Promise<void> {
  await mainApi.post(apiPath`channels/messages/${messageId}/seen`, {}).catch(() => undefined);
}

export const channelErrorData = (error: unknown) => readFailure(error).body;

export function channelErrorCode(error: unknown): string | null {
  // The first of the three names that holds a text wins, in this order.
  const { code, error: named, errorCode } = channelErrorData(error);
  return readText(code) ?? readText(named) ?? readText(errorCode) ?? null;
}

/** The text of a "CHANNEL_" code, such as an unmet requirement. */
export const channelCodeText = (code: string | null) =>
  code?.startsWith('CHANNEL_') ? lookUp(getPack(channelStrings), code) : undefined;

export const channelErrorMessage = (error: unknown, fallback: string): string =>
  channelCodeText(channelErrorCode(error)) ?? plainWords(channelErrorData(error).message, fallback);

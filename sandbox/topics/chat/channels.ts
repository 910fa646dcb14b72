/*
 * Keeps broadcast channels in memory, where the owner posts updates and others join, react and
 * mark them as seen. Handlers find the stored channel or update, change it in place, and answer
 * with a record made for the viewer. The stored objects hold sets and maps of member ids, which
 * channelRecord and updateRecord turn into counts and into flags about the viewer. Creation is
 * guarded by the same checks that the requirements route reports.
 */
import { pageOf } from '../../kit/paging.ts';
import { found, refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import {
  buildChannel,
  buildUpdate,
  channels,
  type StoredChannel,
  type Update,
} from '../../world/chat/channels.ts';
import { getMember, type Member } from '../../world/members.ts';

const NAME = { min: 2, max: 60 };
const DESCRIPTION_MAX = 500;
const OK = { data: { ok: true } };

/**
 * Finds the first channel of an owner, or undefined. The rule of one channel per member rests on
 * this lookup.
 */
const ownedBy = (memberId: number) => channels().find(({ ownerId }) => ownerId === memberId);

/**
 * Text that is no number becomes NaN, which equals no id, so it ends as CHANNEL_NOT_FOUND too.
 */
const getChannel = (id: string) =>
  found(
    channels().find((channel) => channel.id === Number(id)),
    'CHANNEL_NOT_FOUND',
  );

/**
 * The routes for reacting and seeing carry only the update's id, so this searches the updates of
 * all channels and returns the channel along with the update.
 */
function getUpdate(id: string) {
  const channel = found(
    channels().find(({ updates }) => updates.some((update) => update.id === Number(id))),
    'CHANNEL_MESSAGE_NOT_FOUND',
  );
  return { channel, update: found(channel.updates.find((update) => update.id === Number(id))) };
}

/**
 * Taking updates and memberIds out of the rest keeps the posts and the member list out of the
 * answer; only the size and the viewer's own membership are shown.
 */
function channelRecord(
  { updates: _updates, memberIds, ownerId, ...channel }: StoredChannel,
  viewerId: number,
) {
  const { id, username, avatarUrl } = getMember(ownerId);
  return {
    ...channel,
    memberCount: memberIds.size,
    owner: { id, username, avatarUrl },
    isMember: memberIds.has(viewerId),
    isOwner: ownerId === viewerId,
  };
}

/**
 * Reactions map an emoji to the set of members who chose it. With 👍 held by 4 and 7, the count is
 * 2, and viewer 7 also finds 👍 in myReactions.
 */
const updateRecord = ({ reactions, seenBy, ...update }: Update, viewerId: number) => ({
  ...update,
  reactions: [...reactions].map(([emoji, members]) => ({ emoji, count: members.size })),
  myReactions: [...reactions].filter(([, members]) => members.has(viewerId)).map(([emoji]) => emoji),
  seenCount: seenBy.size,
});

function requirementsOf(member: Member) {
  const existing = ownedBy(member.id);
  // The order matters when creating: the first check that fails gives the error code.
  const checks = [
    { code: 'CHANNEL_NEEDS_PHOTO', ok: Boolean(member.avatarFileKey) },
    { code: 'CHANNEL_NEEDS_USERNAME', ok: Boolean(member.username) && !member.username.startsWith('fw_') },
    { code: 'CHANNEL_ALREADY_EXISTS', ok: !existing },
  ];
  return {
    checks,
    canCreate: checks.every(({ ok }) => ok),
    limits: { nameMin: NAME.min, nameMax: NAME.max, descriptionMax: DESCRIPTION_MAX },
    existingChannelId: existing?.id,
  };
}

/**
 * Measures the trimmed name and returns it trimmed, so spaces cannot make up the minimum of 2
 * characters.
 */
function readName(name: string): string {
  if (name.trim().length < NAME.min) refuse(400, 'CHANNEL_NAME_TOO_SHORT');
  if (name.trim().length > NAME.max) refuse(400, 'CHANNEL_NAME_TOO_LONG');
  return name.trim();
}

function getOwnChannel(memberId: number, id: string) {
  const channel = getChannel(id);
  return channel.ownerId === memberId ? channel : refuse(403, 'CHANNEL_OWNER_ONLY');
}

api.get('channels/requirements', ({ me }) => ({ data: requirementsOf(me) }));

api.get('channels/by-user/:userId', ({ me, params }) => {
  const channel = ownedBy(Number(params.userId));
  return { data: channel ? channelRecord(channel, me.id) : null };
});

api.get('channels/:id', ({ me, params }) => ({ data: channelRecord(getChannel(params.id), me.id) }));

api.get('channels/:id/messages', ({ me, params, query }) => ({
  data: pageOf(
    getChannel(params.id).updates.map((update) => updateRecord(update, me.id)),
    query,
  ),
}));

api.post('channels', ({ me, body }) => {
  const existing = ownedBy(me.id);
  // Comes before the general checks because this refusal also tells the id of the existing
  // channel.
  if (existing) refuse(409, 'CHANNEL_ALREADY_EXISTS', { channelId: existing.id });
  const unmet = requirementsOf(me).checks.find(({ ok }) => !ok);
  if (unmet) refuse(403, unmet.code);
  const channel = buildChannel({
    ownerId: me.id,
    name: readName(body.text('name')),
    emoji: body.optional.text('emoji'),
    description: body.optional.text('description'),
  });
  channels().push(channel);
  return { data: channelRecord(channel, me.id) };
});

api.patch('channels/:id', ({ me, params, body: { optional: changes } }) => {
  const channel = getOwnChannel(me.id, params.id);
  // A missing name sends the current one through the check again. Since readName runs before the
  // other assignments, a refused name leaves the channel unchanged.
  channel.name = readName(changes.text('name') ?? channel.name);
  channel.emoji = changes.text('emoji') ?? channel.emoji;
  channel.description = changes.text('description') ?? channel.description;
  return { data: channelRecord(channel, me.id) };
});

api.post('channels/:id/join', ({ me, params }) => {
  getChannel(params.id).memberIds.add(me.id);
  return OK;
});

api.post('channels/:id/leave', ({ me, params }) => {
  getChannel(params.id).memberIds.delete(me.id);
  return OK;
});

api.post('channels/:id/messages', ({ me, params, body }) => {
  const channel = getOwnChannel(me.id, params.id);
  // Text that is missing, empty or only spaces is refused.
  const content = body.optional.text('content')?.trim() || refuse(400, 'CHANNEL_MESSAGE_EMPTY');
  const update = buildUpdate({ content });
  // Puts the newest update first, the order in which the messages route pages them.
  channel.updates.unshift(update);
  return { data: updateRecord(update, me.id) };
});

api.post('channels/messages/:messageId/react', ({ me, params, body }) => {
  const { channel, update } = getUpdate(params.messageId);
  // The owner may react without being in memberIds.
  if (channel.ownerId !== me.id && !channel.memberIds.has(me.id)) refuse(403, 'CHANNEL_JOIN_FIRST');
  const emoji = body.optional.text('emoji') || refuse(400, 'CHANNEL_EMOJI_REQUIRED');
  const members = update.reactions.get(emoji) ?? new Set<number>();
  // Works as a switch: delete returns false when the member was not in the set, and only then is
  // the member added.
  if (!members.delete(me.id)) members.add(me.id);
  // An emoji that nobody holds any more is dropped, so no reaction is listed with a count of 0.
  if (members.size > 0) update.reactions.set(emoji, members);
  else update.reactions.delete(emoji);
  return OK;
});

api.post('channels/messages/:messageId/seen', ({ me, params }) => {
  // A set, so seeing an update again does not raise its count.
  getUpdate(params.messageId).update.seenBy.add(me.id);
  return OK;
});

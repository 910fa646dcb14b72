/*
 * Fills the document database with profiles, marketplace conversations and a group chat, and adds
 * profiles on request. Short tuples describe the lines of a chat; messageOf turns each into a
 * document, and sideOf or group places it under a path. A conversation between two people is
 * stored twice, once under each of them, while a group has a single room with messages beside it.
 * Lines have to run from oldest to newest, since the last one supplies the summary.
 */
import { getDocument, seedDocuments, setDocument, timestamp } from '../../documents/database.ts';
import { api } from '../../kit/routes.ts';
import { ago } from '../../kit/time.ts';
import { pdf, photo } from '../../world/media.ts';
import { findMember, getMember, type Member, members } from '../../world/members.ts';

type Line = [author: string, minutesAgo: number, text: string, more?: object];

const minutesAgo = (minutes: number) => timestamp(ago({ minutes }));
const idOf = (username: string) => String(getMember(username).id);

/**
 * Ids become strings here, as in the document paths, and a missing picture becomes an empty
 * string.
 */
const profileOf = ({ id, username, avatarUrl }: Member) => ({
  id: String(id),
  uid: String(id),
  username,
  displayName: username,
  photoURL: avatarUrl ?? '',
  online: false,
  isOnline: false,
});

/**
 * Meant for the last place of a line: its type and attachments replace the defaults that messageOf
 * sets.
 */
const attached = (type: string, { url, mimetype, filename }: ReturnType<typeof pdf>) => ({
  type,
  attachments: [{ url, type: mimetype, name: filename }],
});

/**
 * The extra fields are spread last so that they win. A line with isEdited stays a Text message
 * without attachments, while one made by attached becomes an Image or a PDF.
 */
const messageOf = ([username, minutes, , more]: Line) => ({
  type: 'Text',
  attachments: [],
  sender: { id: idOf(username), username },
  createdAt: minutesAgo(minutes),
  ...more,
});

/** The owner's side of a marketplace conversation. Its last message is unread for whoever did not write it. */
function sideOf(owner: string, peer: string, lines: Line[]) {
  const path = `users/${idOf(owner)}/zibbo_conversations/${idOf(peer)}`;
  const side: Record<string, Record<string, unknown>> = {};
  for (const [index, line] of lines.entries()) {
    const [author, , message] = line;
    const stored = {
      ...messageOf(line),
      messageId: `line-${index}`,
      message,
      senderId: idOf(author),
      seenAt: null,
    };
    side[`${path}/zibbo_messages/${owner}-${index}`] = stored;
    // Written anew for every line under the same key, so the last line remains as the summary.
    side[path] = {
      messageType: stored.type,
      recentMessage: message,
      updatedAt: stored.createdAt,
      seenBy: author === owner ? [idOf(owner)] : [],
      pined: [],
    };
  }
  return side;
}

/**
 * Both sides hold the same lines; the keys differ by owner, so neither spread overwrites the
 * other.
 */
const conversation = (one: string, other: string, lines: Line[]) => ({
  ...sideOf(one, other, lines),
  ...sideOf(other, one, lines),
});

function group(id: string, roomName: string, lines: Line[]) {
  const room = {
    id,
    roomName,
    members: [...new Set(lines.map(([author]) => idOf(author)))],
    lastUser: { lastMessage: lines.at(-1)?.[2] },
    updatedAt: minutesAgo(lines.at(-1)?.[1] ?? 0),
  };
  const messages = lines.map(
    (line, index) => [`messages/${id}-${index}`, { ...messageOf(line), roomId: id, text: line[2] }] as const,
  );
  return { [`rooms/${id}`]: room, ...Object.fromEntries(messages) };
}

// Passed as a function, so the members and the message ages are worked out when it is called.
seedDocuments(() => ({
  ...Object.fromEntries(members().map((member) => [`users/${member.id}`, profileOf(member)])),
  ...conversation('ava', 'sofia', [
    ['ava', 1600, 'Hello! Could you make a cup like this one?', attached('Image', photo('latte'))],
    ['sofia', 1580, 'Gladly. Six of them would take about two weeks.'],
    ['sofia', 1575, '', attached('PDF', { ...pdf(), filename: 'glazes-and-prices.pdf' })],
    ['ava', 95, 'Six it is, in the sea-green glaze.', { isEdited: true }],
    ['sofia', 12, 'They go into the kiln on Friday.'],
  ]),
  ...conversation('ava', 'maya', [
    ['maya', 3000, 'Your print is on its way.'],
    ['ava', 2900, 'It arrived safely, thank you!'],
  ]),
  ...group('pottery-class', 'Pottery class', [
    ['sofia', 2000, 'We meet on Thursdays at seven. Bring an apron!', { pinedAt: minutesAgo(1990) }],
    ['ava', 300, 'The side door is the one that opens.', { pinedAt: minutesAgo(290) }],
    ['liam', 40, 'See you there.'],
  ]),
}));

api.post('conversation/chat-profiles', ({ body }) => {
  // Ids that match no member are dropped without an error.
  for (const member of body.texts('ids').flatMap((id) => findMember(id) ?? [])) {
    // Writes a profile only where there is none, so a document that already exists keeps its
    // contents.
    if (!getDocument(`users/${member.id}`)) setDocument(`users/${member.id}`, profileOf(member));
  }
  return { data: { ok: true } };
});

api.post('notification/chat-notification', ({ body }) => ({
  data: { recipients: body.texts('recipients').length },
}));

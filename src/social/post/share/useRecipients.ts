import { noop, uniqBy } from 'es-toolkit';

import type { ChatRoomSummary } from '@/chat/core/ChatRoomSummary';
import { fetchRooms, requireRooms } from '@/chat/embed/roomsApi';
import { searchMembers } from '@/core/user/searchMembers';
import { matcherFor } from '@/lib/matcherFor';
import { useDebouncedValue } from '@/lib/useDebouncedValue';
import { useLoad } from '@/lib/useLoad';
import { fetchBlockedIds } from '@/social/safety/safetyApi';

import { recipientOfRoom, recipientOfUser, type ShareRecipient } from './ShareRecipient';

const ROOM_LIMIT = 40;
const SEARCH_DELAY_MS = 300;

/** Without those whom the member has blocked, for nothing can be sent to them. */
async function withoutBlocked(asked: Promise<ChatRoomSummary[]>) {
  const [rooms, blocked] = await Promise.all([asked, fetchBlockedIds().catch(noop)]);
  return rooms
    .filter(({ type, otherUser }) => type === 'GROUP' || !blocked?.includes(otherUser?.id ?? ''))
    .map(recipientOfRoom);
}

const fetchRecentChats = () =>
  withoutBlocked(fetchRooms({ isArchived: false }, ROOM_LIMIT).then(({ list }) => list));

const findPeople = async (term: string) => (await searchMembers(term)).map(recipientOfUser);

/** The chats and people that fit the search. Whoever is selected stays in the row, so that they can be taken out again. */
export function useRecipients(search: string, selected: ShareRecipient[]) {
  const term = search.trim().toLowerCase().replace(/^@/, '');
  const settledTerm = useDebouncedValue(term, SEARCH_DELAY_MS);
  const chats = useLoad(['share-chats'], fetchRecentChats);
  // A search also finds a group where nobody has written lately.
  const all = useLoad(term ? ['share-chats', 'all'] : null, () => withoutBlocked(requireRooms(false)));
  const people = useLoad(settledTerm ? [settledTerm] : null, () => findPeople(settledTerm));
  const loads = [chats, all, people];

  const rooms = all.data ?? chats.data ?? [];
  const fits = matcherFor(term);
  const found = (term === settledTerm ? (people.data ?? []) : []).map(
    (person) => rooms.find(({ userId }) => userId === person.userId) ?? person,
  );
  const fitting = [...rooms.filter(({ name }) => fits(name)), ...found];
  const others = selected.filter(({ key }) => !fitting.some((recipient) => recipient.key === key));

  return {
    recipients: uniqBy(term ? [...fitting, ...others] : [...others, ...fitting], ({ key }) => key),
    loading: loads.some(({ status }) => status === 'loading') || term !== settledTerm,
    failed: loads.some(({ status }) => status === 'failed'),
  };
}

/*
 * Gives rooms and one-to-one conversations a common face for the lists: how they look, whether
 * they are unread and whether a search finds them.
 */
import { type ChatEntry, isRoom } from '@/chat/documents/ChatEntry';
import { plainMentions } from '@/core/format/mentions';
import { matcherFor } from '@/lib/matcherFor';

export function looksOf(entry: ChatEntry): { title: string; picture?: string; preview: string } {
  if (isRoom(entry)) {
    const { collections, roomName, photoUrl, lastUser } = entry;
    return {
      title: collections?.collectionName ?? roomName ?? '',
      picture: photoUrl ?? collections?.collectionUrl,
      preview: plainMentions(lastUser.lastMessage),
    };
  }
  // A missing receiver leaves no picture, and the title falls back to the name stored on the
  // conversation.
  const { receiver, displayName, recentMessage } = entry;
  return {
    title: receiver?.username ?? displayName,
    picture: receiver?.photoURL,
    preview: plainMentions(recentMessage),
  };
}

/**
 * An empty list of readers means unread for everyone.
 */
export const isUnread = (entry: ChatEntry, userId: string) =>
  !(isRoom(entry) ? entry.reads : entry.seenBy).includes(userId);

export const countUnread = (entries: ChatEntry[], userId: string) =>
  entries.filter((entry) => isUnread(entry, userId)).length;

export function matchesSearch(entry: ChatEntry, searchText: string): boolean {
  // Names alone are searched, never the message preview. A room is found by its own name even
  // where its title shows the collection's.
  const names = isRoom(entry)
    ? [entry.roomName, entry.collections?.collectionName]
    : [entry.displayName, entry.receiver?.username];
  return matcherFor(searchText)(...names);
}

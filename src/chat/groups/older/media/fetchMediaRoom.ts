/*
 * Fetches what was shared in a room, one kind at a time, and reads the untyped answer into items.
 */
import { Chat } from '@/core/api/Chat';
import { readId, readList, readRecord, readText, unwrapData } from '@/lib/read';

export type MediaKind = 'Image' | 'Video' | 'File';

export interface MediaItem {
  id: string;
  url: string;
}

/** A tab never asks for more. */
const SHOWN = 50;

/**
 * Both fields are needed: an entry whose id or address is missing or empty yields undefined
 * instead of half an item.
 */
function readItem(value: unknown): MediaItem | undefined {
  const { id, url } = readRecord(value);
  const [knownId, address] = [readId(id), readText(url)];
  return knownId && address ? { id: knownId, url: address } : undefined;
}

export const fetchMediaRoom = async (roomId: string, kind: MediaKind) =>
  readList(readRecord(unwrapData(await Chat.GetMediaRoom(roomId, kind, 1, SHOWN))).list, readItem);

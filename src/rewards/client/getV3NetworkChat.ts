import { isAuthFailure } from '@/core/session/AuthFailureError';
import { readId, readRecord } from '@/lib/read';

import { v3Request } from './v3Request';

export interface V3NetworkChat {
  roomId: string;
}

export function readNetworkChat(value: unknown): V3NetworkChat | null {
  const roomId = readId(readRecord(value).roomId);
  return roomId ? { roomId } : null;
}

/** The room of the member's network; null when there is none or it cannot be told. Only an ended session rejects. */
export async function getV3NetworkChat(): Promise<V3NetworkChat | null> {
  try {
    return readNetworkChat(await v3Request('me/network-chat'));
  } catch (error) {
    if (isAuthFailure(error)) throw error;
    return null;
  }
}

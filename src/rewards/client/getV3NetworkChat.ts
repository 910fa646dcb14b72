import { isAuthFailure } from '@/core/session/AuthFailureError';
import { readId, readRecord } from '@/lib/read';

import { v3Request } from './v3Request';

export interface V3NetworkChat {
  roomId: string;
}

/** The room of the member's network; null when there is none or it cannot be told. Only an ended session rejects. */
export async function getV3NetworkChat(): Promise<V3NetworkChat | null> {
  try {
    const roomId = readId(readRecord(await v3Request('me/network-chat')).roomId);
    return roomId ? { roomId } : null;
  } catch (error) {
    if (isAuthFailure(error)) throw error;
    return null;
  }
}

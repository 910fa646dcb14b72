import { findMessage } from '@/chat/room/history/historyApi';
import { timeOf } from '@/chat/room/history/messageList';
import { serverNow } from '@/core/http/serverClock';
import { MINUTE_MS } from '@/lib/durations';
import type { GeoPosition } from '@/maps/places/devicePosition';

import type { Job } from './Job';
import { outgoing } from './outgoing';

/** For so long a member may still be where they were. */
const HOLDS_MS = 5 * MINUTE_MS;

/** Whether it would tell where the member was as where they are. */
export function isOutdated({ body: { meta }, copy, locatedAt = timeOf(copy) }: Job): boolean {
  return meta?.location?.placeId === null && serverNow() - locatedAt > HOLDS_MS;
}

/** The same message with another position, which the member has just taken. */
export function movedTo(job: Job, position: GeoPosition): Job {
  const { body, local } = outgoing.location(position);
  return {
    ...job,
    body: { ...job.body, meta: body.meta },
    copy: { ...job.copy, ...local },
    locatedAt: serverNow(),
  };
}

/** It may have gone out in time, without an answer. Rejects if it has not. */
export async function requireSentInTime({ roomId, copy }: Job) {
  const sent = await findMessage(
    roomId,
    ({ clientId }) => clientId === copy.clientId,
    timeOf(copy) - MINUTE_MS,
  );
  if (!sent) throw new Error('The position is out of date');
  return sent;
}

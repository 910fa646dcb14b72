import type { PushPayload } from '@/core/push/PushPayload';
import { isWithin } from '@/lib/isWithin';

const REPEAT_WINDOW_MS = 4000;
const SUBJECT_FIELDS = [
  'link',
  'conversationId',
  'postId',
  'fromUserId',
  'liveId',
  'jobId',
  'notificationId',
  'orderId',
  'rideId',
];

/** One tap can be reported by two sources. The returned function tells whether a push was just routed. */
export function createRepeatGuard(): (push: PushPayload) => boolean {
  let last = { key: '', at: 0 };

  return (push) => {
    const subject = SUBJECT_FIELDS.map((field) => push[field]).find((value) => value !== undefined);
    const key = [push.type, push.kind, subject].join('|');
    const at = Date.now();
    if (key === last.key && isWithin(last.at, REPEAT_WINDOW_MS, at)) return true;
    last = { key, at };
    return false;
  };
}

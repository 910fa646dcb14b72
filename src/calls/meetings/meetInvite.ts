import type { PushPayload } from '@/core/push/PushPayload';

export interface MeetInvite {
  code: string;
}

/** @provisional With no overlay to show it in, an invitation stays a notification. */
export function inviteFromPush(_push: PushPayload): MeetInvite | null {
  return null;
}

/** @provisional Shows the invitation over the app. */
export function showMeetInvite(_invite: MeetInvite): void {}

import { callState } from '@/calls/call/callState';
import type { PushPayload } from '@/core/push/PushPayload';
import { fill } from '@/i18n/fill';
import { getPack } from '@/i18n/usePack';
import { createAccountStore } from '@/lib/createAccountStore';
import { isWithin } from '@/lib/isWithin';
import { vibration } from '@/platform/vibration';
import { toast } from '@/ui/toast';

import { type MeetInvite, readMeetInvite } from './invite/MeetInvite';
import { meetInviteStrings } from './invite/meetInviteStrings';
import { isSameCode } from './MeetingRecord';
import { meetState } from './meetState';

/** How long an invitation waits for an answer, and how long the same meeting then stays quiet. */
const INVITE_MS = 60_000;
const BUZZ_MS = 400;

/** The invitation that shows. */
export const currentInvite = createAccountStore<MeetInvite | null>(() => null);

/** When an invitation to each meeting was last answered. */
const handled = createAccountStore(() => new Map<string, number>());

let expiry: ReturnType<typeof setTimeout> | undefined;

currentInvite.subscribe((invite) => {
  clearTimeout(expiry);
  if (invite) expiry = setTimeout(() => currentInvite.set(null), INVITE_MS);
});

const markHandled = (meetingId: string) => void handled.get().set(meetingId, Date.now());

export function inviteFromPush(push: PushPayload): MeetInvite | null {
  const { kind, meetingId, meetingCode, meetingTitle, byName } = push;
  if (kind !== 'MEETING_INVITE' || !meetingCode) return null;
  const invite = { meetingId, code: meetingCode, title: meetingTitle, by: { username: byName } };
  return readMeetInvite(invite) ?? null;
}

export function inviteText({ title, by }: MeetInvite): string {
  const strings = getPack(meetInviteStrings);
  const name = `@${by.username || 'Corvanta'}`;
  return title
    ? fill(strings.meetInviteFrom, { name, title: `«${title}»` })
    : fill(strings.meetInviteFromNoTitle, { name });
}

/** Asks the member to come, or only tells them while they are in a call or another meeting. */
export function showMeetInvite(invite: MeetInvite | undefined): void {
  if (!invite) return;
  const { meetingId, code } = invite;
  const openCode = meetState.get().code;
  const answeredAt = handled.get().get(meetingId);
  if (answeredAt !== undefined && isWithin(answeredAt, INVITE_MS, Date.now())) return;
  if (currentInvite.get()?.meetingId === meetingId || isSameCode(openCode, code)) return;
  if (callState.get().inCallScreen || openCode) {
    markHandled(meetingId);
    toast.show(inviteText(invite), toast.LONG);
    return;
  }
  vibration.once(BUZZ_MS);
  currentInvite.set(invite);
}

/** The member has answered, here or elsewhere, or the invitation was taken back. */
export function closeMeetInvite(meetingId: string): void {
  markHandled(meetingId);
  if (currentInvite.get()?.meetingId === meetingId) currentInvite.set(null);
}

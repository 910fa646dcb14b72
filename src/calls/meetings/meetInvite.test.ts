/*
 * Checks when an invitation shows, stays quiet or becomes a toast, and which pushes can be read as
 * one. Fake timers move the clock through the minute that an invitation waits and the minute that
 * an answered meeting stays quiet.
 */
import { device } from '@/testing/device';

import { closeMeetInvite, currentInvite, inviteFromPush, showMeetInvite } from './meetInvite';
import { meetState } from './meetState';

const inviteTo = (meetingId: string) => ({ meetingId, code: `ROOM${meetingId}`, by: { username: 'maya' } });
const shown = () => currentInvite.get()?.meetingId;

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  meetState.set({ code: null });
  // Lets a pending expiry run while the timers are still fake, so an invitation left showing does
  // not reach the next test.
  jest.runAllTimers();
  jest.useRealTimers();
});

it('keeps an answered meeting quiet for a minute, and forgets one that was left alone', () => {
  showMeetInvite(inviteTo('1'));
  closeMeetInvite('1');
  jest.advanceTimersByTime(59_000);
  showMeetInvite(inviteTo('1'));
  expect(shown()).toBeUndefined();

  jest.advanceTimersByTime(1000);
  showMeetInvite(inviteTo('1'));
  showMeetInvite(inviteTo('2'));
  closeMeetInvite('3');
  expect(shown()).toBe('2');
  // Running out is not an answer: the meeting is not marked, so it may show again at once.
  jest.advanceTimersByTime(60_000);
  expect(shown()).toBeUndefined();
  showMeetInvite(inviteTo('2'));
  expect(shown()).toBe('2');
});

it('only tells a member who is in another meeting, once, and says nothing of their own', () => {
  meetState.set({ code: 'ROOM4' });
  // The open meeting 4 is skipped; the first 5 becomes a toast and is marked, which silences the
  // second.
  for (const id of ['4', '5', '5']) showMeetInvite(inviteTo(id));
  expect(shown()).toBeUndefined();
  expect(device.toasts).toEqual([expect.stringContaining('maya')]);
});

it('reads a push that names the meeting and its code', () => {
  const push = { kind: 'MEETING_INVITE', meetingId: '7', meetingCode: 'ABC123', byName: '' };
  expect(inviteFromPush(push)).toMatchObject({ meetingId: '7', code: 'ABC123', by: { username: '' } });
  for (const spoiled of [{ kind: 'OTHER' }, { meetingId: 'x' }, { meetingId: '0' }, { meetingCode: '' }])
    expect(inviteFromPush({ ...push, ...spoiled })).toBeNull();
});

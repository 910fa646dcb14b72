/*
 * Drives the rendered app through calls, meetings and lives, and checks that leaving them turns
 * the devices off and tells the server. The tests share one sandbox: actAs sends requests as other
 * users, requests lists what was sent, and the hold and stall helpers delay an exchange so that a
 * race can be played out in a fixed order. The fake device shows what is still on, and testHandle
 * opens screens and tells the current route. A test renders the app, brings about a situation,
 * leaves it and mostly ends with expectAllOff.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { syncActiveAccount } from '@/accounts/saved/syncActiveAccount';
import { testHandle } from '@/app/sandbox/testHandle';
import { hearIncomingCall } from '@/calls/call/incomingCalls';
import { meetState } from '@/calls/meetings/meetState';
import { displayIncomingCallNotification } from '@/calls/notifications/callNotifications';
import { SocketUtil } from '@/core/socket/SocketUtil';
import { setSecurityPin } from '@/core/storage/appLock';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { isUnlocked } from '@/navigation/appLock';
import { biometrics } from '@/platform/biometrics';
import { openRoom } from '@/platform/mediaRoom';
import type { RoomOptions } from '@/platform/mediaRoom/MediaRoom';
import { device } from '@/testing/device';
import { renderApp } from '@/testing/renderApp';
import { setUpSandbox } from '@/testing/sandbox';
import { PATIENCE, settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

const sandbox = setUpSandbox();
/**
 * A video call from the app's side. Tests spread it and replace the conversation where they need
 * another one.
 */
const CALL = {
  mode: 'outgoing',
  conversationId: '501',
  video: true,
  isGroup: false,
  peer: { name: '@liam' },
};

/**
 * True while a notification that keeps a foreground service is shown, whichever call, meeting or
 * live it belongs to.
 */
const isServing = () => device.notifications.shown.some(({ android }) => android?.asForegroundService);

/**
 * The first check doesn't wait, so the act that leaves the screen must be finished before this is
 * called. Wake locks, call audio and the service notification may take a little longer, so those
 * are waited for.
 */
async function expectAllOff() {
  // The devices go off with the screen, and not when some server has answered.
  expect(device.room).toMatchObject({ devices: [], connections: 0, videos: 0, isVibrating: false });
  await waitFor(() => expect(device.room).toMatchObject({ awake: [], hasCallAudio: false }), PATIENCE);
  await waitFor(() => expect(isServing()).toBe(false), PATIENCE);
}

it('leaves nothing on when a member goes back from a call or a meeting', async () => {
  await renderApp(sandbox, 'noah');
  await settle(sandbox);
  // The call needs a conversation that noah is in, so one is made with user 1. Its id comes as a
  // number and is turned into a string for the route.
  const { data } = await sandbox.actAs<{ data: { id: number } }>(
    'noah',
    'POST',
    '/api/conversation/private',
    {
      userId: 1,
    },
  );
  await act(async () => testHandle.open('ChatCall', { ...CALL, conversationId: String(data.id) }));
  // Both values are compared as one pair, so two devices and the service notification have to be
  // there at the same moment. This also proves that there was something to turn off.
  await waitFor(() => expect([device.room.devices.length, isServing()]).toEqual([2, true]), PATIENCE);
  await act(async () => void device.app.pressBack());
  await waitFor(() => expect(testHandle.currentRoute()).not.toBe('ChatCall'), PATIENCE);
  await expectAllOff();
  // Exactly one end is expected: none would leave the call open on the server, and two would mean
  // that it was ended twice.
  await waitFor(async () => expect(await sandbox.requests('POST call/:id/end')).toHaveLength(1), PATIENCE);

  await act(async () => testHandle.open('Meeting', { code: 'ABC123' }));
  await waitFor(() => expect([device.room.devices.length, isServing()]).toEqual([2, true]), PATIENCE);
  await act(async () => void device.app.pressBack());
  // Going back from a meeting asks first, unlike the call above, so the alert has to be answered
  // before anything goes off.
  await act(async () => device.alerts.press('Leave'));
  await expectAllOff();
});

it('shows that a call was answered also where no socket tells of it', async () => {
  await renderApp(sandbox);
  await settle(sandbox);
  // Without the socket no event can bring the news of the answer, so the screen has to find it out
  // another way.
  SocketUtil.disconnect();
  await act(async () => testHandle.open('ChatCall', CALL));
  await screen.findByText('Ringing…', {}, PATIENCE);
  await sandbox.settle('ava', 'Answer it');
  await waitFor(() => expect(screen.queryByText('Ringing…')).toBeNull(), PATIENCE);
  await act(async () => void device.app.pressBack());
  await expectAllOff();
});

it('is in one meeting at a time, and comes back to one that is open', async () => {
  await renderApp(sandbox, 'noah');
  await settle(sandbox);
  const { data } = await sandbox.actAs<{ data: { meeting: { code: string } } }>(
    'maya',
    'POST',
    '/api/meeting/room',
    {},
  );
  // The count is read as maya from the server, so it tells who is really in the meeting and not
  // what the app believes.
  const inside = async (code: string) =>
    (await sandbox.actAs<{ data: { participants: number } }>('maya', 'GET', `/api/meeting/${code}`)).data
      .participants;
  // Both counts are read in one go, so [0, 1] shows that the first meeting was left as well as
  // that the second was joined.
  const expectInside = (first: number, second: number) =>
    waitFor(
      async () => expect([await inside('ABC123'), await inside(data.meeting.code)]).toEqual([first, second]),
      PATIENCE,
    );

  await act(async () => testHandle.open('Meeting', { code: 'ABC123' }));
  await expectInside(1, 0);
  await act(async () => testHandle.open('Meeting', { code: data.meeting.code }));
  await expectInside(0, 1);
  await act(async () => testHandle.open('PostDetail', { postId: '101' }));
  // The same code in lower case has to lead back to the open meeting and not count as another one.
  await act(async () => testHandle.open('Meeting', { code: data.meeting.code.toLowerCase() }));
  await settle(sandbox);
  await expectInside(0, 1);
  expect(testHandle.currentRoute()).toBe('Meeting');
  // The two joins are those of ABC123 and of maya's meeting. Coming back from the post must not
  // add a third.
  expect(await sandbox.requests('POST meeting/:code/join')).toHaveLength(2);

  await act(async () => void device.app.pressBack());
  await act(async () => device.alerts.press('Leave'));
  expect(testHandle.currentRoute()).not.toBe('Meeting');
  await expectAllOff();
});

it('joins the meeting that the other has begun while the question whether to start one stood open', async () => {
  await renderApp(sandbox);
  await act(async () => testHandle.open('ChatMessages', { idRoom: '501' }));
  await settle(sandbox);
  await fireEvent.press(screen.getByLabelText('Corvanta Meet'));
  // This happens while the alert from the press above is still unanswered, so the later 'Start' is
  // pressed on an outdated question.
  const { data } = await act(() =>
    sandbox.actAs<{ data: { meeting: { code: string } } }>('liam', 'POST', '/api/meeting/start', {
      conversationId: 501,
    }),
  );
  await screen.findByText(/^Meeting in progress/, undefined, PATIENCE);
  await act(async () => device.alerts.press('Start'));
  await screen.findByLabelText('Leave', undefined, PATIENCE);
  // The code has to be that of liam's meeting. Another code would mean that 'Start' had begun a
  // second one in the same conversation.
  expect(meetState.get().code).toBe(data.meeting.code);
  await act(async () => void device.app.pressBack());
  await expectAllOff();
});

it('ends a live however its host leaves, also while it starts', async () => {
  // Counts the host's lives as liam sees them in the active list, so 0 means that the server has
  // ended them.
  const livesOf = async (host: string) => {
    const { data } = await sandbox.actAs<{ data: { host: { username: string } }[] }>(
      'liam',
      'GET',
      '/api/live/active',
    );
    return data.filter((live) => live.host.username === host).length;
  };
  const goLive = async () => {
    await act(async () => testHandle.open('GoLive'));
    await fireEvent.press(await screen.findByLabelText('Start live', undefined, PATIENCE));
  };
  // Going back asks first, and 'End' confirms. The devices are checked without waiting, so they
  // must be off even where the request to end is still unanswered.
  const endLive = async () => {
    await act(async () => void device.app.pressBack());
    await act(async () => device.alerts.press('End'));
    expect(device.room).toMatchObject({ devices: [], connections: 0, videos: 0 });
  };
  await renderApp(sandbox, 'noah');
  await settle(sandbox);
  await goLive();
  await waitFor(() => expect([device.room.devices.length, isServing()]).toEqual([2, true]), PATIENCE);
  expect(await livesOf('noah')).toBe(1);

  // The first end gets no proper answer while the second live starts. Only then is it let go, so
  // that its repetition comes when another live is already on.
  const loseEnd = await sandbox.stall('POST live/:id/end');
  await endLive();
  await act(async () => void device.app.pressBack());
  await goLive();
  await waitFor(() => expect([device.room.devices.length, isServing()]).toEqual([2, true]), PATIENCE);
  await loseEnd();
  // The first end is sent again, and leaves the next live alone.
  await waitFor(async () => expect(await sandbox.requests('POST live/:id/end')).toHaveLength(2), PATIENCE);
  // Still 1 after the repeated end: it was for the first live, and the second one is untouched.
  expect(await livesOf('noah')).toBe(1);

  await endLive();
  await screen.findByText('Great live!', undefined, PATIENCE);
  expect(await livesOf('noah')).toBe(0);
  await act(async () => void device.app.pressBack());
  await waitFor(() => expect(testHandle.currentRoute()).not.toBe('GoLive'), PATIENCE);
  await expectAllOff();

  // Now the host leaves while the start is still held, when the app has no answer with the live's
  // id yet. The end can follow only after release.
  const release = await sandbox.hold('POST live/start');
  await goLive();
  // The requests add up over the test: this is the third start after the two lives before.
  await waitFor(async () => expect(await sandbox.requests('POST live/start')).toHaveLength(3), PATIENCE);
  await act(async () => void device.app.pressBack());
  await release();
  // Four ends in all: two for the first live, one for the second and one for the live that was
  // left while it started.
  await waitFor(async () => expect(await sandbox.requests('POST live/:id/end')).toHaveLength(4), PATIENCE);
  await expectAllOff();
});

it('leaves no meeting that nobody is in when the answer to a start comes late', async () => {
  await renderApp(sandbox);
  await settle(sandbox);
  // The meeting is begun on the server, but its answer is kept back, so the screen is gone before
  // the app learns which meeting to end.
  const release = await sandbox.holdAnswer('POST meeting/start');
  await act(async () => testHandle.open('Meeting', { start: true, conversationId: '510' }));
  await waitFor(async () => expect(await sandbox.requests('POST meeting/start')).toHaveLength(1), PATIENCE);
  await act(async () => void device.app.pressBack());
  await release();
  // The end can be sent only once the late answer has brought the id. Without it an empty meeting
  // would stay open.
  await waitFor(async () => expect(await sandbox.requests('POST meeting/:id/end')).toHaveLength(1), PATIENCE);
  await expectAllOff();
});

it('keeps a private call out of the live beneath it, and comes back to the call from its notice', async () => {
  await renderApp(sandbox);
  await settle(sandbox);
  await act(async () => testHandle.open('GoLive'));
  await fireEvent.press(await screen.findByLabelText('Start live', undefined, PATIENCE));
  await waitFor(() => expect(device.room.devices).toHaveLength(2), PATIENCE);
  // liam joins the live as a viewer through a room of the test's own, which shows what the host
  // really sends.
  const { data } = await sandbox.actAs<{ data: RoomOptions }>('liam', 'POST', '/api/live/3/join');
  const viewer = openRoom(data);
  // With false the host must still be among the participants: a missing host gives undefined for
  // the microphone, which doesn't equal false. So the live goes on, but with microphone and camera
  // off.
  const expectSeen = (isOn: boolean) =>
    waitFor(() => {
      const host = viewer.participants.get().find(({ identity }) => identity === '1');
      expect([host?.hasMicrophoneOn, Boolean(host?.camera)]).toEqual([isOn, isOn]);
    }, PATIENCE);
  await expectSeen(true);

  const ring = { conversationId: 501, video: false };
  await act(() => sandbox.actAs('liam', 'POST', '/api/call/start', ring));
  await fireEvent.press(await screen.findByLabelText('Answer', undefined, PATIENCE));
  await expectSeen(false);
  // Looked up anew at each call, since the service notification changes from the live to the call
  // and back.
  const notice = () => device.notifications.shown.find(({ android }) => android?.asForegroundService);
  await waitFor(() => expect(notice()?.body).toBe('@liam'), PATIENCE);
  await act(async () => testHandle.open('PostDetail', { postId: '101' }));
  expect(testHandle.currentRoute()).toBe('PostDetail');
  // A press on the notification has to lead from the post back to the call, not to the live
  // beneath it.
  await act(async () => device.notifications.press());
  await settle(sandbox);
  expect(testHandle.currentRoute()).toBe('ChatCall');

  await act(async () => void device.app.pressBack());
  // Once the call is left, the live gets its microphone and camera back, and the notification is
  // the live's again.
  await expectSeen(true);
  await waitFor(() => expect(notice()?.body).toBe('Live'), PATIENCE);
  // The test opened this room itself, so it has to leave it as well.
  viewer.leave();
  await waitFor(() => expect(testHandle.currentRoute()).toBe('GoLive'), PATIENCE);
  await act(async () => void device.app.pressBack());
  await act(async () => device.alerts.press('End'));
  await screen.findByText('Great live!', undefined, PATIENCE);
  await act(async () => void device.app.pressBack());
  await expectAllOff();
});

it('keeps a call that was long in the background, and locks the app once it is over', async () => {
  await renderApp(sandbox);
  await settle(sandbox);
  await setSecurityPin('1234');
  // Biometrics fail, so the lock can't be opened that way unnoticed and isUnlocked shows what the
  // app itself decided.
  jest.spyOn(biometrics, 'prompt').mockResolvedValue('failed');
  await act(async () => testHandle.open('ChatCall', CALL));
  // Once the clock jumps, the sandbox's room takes its line for dead as soon as it says anything more.
  await waitFor(() => expect([device.room.devices.length, isServing()]).toEqual([2, true]), PATIENCE);
  await act(async () => device.app.setState('background'));
  // Six minutes, that is 360,000 ms, pass for the app without any real waiting. The clock is
  // restored as soon as the return has been handled, so later waits run on real time.
  const returnedAt = Date.now() + 6 * 60_000;
  const clock = jest.spyOn(Date, 'now').mockReturnValue(returnedAt);
  await act(async () => device.app.setState('active'));
  await settle(sandbox);
  clock.mockRestore();
  expect([testHandle.currentRoute(), isUnlocked()]).toEqual(['ChatCall', true]);

  await act(async () => void device.app.pressBack());
  // The lock was only put off by the call, so it has to fall once the call is left.
  await waitFor(() => expect(isUnlocked()).toBe(false), PATIENCE);
  await expectAllOff();
});

it('opens the call whose ringing notification started the app, and one call at a time', async () => {
  await sandbox.actAs('liam', 'POST', '/api/call/start', { conversationId: 501, video: false });
  // This is set before the app is rendered, so that it is there as the notification that started
  // it.
  device.notifications.initial = { id: 'call-1', data: { type: 'CALL', callId: '1' } };
  await renderApp(sandbox);
  await waitFor(() => expect(device.room.isVibrating).toBe(true), PATIENCE);
  await waitFor(() => expect(device.notifications.shown).toMatchObject([{ id: 'call-1' }]), PATIENCE);
  await act(async () => void device.app.pressBack());
  await waitFor(() => expect(testHandle.currentRoute()).not.toBe('ChatCall'), PATIENCE);
  await expectAllOff();
  expect(device.notifications.shown).toEqual([]);

  // The second one comes before the first is drawn, and must not take its place.
  const callers = [{ username: 'maya' }, { username: 'liam' }];
  // Both calls come within one act, so nothing is drawn between them. maya has id 7 and liam id 8.
  await act(async () =>
    callers.forEach((caller, index) => hearIncomingCall({ call: { id: 7 + index, caller } })),
  );
  expect(await screen.findByText('@maya')).toBeOnTheScreen();
  // maya's call is on the screen, so the one decline is for liam's, which came second.
  expect(await sandbox.requests('POST call/:id/decline')).toHaveLength(1);
});

it('rings at once when the one they talk to calls anew, as after their app has closed', async () => {
  await renderApp(sandbox);
  await settle(sandbox);
  const ring = () =>
    act(() => sandbox.actAs('liam', 'POST', '/api/call/start', { conversationId: 501, video: false }));
  await ring();
  await fireEvent.press(await screen.findByLabelText('Answer', undefined, PATIENCE));
  // Nobody can be added before the call is under way.
  await screen.findByLabelText('Add', undefined, PATIENCE);
  // liam calls again without having ended the first call. The button to answer has to come back
  // although the app still has that call open.
  await ring();
  expect(await screen.findByLabelText('Answer', undefined, PATIENCE)).toBeOnTheScreen();
});

const GROUP_CALL = { ...CALL, conversationId: '510', isGroup: true, peer: { name: 'Dolomites crew' } };

// Each row gives the name, the app's own call, how its start is delayed, the button expected at
// the end and whether liam gives up. With 'hold' liam's start reaches the server first; with
// 'holdAnswer' the app's does, and only its answer is late.
it.each([
  ['rings for the one who called first', CALL, 'hold', 'Answer', undefined],
  ['rings for the one who called first in a group', GROUP_CALL, 'hold', 'Answer', undefined],
  ['goes on calling where the other began later', CALL, 'holdAnswer', 'Camera', undefined],
  ['goes on calling where the other has given up', CALL, 'hold', 'Camera', 'end'],
] as const)('%s, when two call each other at the same moment', async (_, own, delayStart, button, end) => {
  await renderApp(sandbox);
  await settle(sandbox);
  const release = await sandbox[delayStart]('POST call/start');
  await act(async () => testHandle.open('ChatCall', own));
  await waitFor(async () => expect(await sandbox.requests('POST call/start')).toHaveLength(1), PATIENCE);
  const { conversationId } = own;
  await sandbox.actAs('liam', 'POST', '/api/call/start', { conversationId, video: false });
  // The app settles before and after the end, so it has heard of liam's call and of its end before
  // its own start is released.
  if (end) {
    await settle(sandbox);
    await act(() => sandbox.actAs('liam', 'POST', '/api/call/1/end'));
    await settle(sandbox);
  }
  await act(release);
  await screen.findByLabelText(button, undefined, PATIENCE);
  await settle(sandbox);
  // Looked up again after settling, so a button that shows for a moment and then goes doesn't
  // pass.
  expect(screen.getByLabelText(button)).toBeOnTheScreen();
  // In the 'Answer' rows one end is sent, and in the last row the one end is liam's own. Where the
  // app's call came first, nothing is ended.
  expect(await sandbox.requests('POST call/:id/end')).toHaveLength(button === 'Answer' || end ? 1 : 0);
});

it('goes on with somebody they have added when the one who has left the call rings again', async () => {
  await renderApp(sandbox);
  await settle(sandbox);
  const asLiam = (path: string, body?: object) =>
    act(() => sandbox.actAs('liam', 'POST', `/api/call/${path}`, body));
  await asLiam('start', { conversationId: 501, video: false });
  await fireEvent.press(await screen.findByLabelText('Answer', undefined, PATIENCE));
  await screen.findByLabelText('Add', undefined, PATIENCE);
  // User 4 is Maya Okafor, whose name shows below once she has answered.
  await act(() => sandbox.actAs('ava', 'POST', '/api/call/1/add', { userIds: [4] }));
  await act(() => sandbox.settle('ava', 'Answer it'));
  await screen.findByText('Maya Okafor', undefined, PATIENCE);
  await asLiam('1/end');
  await asLiam('start', { conversationId: 501, video: false });
  await settle(sandbox);
  expect(screen.getByText('Maya Okafor')).toBeOnTheScreen();
  // The only end is the one liam sent. A second one would mean that the app had dropped the call
  // with Maya for his new one.
  expect(await sandbox.requests('POST call/:id/end')).toHaveLength(1);
});

it('stops ringing at once for a call that was over before its screen could hear of it', async () => {
  await renderApp(sandbox);
  await settle(sandbox);
  // With the socket off, neither the call nor its end reaches the app. The call is handed over by
  // hand below, when it is already over.
  SocketUtil.disconnect();
  await sandbox.actAs('liam', 'POST', '/api/call/start', { conversationId: 501, video: false });
  await sandbox.actAs('liam', 'POST', '/api/call/1/end');
  await act(async () => hearIncomingCall({ call: { id: 1, caller: { username: 'liam' } } }));
  // The look-ups while it rings come every 8 s.
  await screen.findByText('Missed call', undefined, { timeout: 5000 });
});

it('answers a call for a saved account that is not in use, in its name', async () => {
  // liam is signed in and saved first, and the app is then rendered with its usual account, so his
  // account is saved but not in use.
  await signInAs(sandbox, 'liam');
  await syncActiveAccount();
  await renderApp(sandbox);
  await syncActiveAccount();
  await settle(sandbox);
  const { data } = await sandbox.actAs<{ data: { id: number } }>(
    'maya',
    'POST',
    '/api/conversation/private',
    { userId: 2 },
  );
  await sandbox.actAs('maya', 'POST', '/api/call/start', { conversationId: data.id, video: false });
  // forUserId is a string and names liam, user 2, so the notification is for an account other than
  // the current one.
  await act(() => displayIncomingCallNotification({ type: 'CALL', callId: '1', forUserId: '2' }));
  await act(async () => device.notifications.press('accept'));
  await fireEvent.press(await screen.findByLabelText('Answer', undefined, PATIENCE));
  // maya's view of the call proves that the server took the answer, not just that the screen
  // changed.
  await waitFor(
    async () =>
      expect(await sandbox.actAs('maya', 'GET', '/api/call/1')).toMatchObject({ data: { status: 'active' } }),
    PATIENCE,
  );
  // Answering has switched the app to liam's account.
  expect(getCurrentUser()?.username).toBe('liam');
});

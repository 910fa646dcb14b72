/*
 * Drives call objects made by createCall without a screen, against the sandbox's server and mostly
 * as Ava, while Liam's side acts through sandbox.actAs. Faults are set on a route before the step
 * that meets them: drop keeps a request from arriving, lose lets it arrive but loses the answer,
 * and hold keeps it waiting until released. The tests then poll the call's state or the server's
 * record, since start, answer and hangUp return before their requests are done. Call ids count up
 * from 1 within a test, so the order of starts decides which id is meant.
 */
import { syncActiveAccount } from '@/accounts/saved/syncActiveAccount';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { mayLeaveAccount } from '@/ui/inUse/mayLeaveAccount';

import { getCall } from './callApi';
import { setCurrentCall } from './callState';
import { createCall } from './createCall';
import { endLostCall } from './lostCalls';
import type { OutgoingCall } from './routes';

const sandbox = setUpSandbox();
const TO_LIAM: OutgoingCall = {
  mode: 'outgoing',
  conversationId: '501',
  video: true,
  isGroup: false,
  peer: { name: '@liam' },
};
const granted = async () => true;

/**
 * Takes plain and async checks alike, and a count of 0 means "not yet". It has no limit of its
 * own, so a condition that never comes true shows up as Jest's timeout.
 */
async function until(check: () => unknown) {
  while (!(await check())) await new Promise((resolve) => setTimeout(resolve, 10));
}

beforeEach(() => signInAs(sandbox, 'ava'));

/** A call from Liam that rings here. */
async function ringFromLiam() {
  await sandbox.actAs('liam', 'POST', '/api/call/start', { conversationId: 501, video: false });
  // The id holds only while no other call has been started in the test.
  const call = await getCall('1');
  if (!call) throw new Error('No call rings');
  return call;
}

it('ends a call that was hung up while it was still starting, before the account can be switched', async () => {
  const release = await sandbox.hold('POST call/start');
  const call = createCall(TO_LIAM, granted);
  call.start();
  // Hanging up before the request is out would test something else: start() would stop at its
  // isOpen check and send nothing.
  await until(async () => (await sandbox.requests('POST call/start')).length);
  call.hangUp();
  // Not awaited here, because leaving waits for the start to settle and the start is held until
  // release(). The look-up is chained so that it sees the status at the moment leaving is allowed.
  const left = mayLeaveAccount().then(() => getCall('1'));
  // The call has no id yet, so hangUp has nothing to name to the server. The end goes out from
  // start() once the answer brings the id.
  expect(await sandbox.requests('POST call/:id/end')).toHaveLength(0);

  await release();
  expect(await left).toMatchObject({ status: 'ended' });
  expect(call.state.get()).toMatchObject({ phase: 'ended', ending: 'callEnded' });
});

it('stops ringing the other when its screen goes with a switch to another account', async () => {
  await syncActiveAccount();
  const call = createCall(TO_LIAM, granted);
  call.start();
  await until(() => call.state.get().phase === 'ringing');
  await signInAs(sandbox, 'sofia');
  // The member has changed since the call was made, so part() takes endCallAs with Ava's id, which
  // createCall read at the beginning.
  call.hangUp();
  await until(async () => {
    const { data } = await sandbox.actAs<{ data: { status: string } }>('liam', 'GET', '/api/call/1');
    return data.status === 'ended';
  });
});

it.each([
  ['hearAccepted', {}, { phase: 'active' }],
  ['hearEnded', { reason: 'declined' }, { phase: 'ended', ending: 'callDeclined' }],
] as const)('heeds %s before the answer to its own start has come', async (hear, event, expected) => {
  const release = await sandbox.hold('POST call/start');
  const call = createCall(TO_LIAM, granted);
  call.start();
  await until(async () => (await sandbox.requests('POST call/start')).length);
  // Without an id the event cannot be matched, so it is queued. enter() sets the id and 'ringing',
  // then replays the queue in the same turn, and the poll below never sees 'ringing' in between.
  call[hear]({ data: { callId: 1, ...event } });
  // Queued as well, but 7 is not 1 at the replay, so it is dropped. If it counted, the accepted
  // call would end.
  call[hear]({ data: { callId: 7, reason: 'missed' } });
  await release();
  await until(() => call.state.get().phase !== 'connecting');
  expect(call.state.get()).toMatchObject(expected);
});

it('rings nobody, and answers nothing, when it was left during the question for the microphone', async () => {
  // One promise serves both calls, so both stay at the question until it is resolved below.
  const permission = Promise.withResolvers<boolean>();
  const outgoing = createCall(TO_LIAM, () => permission.promise);
  outgoing.start();
  outgoing.hangUp();

  const incoming = createCall({ mode: 'incoming', call: await ringFromLiam() }, () => permission.promise);
  incoming.answer();
  incoming.hearEnded({ data: { callId: 1, reason: 'missed' } });
  permission.resolve(true);
  await permission.promise;
  // A request that must not happen cannot be polled for, so this leaves time for one to show up.
  await new Promise((resolve) => setTimeout(resolve, 50));

  expect(await sandbox.requests('POST call/:id/accept')).toHaveLength(0);
  // Liam's own start is the only one.
  expect(await sandbox.requests('POST call/start')).toHaveLength(1);
  expect(incoming.state.get()).toMatchObject({ phase: 'ended', ending: 'callMissed' });
});

it('leaves nobody waiting in the room when it was hung up, or the line lost, during the answer', async () => {
  const release = await sandbox.hold('POST call/:id/accept');
  const call = createCall({ mode: 'incoming', call: await ringFromLiam() }, granted);
  call.answer();
  await until(async () => (await sandbox.requests('POST call/:id/accept')).length);
  // The phase is 'connecting' by now, so this sends an end and not a decline, possibly before the
  // held accept gets through. If that accept still succeeds, answer() finds the call closed and
  // ends it again.
  call.hangUp();
  await release();
  await until(async () => (await getCall('1')).status === 'ended');

  await sandbox.actAs('liam', 'POST', '/api/call/start', { conversationId: 501, video: false });
  await sandbox.lose('POST call/:id/accept');
  // The accept took effect, so the look-up no longer says 'ringing' and answer() gives up. With
  // the first end dropped too, only the repeats of leaveSurely can bring the call to 'ended'.
  await sandbox.drop('POST call/:id/end');
  createCall({ mode: 'incoming', call: await getCall('2') }, granted).answer();
  await until(async () => (await getCall('2')).status === 'ended');
});

it('answers once more when the first answer never arrived and the call still rings', async () => {
  const call = createCall({ mode: 'incoming', call: await ringFromLiam() }, granted);
  await sandbox.drop('POST call/:id/accept');
  call.answer();
  // Waiting for either outcome lets a failed answer show in the comparison below instead of as a
  // timeout.
  await until(() => ['active', 'ended'].includes(call.state.get().phase));
  expect([call.state.get().phase, (await getCall('1')).status]).toEqual(['active', 'active']);
});

it('stops ringing once the phone has had no line for as long as a call rings', async () => {
  const call = createCall({ mode: 'incoming', call: await ringFromLiam() }, granted);
  // Enough drops for both calls of catchUp. While the phase is 'incoming' a failed look-up is not
  // pursued, so each returns without news.
  await sandbox.drop('GET call/:id', { times: 9 });
  await call.catchUp();
  expect(call.state.get().phase).toBe('incoming');
  // Only the clock jumps, not the timers. heardAt dates from the creation of the call, so 31,000
  // ms of silence exceed the 30,000 of SILENCE_MS, where the first catchUp was still well below.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 31_000);
  await call.catchUp();
  jest.restoreAllMocks();
  expect(call.state.get()).toMatchObject({ phase: 'ended', ending: 'callMissed' });
});

it('hears of an end that came without a line also when the first look-up fails', async () => {
  const call = createCall(TO_LIAM, granted);
  call.start();
  await until(() => call.state.get().phase === 'ringing');
  await sandbox.actAs('liam', 'POST', '/api/call/1/accept');
  await call.catchUp();
  expect(call.state.get().phase).toBe('active');

  await sandbox.actAs('liam', 'POST', '/api/call/1/end');
  // Once the phase is 'active', mustKnow stays true, so catchUp repeats the look-up until it gets
  // through.
  await sandbox.drop('GET call/:id', { times: 2 });
  await call.catchUp();
  expect(call.state.get()).toMatchObject({ phase: 'ended', ending: 'callEnded' });
});

it.each([
  [{}, 'ended'],
  [{ isGroup: true }, 'incoming'],
  [{ added: true }, 'incoming'],
])('heeds that a call %j is under way by now', async (fields, phase) => {
  const record = await ringFromLiam();
  const call = createCall({ mode: 'incoming', call: { ...record, ...fields } }, granted);
  // Only the look-up is made to say 'active'. It carries none of the changed fields, because
  // catchUp reads isGroup and added from the call that createCall was given.
  await sandbox.answer('GET call/:id', { data: { ...record, status: 'active' } });
  await call.catchUp();
  expect(call.state.get().phase).toBe(phase);
});

it('keeps ringing when the microphone is refused, and answers once for two taps', async () => {
  const answers = [false, true];
  const call = createCall(
    { mode: 'incoming', call: await ringFromLiam() },
    async () => answers.shift() ?? true,
  );
  call.answer();
  await until(() => answers.length === 1);
  expect(call.state.get().phase).toBe('incoming');

  call.answer();
  // The second tap comes while the question for the microphone is open, so isAnswering turns it
  // away.
  call.answer();
  await until(() => call.state.get().phase === 'active');
  expect(await sandbox.requests('POST call/:id/accept')).toHaveLength(1);
  call.hangUp();
  call.hangUp();
  await until(async () => (await getCall('1')).status === 'ended');
  expect(await sandbox.requests('POST call/:id/end')).toHaveLength(1);
});

it.each([
  ['CALL_NOT_AVAILABLE', 'callTeamChatOnly'],
  ['GROUP_CALLS_DISABLED', 'groupCallsAdminsOnly'],
  ['LIVE_NOT_CONFIGURED', 'callUnavailable'],
  ['CHAT_BLOCKED', 'callFailed'],
])('words the refusal %s', async (code, ending) => {
  // The two fields differ on purpose: the wording must follow message, not error. CHAT_BLOCKED has
  // no entry in START_REFUSALS and falls back to 'callFailed'.
  await sandbox.fail('POST call/start', { status: 403, body: { message: code, error: 'ANOTHER' } });
  const call = createCall(TO_LIAM, granted);
  call.start();
  await until(() => call.state.get().phase === 'ended');
  expect(call.state.get().ending).toBe(ending);
});

it('tells an answer on another device from its own', async () => {
  const payload = { data: { callId: 1 } };
  const here = createCall({ mode: 'incoming', call: await ringFromLiam() }, granted);
  const elsewhere = createCall({ mode: 'incoming', call: await getCall('1') }, granted);
  here.answer();
  // The same event means opposite things by phase. 'connecting' shows that this phone answered and
  // becomes active, while the other object is still 'incoming' and closes.
  await until(() => here.state.get().phase !== 'incoming');
  for (const phone of [here, elsewhere]) phone.hearAccepted(payload);

  expect(elsewhere.state.get()).toMatchObject({ phase: 'ended', ending: 'callAnsweredElsewhere' });
  await until(() => here.state.get().phase === 'active');
  here.hearEnded({ callId: 2, reason: 'declined' });
  expect(here.state.get().phase).toBe('active');
  here.hearEnded({ callId: 1, reason: 'declined' });
  expect(here.state.get().ending).toBe('callDeclined');
});

it('ends a call that is answered although its start counted as failed, and no other', async () => {
  await sandbox.lose('POST call/start');
  const call = createCall(TO_LIAM, granted);
  call.start();
  await until(() => call.state.get().phase === 'ended');
  const second = createCall(TO_LIAM, granted);
  second.start();
  await until(() => second.state.get().phase === 'ringing');
  // The third one comes from another phone.
  await sandbox.actAs('ava', 'POST', '/api/call/start', { conversationId: 501, video: false });
  // The order matters. Call 2 is the current one and is left alone, call 1 uses up the single
  // entry noted without an id, and call 3 then finds no entry.
  for (const callId of [2, 1, 3]) {
    await sandbox.actAs('liam', 'POST', `/api/call/${callId}/accept`);
    await endLostCall({ data: { callId } });
  }
  const statuses = await Promise.all(['1', '2', '3'].map(async (id) => (await getCall(id)).status));
  expect(statuses).toEqual(['ended', 'active', 'active']);
  second.hangUp();
});

it('ends each of two calls that are answered although their starts counted as failed', async () => {
  // Two starts without an answer leave two entries without an id, and each answered call removes
  // just one of them.
  await sandbox.lose('POST call/start', { times: 2 });
  for (const call of [createCall(TO_LIAM, granted), createCall(TO_LIAM, granted)]) {
    call.start();
    await until(() => call.state.get().phase === 'ended');
  }
  for (const callId of [1, 2]) {
    await sandbox.actAs('liam', 'POST', `/api/call/${callId}/accept`);
    await endLostCall({ data: { callId } });
    expect((await getCall(String(callId))).status).toBe('ended');
  }
});

it('leaves a call from another phone alone after its own start was refused', async () => {
  // A refusal proves that nothing rings, so no lost call is noted and the later call from another
  // phone has nothing to match.
  await sandbox.fail('POST call/start', { status: 429 });
  const call = createCall(TO_LIAM, granted);
  call.start();
  await until(() => call.state.get().phase === 'ended');
  await sandbox.actAs('ava', 'POST', '/api/call/start', { conversationId: 501, video: false });
  await sandbox.actAs('liam', 'POST', '/api/call/1/accept');
  await endLostCall({ data: { callId: 1 } });
  expect((await getCall('1')).status).toBe('active');
});

it.each([
  ['while it rang', 'ringing'],
  ['while it was still starting', 'connecting'],
])('ends a call that is answered although it was hung up, without a line, %s', async (_, phase) => {
  // The server has the call while the phone still waits to learn its id, which the 'connecting'
  // row needs.
  const release = await sandbox.holdAnswer('POST call/start');
  const call = createCall(TO_LIAM, granted);
  call.start();
  await until(async () => (await sandbox.requests('POST call/start')).length);
  if (phase === 'ringing') await release();
  await until(() => call.state.get().phase === phase);
  // When ringing, hangUp itself sends this end and notes the loss under id 1. When connecting,
  // start() sends it after the release and notes the loss without an id.
  await sandbox.drop('POST call/:id/end');
  call.hangUp();
  // As its screen does when it closes.
  setCurrentCall(null);
  await release();
  await until(async () => (await sandbox.requests('POST call/:id/end')).length);
  await sandbox.actAs('liam', 'POST', '/api/call/1/accept');
  await endLostCall({ data: { callId: 1 } });
  expect((await getCall('1')).status).toBe('ended');
});

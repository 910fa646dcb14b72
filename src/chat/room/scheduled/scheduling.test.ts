/*
 * Runs the scheduling code against a sandboxed service and checks that lost answers, a second
 * phone or a restart lead neither to doubled messages nor to false reports. Most tests schedule in
 * room 503, disturb one endpoint and then read the list as proof. `drop` keeps a request from
 * arriving, while `lose` lets it take effect and loses only the answer. Reading is not neutral:
 * `fetchPending` also runs `noteWaiting`, which updates what the phone remembers.
 */
import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { waitFor } from '@testing-library/react-native';

import { setRoomLocked } from '@/chat/core/lock/lockedRooms';
import type { ScheduledMessage } from '@/chat/core/scheduledApi';
import { deliverOnce } from '@/chat/embed/deliverOnce';
import { removeRoom } from '@/chat/info/roomChoices';
import { createDraft } from '@/chat/room/composer/createDraft';
import { device } from '@/testing/device';
import { loseForGood } from '@/testing/loseForGood';
import { setUpSandbox } from '@/testing/sandbox';
import { PATIENCE } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { findUnsent, tellUnsent } from './noteWaiting';
import { fetchListed, fetchPending, resumeCancelling, scheduleText, waiting } from './scheduling';

const sandbox = setUpSandbox();
const POST = 'POST conversation/:id/scheduled';
/**
 * Negative hours give a time that has passed.
 */
const inHours = (hours: number) => new Date(Date.now() + hours * 3_600_000);

/**
 * The picks are queued before `scheduleText` opens the pickers that use them up.
 */
function schedule(hours: number, text = 'Later') {
  // The day, then the time.
  device.pickers.dates.push(inHours(hours), inHours(hours));
  return scheduleText('503', text);
}

it('offers a time that is still to come, by a clock that is an hour behind', async () => {
  // Taken out before the spy is set, as the mock would otherwise call itself without end.
  const { now } = Date;
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now() - 3_600_000);
  // Confirms the offered value unchanged, so the preset itself is what gets scheduled.
  const dialog = jest
    .spyOn(DateTimePickerAndroid, 'open')
    .mockImplementation(({ value, onValueChange }) => onValueChange?.({} as never, value));
  await signInAs(sandbox);
  // Uncorrected, a preset 5 minutes ahead on a clock 60 minutes behind would lie 55 minutes in the
  // past.
  await fetchPending('503');
  expect(await scheduleText('503', 'Soon')).toBe(true);
  dialog.mockRestore();
  clock.mockRestore();
  // Two answers are enough to tell that the clock has been put right. Until then, it is tomorrow from 11 pm on.
  await fetchPending('503');
  await fetchPending('503');
});

it('sends no text at once for which a time was picked that has passed', async () => {
  await signInAs(sandbox);
  // The picker's limit is the start of the day, not the present moment, so the refusal has to come
  // from the service.
  expect(await schedule(-1)).toBe(false);
  expect(device.toasts.at(-1)).toBe('Pick a time at least a minute from now');
});

it('schedules a text once, for the time that was picked last, however often an answer gets lost', async () => {
  await signInAs(sandbox);
  let first: Promise<boolean> | undefined;
  // With the list out of reach too, the first try cannot find out that its message is waiting, and
  // ends as false.
  await loseForGood(sandbox, POST, 'GET conversation/:id/scheduled', async () => void (first = schedule(1)));
  expect(await first).toBe(false);
  expect(await schedule(2)).toBe(true);
  const pending = await fetchPending('503');
  expect(pending).toHaveLength(1);
  // 1.5 hours lies between the two picks of 1 and 2 hours, so the one message left must have been
  // moved to the later time.
  expect(Date.parse(pending[0]!.sendAt)).toBeGreaterThan(inHours(1.5).getTime());

  await sandbox.drop('DELETE conversation/:id/scheduled/:entryId');
  // An answer without a list must not pass for an empty one: the message would seem to wait no
  // longer, and `cancel` would resolve although nothing was cancelled.
  await sandbox.answer('GET conversation/:id/scheduled', { data: {} });
  await expect(waiting.cancel('503', pending[0]!)).rejects.toThrow();

  // The sending took effect, so the next read no longer finds the message waiting, and that counts
  // as success.
  await sandbox.lose('POST conversation/:id/scheduled/:entryId/send-now');
  expect(await waiting.sendNow('503', pending[0]!.id)).toBe(true);
  expect(await fetchPending('503')).toEqual([]);
});

it('tells of a text that waits after a lost answer before another one is scheduled besides', async () => {
  await signInAs(sandbox);
  const contents = async () => (await fetchPending('503')).map(({ payload }) => payload.content);
  await loseForGood(sandbox, POST, 'GET conversation/:id/scheduled', async () => void schedule(1, 'At 5'));
  // The failure toast marks the end of the first try; the second must not start before it.
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  // The room's form still belongs to 'At 5'. The service takes no other text for a message, so
  // `edit` throws `AlreadyMadeError` and the member is told first.
  expect(await schedule(1, 'At 6')).toBe(false);
  expect(device.toasts.at(-1)).toMatch(/^Your first try went through/);
  expect(await contents()).toEqual(['At 5']);
  // The first message was noted as found when that error was thrown, so the same call now creates
  // a second one.
  expect(await schedule(1, 'At 6')).toBe(true);
  expect((await contents()).toSorted()).toEqual(['At 5', 'At 6']);
});

it('leaves of a deleted chat neither a text that would go out later nor a half-written one', async () => {
  await signInAs(sandbox);
  await schedule(1);
  createDraft('503').text.set('Half of');
  await sandbox.drop('DELETE conversation/:id/scheduled/:entryId');
  await removeRoom('503', false);
  expect(createDraft('503').text.get()).toBe('');
  // The cancelling may still be under way when `removeRoom` resolves, and its first request was
  // dropped.
  await waitFor(async () => expect(await fetchPending('503')).toEqual([]));
});

it('cancels what this phone has scheduled in a deleted chat also where the service cannot list it', async () => {
  await signInAs(sandbox);
  // `scheduleText` notes the new id through `awaitSending`. With the list failing, `awaitedIn` is
  // the source from which `cancelAllLeft` gets it back.
  await schedule(1);
  const LIST = 'GET conversation/:id/scheduled';
  await sandbox.answer(LIST, {});
  await sandbox.fail(LIST, { status: 503 });
  await removeRoom('503', false);
  await waitFor(async () =>
    expect(await sandbox.requests('DELETE conversation/:id/scheduled/:entryId')).toHaveLength(1),
  );
  expect(await fetchPending('503')).toEqual([]);
});

it('cancels what waits in a chat only once that is deleted, and tells of what it could not cancel', async () => {
  await signInAs(sandbox);
  await schedule(1);
  await sandbox.fail('DELETE conversation/:id', { status: 403 });
  await expect(removeRoom('503', false)).rejects.toThrow();
  // A refused deletion leaves the chat in place, so its message must stay as well.
  expect(await fetchPending('503')).toHaveLength(1);

  // `cancelLeft` keeps silent when the error is a verdict of the service; a 500 is none, so the
  // member hears of it.
  await sandbox.fail('DELETE conversation/:id/scheduled/:entryId', { status: 500 });
  await removeRoom('503', false);
  await waitFor(() => expect(device.toasts.at(-1)).toMatch(/could not be cancelled/));
});

// With 'lose' the chat is gone and its message must follow, 1 to 0. With 'drop' the chat still
// exists and keeps its 1 message.
it.each([
  { what: 'lose', left: 0 },
  { what: 'drop', left: 1 },
] as const)(
  'looks for a chat whose deletion got no answer (%j) before it cancels what waits there',
  async (line) => {
    await signInAs(sandbox);
    await schedule(1);
    await sandbox[line.what]('DELETE conversation/:id');
    await sandbox.drop('GET conversation', { times: 2 });
    await expect(removeRoom('503', false)).rejects.toThrow();
    const LIST = 'GET conversation';
    // Counted so that the wait below sees a further look at the rooms. Otherwise the 'drop' case
    // would find its 1 message before anything had been decided.
    const before = (await sandbox.requests(LIST)).length;
    await waitFor(
      async () => expect((await sandbox.requests(LIST)).length).toBeGreaterThan(before),
      PATIENCE,
    );
    await waitFor(async () => expect(await fetchPending('503')).toHaveLength(line.left));
  },
);

it('cancels what waits in a chat that a slow server deletes only after nobody waits for its answer', async () => {
  await signInAs(sandbox);
  await schedule(1);
  // The first try got its answer, so the same text makes a second message here, and both have to
  // go.
  await schedule(2, 'Later');
  await sandbox.drop('DELETE conversation/:id');
  await expect(removeRoom('503', false)).rejects.toThrow();
  // By now the rooms were asked for repeatedly with the chat still among them. Only then is it
  // deleted, past the app.
  await waitFor(async () => expect(await sandbox.requests('GET conversation')).toHaveLength(4));
  await sandbox.actAs('ava', 'DELETE', '/api/conversation/503');
  await waitFor(async () => expect(await fetchPending('503')).toEqual([]), PATIENCE);
});

it('cancels what waits in a deleted chat at the next start, if the line had broken', async () => {
  await signInAs(sandbox);
  await schedule(1);
  const CANCEL = 'DELETE conversation/:id/scheduled/:entryId';
  await sandbox.drop(CANCEL, { times: Infinity });
  await removeRoom('503', false);
  // After two requests the try is given up, but the choice is kept in `chatScheduledLeft`.
  await waitFor(async () => expect(await sandbox.requests(CANCEL)).toHaveLength(2));
  await signInAs(sandbox, 'liam');
  await sandbox.restore();
  await signInAs(sandbox);
  // Signing in again cancels nothing by itself; `resumeCancelling` does.
  expect(await fetchPending('503')).toHaveLength(1);
  await resumeCancelling();
  await waitFor(async () => expect(await fetchPending('503')).toEqual([]));
});

it('schedules a text again that the member has found waiting although it seemed to fail', async () => {
  await signInAs(sandbox);
  await loseForGood(sandbox, POST, 'GET conversation/:id/scheduled', async () => void schedule(1));
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  // Unlike `fetchPending`, this releases the room's form, so the next text is a new message and
  // not a correction.
  await fetchListed('503');
  expect(await schedule(2)).toBe(true);
  expect(await fetchPending('503')).toHaveLength(2);
});

it('schedules a text once that got no answer, though the member has seen what waits in another chat', async () => {
  await signInAs(sandbox);
  await loseForGood(sandbox, POST, 'GET conversation/:id/scheduled', async () => void schedule(1));
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  const other = { content: 'Soon', mediaType: 'Text', sendAt: inHours(5).toISOString(), clientId: 'c' };
  await sandbox.actAs('ava', 'POST', '/api/conversation/501/scheduled', other);
  // `noteFound` releases only the form whose id is the listed room, here 501. The form of 503
  // still holds its unanswered text, which the next call moves.
  await fetchListed('501');
  expect(await schedule(2)).toBe(true);
  expect(await fetchPending('503')).toHaveLength(1);
});

it('moves no text that another phone has scheduled for another time', async () => {
  await signInAs(sandbox);
  await sandbox.drop(POST);
  expect(await schedule(1)).toBe(false);
  // The same text, but 4 hours from the time that was tried. `isIt` accepts less than a minute, so
  // this message is not taken for the phone's own.
  const elsewhere = { content: 'Later', mediaType: 'Text', sendAt: inHours(5).toISOString(), clientId: 'b' };
  await sandbox.actAs('ava', 'POST', '/api/conversation/503/scheduled', elsewhere);
  expect(await schedule(2)).toBe(true);
  const times = (await fetchPending('503')).map(({ sendAt }) => sendAt);
  expect(times).toHaveLength(2);
  expect(times).toContain(elsewhere.sendAt);
});

it.each([
  ['cancelled', ['POST', '/send-now'], (entry: ScheduledMessage) => waiting.cancel('503', entry)],
  ['sent', ['DELETE', ''], ({ id }: ScheduledMessage) => waiting.sendNow('503', id)],
] as const)(
  'calls nothing %s for which another phone has done the opposite',
  async (_, [method, path], act) => {
    await signInAs(sandbox);
    await schedule(1);
    const [entry] = await fetchPending('503');
    await sandbox.actAs('ava', method, `/api/conversation/503/scheduled/${entry!.id}${path}`);
    // Either way the message has left the list, which alone would look like success.
    await expect(act(entry!)).rejects.toThrow();
  },
);

it('calls nothing cancelled that went out because the cancelling never arrived', async () => {
  await signInAs(sandbox);
  await schedule(1);
  const [entry] = await fetchPending('503');
  await sandbox.actAs('ava', 'POST', `/api/conversation/503/scheduled/${entry!.id}/send-now`);
  await sandbox.drop('DELETE conversation/:id/scheduled/:entryId');
  // `cancel` uses this time only for its last check: with no answer and the time passed, the
  // message may just as well have gone out.
  const sendAt = new Date(Date.now() - 5000).toISOString();
  await expect(waiting.cancel('503', { id: entry!.id, sendAt })).rejects.toThrow();
});

it.each([
  { isLocked: false, told: '\nLater' },
  { isLocked: true, told: '' },
])('tells once of a text that was refused while the app was closed, and gives it back: %j', async (chat) => {
  await signInAs(sandbox);
  await setRoomLocked('503', chat.isLocked);
  // The throttle is shared by the whole module, so a toast from an earlier case could swallow this
  // one for 5 seconds.
  tellUnsent.cancel();
  await schedule(1);
  const [entry] = await fetchPending('503');
  await sandbox.actAs('sofia', 'POST', '/api/user/block/1');
  await sandbox.actAs('ava', 'POST', `/api/conversation/503/scheduled/${entry!.id}/send-now`);
  const { text } = createDraft('503');
  text.set('And');
  await findUnsent();
  // The second run finds the entry already cleared. The throttle could hide a repeated toast, but
  // the draft below would show 'Later' twice.
  await findUnsent();
  // The first toast is the one from scheduling. A locked chat's text is left out, yet it still
  // returns to the draft.
  expect(device.toasts.slice(1)).toEqual([`Scheduled messages: Couldn't send${chat.told}`]);
  await waitFor(() => expect(text.get()).toBe('And\nLater'));
  // Draft and lock would otherwise carry over into the next case.
  text.set('');
  await setRoomLocked('503', false);
});

it('delivers what is sent from outside a room once', async () => {
  await signInAs(sandbox);
  await sandbox.lose('POST conversation/:id/message');
  // The first call cannot look up whether its message arrived, so it rejects; the second must
  // still not add another record.
  await sandbox.fail('GET conversation/:id/message');
  const send = () => deliverOnce('503', { content: 'A quokka', mediaType: 'Text' });
  await expect(send()).rejects.toThrow();
  await send();
  expect(await sandbox.countRecords('A quokka')).toBe(1);
});

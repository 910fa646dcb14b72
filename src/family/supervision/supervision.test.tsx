/*
 * Runs the family screens and calls against a sandbox server, from linking a child to contacts,
 * requests, chats and the access log. Most tests sign a member in, render a screen, press buttons
 * by their visible names, and then check the screen, the toasts or the server's own records. Many
 * of them hold back, lose or fail a single answer at a chosen moment, so the order of the steps
 * matters: the disturbance has to be set before the press that it is meant to meet.
 */
import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { act, fireEvent, render, screen, userEvent, waitFor } from '@testing-library/react-native';

import { sendChatMessage } from '@/chat/core/chatApi';
import { fetchPrivateRoom } from '@/chat/embed/roomsApi';
import { HOUR_MS, MINUTE_MS } from '@/lib/durations';
import { isoDay } from '@/lib/isoDay';
import { failedSendings } from '@/lib/lateAnswers';
import { device } from '@/testing/device';
import { hurryIntervals } from '@/testing/hurryIntervals';
import { onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { codeFromScan } from './codeFromScan';
import { Family } from './Family';
import { FamilyChildScreen } from './FamilyChildScreen';
import { familyError } from './familyError';
import { FamilyScreen } from './FamilyScreen';
import { ParentCode } from './ParentCode';

const sandbox = setUpSandbox();
const ZOE = '16';
/**
 * The route parameters of the child screen; linkId is also what the tests use to dispute or end
 * the link.
 */
const OF_ZOE = { childId: ZOE, linkId: '1', username: 'zoe' };

/**
 * Waits for the button to appear, so a press can directly follow a step that loads something.
 */
const press = async (name: string | RegExp) => userEvent.press(await screen.findByRole('button', { name }));

// The hyphen in ab12-cd34 is matched and then removed. Of twenty letters the pattern takes 14, and
// the cut leaves 12. Five letters are too few for the pattern and "CODE" in capitals does not
// match it, so in both rows the whole text is read as the code, stripped of its signs.
test.each([
  ['https://a.test/family?x=1&code=ab12-cd34', 'AB12CD34'],
  ['  kq7m2x9p ', 'KQ7M2X9P'],
  [`?code=${'a'.repeat(20)}`, 'A'.repeat(12)],
  ['?code=abcde', 'CODEABCDE'],
  ['?CODE=abcdefgh', 'CODEABCDEFGH'],
  [undefined, ''],
])('reads %s as the code "%s"', (text, code) => expect(codeFromScan(text)).toBe(code));

// Months count from 0, so 2 is March. Going through UTC would turn midnight into 4 March east of
// Greenwich, and 23:59 into 6 March west of it.
it('writes a birth date by the local calendar', () => {
  expect(isoDay(new Date(2012, 2, 5))).toBe('2012-03-05');
  expect(isoDay(new Date(2012, 2, 5, 23, 59))).toBe('2012-03-05');
});

it('keeps the birth date that was picked, also where the clocks were an hour ahead in that year', async () => {
  // The faked dialog keeps the time of day it was given and answers one hour earlier. A value at
  // midnight would come back as 23:00 on 9 May, and the button would show the wrong day.
  const dialog = jest
    .spyOn(DateTimePickerAndroid, 'open')
    .mockImplementation(({ value, onValueChange }) =>
      onValueChange?.({} as never, new Date(new Date(value).setFullYear(2013, 4, 10) - HOUR_MS)),
    );
  await render(<ParentCode />, { wrapper: onScreenWith({}) });
  await press('Choose the date');
  expect(await screen.findByRole('button', { name: '2013-05-10' })).toBeOnTheScreen();
  dialog.mockRestore();
});

it('links a child once the team has verified the parent', async () => {
  await signInAs(sandbox, 'liam');
  await expect(Family.createCode('1990-01-01', 'en')).rejects.toMatchObject({
    code: 'FAMILY_CHILD_NOT_MINOR',
  });
  // Created by the parent, and typed in by the child's account further down.
  const { code } = await Family.createCode('2013-03-05', 'en');

  await signInAs(sandbox, 'leo');
  await render(<FamilyScreen />, { wrapper: onScreenWith({ code: 'WRONG123' }) });
  await press('Link');
  await waitFor(() => expect(device.toasts).toEqual(['The code is not valid or has expired.']));
  const field = screen.getByLabelText('Code');
  // The refused code stays in the field, so it has to be cleared before the right one is typed.
  expect(field).toHaveDisplayValue('WRONG123');
  await userEvent.clear(field);
  await userEvent.type(field, code);
  // The server joins the two, but its answer does not arrive; the screen has to find out by itself
  // that the link exists.
  await sandbox.lose('POST family/join');
  await press('Link');
  expect(await screen.findByText(/^Your account is supervised by .*liam/)).toBeOnTheScreen();
  // The whole list is compared, so a failure toast for the lost answer would break this.
  expect(device.toasts).toEqual([expect.stringMatching(/not valid/), expect.stringMatching(/^Done!/)]);

  await signInAs(sandbox, 'liam');
  // Joining alone leaves the link pending; only the team's step below makes it active.
  expect((await Family.me()).children).toMatchObject([{ status: 'pending' }]);
  await sandbox.settle('liam', 'Verify the parent');
  expect((await Family.me()).children).toMatchObject([{ status: 'active' }]);
});

it('shows a code for a child as long as it is valid, and then offers another', async () => {
  hurryIntervals();
  await signInAs(sandbox, 'liam');
  const dialog = jest
    .spyOn(DateTimePickerAndroid, 'open')
    .mockImplementation(({ onValueChange }) => onValueChange?.({} as never, new Date(2013, 4, 10)));
  // The children come only after the code.
  const { rerender } = await render(<ParentCode />, { wrapper: onScreenWith({}) });
  await press('Choose the date');
  dialog.mockRestore();
  await userEvent.press(await screen.findByRole('checkbox'));
  await press('Create the code');
  await screen.findByText(/Valid 15 minutes/);
  // Going from no count to 0 means that the children have loaded, not that one has joined, so the
  // code has to stay.
  await rerender(<ParentCode childCount={0} />);

  // Taken before the spy is set, or the faked clock would call itself without end.
  const now = Date.now.bind(Date);
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now() + 10 * MINUTE_MS);
  await screen.findByText(/Valid 5 minutes/);
  // Half a minute of the 15 is left, which still shows as 1 minute.
  clock.mockImplementation(() => now() + 14.5 * MINUTE_MS);
  await screen.findByText(/Valid 1 minute\./);
  clock.mockImplementation(() => now() + 15 * MINUTE_MS);
  await screen.findByText('The code is not valid or has expired.');
  clock.mockRestore();
  // Enabled without choosing the date or ticking the box again.
  expect(screen.getByRole('button', { name: 'Create the code' })).toBeEnabled();
  // The child has used it in time.
  await rerender(<ParentCode childCount={1} />);
  // The count went from 0 to 1, so the code was used, and the notice that it has expired no longer
  // applies.
  expect(screen.queryByText('The code is not valid or has expired.')).toBeNull();
});

it('holds a stranger’s message back until the parent accepts', async () => {
  // The braces in the message look like a placeholder of the app's own texts. The parent has to
  // see them as they were written, not filled in.
  const write = async (clientId: string) => {
    const room = await fetchPrivateRoom(ZOE);
    return sendChatMessage(room!.id, { content: 'Hello {user}', mediaType: 'Text', clientId });
  };
  await signInAs(sandbox, 'priya');
  // The first attempt is refused, but it leaves a request for the parents.
  await expect(write('1')).rejects.toMatchObject({ response: { data: { error: 'MINOR_REQUEST_SENT' } } });

  await signInAs(sandbox, 'ava');
  await render(<FamilyChildScreen />, { wrapper: onScreenWith(OF_ZOE) });
  await press('Requests (2)');
  expect(await screen.findByText('First message (not delivered): “Hello {user}”')).toBeOnTheScreen();
  // Takes the first request in the list, which has to be priya's, since her second message is
  // expected to go through.
  await userEvent.press((await screen.findAllByRole('button', { name: 'Accept' }))[0]!);
  // The number on the tab falls from 2 to 1 because the decision also reloads what the screen
  // itself shows.
  expect(await screen.findByRole('button', { name: 'Requests (1)' })).toBeOnTheScreen();

  await signInAs(sandbox, 'priya');
  expect(await write('2')).toMatchObject({ content: 'Hello {user}' });
});

it('never takes a failure for an empty answer', async () => {
  await signInAs(sandbox, 'ava');
  // The contacts fail once, so "Try again" brings them. The log does answer, but with an object
  // where a list belongs, and that must not pass for an empty log.
  await sandbox.fail('GET family/children/:id/contacts');
  await sandbox.answer('GET family/children/:id/access-log', { data: {} });
  await render(<FamilyChildScreen />, { wrapper: onScreenWith(OF_ZOE) });
  await press('Contacts');
  await press('Try again');
  expect(await screen.findByRole('button', { name: /^@hana/ })).toBeOnTheScreen();
  await press('Log');
  expect(await screen.findByRole('button', { name: 'Try again' })).toBeOnTheScreen();
  expect(screen.queryByText('Nothing recorded.')).toBeNull();

  // An answer with neither children nor supervisedBy has to reject, or it would read as a member
  // without any family link.
  await sandbox.answer('GET family/me', { message: 'Try later' });
  await expect(Family.me()).rejects.toThrow();
});

it('blames no connection where a parent’s link is under review', async () => {
  await signInAs(sandbox, 'ava');
  // Sent in the child's name while ava stays signed in, so her screen opens on a link she may no
  // longer use.
  await sandbox.actAs('zoe', 'POST', `/api/family/links/${OF_ZOE.linkId}/dispute`);
  await render(<FamilyChildScreen />, { wrapper: onScreenWith(OF_ZOE) });
  expect(await screen.findByText('Couldn’t load this')).toBeOnTheScreen();
  // The server did answer, so a text about the connection would be misleading.
  expect(screen.queryByText(/connection/)).toBeNull();
  expect(device.toasts).toEqual(['You are not the linked parent of this account.']);
});

it('says once that the family does not load, however often the member comes back', async () => {
  await signInAs(sandbox, 'ava');
  await render(<FamilyScreen />, { wrapper: onScreenWith() });
  await screen.findByText(/zoe/);
  // Lets the first load finish, so that the failures set below meet only the reloads on coming
  // back.
  await settle(sandbox);
  // Each round fails one reload, so two failures have to add up to a single toast.
  for (let visit = 0; visit < 2; visit += 1) {
    await sandbox.fail('GET family/me');
    await act(async () => device.app.setState('background'));
    await act(async () => device.app.setState('active'));
    await settle(sandbox);
  }
  expect(device.toasts).toHaveLength(1);
});

it('closes the name of a new contact until it is sent, on another tab meanwhile too', async () => {
  await signInAs(sandbox, 'ava');
  await render(<FamilyChildScreen />, { wrapper: onScreenWith(OF_ZOE) });
  await press('Contacts');
  await userEvent.type(await screen.findByLabelText('Approve a contact'), '@Noah');
  // The request stays unanswered until the returned function is called, which then makes it fail.
  const fail = await sandbox.stall('POST family/children/:id/contacts');
  await press('Approve');
  await press('Log');
  await press('Contacts');
  // The tab was left and opened again meanwhile, so the running request has to be known outside
  // the tab's own content.
  expect(await screen.findByRole('button', { name: 'Approve' })).toBeBusy();
  await act(fail);
  await waitFor(() => expect(screen.getByRole('button', { name: 'Approve' })).toBeEnabled());
  // After a failure the name is kept, so the parent can send it again without typing.
  expect(screen.getByLabelText('Approve a contact')).toHaveDisplayValue('@Noah');

  // This time the contact is saved and only the answer is lost. The new row shows that it worked,
  // so the field has to be emptied like after a normal success.
  await sandbox.lose('POST family/children/:id/contacts');
  await press('Approve');
  expect(await screen.findByRole('button', { name: /^@noah/ })).toBeOnTheScreen();
  expect(screen.getByLabelText('Approve a contact')).toHaveDisplayValue('');
});

it('blocks one contact while another is still being blocked', async () => {
  await signInAs(sandbox, 'ava');
  await render(<FamilyChildScreen />, { wrapper: onScreenWith(OF_ZOE) });
  await press('Contacts');
  // Both answers are held, so the second contact is blocked while the first is still under way. A
  // single busy state for the whole list would swallow the second press.
  const release = await sandbox.hold('POST family/children/:id/contacts');
  for (const name of [/^@hana/, /^@maya/]) {
    await press(name);
    await act(async () => device.alerts.press('Block'));
  }
  await act(release);
  expect(await screen.findByRole('button', { name: /^@hana · Blocked/ })).toBeOnTheScreen();
  expect(await screen.findByRole('button', { name: /^@maya · Blocked/ })).toBeOnTheScreen();
});

it('keeps a contact removed whose approval arrives only after that', async () => {
  await signInAs(sandbox, 'ava');
  // Starts out blocked, so that there is something to approve below.
  await Family.setContact(ZOE, '@hana', 'blocked');
  await render(<FamilyChildScreen />, { wrapper: onScreenWith(OF_ZOE) });
  await press('Contacts');
  const release = await sandbox.hold('POST family/children/:id/contacts');
  await press(/^@hana/);
  await act(async () => device.alerts.press('Approve'));
  // Two, because the blocking above was the first. Waiting for the second makes sure that the
  // approval is under way before the contact is removed.
  await waitFor(async () =>
    expect(await sandbox.requests('POST family/children/:id/contacts')).toHaveLength(2),
  );
  await press(/^@hana/);
  await act(async () => device.alerts.press('Remove'));
  await waitFor(() => expect(screen.queryByRole('button', { name: /^@hana/ })).toBeNull());
  // The approval is let go only now, after the removal, and must not bring the contact back.
  await act(release);
  await settle(sandbox);
  // Asks the server, since the row was already gone from the screen before the release.
  expect((await Family.contacts(ZOE)).map(({ username }) => username)).not.toContain('hana');
});

it('shows what was decided, reported and ended although the answer was lost', async () => {
  await signInAs(sandbox, 'ava');
  const child = await render(<FamilyChildScreen />, { wrapper: onScreenWith(OF_ZOE) });
  await press(/^Requests/);
  // The server accepts the request, but the screen never hears of it and still has to show the
  // result.
  await sandbox.lose('POST family/requests/:id/accept');
  await press('Accept');
  expect(await screen.findByText('Accepted')).toBeOnTheScreen();
  await press('Overview');
  await sandbox.lose('POST family/links/:id/end');
  await press('End the link');
  await act(async () => device.alerts.press('Confirm'));
  await waitFor(async () => expect(await sandbox.requests('GET family/me')).toHaveLength(1));
  // Neither of the two lost answers may be told as a failure, for both actions were carried out.
  expect(device.toasts).toEqual([]);
  // A second phone that still shows the child can end it as well.
  await Family.end(OF_ZOE.linkId);
  await child.unmount();

  // The link was ended above; the reset brings it back, so the child has a parent to report.
  await sandbox.reset();
  await signInAs(sandbox, 'zoe');
  await render(<FamilyScreen />, { wrapper: onScreenWith() });
  await sandbox.lose('POST family/links/:id/dispute');
  await press('This is not my parent');
  await act(async () => device.alerts.press('Confirm'));
  await waitFor(() => expect(screen.queryByRole('button', { name: 'This is not my parent' })).toBeNull());
  expect(device.toasts).toEqual(['Reported. Thank you.']);
});

it('shows what was decided about a stranger, also when the list cannot be read again', async () => {
  await signInAs(sandbox, 'ava');
  await render(<FamilyChildScreen />, { wrapper: onScreenWith(OF_ZOE) });
  await press(/^Requests/);
  await screen.findByRole('button', { name: 'Decline' });
  const release = await sandbox.hold('POST family/requests/:id/decline');
  await press('Decline');
  // The list may fail only once the decline is under way. Set earlier, the failure could meet a
  // read before the decision instead of the reload after it.
  await waitFor(async () =>
    expect(await sandbox.requests('POST family/requests/:id/decline')).toHaveLength(1),
  );
  await sandbox.fail('GET family/children/:id/requests');
  await act(release);
  // The reload failed, so this text can only come from the status that was written into the row
  // directly.
  expect(await screen.findByText('Declined')).toBeOnTheScreen();
  await press('Contacts');
  await screen.findByRole('button', { name: /^@hana/ });
  // Twice, because the list is changed twice below, by blocking and by removing.
  await sandbox.fail('GET family/children/:id/contacts', { times: 2 });
  await press(/^@hana/);
  await act(async () => device.alerts.press('Block'));
  await press(/^@hana · Blocked/);
  await act(async () => device.alerts.press('Remove'));
  await waitFor(() => expect(screen.queryByRole('button', { name: /^@hana/ })).toBeNull());
  await settle(sandbox);
});

// Each row holds what the other parent decided, the button pressed here, the text then shown and
// the toasts. Only a decision that differs from the button is told; in the last row both parents
// wanted the same, so nothing is said.
it.each([
  ['declined', 'Accept', 'Declined', [expect.stringMatching(/^This has changed meanwhile/)]],
  ['accepted', 'Decline', 'Accepted', [expect.stringMatching(/^This has changed meanwhile/)]],
  ['accepted', 'Accept', 'Accepted', []],
] as const)(
  'leaves a stranger as the other parent has %s them before "%s"',
  async (decided, name, shown, told) => {
    await signInAs(sandbox, 'ava');
    await render(<FamilyChildScreen />, { wrapper: onScreenWith(OF_ZOE) });
    await press(/^Requests/);
    // The button has to be on the screen before the other decision is made, so that the screen
    // shows an outdated request.
    await screen.findByRole('button', { name });
    const [request] = await Family.requests(ZOE);
    await Family.decide(ZOE, request!.id, decided);
    await press(name);
    expect(await screen.findByText(shown)).toBeOnTheScreen();
    // None is left to count.
    await screen.findByRole('button', { name: 'Requests' });
    expect(device.toasts).toEqual(told);
    // The first decision stands on the server, whatever was pressed afterwards.
    expect(await Family.requests(ZOE)).toMatchObject([{ status: decided }]);
    await settle(sandbox);
  },
);

it('accepts whom a parent has approved by name before, and tells the child of no look at the contacts', async () => {
  await signInAs(sandbox, 'ava');
  await Family.setContact(ZOE, 'diego', 'approved');
  await render(<FamilyChildScreen />, { wrapper: onScreenWith(OF_ZOE) });
  await press(/^Requests/);
  await press('Accept');
  await settle(sandbox);
  // The newest entries come first, so cutting off the last two leaves those made in this test.
  // Reading the contacts to check the request would show up here as a look by the parent.
  const looks = (await Family.accessLog(ZOE)).map(({ action }) => action);
  // The last two are older.
  expect(looks.slice(0, -2)).not.toContain('contacts');
  expect(await Family.requests(ZOE)).toMatchObject([{ status: 'accepted' }]);
});

it('adds an older page of a chat once, however often it is asked for', async () => {
  await signInAs(sandbox, 'ava');
  const [chat] = await Family.conversations(ZOE);
  const newest = await Family.messages(ZOE, chat!.id);
  // A page starts with its newest message, so the last id is where the next older page begins.
  const older = await Family.messages(ZOE, chat!.id, newest.at(-1)?.id);
  expect(newest).toHaveLength(50);
  expect(Number(older[0]?.id)).toBeLessThan(Number(newest.at(-1)?.id));

  await render(<FamilyChildScreen />, { wrapper: onScreenWith(OF_ZOE) });
  await press('Chats');
  await press(/hana/);
  const more = await screen.findByRole('button', { name: 'Older messages' });
  const release = await sandbox.hold('GET family/children/:id/conversations/:id/messages');
  // Pressed twice while the answer is held; the second press must not ask for the same page again.
  await userEvent.press(more);
  await userEvent.press(more);
  await act(release);
  await waitFor(() => expect(more).toBeEnabled());
  // Two were asked for directly above, one by opening the chat, and one by the two presses
  // together.
  expect(await sandbox.requests('GET family/children/:id/conversations/:id/messages')).toHaveLength(4);

  // Whatever fails from now on takes none of them away.
  const oldest = `${older.at(-1)?.content}`;
  await sandbox.drop('GET family/children/:id/conversations/:id/messages');
  await press('Older messages');
  await screen.findByRole('button', { name: 'Try again' });
  await act(async () => failedSendings.emit(undefined));
  await settle(sandbox);
  const list = screen.getByTestId('messages');
  // Tests have no real layout, so the sizes are reported by hand; without them the list may leave
  // its far rows unrendered.
  await fireEvent(list, 'layout', { nativeEvent: { layout: { x: 0, y: 0, width: 390, height: 600 } } });
  await fireEvent(list, 'contentSizeChange', 390, 6000);
  expect(await screen.findByText(oldest)).toBeOnTheScreen();

  // Back closes the chat and leads to the list of chats, not out of the child screen.
  await act(async () => void device.app.pressBack());
  expect(screen.getByRole('button', { name: /hana/ })).toBeOnTheScreen();
});

it('words a refusal by its whole code', () => {
  const refused = (data: object) => familyError({ response: { status: 400, data } });
  // With two known codes in one answer, error counts before message.
  expect(refused({ error: 'FAMILY_MAX_PARENTS', message: 'FAMILY_SELF_LINK' })).toBe(
    'This account already has two parents linked.',
  );
  // The same code in small letters is no match, so the general sentence is used.
  expect(refused({ message: 'family_max_parents' })).toBe('Something went wrong. Try again.');
});

/*
 * Drives the profile screen and its edit form the way a member does, and compares what ends up on
 * the screen, in the toasts and on the sandbox server. A test first arranges how the server or the
 * device will answer, then presses the button that asks for it, so that order matters. Much of it
 * is about answers that fail, come late or get lost: the app has to find out what really happened
 * before it tells the member. A few tests call CorvIn directly, to play another phone or to read
 * what was stored.
 */
import { act, render, screen, userEvent, waitFor } from '@testing-library/react-native';

import { CorvIn } from '@/jobs/client/CorvIn';
import { device } from '@/testing/device';
import { loseForGood } from '@/testing/loseForGood';
import { onScreen, onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { CorvInProfileScreen } from './CorvInProfileScreen';
import { EditCorvInProfileScreen } from './EditCorvInProfileScreen';
import { experienceRange, monthLabel } from './entries/experienceRange';

const sandbox = setUpSandbox();

/**
 * Waits for the button to appear and takes the first when several share the name, as with the
 * proofs of several entries.
 */
const press = async (name: string | RegExp) =>
  userEvent.press((await screen.findAllByRole('button', { name }))[0]!);
const type = (field: string, text: string) => userEvent.type(screen.getByLabelText(field), text);
/**
 * The box has to be ticked before the rules are accepted.
 */
const acceptRules = async () => {
  await userEvent.press(await screen.findByRole('checkbox'));
  await press('Accept');
};

/**
 * Without a userId the screen shows the signed-in member's own profile, with one it shows that
 * member's. Signing in comes first, since the screen loads as soon as it is rendered.
 */
async function openProfile(username: string, userId?: string) {
  await signInAs(sandbox, username);
  await render(<CorvInProfileScreen />, { wrapper: onScreenWith({ userId }) });
  await settle(sandbox);
}

it('becomes active once its member accepts the rules, and can be switched off', async () => {
  await openProfile('liam');
  // The activation reaches the server but its answer does not come back. The button must change
  // all the same.
  await sandbox.lose('POST corvin/me/activate');
  await press('Activate my profile');
  await acceptRules();
  await press('Deactivate my profile');
  // Pressing the button only opens a question. The profile stays active until the alert is
  // answered.
  expect((await CorvIn.profile('2')).active).toBe(true);
  await sandbox.lose('POST corvin/me/deactivate');
  await act(async () => device.alerts.press('Deactivate my profile'));
  expect(await screen.findByRole('button', { name: 'Activate my profile' })).toBeOnTheScreen();
  // The list must match in length too: one request, not a second one to make up for the lost
  // answer.
  expect(await sandbox.requests('POST corvin/me/activate')).toMatchObject([{ body: { acceptTerms: true } }]);
  // Both answers were lost, yet neither is reported as a failure, because the change itself had
  // worked.
  expect(device.toasts).toEqual([]);

  // The rules are known by now.
  await press('Activate my profile');
  await screen.findByRole('button', { name: 'Deactivate my profile' });
  // No box is ticked this time, and the second request goes out all the same.
  expect(await sandbox.requests('POST corvin/me/activate')).toHaveLength(2);
});

it('asks for rules that have changed since the profile was switched off', async () => {
  await openProfile('ava');
  await press('Deactivate my profile');
  await act(async () => device.alerts.press('Deactivate my profile'));
  await screen.findByRole('button', { name: 'Activate my profile' });
  await settle(sandbox);
  // The rules change after the screen has settled, so it cannot know of them yet. The first press
  // therefore ends in a toast, and only the next one brings up the rules to accept.
  await sandbox.run('corvin/new-terms');
  await press('Activate my profile');
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  await settle(sandbox);
  await press('Activate my profile');
  await acceptRules();
  await screen.findByRole('button', { name: 'Deactivate my profile' });
});

it('has changed rules accepted again, also when they change meanwhile', async () => {
  await sandbox.run('corvin/new-terms');
  await openProfile('ava');
  expect(screen.getByText(/^The rules have changed/)).toBeOnTheScreen();
  // The rules change once more between being shown and being accepted. Acceptance must hold for
  // the text that was read, so this one does not count.
  await sandbox.run('corvin/new-terms');
  await acceptRules();
  await waitFor(() => expect(device.toasts).toEqual([expect.stringMatching(/^The rules have just changed/)]));
  await settle(sandbox);
  // The box is not pressed again here: another press would switch it over.
  await press('Accept');
  await waitFor(() => expect(screen.queryByText(/^The rules have changed/)).not.toBeOnTheScreen());
  expect((await CorvIn.terms()).accepted).toBe(true);
});

it('is not blocked by rules that could not be read, and lets them wait', async () => {
  await sandbox.run('corvin/new-terms');
  // With the rules unread, the profile opens without the notice. The second opening can read them
  // and shows it.
  await sandbox.fail('GET corvin/terms');
  await openProfile('ava');
  expect(screen.queryByText(/^The rules have changed/)).not.toBeOnTheScreen();
  await screen.unmount();
  await openProfile('ava');
  // Closing the notice is enough to go on, without accepting anything.
  await press('Close');
  await waitFor(() => expect(screen.queryByText(/^The rules have changed/)).not.toBeOnTheScreen());
});

it('keeps the CV until another is uploaded or its removal has worked', async () => {
  await openProfile('ava');
  device.pickers.choose('chosen.pdf');
  // The scripted size makes the label predictable: 2,621,440 bytes are 2,560 KB, which is 2.5 MB.
  await sandbox.answer('POST corvin/me/cv-file', {
    data: { cvFile: { name: 'chosen.pdf', size: 2_621_440 } },
  });
  await press('Replace');
  expect(await screen.findByText('chosen.pdf')).toBeOnTheScreen();
  expect(screen.getByText('2,5 MB')).toBeOnTheScreen();

  // Another phone has uploaded one since, which nobody has seen here.
  await CorvIn.uploadCvFile({ uri: device.files.add('new.pdf', '%PDF'), name: 'new.pdf' });
  // The screen still shows chosen.pdf while the server holds new.pdf. Removing now would delete a
  // file the member has never seen, so the removal must stop, say so and show the newer one.
  await press('Remove');
  await act(async () => device.alerts.press('Remove'));
  await screen.findByText('new.pdf');
  expect(device.toasts).toContainEqual(expect.stringMatching(/^This has changed meanwhile/));
  expect(await CorvIn.me()).toMatchObject({ cvFile: { name: 'new.pdf' } });

  // Two rounds follow. In the first the removal fails and the CV has to stay on the screen.
  await sandbox.fail('DELETE corvin/me/cv-file');
  for (const toast of ['That didn’t work. Try again.', 'CV removed']) {
    // In the second round the server does remove it and only the answer is lost, which must end as
    // a success.
    if (toast === 'CV removed') await sandbox.lose('DELETE corvin/me/cv-file');
    expect(screen.getByText('new.pdf')).toBeOnTheScreen();
    await press('Remove');
    await act(async () => device.alerts.press('Remove'));
    await waitFor(() => expect(device.toasts).toContain(toast));
  }
  expect(screen.queryByText('new.pdf')).not.toBeOnTheScreen();
});

it('removes a CV at the first try whose upload was answered without its size', async () => {
  await openProfile('ava');
  // Puts own.pdf on the server with its real size, while the scripted answer below names none.
  await CorvIn.uploadCvFile({ uri: device.files.add('own.pdf', '%PDF'), name: 'own.pdf' });
  await sandbox.answer('POST corvin/me/cv-file', { data: { cvFile: { name: 'own.pdf' } } });
  device.pickers.choose('own.pdf');
  await press('Replace');
  await screen.findByText('own.pdf');
  await press('Remove');
  await act(async () => device.alerts.press('Remove'));
  // Exactly these two toasts: a size that was never told must not pass for a change made on
  // another phone.
  await waitFor(() => expect(device.toasts).toEqual(['CV uploaded', 'CV removed']));
});

it('ends with the CV that was chosen last, though an earlier one is still on its way', async () => {
  await signInAs(sandbox, 'ava');
  // Keeps the first upload waiting until release is called.
  const release = await sandbox.hold('POST corvin/me/cv-file');
  const older = CorvIn.uploadCvFile({ uri: device.files.add('older.pdf', '%PDF'), name: 'older.pdf' });
  // The older upload must be on its way before the newer one starts, or the test would not fix
  // their order.
  await waitFor(async () => expect(await sandbox.requests('POST corvin/me/cv-file')).toHaveLength(1));
  const newer = CorvIn.uploadCvFile({ uri: device.files.add('newer.pdf', '%PDF'), name: 'newer.pdf' });
  // Time enough for it to arrive first.
  await new Promise((resolve) => void setTimeout(resolve, 100));
  // Side by side, the newer file could land first and the older one would then replace it.
  await release();
  await Promise.all([older, newer]);
  expect((await CorvIn.me()).cvFile?.name).toBe('newer.pdf');
});

it('sends a proof of an entry, unless it is too big', async () => {
  await openProfile('ava');
  await press(/Upload a proof$/);
  device.pickers.choose('contract.pdf');
  // With a single argument Object.assign returns the queued list itself, so the size is changed in
  // place. It is one byte above the limit.
  Object.assign(device.pickers.answers[0] as object[])[0].size = 10 * 1024 * 1024 + 1;
  await press('Choose a PDF or a picture');
  await waitFor(() => expect(device.toasts).toEqual(['The file can be 10 MB at most.']));
  // The size is checked on the device, before anything is sent.
  expect(await sandbox.requests('POST corvin/me/experiences/:id/proof')).toEqual([]);

  // A proof cannot be given up while its photo is being prepared, and then go all the same.
  let finish: (photos: never[]) => void = () => {};
  // A promise as the picker's answer keeps the choice open until finish is called, which leaves
  // time to look at the Cancel button.
  device.pickers.answers.push(new Promise((resolve) => (finish = resolve)));
  await press('Take a photo');
  expect(screen.getByRole('button', { name: 'Cancel' })).toBeDisabled();
  // An empty list means that no photo was taken, so the form is free for the next try.
  await act(async () => finish([]));

  device.pickers.choose('photo.jpg');
  await press('Take a photo');
  await waitFor(() => expect(device.toasts).toContain('Proof sent'));
  await settle(sandbox);
  expect(screen.getAllByText('Under review')).toHaveLength(2);
  // No copy stays on the device, neither of the proof that was too big nor of the one that was
  // sent.
  expect(device.files.uris()).toEqual([]);
});

it('takes a note along with a request, and says why a CV is refused', async () => {
  await openProfile('ava', '7');
  // The spaces around the note are there to be trimmed: the request below carries "Hello Kenji".
  await type('Add a note…', ' Hello Kenji ');
  await sandbox.fail('POST corvin/connections/:userId');
  await press('Connect');
  await settle(sandbox);
  expect(device.toasts).toEqual([]);
  // Nothing is typed again, so the note must have survived the failed request.
  await press('Connect');
  expect(await screen.findByRole('button', { name: 'Pending' })).toBeDisabled();
  // The empty object accepts whatever the first request held. The second one has to carry the
  // note.
  expect(await sandbox.requests('POST corvin/connections/:userId')).toMatchObject([
    {},
    { body: { message: 'Hello Kenji' } },
  ]);

  // This member's CV may not be downloaded by ava, and the toast says why. The one of member 5
  // below may.
  await press('Download CV');
  await waitFor(() =>
    expect(device.toasts).toEqual([expect.stringMatching(/^You can download the CV only/)]),
  );
  await screen.unmount();
  await openProfile('ava', '5');
  await press('Download CV');
  await waitFor(() => expect(device.shared).toMatchObject([{ mimeType: 'application/pdf' }]));
});

it('keeps the note of a request that failed after its writer had left', async () => {
  await openProfile('ava', '7');
  await type('Add a note…', 'Hello Kenji');
  // Holds the request back and returns the function that lets it fail.
  const fail = await sandbox.stall('POST corvin/connections/:userId');
  await press('Connect');
  // Leaving before the request is out would test something else, so the test waits for it.
  await waitFor(async () =>
    expect(await sandbox.requests('POST corvin/connections/:userId')).toHaveLength(1),
  );
  await screen.unmount();
  await fail();
  // The failure is told although the screen that sent the request is gone.
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  // Rendered without openProfile, which would sign in again. The note has to come from what the
  // app itself kept.
  await render(<CorvInProfileScreen />, { wrapper: onScreenWith({ userId: '7' }) });
  expect(await screen.findByLabelText('Add a note…')).toHaveDisplayValue('Hello Kenji');
});

it('shows a request that got through although its answer was lost', async () => {
  await openProfile('ava', '7');
  await sandbox.lose('POST corvin/connections/:userId');
  await press('Connect');
  // The button shows the state that the server really holds, and being disabled it cannot send a
  // second request.
  expect(await screen.findByRole('button', { name: 'Pending' })).toBeDisabled();
});

it('tells others only what is verified, and takes their report', async () => {
  await openProfile('noah', '1');
  expect(screen.getAllByText('Verified')).toHaveLength(1);
  // States that concern the owner alone must not show to noah, who is a visitor here.
  expect(screen.queryByText(/Refused|Proof needed|Under review/)).not.toBeOnTheScreen();
  await press(/^Report: Pattern designer/);
  // A report needs a reason, so the button waits for one.
  expect(await screen.findByRole('button', { name: 'Send report' })).toBeDisabled();
  await userEvent.type(screen.getByLabelText(/^They never worked there/), ' Not true. ');
  // The report arrives but its answer is lost, and the toast can only say that it may have gone
  // through.
  await sandbox.lose('POST corvin/entries/:kind/:id/report');
  await press('Send report');
  await waitFor(() => expect(device.toasts).toEqual(['No answer came, so this may have gone through.']));
  // Pressing again asks first: the server has still seen one request. The second goes out once
  // "Send again" is chosen in the alert.
  await press('Send report');
  expect(await sandbox.requests('POST corvin/entries/:kind/:id/report')).toMatchObject([
    { body: { reason: 'Not true.' } },
  ]);
  await act(async () => device.alerts.press('Send again'));
  await waitFor(() => expect(device.toasts.at(-1)).toBe('Report sent. Thank you.'));
});

it('lets others read to its end what a member wrote about a job and a school', async () => {
  const description = 'A long story.';
  // Writes as ava straight to the server, past the app. Both entries get the same description, so
  // one search finds the two.
  const post = (path: string, body: object) =>
    sandbox.actAs('ava', 'POST', `/api/corvin/me/${path}`, { description, ...body });
  await post('experiences', { title: 'Weaver', companyName: 'Loom', startDate: '2020-01' });
  await post('education', { schoolName: 'Brera' });
  await openProfile('noah', '1');
  const stories = screen.getAllByText(description);
  expect(stories).toHaveLength(2);
  for (const story of stories) {
    // Visitors see three lines until they press the text. For the owner it stays cut, as a press
    // there opens the editor.
    expect(story.props.numberOfLines).toBe(3);
    await userEvent.press(story);
    expect(story.props.numberOfLines).toBeUndefined();
  }
});

it('saves the facts only once they are there, and all of them', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.fail('GET corvin/me');
  await render(<EditCorvInProfileScreen />, { wrapper: onScreen });
  await screen.findByRole('button', { name: 'Try again' });
  // Saving before the facts have loaded could overwrite them with empty fields.
  expect(screen.getByRole('button', { name: 'Save' })).toBeDisabled();
  await press('Try again');
  expect(await screen.findByLabelText('Industry')).toHaveDisplayValue('Design');
  await type('Headline', ' ');
  // Switching off hides the field for the roles, but what it held must still be stored at the end.
  await userEvent.press(screen.getByRole('switch'));
  expect(screen.queryByLabelText('Roles wanted')).not.toBeOnTheScreen();
  // What the newest answer lacks is not emptied.
  const data = { ...(await CorvIn.me()), industry: undefined, openToWorkRoles: undefined };
  // The next answer lacks two facts that the form had loaded before. They must be saved as the
  // form knows them, not emptied.
  await sandbox.answer('GET corvin/me', { data });
  await sandbox.lose('PUT corvin/me');
  await press('Save');
  await waitFor(() => expect(device.toasts).toEqual(['Profile updated']));
  expect(await CorvIn.me()).toMatchObject({
    headline: 'Design lead at Northlight Studio ',
    industry: 'Design',
    openToWork: false,
    openToWorkRoles: 'Art director, product designer',
  });
});

it('is open to work as the switch stands, also after a save that nobody heard of', async () => {
  await signInAs(sandbox, 'ava');
  const { openToWork } = await CorvIn.me();
  await render(<EditCorvInProfileScreen />, { wrapper: onScreen });
  await userEvent.press(await screen.findByRole('switch'));
  // Neither the save nor the look at the profile that could settle it gets an answer, so the app
  // cannot tell what is stored.
  await loseForGood(sandbox, 'PUT corvin/me', 'GET corvin/me', () => press('Save'));
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  // Back to where the switch stood at first. To the form this may look like no change, yet the
  // server may hold the opposite, so the value has to be sent.
  await userEvent.press(screen.getByRole('switch'));
  await press('Save');
  await waitFor(() => expect(device.toasts.at(-1)).toBe('Profile updated'));
  expect(await CorvIn.me()).toMatchObject({ openToWork });
});

it('saves a skill that is typed and not added yet', async () => {
  await signInAs(sandbox, 'ava');
  await render(<EditCorvInProfileScreen />, { wrapper: onScreen });
  await screen.findByLabelText('Add a skill');
  await type('Add a skill', 'Weaving');
  // Add is never pressed. Saving the form has to take the typed skill along.
  await press('Save');
  await waitFor(() => expect(device.toasts).toEqual(['Profile updated']));
  expect((await CorvIn.me()).skills.at(-1)?.name).toBe('Weaving');
});

it('shows a skill that was still on its way when the form was opened again', async () => {
  await signInAs(sandbox, 'ava');
  const first = await render(<EditCorvInProfileScreen />, { wrapper: onScreen });
  await screen.findByLabelText('Add a skill');
  const release = await sandbox.hold('POST corvin/me/skills');
  await type('Add a skill', 'Sketching');
  await press('Add the skill');
  // The skill must be on its way before the form closes.
  await waitFor(async () => expect(await sandbox.requests('POST corvin/me/skills')).toHaveLength(1));
  await first.unmount();

  await render(<EditCorvInProfileScreen />, { wrapper: onScreen });
  await screen.findByLabelText('Add a skill');
  // The answer comes after the new form has opened, and must reach it although the old form had
  // asked.
  await release();
  expect(await screen.findByText('Sketching')).toBeOnTheScreen();
});

it('changes skills one after another, so that none comes back', async () => {
  await signInAs(sandbox, 'ava');
  await render(<EditCorvInProfileScreen />, { wrapper: onScreen });
  await screen.findByLabelText('Add a skill');
  // With the removal held back, the skill added next has to wait in the queue behind it.
  const release = await sandbox.hold('DELETE corvin/me/skills/:id');
  await press('Remove Figma');
  await type('Add a skill', ' Sketching ');
  await press('Add the skill');
  // The second press comes while the same name is still being added, and must not send it twice.
  await press('Add the skill');
  await release();
  expect(await screen.findByRole('button', { name: 'Remove Sketching' })).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'Remove Figma' })).not.toBeOnTheScreen();
  // Figma is gone, and Sketching stands once at the end. Out of turn, a late answer with an older
  // list could bring Figma back.
  expect((await CorvIn.me()).skills.map(({ name }) => name)).toEqual([
    'Illustration',
    'Typography',
    'Packaging',
    'Art direction',
    'Sketching',
  ]);

  // The answer to the addition is lost, yet the field empties, which happens only after a success.
  await sandbox.lose('POST corvin/me/skills');
  await type('Add a skill', 'Kilns');
  await press('Add the skill');
  await waitFor(() => expect(screen.getByLabelText('Add a skill')).toHaveDisplayValue(''));
  // The same word in small letters must also go through without a complaint.
  await type('Add a skill', 'kilns');
  await press('Add the skill');
  await waitFor(() => expect(screen.getByLabelText('Add a skill')).toHaveDisplayValue(''));
  await sandbox.lose('DELETE corvin/me/skills/:id');
  await press('Remove Sketching');
  expect(await screen.findByRole('button', { name: 'Remove Kilns' })).toBeOnTheScreen();
  await waitFor(() =>
    expect(screen.queryByRole('button', { name: 'Remove Sketching' })).not.toBeOnTheScreen(),
  );
  // Two answers were lost on the way and neither led to a message.
  expect(device.toasts).toEqual([]);
});

it('writes months and the time between them', () => {
  // There is no month 13, and "2023" names none, so both stay as written. Nothing at all becomes
  // an empty text.
  expect(['2023-09', '2025-13', '2023', undefined].map((month) => monthLabel(month))).toEqual([
    'Sep 2023',
    '2025-13',
    '2023',
    '',
  ]);
  // The end date is ignored for a current job.
  expect(experienceRange({ startDate: '2021-03', endDate: '2022-01', current: true }, 'Present')).toBe(
    'Mar 2021 – Present',
  );
  // Without dates there is not even a dash.
  expect(experienceRange({ current: false }, 'Present')).toBe('');
});

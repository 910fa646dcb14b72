/*
 * Runs the recruiting screens against a sandbox server, mostly through what goes wrong between the
 * two. Calls are held, refused, dropped on the way, or carried out without their answer coming
 * back, and colleagues change the same records meanwhile. The tests then compare what the screen
 * shows, which toasts appeared, and what the server holds in the end. Before each test the member
 * is signed in as ava, and one test signs in as an applicant instead.
 */
import { act, fireEvent, render, screen, userEvent, waitFor, within } from '@testing-library/react-native';
import { without } from 'es-toolkit';

import { CorvIn } from '@/jobs/client/CorvIn';
import { createEmitter } from '@/lib/createEmitter';
import { RecordNews } from '@/lib/recordNews';
import { hasUnsentTexts, typedTexts } from '@/lib/typedTexts';
import { device } from '@/testing/device';
import { loseForGood } from '@/testing/loseForGood';
import { onScreen, onScreenWith } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { CorvInJobApplicantsScreen } from './CorvInJobApplicantsScreen';
import { CorvInMyApplicationsScreen } from './CorvInMyApplicationsScreen';
import { CorvInPostJobScreen } from './CorvInPostJobScreen';
import { CorvInRecruiterScreen } from './CorvInRecruiterScreen';
import { draftOf, jobFormOf } from './jobDraft';

const sandbox = setUpSandbox();
/**
 * The route by which the editor reads a post. Losing its answer as well keeps the app from finding
 * out whether a save arrived.
 */
const GET = 'GET corvin/jobs/:id';
beforeEach(() => signInAs(sandbox, 'ava'));

/**
 * Looks inside one column of the board. A card found here is therefore known to stand under that
 * status, and not just somewhere on the screen.
 */
const column = (name: string) => within(screen.getByLabelText(name));

describe('the applicants of a post', () => {
  beforeEach(async () => {
    await render(<CorvInJobApplicantsScreen />, { wrapper: onScreenWith({ jobId: '2' }) });
    await screen.findByText('Diego Navarro');
  });

  // The requests to save a note that have reached the sandbox so far, which also shows when none
  // was sent.
  const saves = () => sandbox.requests('POST corvin/jobs/:id/applications/:applicationId/note');

  // One card goes through three endings in a row: a move that succeeds, one that is refused, and
  // one that arrives without an answer. The note is typed first and never blurred, so it has to
  // follow the card as a draft.
  it('moves a card at once, with the note that is being typed, and back when the server says no', async () => {
    const statusCall = 'POST corvin/jobs/:id/applications/:applicationId/status';
    await fireEvent.changeText(column('Submitted').getByLabelText('Private note'), 'Knows the sea');
    // While the answer is held, the card can stand in the new column only because the board did
    // not wait for it.
    const release = await sandbox.hold(statusCall);
    await fireEvent.press(column('Submitted').getByRole('button', { name: 'Hired' }));
    expect(column('Hired').getByText('Diego Navarro')).toBeOnTheScreen();
    expect(column('Hired').getByDisplayValue('Knows the sea')).toBeOnTheScreen();
    await Promise.all([release(), settle(sandbox)]);

    await sandbox.fail(statusCall, { status: 403 });
    await fireEvent.press(column('Hired').getByRole('button', { name: 'Rejected' }));
    await waitFor(() => expect(device.toasts).toEqual(['Something went wrong']));
    // The refused move is undone, and the card is back under the last status that the server
    // accepted.
    expect(column('Hired').getByText('Diego Navarro')).toBeOnTheScreen();
    // This time the server carries out the move and just the answer is lost. The card must stay
    // where it was put, and the count of toasts below stays at the one from the refusal.
    await sandbox.lose(statusCall);
    await fireEvent.press(column('Hired').getByRole('button', { name: 'Rejected' }));
    await settle(sandbox);
    expect(column('Rejected').getByText('Diego Navarro')).toBeOnTheScreen();
    expect(device.toasts).toHaveLength(1);

    // Closing the board saves what is typed.
    await screen.unmount();
    await waitFor(async () => expect(await saves()).toMatchObject([{ body: { note: 'Knows the sea' } }]));
    await waitFor(() => expect(typedTexts.get()).toEqual({}));
  });

  // The board still shows the applicant as submitted when the button is pressed. A different
  // choice must not overwrite the colleague's and is answered with a message that names the
  // present status. The same choice has nothing to report.
  it.each([
    ['Rejected', [expect.stringMatching(/^This has changed meanwhile.*\nHired$/)]],
    ['Hired', []],
  ])('leaves an applicant whom a colleague has hired before "%s"', async (name, told) => {
    // Asks the server and not the screen, so that the test can see what was really stored.
    const diego = async () =>
      (await CorvIn.jobs.applicants('2')).find(({ user }) => user?.firstName === 'Diego');
    // Goes past the board, which therefore does not know of the change.
    await CorvIn.jobs.setApplicationStatus('2', (await diego())!.id, 'hired');
    await fireEvent.press(column('Submitted').getByRole('button', { name }));
    await settle(sandbox);
    expect(column('Hired').getByText('Diego Navarro')).toBeOnTheScreen();
    expect(device.toasts).toEqual(told);
    expect(await diego()).toMatchObject({ status: 'hired' });
  });

  // The second move is made while the first is still under way. When the first then fails, undoing
  // it must not take the second along: the card ends under Rejected, with one toast for the move
  // that was lost.
  it('corrects a move although the one before it has just failed', async () => {
    const statusCall = 'POST corvin/jobs/:id/applications/:applicationId/status';
    await sandbox.drop(statusCall);
    const release = await sandbox.hold(statusCall);
    await fireEvent.press(column('Submitted').getByRole('button', { name: 'Hired' }));
    await fireEvent.press(column('Hired').getByRole('button', { name: 'Rejected' }));
    await act(release);
    await settle(sandbox);
    expect(column('Rejected').getByText('Diego Navarro')).toBeOnTheScreen();
    expect(device.toasts).toEqual(['Something went wrong']);
  });

  // The letter is cut to four lines until it is tapped.
  it('shows the whole letter once it is tapped', async () => {
    const letter = screen.getByText(/^I surf where half/);
    expect(letter).toHaveProp('numberOfLines', 4);
    await fireEvent.press(letter);
    expect(letter).not.toHaveProp('numberOfLines', 4);
  });

  it('saves a note that has changed, and keeps one that could not be saved', async () => {
    const note = () => column('Shortlisted').getByLabelText('Private note');
    // Apart from the blanks around it, this is the note that is stored, so leaving the field sends
    // nothing.
    await fireEvent.changeText(note(), ' Ask for the Ethiopian series. ');
    await fireEvent(note(), 'blur');
    expect(await saves()).toEqual([]);
    // No draft is left to stand over what another manager writes.
    expect(typedTexts.get()).toEqual({});

    await sandbox.fail('POST corvin/jobs/:id/applications/:applicationId/note', { status: 500 });
    // Emptying the field is a change like any other. After the failure it has to stay empty, and
    // not fall back to the note on the server.
    await fireEvent.changeText(note(), '');
    await fireEvent(note(), 'blur');
    await waitFor(() => expect(device.toasts).toEqual(['Something went wrong']));
    expect(note()).toHaveDisplayValue('');
    // Whoever changes the account now is asked first.
    expect(hasUnsentTexts()).toBe(true);

    // Closing the screen sends it again.
    await screen.unmount();
    // Two requests are expected: the one that failed, matched by an empty object, and the one sent
    // on closing, with the empty note.
    await waitFor(async () => expect(await saves()).toMatchObject([{}, { body: { note: '' } }]));
    await waitFor(() => expect(typedTexts.get()).toEqual({}));
  });

  it('keeps what another manager has noted while the board stood open', async () => {
    const note = () => column('Submitted').getByLabelText('Private note');
    await fireEvent.changeText(note(), 'Can start in');
    // Written after the typing has begun. The draft was opened on an empty note, so the server's
    // text now differs from what the member started with.
    await CorvIn.jobs.setApplicationNote('2', '2', 'Called him.');
    // Typing on must not move the draft's starting point. joinNotes gets '' as opened, "Called
    // him." as the present note and "Can start in May." as typed, and puts the present note above
    // the typed one.
    await fireEvent.changeText(note(), 'Can start in May.');
    await fireEvent(note(), 'blur');
    await waitFor(() => expect(note()).toHaveDisplayValue('Called him.\nCan start in May.'));
    expect((await CorvIn.jobs.applicants('2'))[0]?.notes).toBe('Called him.\nCan start in May.');
  });

  // A member's own earlier text must not be taken for a colleague's. Once "Asks for 30k" has
  // arrived, it equals the draft's `sent`, and the correction replaces it. Without that comparison
  // the first case would end with both lines, and in the second the emptied field would give way
  // to the old note.
  it.each([
    ['Asks for 40k', 'arrives'],
    ['', 'arrives'],
    ['Asks for 40k', 'fails'],
  ])('corrects a note to "%s" while the first is on its way, which then %s', async (corrected, ending) => {
    const note = () => column('Submitted').getByLabelText('Private note');
    const saveCall = 'POST corvin/jobs/:id/applications/:applicationId/note';
    // Set before the call is held, so that the first save stays open for a while and then fails,
    // with the correction already typed.
    if (ending === 'fails') await sandbox.fail(saveCall, { status: 500 });
    const release = await sandbox.hold(saveCall);
    await fireEvent.changeText(note(), 'Asks for 30k');
    await fireEvent(note(), 'blur');
    // Makes sure that the first save is really on its way before the text is corrected.
    await waitFor(async () => expect(await saves()).toHaveLength(1));
    await fireEvent.changeText(note(), corrected);
    await fireEvent(note(), 'blur');
    // Leaving the board saves once more.
    await screen.unmount();
    // The screen is gone by now, so the remaining saves have to finish without it.
    await Promise.all([release(), settle(sandbox)]);
    expect((await CorvIn.jobs.applicants('2'))[0]?.notes ?? '').toBe(corrected);
    // Once all is saved, no draft is left behind, whichever way the first save ended.
    expect(typedTexts.get()).toEqual({});
  });
});

// The order of moves has to hold across two mounts of the board. If the second move overtook the
// first, the applicant would end up as hired.
it('sends a move after one that was on its way when the board was left', async () => {
  const show = () => render(<CorvInJobApplicantsScreen />, { wrapper: onScreenWith({ jobId: '2' }) });
  const statusCall = 'POST corvin/jobs/:id/applications/:applicationId/status';
  const first = await show();
  await screen.findByText('Diego Navarro');
  const release = await sandbox.hold(statusCall);
  await fireEvent.press(column('Submitted').getByRole('button', { name: 'Hired' }));
  // The board is left only after the request has gone out, or the test would not cover a move that
  // is on its way.
  await waitFor(async () => expect(await sandbox.requests(statusCall)).toHaveLength(1));
  await first.unmount();

  await show();
  await screen.findByText('Diego Navarro');
  // The new board shows the applicant under Hired although that move has no answer yet.
  await fireEvent.press(column('Hired').getByRole('button', { name: 'Rejected' }));
  await Promise.all([release(), settle(sandbox)]);
  await settle(sandbox);
  const applicants = await CorvIn.jobs.applicants('2');
  expect(applicants.find(({ user }) => user?.firstName === 'Diego')?.status).toBe('rejected');
});

describe('the job editor', () => {
  // Follows one post through three guards: no form without the post, no request with an unreadable
  // salary, and no second save while one is under way.
  it('saves nothing over a post that it could not read, nor a salary that is no number', async () => {
    await sandbox.fail('GET corvin/jobs/:id', { status: 500 });
    await render(<CorvInPostJobScreen />, { wrapper: onScreenWith({ jobId: '2' }) });
    const retry = await screen.findByRole('button', { name: 'Try again' });
    // Without the post there is no form, and so no button that could overwrite it with empty
    // fields.
    expect(screen.queryByRole('button', { name: 'Publish' })).toBeNull();

    await fireEvent.press(retry);
    await settle(sandbox);
    const salary = await screen.findByLabelText('Salary from');
    expect(salary).toHaveDisplayValue('3200');
    // readSalary gives undefined for a text with a comma, and the editor shows a message and sends
    // nothing. The same number as plain digits goes through below.
    await fireEvent.changeText(salary, '30,000');
    await press('Publish');
    expect(await screen.findByText('Write only digits, such as 30000')).toBeOnTheScreen();
    expect(await sandbox.requests('PUT corvin/jobs/:id')).toEqual([]);

    await fireEvent.changeText(salary, '30000');
    // Holding the first save leaves time to press the other button. That press must have no
    // effect: one request with the status "open" and one toast are all that follow.
    const release = await sandbox.hold('PUT corvin/jobs/:id');
    await press('Publish');
    await press('Save as draft');
    await Promise.all([release(), settle(sandbox)]);
    expect(device.toasts).toEqual(['Publish']);
    expect(await sandbox.requests('PUT corvin/jobs/:id')).toMatchObject([
      { body: { companyId: '6', salaryMin: 30_000, salaryMax: null, status: 'open' } },
    ]);
  });

  // The member changes the title and a colleague changes the rest. The save has to join both,
  // although the form was filled before the colleague's change.
  it('leaves what another manager has changed meanwhile', async () => {
    await render(<CorvInPostJobScreen />, { wrapper: onScreenWith({ jobId: '2' }) });
    await fireEvent.changeText(await screen.findByLabelText('Job title'), 'Bag illustrator');
    // Goes straight to the server, so the open form is not told. No salary is sent, which empties
    // the one that the form still shows.
    await sandbox.actAs('ava', 'PUT', '/api/corvin/jobs/2', {
      companyId: 6,
      title: 'Packaging illustrator',
      description: 'Thirteen bags.',
      employmentType: 'contract',
      workMode: 'remote',
      skills: [],
      status: 'open',
    });
    await sandbox.lose('PUT corvin/jobs/:id');
    await press('Publish');
    await settle(sandbox);
    expect(device.toasts).toEqual(['Publish']);
    // The title is the member's and the other fields are the colleague's. Sending the form as it
    // was filled would have brought back the old text and salary. The last request is taken, since
    // the lost answer may lead to more than one.
    expect((await sandbox.requests('PUT corvin/jobs/:id')).at(-1)).toMatchObject({
      body: {
        title: 'Bag illustrator',
        description: 'Thirteen bags.',
        salaryMin: null,
        salaryCurrency: null,
      },
    });
  });

  // Publishing would also reopen the post, which the member may not know to be closed. So the
  // editor asks first, for a post that was open as well as for a draft.
  it.each([
    ['post', '2', 'Packaging illustrator'],
    ['draft', '3', 'Studio photographer'],
  ])('reopens no %s that another manager has closed meanwhile, unless told to', async (_, jobId, title) => {
    // Lets the test itself announce that records may have changed, as the app would after a while
    // away.
    const news = createEmitter();
    await render(
      <RecordNews value={news.subscribe}>
        <CorvInPostJobScreen />
      </RecordNews>,
      { wrapper: onScreenWith({ jobId }) },
    );
    await fireEvent.changeText(await screen.findByLabelText('Job title'), 'Bag illustrator');
    await sandbox.actAs('ava', 'POST', `/api/corvin/jobs/${jobId}/status`, { status: 'closed' });
    // As after minutes in a pocket.
    await act(async () => news.emit());
    await settle(sandbox);
    // Presses the button, waits for the question and answers it. Exactly one question may be open
    // at that point.
    const publishAnd = async (answer: string) => {
      await press('Publish');
      await waitFor(() => expect(device.alerts.open).toHaveLength(1));
      await act(async () => device.alerts.press(answer));
      await settle(sandbox);
    };
    // After "Cancel" nothing of the form may have arrived, not even the new title.
    await publishAnd('Cancel');
    expect(await CorvIn.jobs.get(jobId)).toMatchObject({ title, status: 'closed' });
    await publishAnd('Reopen');
    expect(device.toasts).toEqual(['Publish']);
    expect(await CorvIn.jobs.get(jobId)).toMatchObject({ title: 'Bag illustrator', status: 'open' });
  });

  // The other direction: saving as a draft would take a published post off the board. No news is
  // announced here, so the save itself has to notice the new status.
  it('takes down no draft that another manager has published meanwhile, unless told to', async () => {
    await render(<CorvInPostJobScreen />, { wrapper: onScreenWith({ jobId: '3' }) });
    await fireEvent.changeText(await screen.findByLabelText('Job title'), 'Photographer');
    await sandbox.actAs('ava', 'POST', '/api/corvin/jobs/3/status', { status: 'open' });
    const saveAnd = async (answer: string) => {
      await press('Save as draft');
      await waitFor(() => expect(device.alerts.open).toHaveLength(1));
      await act(async () => device.alerts.press(answer));
      await settle(sandbox);
    };
    await saveAnd('Cancel');
    expect(await CorvIn.jobs.get('3')).toMatchObject({ title: 'Studio photographer', status: 'open' });
    await saveAnd('Save as draft');
    expect(await CorvIn.jobs.get('3')).toMatchObject({ title: 'Photographer', status: 'draft' });
  });

  // The first save arrives, but the member is told that it failed. Putting the old title back
  // makes the form equal to the post as it was opened, yet it still has to be sent, because the
  // server now holds "Packer".
  it('takes back what was saved unheard', async () => {
    await render(<CorvInPostJobScreen />, { wrapper: onScreenWith({ jobId: '2' }) });
    const title = await screen.findByLabelText('Job title');
    const { value } = title.props;
    await fireEvent.changeText(title, 'Packer');
    // The answers to the save and to the reading of the post are both lost, so the app cannot
    // check whether the new title arrived.
    await loseForGood(sandbox, 'PUT corvin/jobs/:id', 'GET corvin/jobs/:id', () => press('Publish'));
    await waitFor(() => expect(device.toasts).toHaveLength(1));
    await fireEvent.changeText(title, value);
    await press('Publish');
    await waitFor(() => expect(device.toasts.at(-1)).toBe('Publish'));
    expect(await CorvIn.jobs.get('2')).toMatchObject({ title: value });
  });

  /** As another manager does. */
  const setSkills = async (change: (skills: string[]) => string[]) => {
    // An update sends the whole form, so the post is read first and all but its skills goes back
    // as it was.
    const post = await CorvIn.jobs.get('2');
    const draft = draftOf({ ...post, skills: change(post.skills) });
    await CorvIn.jobs.update('2', jobFormOf(draft, post.company?.id ?? '', 'open'));
  };

  // Both kinds of failure look alike to the member but leave different skills on the server.
  // Dropped, the try has changed nothing. Without an answer, "Sewing" is already stored. The
  // result has to be the same.
  it.each([
    ['never arrived', (send: string, tap: () => Promise<unknown>) => sandbox.drop(send).then(tap)],
    ['got no answer', (send: string, tap: () => Promise<unknown>) => loseForGood(sandbox, send, GET, tap)],
  ])('keeps what another manager does to the skills before and after a try that %s', async (_, spoil) => {
    await render(<CorvInPostJobScreen />, { wrapper: onScreenWith({ jobId: '2' }) });
    // Typed and not added with the button, so the skill also has to be picked up on saving.
    await fireEvent.changeText(await screen.findByLabelText('Required skills'), 'Sewing');
    await setSkills((skills) => [...skills, 'Dyeing']);
    await spoil('PUT corvin/jobs/:id', () => press('Publish'));
    await waitFor(() => expect(device.toasts).toHaveLength(1));
    // Between the two tries the colleague removes one skill and adds another. Sending the form's
    // own list again would bring "Print" back and lose "Knitting".
    await setSkills((skills) => [...without(skills, 'Print'), 'Knitting']);
    await press('Publish');
    await waitFor(() => expect(device.toasts.at(-1)).toBe('Publish'));
    const { skills } = await CorvIn.jobs.get('2');
    // "Sewing" is the member's, "Dyeing" and "Knitting" are the colleague's, and "Print" stays
    // away. The lists are sorted because their order is not at stake.
    expect(skills.toSorted()).toEqual(['Dyeing', 'Illustration', 'Knitting', 'Sewing']);
  });

  // Here the form is closed between the failed try and the next one. The member's unsaved change
  // has to be laid over the post as it is read the second time, and not over the one that was
  // first opened.
  it('keeps what another manager does to the skills before the member is back at a post that was not saved', async () => {
    const open = () => render(<CorvInPostJobScreen />, { wrapper: onScreenWith({ jobId: '2' }) });
    await open();
    const field = await screen.findByLabelText('Required skills');
    await fireEvent.changeText(field, 'Sewing');
    // Submitting the field turns the text into a chip, so this time the skill is part of the list
    // before the try.
    await fireEvent(field, 'submitEditing');
    await sandbox.drop('PUT corvin/jobs/:id');
    await press('Publish');
    await waitFor(() => expect(device.toasts).toHaveLength(1));
    await screen.unmount();

    await setSkills((skills) => [...without(skills, 'Print'), 'Dyeing']);
    await open();
    // The reopened form shows the colleague's skill next to what the member left unsaved.
    expect(await screen.findByText('Dyeing')).toBeOnTheScreen();
    await press('Publish');
    await waitFor(() => expect(device.toasts.at(-1)).toBe('Publish'));
    const { skills } = await CorvIn.jobs.get('2');
    expect(skills.toSorted()).toEqual(['Dyeing', 'Illustration', 'Sewing']);
  });

  it('says at each field what is missing, and makes a post once', async () => {
    await render(<CorvInPostJobScreen />, { wrapper: onScreen });
    await press('Save as draft');
    expect(await screen.findByText('Choose a company')).toBeOnTheScreen();
    // The title and the description. The company has a message of its own, which goes away once
    // one is chosen, while the other two still hold back the save.
    expect(screen.getAllByText('Please fill this in')).toHaveLength(2);
    await userEvent.type(screen.getByLabelText('Company'), 'terra');
    await userEvent.press(await screen.findByText('Terra Ceramics'));
    await press('Save as draft');
    expect(screen.queryByText('Choose a company')).toBeNull();
    expect(await sandbox.requests('POST corvin/jobs')).toEqual([]);

    await userEvent.type(screen.getByLabelText('Job title'), 'Glazer');
    await userEvent.type(screen.getByLabelText('Description'), 'You glaze.');
    // The post is made, but its answer does not arrive.
    await sandbox.lose('POST corvin/jobs');
    await press('Publish');
    // It was made all the same.
    await waitFor(() => expect(device.toasts.at(-1)).toBe('Publish'));
  });

  // After a lost answer the app has to tell a corrected post from a new one. Another title over
  // the same text counts as the next post and gives two. The same title with a changed text counts
  // as the same post, which is edited and stays one.
  it.each([
    { next: 'the next one', title: 'Bookkeeper', text: 'Come as you are.', posts: ['Bookkeeper', 'Glazer'] },
    { next: 'a better text', title: 'Glazer', text: 'Come as you are!', posts: ['Glazer'] },
  ])(
    'makes one post of each after a lost answer when $next is typed over it',
    async ({ title, text, posts }) => {
      // The member has posts already, so the new ones are told apart by counting.
      const before = (await CorvIn.jobs.mine()).length;
      const { unmount } = await render(<CorvInPostJobScreen />, { wrapper: onScreen });
      const write = async (name: string, description: string) => {
        await fireEvent.changeText(screen.getByLabelText('Job title'), name);
        await fireEvent.changeText(screen.getByLabelText('Description'), description);
      };
      await userEvent.type(screen.getByLabelText('Company'), 'terra');
      await userEvent.press(await screen.findByText('Terra Ceramics'));
      await write('Glazer', 'Come as you are.');
      // With the list of the member's posts lost too, the app cannot look up whether the post was
      // made, and the question stays open until the next try.
      await loseForGood(sandbox, 'POST corvin/jobs', 'GET corvin/me/jobs', () => press('Publish'));
      await waitFor(() => expect(device.toasts).toHaveLength(1));
      await unmount();

      await render(<CorvInPostJobScreen />, { wrapper: onScreen });
      // The company is not chosen again, since the form comes back with what was entered before it
      // was closed.
      await write(title, text);
      await press('Publish');
      await waitFor(() => expect(device.toasts.at(-1)).toBe('Publish'));
      const all = await CorvIn.jobs.mine();
      // New posts stand at the front of the list. If it has grown by two, the first two titles are
      // compared, the newest first.
      expect(all.slice(0, all.length - before).map((post) => post.title)).toEqual(posts);
    },
  );
});

// The first two figures are reckoned from the list, and are there as soon as a post is.
it('counts a recruiter’s posts and applicants', async () => {
  await render(<CorvInRecruiterScreen />, { wrapper: onScreen });
  expect(await screen.findByText('Design intern')).toBeOnTheScreen();
  // A tile is found by the start of its label. Its text runs the figure and the caption together,
  // hence "1Open roles".
  const stat = (label: string) => screen.getByLabelText(new RegExp(`^${label}`));
  expect(stat('Open roles')).toHaveTextContent('1Open roles');
  expect(stat('Applicants')).toHaveTextContent('4Applicants');
  // The count of new applications is loaded apart from the posts and may come later, so the test
  // waits for it.
  await waitFor(() => expect(stat('New')).toHaveTextContent('1New'));
});

it('tells an applicant who comes back to the app how far the application is by now', async () => {
  // Replaces the sign-in made before each test, as this screen belongs to the applicant.
  await signInAs(sandbox, 'diego');
  await render(<CorvInMyApplicationsScreen />, { wrapper: onScreen });
  await screen.findByText('Submitted');
  await act(async () => device.app.setState('background'));
  const applicants = '/api/corvin/jobs/2/applicants';
  // Acts as the recruiter while the app stays signed in as the applicant, whose device hears
  // nothing of the change.
  const { data } = await sandbox.actAs<{ data: { id: number; status: string }[] }>('ava', 'GET', applicants);
  const sent = data.find(({ status }) => status === 'submitted');
  await sandbox.actAs('ava', 'POST', `/api/corvin/jobs/2/applications/${sent?.id}/status`, {
    status: 'shortlisted',
  });
  // Coming back to the foreground is what makes the screen read its list again. Nothing is tapped
  // or pulled in between.
  await act(async () => device.app.setState('active'));
  await screen.findByText('Shortlisted');
  await settle(sandbox);
});

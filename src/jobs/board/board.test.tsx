/*
 * Renders the job list and the job page against a sandbox service, then checks the texts on
 * screen, the toasts and the requests that went out. Most tests sign a member in, open one post,
 * change something behind the page's back or break a request, and press on. The order of these
 * steps matters: a failure is set up after the page has loaded and just before the press that
 * should meet it, or the loading itself would run into it. A `find` query comes first after
 * opening, because the post arrives later than the screen.
 */
import { act, fireEvent, render, screen, userEvent, waitFor } from '@testing-library/react-native';

import { jobStrings } from '@/jobs/kit/jobStrings';
import { createEmitter } from '@/lib/createEmitter';
import { RecordNews } from '@/lib/recordNews';
import { device } from '@/testing/device';
import { loseForGood } from '@/testing/loseForGood';
import { onScreen, onScreenWith } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { CorvInJobScreen } from './CorvInJobScreen';
import { CorvInJobsScreen } from './CorvInJobsScreen';
import { salaryText } from './jobTexts';

/**
 * Shared by all tests here. They count requests and toasts from zero, so nothing may carry over
 * from one test to the next.
 */
const sandbox = setUpSandbox();

/** Noah posted it, and Ava manages its company's page. */
const STRATEGIST = '5';

/**
 * Signs in before rendering, because what the page offers depends on who reads the post.
 */
const openJob = async (jobId: string, member: string) => {
  await signInAs(sandbox, member);
  await render(<CorvInJobScreen />, { wrapper: onScreenWith({ jobId }) });
};

// Equal bounds shrink to one amount, 0 counts as an amount, and a currency alone gives no text.
it.each([
  [{ min: 38_000, max: 46_000, currency: 'EUR' }, 'EUR 38,000 – 46,000'],
  [{ min: 38_000, max: 38_000, currency: 'EUR' }, 'EUR 38,000'],
  [{ min: 0, currency: 'EUR' }, 'From EUR 0'],
  [{ max: 12.5 }, 'Up to 12.5'],
  [{ currency: 'EUR' }, ''],
  [undefined, ''],
])('words the salary %j as %p', (salary, text) => {
  expect(salaryText({ salary }, jobStrings.in('en'))).toBe(text);
});

it('searches as the member types, and tells a failed search from an empty one', async () => {
  await signInAs(sandbox, 'ava');
  await render(<CorvInJobsScreen />, { wrapper: onScreen });
  expect(await screen.findAllByText('Workshop assistant')).not.toHaveLength(0);

  await userEvent.type(screen.getByRole('searchbox'), 'pott');
  expect(await screen.findByText('Studio potter')).toBeOnTheScreen();
  // The first entry is the load before any typing, without a `q`. Four keys then send a request
  // each, which makes five.
  expect((await sandbox.requests('GET corvin/jobs')).map(({ query }) => query.q)).toEqual([
    undefined,
    'p',
    'po',
    'pot',
    'pott',
  ]);

  // The next key makes the search "potts", and that request meets the 500.
  await sandbox.fail('GET corvin/jobs', { status: 500 });
  await userEvent.type(screen.getByRole('searchbox'), 's');
  expect(await screen.findByRole('button', { name: 'Try again' })).toBeOnTheScreen();
  expect(screen.queryByText('No job posts yet')).toBeNull();
});

// Noah posted this job, so Ava gets the managers' applicants button and Apply on the same page.
it('applies once, with the profile’s CV, also as a manager of somebody else’s post', async () => {
  await openJob(STRATEGIST, 'ava');
  await screen.findByRole('button', { name: 'Applicants (1)' });
  await press('Apply');
  expect(await screen.findByText('Your CV will be attached: ava-moretti-cv.pdf')).toBeOnTheScreen();
  // `apply` trims the message, so three blanks go on as an empty one.
  await userEvent.type(screen.getByPlaceholderText('Message (optional)'), '   ');
  // From here on the post cannot be read again. The check of its terms lets the application
  // through when that read fails, and the reload after sending fails too, so "Applied" has to come
  // from the change that `onDone` notes.
  await sandbox.fail('GET corvin/jobs/:id', { status: 403, times: Infinity });
  await press('Send application');
  expect(await screen.findByText('Applied')).toBeOnTheScreen();
  expect(device.toasts).toEqual(['Application sent']);
  // The lists must be equally long, so this also proves that there was one request.
  expect(await sandbox.requests('POST corvin/jobs/:id/apply')).toMatchObject([{ body: {} }]);
});

it('takes an application as sent when only the answer was lost', async () => {
  await openJob(STRATEGIST, 'ava');
  await userEvent.press(await screen.findByRole('button', { name: 'Apply' }));
  // The service acts on the request but its answer is lost. `sendOnce` can then look at the post,
  // where `myApplication` is no longer null, and count that as success.
  await sandbox.lose('POST corvin/jobs/:id/apply');
  await press('Send application');
  expect(await screen.findByText('Applied')).toBeOnTheScreen();
  expect(device.toasts).toEqual(['Application sent']);
});

// `sendOnce` gets the trimmed message and the CV along with the key of the post. After a lost
// answer, the same letter counts as the one that arrived, while another letter must not be
// reported as sent.
it.each([
  ['The same letter', 'Application sent'],
  ['Another letter', 'Something went wrong'],
])('whoever sends "%s" after a lost answer reads "%s"', async (letter, told) => {
  const send = 'POST corvin/jobs/:id/apply';
  const look = 'GET corvin/jobs/:id';
  await openJob(STRATEGIST, 'ava');
  await userEvent.press(await screen.findByRole('button', { name: 'Apply' }));
  const message = screen.getByPlaceholderText('Message (optional)');
  await fireEvent.changeText(message, 'The same letter');
  // The look at the post after the lost answer has to fail as well, or the first attempt would
  // already end as sent.
  await loseForGood(sandbox, send, look, async () => {
    await press('Send application');
    // Waits for the application to go out before breaking the read. Broken earlier, it would hit
    // the check of the terms that comes before sending.
    await waitFor(async () => expect(await sandbox.requests(send)).toHaveLength(1));
    await sandbox.fail(look);
  });
  // The first toast marks the end of the first attempt, so the second one's toast stands at index
  // 1.
  await waitFor(() => expect(device.toasts).toHaveLength(1));

  await fireEvent.changeText(message, letter);
  // The second send is dropped, so "Applied" can only stem from the first application, in both
  // rows.
  await sandbox.drop(send);
  await press('Send application');
  expect(await screen.findByText('Applied')).toBeOnTheScreen();
  expect(device.toasts[1]).toBe(told);
});

it('sends no application while another CV is on its way', async () => {
  await openJob(STRATEGIST, 'ava');
  await userEvent.press(await screen.findByRole('button', { name: 'Apply' }));
  device.pickers.choose('new.pdf');
  // Keeps the upload open until `release` is called, so the button can be checked in the middle of
  // it.
  const release = await sandbox.hold('POST corvin/me/cv-file');
  await userEvent.press(await screen.findByRole('button', { name: 'Replace' }));
  await waitFor(async () => expect(await sandbox.requests('POST corvin/me/cv-file')).toHaveLength(1));
  expect(screen.getByRole('button', { name: 'Send application' })).toBeDisabled();
  await Promise.all([release(), settle(sandbox)]);
});

it('sends no application without the CV that the member was told of', async () => {
  await openJob(STRATEGIST, 'ava');
  await userEvent.press(await screen.findByRole('button', { name: 'Apply' }));
  await screen.findByText('Your CV will be attached: ava-moretti-cv.pdf');
  // Takes the CV off as another phone would: the open form still names the old file.
  await sandbox.actAs('ava', 'DELETE', '/api/corvin/me/cv-file');
  await press('Send application');
  expect(await screen.findByText('No CV uploaded (optional).')).toBeOnTheScreen();
  // The first press reads the profile again, finds no CV where one was shown, tells the member and
  // sends nothing. The second press compares none with none and goes through.
  expect(device.toasts).toEqual(['No CV uploaded (optional).']);
  expect(await sandbox.requests('POST corvin/jobs/:id/apply')).toEqual([]);
  await press('Send application');
  expect(await screen.findByText('Applied')).toBeOnTheScreen();
});

it('sends no other CV than the one that the member was told of', async () => {
  await openJob(STRATEGIST, 'ava');
  await userEvent.press(await screen.findByRole('button', { name: 'Apply' }));
  await screen.findByText('Your CV will be attached: ava-moretti-cv.pdf');
  const { data } = await sandbox.actAs<{ data: object }>('ava', 'GET', '/api/corvin/me');
  // Differs from the real profile in the CV alone, so nothing else can stop the application.
  const newer = { ...data, cvFile: { name: 'newer.pdf', size: 9 } };
  // Has to last, because the second press reads the profile too and must find the same newer CV.
  await sandbox.answer('GET corvin/me', { data: newer }, { times: Infinity });
  await press('Send application');
  expect(await screen.findByText('Your CV will be attached: newer.pdf')).toBeOnTheScreen();
  expect(device.toasts).toEqual(['Your CV will be attached: newer.pdf']);
  expect(await sandbox.requests('POST corvin/jobs/:id/apply')).toEqual([]);
  await press('Send application');
  expect(await screen.findByText('Applied')).toBeOnTheScreen();
});

it('sends no application for other pay than the member has read', async () => {
  // Lets the test decide when the page hears that records have changed.
  const news = createEmitter();
  await signInAs(sandbox, 'ava');
  await render(
    <RecordNews value={news.subscribe}>
      <CorvInJobScreen />
    </RecordNews>,
    { wrapper: onScreenWith({ jobId: STRATEGIST }) },
  );
  await userEvent.press(await screen.findByRole('button', { name: 'Apply' }));
  // Without an upper bound or a currency, the new pay reads "From 20,000".
  await sandbox.actAs('noah', 'PUT', `/api/corvin/jobs/${STRATEGIST}`, {
    companyId: 6,
    title: 'Brand strategist',
    description: 'You ask the questions.',
    employmentType: 'fulltime',
    workMode: 'onsite',
    locationText: 'Milan',
    salaryMin: 20_000,
    skills: [],
    status: 'open',
  });
  // The page may read it again above the form, where nobody looks.
  await act(async () => news.emit());
  expect(await screen.findByText('Compensation: From 20,000')).toBeOnTheScreen();
  // The page already shows the new pay, but the application is compared with the post as it was
  // when Apply was pressed. This press is therefore stopped, and the next one goes by the changed
  // post.
  await press('Send application');
  await waitFor(() => expect(device.toasts).toEqual([expect.stringMatching(/^The job has changed/)]));
  expect(await sandbox.requests('POST corvin/jobs/:id/apply')).toEqual([]);
  await press('Send application');
  expect(await screen.findByText('Applied')).toBeOnTheScreen();
  await settle(sandbox);
});

it('sends a member without an active profile there first', async () => {
  await openJob(STRATEGIST, 'liam');
  await userEvent.press(await screen.findByRole('button', { name: 'Apply' }));
  expect(
    await screen.findByRole('button', { name: 'Activate your CorvIn profile to apply' }),
  ).toBeOnTheScreen();
  await press('Send application');
  await waitFor(() => expect(device.toasts).toEqual(['Activate your CorvIn profile to apply']));
  // The form stays open after the refusal.
  expect(screen.getByPlaceholderText('Message (optional)')).toBeOnTheScreen();
});

it('keeps the message of an application that did not arrive for when the member comes back', async () => {
  // Used twice, because a freshly opened page starts with the form closed.
  const field = async () => {
    await userEvent.press(await screen.findByRole('button', { name: 'Apply' }));
    return screen.getByPlaceholderText('Message (optional)');
  };
  await openJob(STRATEGIST, 'ava');
  await userEvent.type(await field(), 'I know the trade');
  expect(screen.getByText('16/2000')).toBeOnTheScreen();
  await sandbox.fail('POST corvin/jobs/:id/apply', { status: 500 });
  await press('Send application');
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  // Unmounting discards the state of the components, so the text must have been kept outside them.
  await screen.unmount();

  await render(<CorvInJobScreen />, { wrapper: onScreenWith({ jobId: STRATEGIST }) });
  expect(await field()).toHaveDisplayValue('I know the trade');
});

it('charges the fee once, and tells when the balance is too low', async () => {
  // A balance of 1 does not cover the fee of 5.
  await sandbox.run('ledger/balance', { username: 'ava', token: 'rAVUD', amount: 1 });
  await openJob('2', 'ava');
  await userEvent.press(await screen.findByRole('button', { name: 'rAVUD 5' }));
  await waitFor(() => expect(device.toasts).toEqual(['Your balance is too low']));

  // The fee is taken, and the answer is lost.
  await sandbox.lose('POST corvin/jobs/:id/sponsor');
  // Waits until the buttons take presses again after the refused payment.
  await waitFor(() => expect(screen.getByRole('button', { name: /^Sponsor in feed/ })).toBeEnabled());
  await press(/^Sponsor in feed/);
  expect(await screen.findByText('Sponsored')).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'rAVUD 5' })).toBeNull();
  // Just two requests: the refused one and the charged one, with no repeat after the lost answer.
  expect(await sandbox.requests('POST corvin/jobs/:id/sponsor')).toMatchObject([
    { body: { payWith: 'rAVUD' } },
    { body: { payWith: 'vCVQ' } },
  ]);
});

it('shows today’s fee for a post after the phone was in a pocket', async () => {
  await openJob('2', 'ava');
  await screen.findByRole('button', { name: 'rAVUD 5' });
  await sandbox.answer('corvin/jobs/sponsor/quotes', { data: { rAVUD: 8 } });
  // The fee of 5 was read on opening. Turning active again has to fetch the 8.
  await act(async () => device.app.setState('background'));
  await act(async () => device.app.setState('active'));
  expect(await screen.findByRole('button', { name: 'rAVUD 8' })).toBeOnTheScreen();
  await settle(sandbox);
});

it('takes no fee that was raised since it was shown', async () => {
  await openJob('2', 'ava');
  await screen.findByRole('button', { name: 'rAVUD 5' });
  await sandbox.answer('corvin/jobs/sponsor/quotes', { data: { rAVUD: 8 } });
  // Pressed at 5 while the quote is already 8: the new fee is shown and nothing is sent until the
  // member confirms it.
  await press('rAVUD 5');
  expect(await screen.findByRole('button', { name: 'rAVUD 8' })).toBeOnTheScreen();
  expect(device.toasts).toEqual(['The price has changed. Check it, then confirm again.']);
  expect(await sandbox.requests('POST corvin/jobs/:id/sponsor')).toEqual([]);
});

it('pays no second fee for a post that is sponsored by now', async () => {
  await openJob('2', 'ava');
  await screen.findByRole('button', { name: 'rAVUD 5' });
  // As after a payment whose answer was lost, when the post could not be read again either.
  await sandbox.actAs('ava', 'POST', '/api/corvin/jobs/2/sponsor', { payWith: 'rAVUD' });
  // The page still shows the post as not sponsored, so this press acts on old news.
  await press(/^Sponsor in feed/);
  expect(await screen.findByText('Sponsored')).toBeOnTheScreen();
  expect(await sandbox.requests('POST corvin/jobs/:id/sponsor')).toHaveLength(1);
});

it('takes no fee for a post that was closed since it was shown', async () => {
  await openJob('2', 'ava');
  await screen.findByRole('button', { name: 'rAVUD 5' });
  await sandbox.actAs('ava', 'POST', '/api/corvin/jobs/2/status', { status: 'closed' });
  // The page still offers the fee, and the press has to notice the closing before anything is
  // charged.
  await press('rAVUD 5');
  expect(await screen.findByRole('button', { name: 'Reopen' })).toBeOnTheScreen();
  expect(device.toasts).toEqual(['This job takes no more applications']);
  expect(await sandbox.requests('POST corvin/jobs/:id/sponsor')).toEqual([]);
});

it('does not speak of a payment when there is no line', async () => {
  await openJob('2', 'ava');
  await screen.findByRole('button', { name: 'rAVUD 5' });
  // Lasts for several reads, so trying again does not help. Without a fresh look at the post no
  // payment goes out, and the toast stays general.
  await sandbox.drop('GET corvin/jobs/:id', { times: 9 });
  await press(/^Sponsor in feed/);
  await waitFor(() => expect(device.toasts).toEqual(['Something went wrong']));
  expect(await sandbox.requests('POST corvin/jobs/:id/sponsor')).toEqual([]);
});

it('tells a manager why a post that is over does not open again', async () => {
  const { data } = await sandbox.actAs<{ data: object }>('ava', 'GET', '/api/corvin/jobs/2');
  // The editor's form is flat while the post nests its company, so `companyId` is added by hand.
  const form = { ...data, companyId: 6, deadline: '2024-05-01' };
  await sandbox.actAs('ava', 'PUT', '/api/corvin/jobs/2', form);
  await openJob('2', 'ava');
  await screen.findByRole('button', { name: 'Reopen' });
  expect(screen.getByText('That deadline has passed. Choose a later day.')).toBeOnTheScreen();
});

it('takes a draft live', async () => {
  // A draft is worded like a closed post, so Reopen is also the way to publish it.
  await openJob('3', 'ava');
  expect(await screen.findByText('Closed')).toBeOnTheScreen();
  await press('Reopen');
  expect(await screen.findByRole('button', { name: 'Close job' })).toBeOnTheScreen();
  expect(screen.queryByText('Closed')).toBeNull();
});

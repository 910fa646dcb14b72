/*
 * Drives the company screen against a sandbox server: claiming a page, editing its facts,
 * reporting a mistake and failing to load. Two short tests at the end call the credit texts and
 * openTypedUrl without rendering. The tests share the open, press and type helpers, and check what
 * the member sees as well as what the server received or stored. Lost, failed and replaced answers
 * are arranged just before the press or the opening that triggers the request.
 */
import { act, render, screen, userEvent, waitFor } from '@testing-library/react-native';

import { openTypedUrl } from '@/core/openTypedUrl';
import { CorvIn } from '@/jobs/client/CorvIn';
import { corvinStrings } from '@/jobs/kit/corvinStrings';
import { device } from '@/testing/device';
import { onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { descriptionSource, logoSource } from './companyCredits';
import { CorvInCompanyScreen } from './CorvInCompanyScreen';

const sandbox = setUpSandbox();
const DAILY_ROAST = '4';
/**
 * Ava manages this page and Liam does not, which is why she edits it below and he can only report
 * a mistake.
 */
const NORTHLIGHT = '6';

const open = (companyId: string) => render(<CorvInCompanyScreen />, { wrapper: onScreenWith({ companyId }) });
const press = async (name: string | RegExp) => userEvent.press(await screen.findByRole('button', { name }));
/**
 * Adds to what the field already holds. Use retype to replace it.
 */
const type = (field: string, text: string) => userEvent.type(screen.getByLabelText(field), text);

async function retype(field: string, text: string) {
  await userEvent.clear(screen.getByLabelText(field));
  await type(field, text);
}

it('gives a page to the member who proves to act for the company', async () => {
  await signInAs(sandbox, 'ava');
  await open(DAILY_ROAST);
  await press('Manage this page');
  await type('Your role', ' Head roaster ');
  await type('Work e-mail', 'ava@elsewhere.example');
  await press('Continue');
  // An address elsewhere is refused with a text that names the domain of the page, and the form
  // stays open for another try.
  expect(await screen.findByText(/^Use an address at dailyroast\.example/)).toBeOnTheScreen();
  await retype('Work e-mail', ' Ava@DailyRoast.example ');
  // The claim is made all the same.
  await sandbox.lose('POST corvin/companies/:id/claim');
  await press('Continue');

  // The code field appears although the answer was lost: the flow reads the claim again, finds it
  // waiting for its code and moves on.
  await userEvent.type(await screen.findByLabelText('Code'), '111111');
  await press('Confirm');
  expect(await screen.findByText('This code is wrong. Attempts left: 4')).toBeOnTheScreen();
  const [mail] = await sandbox.mailbox('ava@dailyroast.example');
  await retype('Code', mail!.code!);
  await press('Confirm');

  device.pickers.choose('passport.jpg');
  await press('Your identity document: Photo');
  // A photo is named after the document it stands for, so passport.jpg shows up as identity.jpg.
  expect(await screen.findByText('identity.jpg')).toBeOnTheScreen();
  // Identity without an extract or a proxy is not enough. The phone refuses this itself, so no
  // upload may be found below.
  await press('Send documents');
  expect(await screen.findByText(/^Add your identity document, and/)).toBeOnTheScreen();
  expect(await sandbox.requests('POST corvin/companies/:id/claim/documents')).toEqual([]);
  device.pickers.choose('extract.pdf');
  await press('Company register extract: File');
  await screen.findByText('extract.pdf');
  await press('Send documents');
  expect(await screen.findAllByText(/^We have everything/)).toHaveLength(2);
  // The first request is the refused address. The second shows the role and the address trimmed,
  // and the address in lower case.
  expect(await sandbox.requests('POST corvin/companies/:id/claim')).toMatchObject([
    {},
    { body: { role: 'Head roaster', workEmail: 'ava@dailyroast.example', emailKind: 'domain' } },
  ]);

  await sandbox.settle('ava', 'Ask for more');
  await signInAs(sandbox, 'ava');
  // The address stays verified when more is asked for. It is the status alone that leads the
  // member back to the form.
  expect(await CorvIn.myClaim(DAILY_ROAST)).toMatchObject({ status: 'needs_info', emailVerified: true });
});

it('saves the facts of a page for its manager, and refuses a logo that is not served safely', async () => {
  await signInAs(sandbox, 'ava');
  await open(NORTHLIGHT);
  await press('Edit company');
  await type('Address of the logo', 'http://northlight.example/logo.png');
  // The letter does not get into the field, so 218 is what is saved. Had '2o18' reached factsBody,
  // the year would have become null.
  await retype('Founded', '2o18');
  await press('Close');
  // Closing with unsaved changes asks first, and staying keeps them for the save that follows.
  device.alerts.press('Stay');
  await press('Save');
  expect(await screen.findByText(/has to begin with https/)).toBeOnTheScreen();
  // The http address is refused before anything is sent.
  expect(await sandbox.requests('PUT corvin/companies/:id')).toEqual([]);

  // An empty address is allowed, since a page need not have a logo.
  await userEvent.clear(screen.getByLabelText('Address of the logo'));
  await press('Save');
  await waitFor(() => expect(device.toasts).toEqual(['Company page saved']));
  expect(await screen.findByText('218')).toBeOnTheScreen();
  await signInAs(sandbox, 'liam');
  expect(await CorvIn.company(NORTHLIGHT)).toMatchObject({ foundedYear: 218, canManage: false });
});

it('leaves the facts alone that a colleague has changed since the page was opened', async () => {
  await signInAs(sandbox, 'ava');
  await open(NORTHLIGHT);
  await press('Edit company');
  await type('Industry', ' and glass');
  // Read before the colleague's change, because the text in Ava's open form is built on this
  // value.
  const { industry } = await CorvIn.company(NORTHLIGHT);
  // Plays the colleague, who changes the facts on the server while Ava's form still shows the old
  // ones.
  await CorvIn.updateCompany(NORTHLIGHT, {
    headquarters: 'Oslo',
    description: 'New',
    industry: '',
    website: '',
    logoUrl: '',
    foundedYear: null,
  });
  // The answer to the save gets lost, and the member still has to be told that the page is saved.
  await sandbox.lose('PUT corvin/companies/:id');
  await press('Save');
  await waitFor(() => expect(device.toasts).toEqual(['Company page saved']));
  // Only the fact that Ava touched may overwrite the stored one. Her industry wins over the
  // emptied one, while the colleague's headquarters and description stay.
  expect(await CorvIn.company(NORTHLIGHT)).toMatchObject({
    headquarters: 'Oslo',
    description: 'New',
    industry: `${industry} and glass`,
  });
});

it('empties no fact of a page that the newest answer lacks', async () => {
  await signInAs(sandbox, 'ava');
  await open(NORTHLIGHT);
  await press('Edit company');
  await type('Industry', ' and glass');
  const page = await CorvIn.company(NORTHLIGHT);
  // Two facts are missing from this answer, which is not the same as being emptied. Saving must
  // not take the gap for a colleague's change and wipe them.
  const data = { ...page, description: undefined, headquarters: undefined };
  await sandbox.answer('GET corvin/companies/:id', { data });
  await press('Save');
  await waitFor(() => expect(device.toasts).toEqual(['Company page saved']));
  expect(await CorvIn.company(NORTHLIGHT)).toEqual({ ...page, industry: `${page.industry} and glass` });
});

it('keeps a report that says too little, or that did not get through', async () => {
  await signInAs(sandbox, 'liam');
  await open(NORTHLIGHT);
  await press('Report a mistake');
  await press('Duplicate page');
  // 'Old ' is too short to send. The text stays in the field, so adding 'name' later makes 'Old
  // name'.
  await type('Details', 'Old ');
  await press('Send report');
  expect(await screen.findByText('Describe the mistake in a few words')).toBeOnTheScreen();
  await sandbox.fail('POST corvin/companies/:id/report');
  await type('Details', 'name');
  await press('Send report');
  expect(await screen.findByText('No answer came, so this may have gone through.')).toBeOnTheScreen();
  // After a try that got no answer the report may already be there, so sending it again needs the
  // member's consent.
  await press('Send report');
  await act(async () => device.alerts.press('Send again'));
  await waitFor(() => expect(device.toasts).toEqual(['Thank you, we’ll check it']));
  // Looks at the last request only, as the failed try may be recorded before it.
  expect((await sandbox.requests('POST corvin/companies/:id/report')).at(-1)).toMatchObject({
    body: { field: 'duplicate', reason: 'Old name' },
  });
});

it('tells a page that is gone from one that did not load', async () => {
  await signInAs(sandbox, 'ava');
  // The first load fails and offers another try. The second gets a real answer, and only then may
  // the screen say that the page doesn't exist.
  await sandbox.fail('GET corvin/companies/:id');
  await open('9999');
  await press('Try again');
  expect(await screen.findByText('This company page doesn’t exist')).toBeOnTheScreen();
});

it('credits where the text and the logo come from', () => {
  const strings = corvinStrings.in('en');
  // No licence is given here, so the one fixed for Wikipedia is used.
  expect(descriptionSource(strings, { source: 'wikipedia' })).toBe('Source: Wikipedia · CC BY-SA 4.0');
  expect(descriptionSource(strings, { source: 'rumour' })).toBeUndefined();
  const commons = { source: 'wikimedia_commons', license: 'CC0' };
  // The artist is nothing but markup and strips down to an empty text, so the credit steps in. Its
  // tags and line break go, which leaves 'Ann Lee'.
  expect(logoSource(strings, { ...commons, artist: '<b></b>', credit: ' <i>Ann</i>\n Lee' })).toBe(
    'Logo: Wikimedia Commons · CC0 · Ann Lee',
  );
  expect(logoSource(strings, commons)).toBe('Logo: Wikimedia Commons · CC0');
});

it('opens a website that was typed without its scheme', async () => {
  await openTypedUrl('nightowl.example');
  await openTypedUrl('HTTP://nightowl.example');
  await openTypedUrl('');
  // The empty address opens nothing, and a scheme typed in capitals is kept as http instead of
  // getting a second one in front.
  expect(device.links.opened).toEqual(['https://nightowl.example', 'http://nightowl.example']);
});

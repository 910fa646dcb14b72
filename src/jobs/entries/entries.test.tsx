/*
 * Drives the experience and education editors against a sandbox, then checks the form functions
 * and normName directly. The screen tests sign in as ava, render an editor with its route params,
 * type and press as a member would, and compare the toasts, the recorded requests or what
 * CorvIn.me() returns. A request is lost, dropped, held or failed before the step that sends it.
 * Reopening an editor means unmounting it and rendering it again within the same test.
 */
import { act, render, screen, userEvent, waitFor } from '@testing-library/react-native';
import { noop } from 'es-toolkit';

import { CorvIn } from '@/jobs/client/CorvIn';
import { CorvInProfileScreen } from '@/jobs/profile/CorvInProfileScreen';
import { FailedLoads } from '@/lib/failedLoads';
import { device } from '@/testing/device';
import { loseForGood } from '@/testing/loseForGood';
import { onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { EditEducationScreen } from './EditEducationScreen';
import { EditExperienceScreen } from './EditExperienceScreen';
import { educationBody, typedEducation } from './educationForm';
import { experienceBody, experienceProblems, typedExperience } from './experienceForm';
import { normName } from './normName';

/**
 * Shared by the tests below, which set up faults on it and read back the requests it has recorded.
 */
const sandbox = setUpSandbox();
const SEARCH = 'GET corvin/companies/search';

/**
 * Waits for the button to appear, so a press can directly follow a step that loads something. The
 * type helper below does not wait: its field must be on screen already. It also adds to the text
 * that is there, which is why tests clear a field before replacing its value.
 */
const press = async (name: string | RegExp) => userEvent.press(await screen.findByRole('button', { name }));
const type = (field: string, text: string) => userEvent.type(screen.getByLabelText(field), text);

it('links an experience to a page that is made of the typed name', async () => {
  await signInAs(sandbox, 'ava');
  await render(<EditExperienceScreen />, { wrapper: onScreenWith() });
  await press('Save');
  expect(screen.getByText('Enter the company')).toBeOnTheScreen();
  await type('Company', 'Kiln & Co');
  // The answer to the creation is lost, yet the page must turn up among the results, where the
  // next press links it. The count at the end of the test proves that no second creation was sent.
  await sandbox.lose('POST corvin/companies');
  await press(/Create “Kiln & Co”/);
  await waitFor(() => expect(screen.queryByText(/^Create/)).not.toBeOnTheScreen());
  await press(/Kiln & Co/);
  expect(await screen.findByRole('button', { name: 'Unlink the company' })).toBeOnTheScreen();

  await type('Role', ' Potter ');
  await type('Start (year-month)', '2023-9');
  await press('Save');
  expect(screen.getByText('Write the months as year and month, like 2023-09')).toBeOnTheScreen();
  await userEvent.clear(screen.getByLabelText('Start (year-month)'));
  // The same month in Arabic-Indic digits. The pattern in experienceForm matches ASCII digits
  // alone, so the digits must be converted before the check, and the saved startDate is expected
  // as 2023-09.
  await type('Start (year-month)', '٢٠٢٣-٠٩');
  await sandbox.lose('POST corvin/me/experiences');
  await press('Save');
  await waitFor(() => expect(device.toasts).toEqual(['Something went wrong', 'Experience saved']));
  const [saved] = (await CorvIn.me()).experiences;
  expect(saved).toMatchObject({
    companyName: 'Kiln & Co',
    title: 'Potter',
    employmentType: undefined,
    startDate: '2023-09',
  });
  // A peopleCount of 1 shows that the experience was counted once on its page, although the answer
  // to its creation was lost as well.
  expect(await CorvIn.company(saved!.companyId!)).toMatchObject({ name: 'Kiln & Co', peopleCount: 1 });
  expect(await sandbox.requests('POST corvin/companies')).toHaveLength(1);
});

it('finds the page that a company has also after a search that failed, and makes no second one', async () => {
  await signInAs(sandbox, 'ava');
  // Stands in for the handler of failed loads. Its second argument repeats the failed search,
  // which the test calls by hand further down.
  const onFailure = jest.fn((..._failure: [error: unknown, repeat: () => unknown]) => noop);
  await render(
    <FailedLoads value={onFailure}>
      <EditExperienceScreen />
    </FailedLoads>,
    { wrapper: onScreenWith() },
  );
  await sandbox.drop(SEARCH);
  await type('Company', 'Terra Ceramics');
  await screen.findByRole('button', { name: /Create “/ });
  // Repeating the search updates the screen, so it runs inside act. Now the existing page is
  // found, its name matches what was typed, and the offer to create one goes away.
  await act(async () => onFailure.mock.lastCall?.[1]());
  await waitFor(() => expect(screen.queryByText(/^Create “/)).not.toBeOnTheScreen());
  await press(/Terra Ceramics/);
  await press('Unlink the company');

  // Whoever doesn't wait for the next search gets the same page.
  await userEvent.clear(screen.getByLabelText('Company'));
  await sandbox.drop(SEARCH);
  await type('Company', 'terra ceramics');
  // The search has failed again, so the editor still offers to create a page. Pressing it first
  // looks for a page of that name with the wide limit, and normName makes "terra ceramics" equal
  // to "Terra Ceramics". The existing page is linked and no creation is sent.
  await press(/Create “terra ceramics”/);
  expect(await screen.findByRole('button', { name: 'Unlink the company' })).toBeOnTheScreen();
  expect(await sandbox.requests('POST corvin/companies')).toEqual([]);
});

it('makes no second page of a name that many others hold', async () => {
  await signInAs(sandbox, 'ava');
  // Eight names, as many as one search returns. They fill the list so that the page called exactly
  // "Kilnworks", made after them, is not in it and the button to create one shows. Fewer places
  // would let the first search find it and leave the wide search untested.
  const places = ['Bari', 'Bonn', 'Caen', 'Cork', 'Graz', 'Lodi', 'Lyon', 'Nice'];
  for (const place of places) await CorvIn.createCompany({ name: `Kilnworks ${place}` });
  const known = await CorvIn.createCompany({ name: 'Kilnworks' });
  await render(<EditExperienceScreen />, { wrapper: onScreenWith() });
  await type('Company', 'Kilnworks');
  await press(/Create “Kilnworks”/);
  await screen.findByRole('button', { name: 'Unlink the company' });
  await type('Role', 'Potter');
  await press('Save');
  await waitFor(() => expect(device.toasts).toEqual(['Experience saved']));
  expect((await CorvIn.me()).experiences[0]).toMatchObject({ companyId: known.id });
});

it('opens an entry as it was saved while its company’s page was still being made', async () => {
  await signInAs(sandbox, 'ava');
  // An entry without a page, so that the editor offers to create one for the name it already has.
  const experience = (await CorvIn.me()).experiences.find(({ companyId }) => !companyId)!;
  const { unmount } = await render(<EditExperienceScreen />, { wrapper: onScreenWith({ experience }) });
  // Keeps the creation unanswered while the role is changed, the entry saved and the editor
  // closed.
  const release = await sandbox.hold('POST corvin/companies');
  await press(/Create “/);
  await type('Role', ' and binder');
  await press('Save');
  await waitFor(() => expect(device.toasts).toEqual(['Experience saved']));
  await unmount();

  const title = `${experience.title} and binder`;
  await render(<EditExperienceScreen />, {
    wrapper: onScreenWith({ experience: { ...experience, title } }),
  });
  // The answer arrives when the entry is already open again. It belongs to the earlier editor and
  // must not change what this one shows.
  await release();
  await settle(sandbox);
  expect(screen.getByLabelText('Role')).toHaveDisplayValue(title);
});

it('searches once for what was typed in one go, and for schools only', async () => {
  await signInAs(sandbox, 'ava');
  await render(<EditEducationScreen />, { wrapper: onScreenWith() });
  await type('School', ' accademia ');
  await press(/Accademia Aurora/);
  // The eleven typed characters lead to one request, as the search waits for a pause of 300 ms,
  // and the spaces around the term are trimmed. Matching against an array also checks its length,
  // so a second search would fail here.
  expect(await sandbox.requests(SEARCH)).toMatchObject([
    { query: { q: 'accademia', limit: '8', kind: 'school' } },
  ]);
  // The letter is dropped and "2o18" is read as 218. An end of 217 is therefore one year too
  // early, and clearing it below lets the entry be saved with startYear 218.
  await type('From', '2o18');
  await type('Until', '217');
  await press('Save');
  expect(screen.getByText('The end can’t be before the start')).toBeOnTheScreen();
  await userEvent.clear(screen.getByLabelText('Until'));
  await press('Save');
  await waitFor(() => expect(device.toasts).toEqual(['Education saved']));
  expect(await sandbox.requests('POST corvin/me/education')).toMatchObject([
    { body: { schoolId: '7', startYear: 218 } },
  ]);
});

it('goes on with the entry that got no answer when the member comes back to its text and changes it', async () => {
  await signInAs(sandbox, 'ava');
  const { unmount } = await render(<EditEducationScreen />, { wrapper: onScreenWith() });
  await type('School', 'Night school');
  // The profile read is lost along with the creation, so the editor cannot find out whether the
  // entry was saved. It reports a failure, and the typed text has to outlive the unmount.
  await loseForGood(sandbox, 'POST corvin/me/education', 'GET corvin/me', () => press('Save'));
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  await unmount();

  await render(<EditEducationScreen />, { wrapper: onScreenWith() });
  expect(screen.getByLabelText('School')).toHaveDisplayValue('Night school');
  await type('Degree', 'Welder');
  await press('Save');
  await waitFor(() => expect(device.toasts).toContain('Education saved'));
  const { education } = await CorvIn.me();
  // One match means that the second save changed the entry made by the first. A second creation
  // would leave two entries for the school, one of them without a degree.
  expect(education.filter(({ schoolName }) => schoolName === 'Night school')).toMatchObject([
    { degree: 'Welder' },
  ]);
});

it('leaves a degree alone whose answer got lost when the next one of that school is typed over it', async () => {
  await signInAs(sandbox, 'ava');
  const { unmount } = await render(<EditEducationScreen />, { wrapper: onScreenWith() });
  await type('School', 'Night school');
  await type('Degree', 'Welder');
  await loseForGood(sandbox, 'POST corvin/me/education', 'GET corvin/me', () => press('Save'));
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  await unmount();

  await render(<EditEducationScreen />, { wrapper: onScreenWith() });
  // The school stays and the degree is replaced. In the test before, a degree was added to an
  // entry that had none; here "Baker" contradicts the "Welder" that may have been saved, so it has
  // to become an entry of its own.
  await userEvent.clear(screen.getByLabelText('Degree'));
  await type('Degree', 'Baker');
  await press('Save');
  await waitFor(() => expect(device.toasts).toContain('Education saved'));
  // The empty object matches whatever entry ava had from the start. It is there for the count:
  // both new degrees and the old entry make three.
  expect((await CorvIn.me()).education).toMatchObject([{ degree: 'Baker' }, { degree: 'Welder' }, {}]);
});

it('shows a saved entry on the profile before it is read again', async () => {
  await signInAs(sandbox, 'ava');
  const [, experience] = (await CorvIn.me()).experiences;
  // Both screens are mounted together, so the profile is already showing when the editor saves.
  await render(
    <>
      <CorvInProfileScreen />
      <EditExperienceScreen />
    </>,
    { wrapper: onScreenWith({ experience }) },
  );
  // Waits until the profile has loaded. The editor holds the same title as the value of an input,
  // which findByText does not match.
  await screen.findByText(experience!.title);
  await type('Role', ' at sea');
  await press('Save');
  expect(await screen.findByText(`${experience!.title} at sea`)).toBeOnTheScreen();
});

it('calls no change failed whose answer was lost', async () => {
  await signInAs(sandbox, 'ava');
  const { experiences, education } = await CorvIn.me();
  // The change may have been made although its answer is lost. The editor has to find that out by
  // itself, so the one toast expected is that of success.
  await sandbox.lose('PUT corvin/me/experiences/:id');
  const { unmount } = await render(<EditExperienceScreen />, {
    wrapper: onScreenWith({ experience: experiences[1] }),
  });
  await type('Role', ' at sea');
  await press('Save');
  await waitFor(() => expect(device.toasts).toEqual(['Experience saved']));
  await unmount();

  await sandbox.lose('PUT corvin/me/education/:id');
  await render(<EditEducationScreen />, { wrapper: onScreenWith({ education: education[0] }) });
  await type('Degree', ' with honours');
  await press('Save');
  await waitFor(() => expect(device.toasts).toEqual(['Experience saved', 'Education saved']));
});

it('leaves what another phone has changed in an entry since it was opened', async () => {
  await signInAs(sandbox, 'ava');
  const { experiences, education } = await CorvIn.me();
  const [experience, school] = [experiences[1]!, education[0]!];
  const first = await render(<EditExperienceScreen />, { wrapper: onScreenWith({ experience }) });
  await type('Role', ' at sea');
  // Built from the entry as it was opened, with the place alone changed, as another phone would
  // send it. It is sent after the role was typed here and before that is saved.
  const moved = { ...experienceBody(typedExperience(experience)), locationText: 'Genoa' };
  await CorvIn.updateExperience(experience.id, moved);
  await press('Save');
  await waitFor(() => expect(device.toasts).toEqual(['Experience saved']));
  await first.unmount();

  await render(<EditEducationScreen />, { wrapper: onScreenWith({ education: school }) });
  await type('Degree', ' with honours');
  // The same for education: the end year changes elsewhere while the degree changes here, and both
  // have to survive the save.
  await CorvIn.updateEducation(school.id, { ...educationBody(typedEducation(school)), endYear: 2020 });
  await press('Save');
  await waitFor(() => expect(device.toasts).toContain('Education saved'));
  const now = await CorvIn.me();
  expect(now.experiences[1]).toMatchObject({ title: `${experience.title} at sea`, locationText: 'Genoa' });
  expect(now.education[0]).toMatchObject({ degree: `${school.degree} with honours`, endYear: 2020 });
});

it('deletes an entry once, and keeps it when that fails', async () => {
  await signInAs(sandbox, 'ava');
  const [, experience] = (await CorvIn.me()).experiences;
  await render(<EditExperienceScreen />, { wrapper: onScreenWith({ experience }) });
  await sandbox.fail('DELETE corvin/me/experiences/:id');
  await press('Delete experience');
  await waitFor(() => expect(device.toasts).toEqual(['Something went wrong']));
  const release = await sandbox.hold('DELETE corvin/me/experiences/:id');
  await press('Delete experience');
  // The first of these two presses is still waiting for its held answer, so the second must not
  // send anything. With the failed attempt before, that makes the two requests counted at the end.
  await press('Delete experience');
  // What is typed now would be lost.
  await type('Role', '!');
  expect(screen.getByLabelText('Role')).toHaveDisplayValue(experience!.title);
  await release();
  await waitFor(() => expect(device.toasts).toContain('Experience deleted'));
  expect(await sandbox.requests('DELETE corvin/me/experiences/:id')).toHaveLength(2);
});

// Each row gives the months typed and the problems expected. Month 13 and month 00 are malformed,
// spaces around a month are ignored, an end equal to its start is allowed, and an end without a
// start is no problem.
it.each([
  [{ startDate: '2023-13' }, { startDate: 'dateFormat' }],
  [{ startDate: ' 2023-09 ', endDate: '2023-00' }, { endDate: 'dateFormat' }],
  [{ startDate: '2023-09', endDate: '2023-08' }, { endDate: 'endBeforeStart' }],
  [{ startDate: '2023-09', endDate: ' 2023-09' }, {}],
  [{ endDate: '2023-09' }, {}],
  // It is hidden, and not sent.
  [{ startDate: '2023-09', endDate: 'soon', current: true }, {}],
])('finds in the months %j the problems %j', (months, problems) => {
  // Company and title are filled in so that the months alone can cause problems. Fields without
  // one are undefined, which toEqual treats like missing keys.
  const typed = { ...typedExperience(), company: { text: 'Acme' }, title: 'Clerk', ...months };
  expect(experienceProblems(typed)).toEqual(problems);
});

it('sends a typed company with its country, and no end while the member is there', () => {
  // With current set, the end "soon" is neither checked nor sent. Place, description and start are
  // empty and become undefined, so the expected body can leave them out.
  const typed = { ...typedExperience(), company: { text: 'Acme' }, title: 'Clerk', endDate: 'soon' };
  expect(experienceBody({ ...typed, current: true }, 'IT')).toEqual({
    companyName: 'Acme',
    companyCountry: 'IT',
    title: 'Clerk',
    current: true,
  });
});

it('compares names without their spacing, capitals and closing marks', () => {
  // The first name is lowered, loses its closing " ., ", has its three inner spaces made one and
  // is trimmed, which gives "acme corp".
  expect(normName(' ACME   Corp ., ')).toBe(normName('acme corp'));
  // Marks inside a name and company forms such as "Inc" still count.
  expect(normName('Acme Inc. Ltd')).not.toBe(normName('Acme Ltd'));
});

/*
 * Runs the service screens and their API functions against a sandbox that can fail, lose, hold or
 * stall a chosen request. The screen tests sign in first, then render, and press buttons by their
 * accessible names. A disturbance has to be set before the press that sends the request, or it
 * comes too late. The outcome is read from the texts on screen, the toasts shown and the requests
 * that the sandbox has recorded.
 */
import { render, screen, userEvent, waitFor } from '@testing-library/react-native';

import { errorText } from '@/family/extras/extrasLabels';
import { packFor } from '@/family/extras/packFor';
import { device } from '@/testing/device';
import { loseForGood } from '@/testing/loseForGood';
import { onScreen, onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { EditServicesScreen } from './EditServicesScreen';
import {
  deleteService,
  getMyServices,
  offeredServices,
  searchServices,
  updateService,
} from './profileServicesApi';
import { fromService, NEW_SERVICE, toServiceBody } from './ServiceForm';
import { ServiceSearchScreen } from './ServiceSearchScreen';
import { serviceArea, servicePrice } from './serviceTexts';

const sandbox = setUpSandbox();
const english = packFor('EN-us');

it('keeps a service whose price cannot be read, or that is forbidden, in its form', async () => {
  await signInAs(sandbox, 'ava');
  await render(<EditServicesScreen />, { wrapper: onScreen });
  const press = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));
  const price = () => screen.getByLabelText('Indicative price (optional) (EUR)');
  await press('Add a service');
  await press('Category');
  await press('Plumbing');
  await userEvent.type(price(), '1.200,50');
  await press('Save');
  expect(await screen.findByText(/This price can mean two amounts/)).toBeOnTheScreen();
  // An unclear price gives no body, so the save stops at the form and nothing is sent.
  expect(await sandbox.requests('POST profile-services')).toEqual([]);

  await userEvent.clear(price());
  await userEvent.type(price(), '12,50');
  // Refuses the first save only. The form has to stay open with its values, since the second press
  // of Save sends them again without any typing.
  await sandbox.fail('POST profile-services', { status: 400, code: 'SERVICE_FORBIDDEN' });
  await press('Save');
  await waitFor(() => expect(device.toasts).toContain('This service is not allowed on Corvanta.'));
  await press('Save');
  expect(await screen.findByText('from 12.5 EUR')).toBeOnTheScreen();
  // The first entry is the refused request and the second the accepted one. The price typed as
  // 12,50 went out as the number 12.5, and the city and store that were not given went out as
  // null.
  expect(await sandbox.requests('POST profile-services')).toMatchObject([
    {},
    { body: { category: 'plumbing', areaType: 'city', priceFrom: 12.5, city: null, storeId: null } },
  ]);
});

it('adds, edits and removes a service once although each answer is lost', async () => {
  await signInAs(sandbox, 'ava');
  await render(<EditServicesScreen />, { wrapper: onScreen });
  for (const name of ['Add a service', 'Category', 'Plumbing']) {
    await userEvent.press(await screen.findByRole('button', { name }));
  }
  // Arabic-Indic digits for 45, which the form has to read like any others.
  await userEvent.type(screen.getByLabelText('Indicative price (optional) (EUR)'), '٤٥');
  // The service is added but its answer is lost, so the editor has to recognise it in the list
  // instead of reporting a failure or adding it twice.
  await sandbox.lose('POST profile-services');
  await userEvent.press(screen.getByRole('button', { name: 'Save' }));
  expect(await screen.findByText('from 45 EUR')).toBeOnTheScreen();

  await userEvent.press(screen.getByRole('button', { name: 'Edit' }));
  await userEvent.type(screen.getByLabelText('Short description'), 'Taps and pipes');
  await sandbox.lose('PUT profile-services/:id');
  await userEvent.press(screen.getByRole('button', { name: 'Save' }));
  await sandbox.lose('DELETE profile-services/:id');
  await userEvent.press(await screen.findByRole('button', { name: 'Remove' }));
  expect(await screen.findByText('No services yet')).toBeOnTheScreen();
  // One toast for adding and one for editing. Removing shows none when it succeeds, and a lost
  // answer that was taken for a failure would have added a third.
  expect(device.toasts).toEqual(['Saved', 'Saved']);
});

it('takes a service off the list that another phone has removed already', async () => {
  await signInAs(sandbox, 'ava');
  // Adds the service through the API, without the form. A category on top of the defaults is
  // enough for a valid body.
  await offeredServices.begin()(toServiceBody({ ...NEW_SERVICE, category: 'plumbing' })!);
  await render(<EditServicesScreen />, { wrapper: onScreen });
  // The button is looked up before the service is deleted behind the screen's back, so that the
  // press comes from a list that is out of date.
  const remove = await screen.findByRole('button', { name: 'Remove' });
  await deleteService((await getMyServices()).services[0]!.id);
  await userEvent.press(remove);
  expect(await screen.findByText('No services yet')).toBeOnTheScreen();
  // The service being gone is what the member wanted, so no error is shown.
  expect(device.toasts).toEqual([]);
});

it('shows an edited service also to the member who went back to the list before the answer', async () => {
  await signInAs(sandbox, 'ava');
  await render(<EditServicesScreen />, { wrapper: onScreen });
  const press = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));
  for (const name of ['Add a service', 'Category', 'Plumbing', 'Save', 'Edit']) await press(name);
  await userEvent.type(screen.getByLabelText('Short description'), 'Taps and pipes');
  const release = await sandbox.hold('PUT profile-services/:id');
  await press('Save');
  // The request must be under way before Back is pressed. The form then closes without a question
  // and keeps what was typed, in case the save still fails.
  await waitFor(async () => expect(await sandbox.requests('PUT profile-services/:id')).toHaveLength(1));
  await press('Back');
  await screen.findByRole('button', { name: 'Edit' });
  // Lets the list reads under way finish first, so that none of them is still open when the save
  // is answered.
  await waitFor(async () =>
    expect(await sandbox.requests('GET profile-services/me')).not.toContainEqual(
      expect.objectContaining({ isInWork: true }),
    ),
  );
  await release();
  expect(await screen.findByText('Taps and pipes')).toBeOnTheScreen();
});

it('shows no list without the service that was just added', async () => {
  await signInAs(sandbox, 'ava');
  await render(<EditServicesScreen />, { wrapper: onScreen });
  const press = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));
  const release = await sandbox.hold('POST profile-services');
  for (const name of ['Add a service', 'Category', 'Plumbing', 'Save']) await press(name);
  await waitFor(async () => expect(await sandbox.requests('POST profile-services')).toHaveLength(1));
  // Set only once the service has been sent, so that the first list still loads while the reads
  // after the save fail.
  await sandbox.fail('GET profile-services/me', { times: 9 });
  await release();
  // The list from before the save lacks the new service. It must not stand there as if it were
  // current, so the screen offers another try instead.
  await screen.findByRole('button', { name: 'Try again' });
  await sandbox.restore();
  await press('Try again');
  expect(await screen.findByRole('button', { name: 'Edit' })).toBeOnTheScreen();
  await settle(sandbox);
  // Checked after everything has settled: the failed reads must not add a toast about a service
  // that was saved.
  expect(device.toasts).toEqual(['Saved']);
});

it('shows no service that was just removed, also when the list cannot be read again', async () => {
  await signInAs(sandbox, 'ava');
  await render(<EditServicesScreen />, { wrapper: onScreen });
  const press = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));
  for (const name of ['Add a service', 'Category', 'Plumbing', 'Save']) await press(name);
  await screen.findByRole('button', { name: 'Remove' });
  // The list had to load once for the Remove button to appear. From here on it cannot be read, so
  // the row can only go because the editor takes it out of the loaded list itself.
  await sandbox.fail('GET profile-services/me', { times: 9 });
  await press('Remove');
  await waitFor(() => expect(screen.queryByText('Plumbing')).toBeNull());
  await settle(sandbox);
});

it('begins the next change with what was saved, though the list has not loaded again', async () => {
  await signInAs(sandbox, 'ava');
  await render(<EditServicesScreen />, { wrapper: onScreen });
  const press = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));
  for (const name of ['Add a service', 'Category', 'Plumbing', 'Save', 'Edit']) await press(name);
  await userEvent.type(screen.getByLabelText('Phone (optional)'), '333');
  const save = 'PUT profile-services/:id';
  const releaseSave = await sandbox.hold(save);
  await press('Save');
  await waitFor(async () => expect(await sandbox.requests(save)).toHaveLength(1));
  // Held before the save is released, so the reload that follows the save cannot deliver the phone
  // number. The form that opens next can only have it from the list that the editor updated
  // itself.
  const release = await sandbox.hold('GET profile-services/me');
  await releaseSave();
  await press('Edit');
  expect(screen.getByLabelText('Phone (optional)')).toHaveDisplayValue('333');
  await release();
  await settle(sandbox);
});

it('keeps the price that another phone has set while a service was edited here', async () => {
  await signInAs(sandbox, 'priya');
  await render(<EditServicesScreen />, { wrapper: onScreen });
  await userEvent.press((await screen.findAllByRole('button', { name: 'Edit' }))[0]!);
  await userEvent.type(screen.getByLabelText('Phone (optional)'), '333');
  // These two calls play the other phone. The form here was opened before them and knows nothing
  // of the price of 70.
  const [known] = (await getMyServices()).services;
  await updateService(known!.id, { ...toServiceBody(fromService(known!))!, priceFrom: 70 });
  await userEvent.press(screen.getByRole('button', { name: 'Save' }));
  expect(await screen.findByText(/from 70 EUR/)).toBeOnTheScreen();
  await settle(sandbox);
  // The save sends a whole service, so the typed phone has to be laid over the newest state.
  // Sending the form as it was opened would have put the old price back.
  expect((await getMyServices()).services[0]).toMatchObject({ phone: '333', priceFrom: 70 });
});

it('keeps a service that failed after its member had left', async () => {
  await signInAs(sandbox, 'ava');
  const { unmount } = await render(<EditServicesScreen />, { wrapper: onScreen });
  const press = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));
  for (const name of ['Add a service', 'Category', 'Plumbing']) await press(name);
  await userEvent.type(screen.getByLabelText('Short description'), 'Taps and pipes');
  // Leaves the request open until fail is called, so that the screen is gone before the failure
  // comes.
  const fail = await sandbox.stall('POST profile-services');
  await press('Save');
  await waitFor(async () => expect(await sandbox.requests('POST profile-services')).toHaveLength(1));
  await unmount();
  await fail();
  // The failure has to reach the member even though the screen is no longer there.
  await waitFor(() => expect(device.toasts).toHaveLength(1));

  await render(<EditServicesScreen />, { wrapper: onScreen });
  await press('Add a service');
  // What was typed outlives the screen, and opening a new service brings it back.
  expect(screen.getByLabelText('Short description')).toHaveDisplayValue('Taps and pipes');
  await press('Save');
  await press('Add a service');
  // A successful save drops the kept text, so the next service starts empty.
  expect(screen.getByLabelText('Short description')).toHaveDisplayValue('');
});

it('never writes another service over one that was added without an answer after its member had left', async () => {
  await signInAs(sandbox, 'ava');
  const { unmount } = await render(<EditServicesScreen />, { wrapper: onScreen });
  const press = async (name: string | RegExp) => userEvent.press(await screen.findByRole('button', { name }));
  const description = () => screen.getByLabelText('Short description');
  for (const name of ['Add a service', 'Category', 'Plumbing']) await press(name);
  await userEvent.type(description(), 'Taps and pipes');
  // The list read is disturbed along with the request, so it cannot settle whether the service
  // arrived. The screen is left while this is still open.
  await loseForGood(sandbox, 'POST profile-services', 'GET profile-services/me', async () => {
    await press('Save');
    await waitFor(async () => expect(await sandbox.requests('POST profile-services')).toHaveLength(1));
    await unmount();
  });
  await waitFor(() => expect(device.toasts).toHaveLength(1));

  await render(<EditServicesScreen />, { wrapper: onScreen });
  // The list has to be there before the form opens: only then can the editor see that the kept
  // service has arrived after all, and begin another with a new form id.
  await screen.findByText('Taps and pipes');
  // A pattern, as the button's name may go on after the word Category.
  for (const name of ['Add a service', /^Category/, 'Gardening']) await press(name);
  await userEvent.clear(description());
  await userEvent.type(description(), 'Hedges');
  await press('Save');
  await screen.findByText('Hedges');
  // Both have to stand in the list. Under the old form id, the second service could have been
  // taken for a change of the first.
  expect(screen.getByText('Taps and pipes')).toBeOnTheScreen();
});

it('lets nobody write to themselves from the search', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<ServiceSearchScreen />, { wrapper: onScreenWith({ category: 'other' }) });
  // Waiting for the result comes first, since a missing button proves nothing while the list is
  // still empty.
  expect(await screen.findByText('Ceramic repair')).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'Message' })).toBeNull();
});

it('finds services by category and place', async () => {
  await signInAs(sandbox, 'ava');
  expect(await searchServices({ category: 'catering', city: 'lyon' })).toMatchObject([
    { areaType: 'radius', radiusKm: 60, user: { name: 'Amara Diallo' } },
  ]);
  await searchServices({ category: 'legal', city: '', online: true });
  // The first recorded search is the one for catering above, so it is skipped. The true of the
  // filter arrives as the text 1.
  const [, second] = await sandbox.requests('GET profile-services/search');
  expect(second).toMatchObject({ query: { category: 'legal', online: '1' } });
});

it('carries a service into its form and back', () => {
  const known = { id: '4', category: 'other', areaType: 'online', priceFrom: 0, radiusKm: 0 } as const;
  const form = fromService({ ...known, contactChat: false, regulated: false, visibility: 'followers' });
  // A price of 0 is a real price and stays, while a radius of 0 counts as not given and becomes
  // null on the way back.
  expect(form).toMatchObject({ id: '4', priceFrom: '0', radiusKm: '', storeId: null });
  expect(toServiceBody(form)).toMatchObject({ priceFrom: 0, radiusKm: null, visibility: 'followers' });
  // The radius is sent in whole kilometres, so 12.5 is rounded to 13.
  expect(toServiceBody({ ...form, radiusKm: '12.5' })).toMatchObject({ radiusKm: 13 });
  expect(toServiceBody({ ...form, radiusKm: '1.000' })).toMatchObject({ radiusKm: 1000 });
  // A point before three digits is read as grouping in a radius, where 1.000 gives 1000. In a
  // price it could mean 1.2 or 1200, so there is no body at all.
  expect(toServiceBody({ ...form, priceFrom: '1.200' })).toBeUndefined();
  expect(toServiceBody(NEW_SERVICE)).toMatchObject({ contactChat: true, priceFrom: null, description: null });
});

it('words areas, prices and refusals', () => {
  expect(serviceArea(english, { areaType: 'radius', city: 'Rome' })).toBe('within  km of Rome');
  expect(servicePrice(english, { priceFrom: 30, priceCurrency: 'EUR', priceUnit: 'hour' })).toBe(
    'from 30 EUR per hour',
  );
  // The code stands inside a sentence in a list of messages, and still has to be found. An error
  // without a response gets the general text.
  const refusal = { response: { status: 400, data: { message: ['x', 'No: SERVICE_FORBIDDEN.'] } } };
  expect(errorText(english, refusal)).toBe('This service is not allowed on Corvanta.');
  expect(errorText(english, new Error('timeout'))).toBe('Something went wrong');
});

/*
 * Tests the two driver applications, for deliveries and for rides, together with the home screen
 * that shows what became of them. The tests sign a member in on the sandbox server, render a
 * screen and fill it in as a person would. Many of them then break the line at a chosen moment or
 * let another phone send first. The checks look at the toasts, at the screen and at what the
 * server has stored. A fault or a hold has to be set up before the press that sends the request,
 * or it would miss it.
 */
import { render, screen, userEvent, waitFor } from '@testing-library/react-native';

import { loadAppConfig } from '@/config/loadAppConfig';
import { losesWork } from '@/lib/useTyped';
import { device } from '@/testing/device';
import { hurryIntervals } from '@/testing/hurryIntervals';
import { loseForGood } from '@/testing/loseForGood';
import { onScreen, onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { DriverCorvXApplyScreen } from './application/DriverCorvXApplyScreen';
import { maskDay, rideFields, startRideForm } from './application/rideForm';
import { DriverApi } from './courier/DriverApi';
import { DriverApplyScreen } from './courier/DriverApplyScreen';
import { readableRefusal } from './courier/readableRefusal';
import { DriverRidesApi } from './DriverRidesApi';
import { DriverHomeScreen } from './home/DriverHomeScreen';

const sandbox = setUpSandbox();

const press = async (name: string | RegExp) => userEvent.press(await screen.findByRole('button', { name }));
/**
 * Typing adds to what a field already holds. Tests that change a name or a model rely on this, and
 * a field to be replaced must be cleared first.
 */
const write = async (label: string, text: string) =>
  userEvent.type(await screen.findByLabelText(label), text);
const tick = async (name: string | RegExp) => userEvent.press(await screen.findByRole('checkbox', { name }));

async function addPhotos(...labels: string[]) {
  for (const label of labels) {
    // The choice is laid ready before the press, because the press is what opens the gallery.
    device.pickers.choose('photo.jpg');
    await press(`Gallery: ${label}`);
  }
}

it('words what the server says to a courier', () => {
  // A known document code becomes words, while OTHER, which has none, stays as it came.
  expect(readableRefusal('MISSING_DOCUMENTS:ID_BACK,SELFIE,OTHER')).toBe('Add: ID back, selfie, OTHER.');
  expect(readableRefusal('FILE_TOO_LARGE:SELFIE')).toBe('A photo is too large. Take it again.');
  // A sentence that is no code passes through unchanged.
  expect(readableRefusal('Write to us first.')).toBe('Write to us first.');
});

it('takes an application to deliver by car, and says at each field what is missing', async () => {
  await signInAs(sandbox, 'ava');
  await render(<DriverApplyScreen />, { wrapper: onScreen });
  // Sent while still empty, so that the messages for the missing parts appear at their fields
  // together.
  await press('Send application');
  await screen.findByText('Set your area with the location button.');
  expect(screen.getByText('Accept the driver terms.')).toBeOnTheScreen();
  await press(/Use my location/);
  await screen.findByText('Milan (IT)');
  await userEvent.press(screen.getByRole('radio', { name: /Car$/ }));
  await write('Phone', '+39 333 12 34');
  await write('Driving licence number', 'U1234567X');
  await write('Plate', 'AB123CD');
  await tick('My vehicle has valid insurance');
  // The selfie is left out on purpose, so the next attempt must stop at the photos.
  await addPhotos('ID — front', 'ID — back', 'Driving licence');
  await press('Send application');
  await screen.findByText('Add all the photos of your documents.');
  await addPhotos('Selfie');
  await tick('I am 18 or older');
  await tick(/^I work as an independent driver/);
  // The application arrives but its answer gets lost. The toast must still say that it was sent.
  await sandbox.lose('POST driver/apply');
  await press('Send application');
  await waitFor(() => expect(device.toasts.at(-1)).toBe("Application sent. We'll notify you."));
  await settle(sandbox);
  // Reads the server's record, since the toast alone would not prove that the data arrived.
  expect(await DriverApi.me()).toMatchObject({ vehicle: 'CAR', city: 'Milan', status: 'PENDING' });
});

it('lets no courier change their application as it was before the last one', async () => {
  await signInAs(sandbox, 'kenji');
  // Both screens stand side by side, so the home screen can be watched while the form sends.
  const both = (
    <>
      <DriverHomeScreen />
      <DriverApplyScreen />
    </>
  );
  await render(both, { wrapper: onScreenWith({ driver: await DriverApi.me() }) });
  await screen.findByRole('button', { name: 'Edit' });
  await tick(/^I work as an independent driver/);
  const take = await sandbox.hold('POST driver/apply');
  await press('Send again');
  await waitFor(async () => expect(await sandbox.requests('POST driver/apply')).toHaveLength(1));
  // From here the new record is held back, and the home screen knows only that something was sent.
  const release = await sandbox.hold('GET driver/me');
  await take();
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  // The old application must not be offered for editing in this gap, or the form would open with
  // outdated details.
  expect(screen.queryByRole('button', { name: 'Edit' })).toBeNull();
  // With the fresh record there, the button may come back.
  await release();
  await screen.findByRole('button', { name: 'Edit' });
  await settle(sandbox);
});

it('warns those at work, and nobody else, that a new review keeps them from it', async () => {
  const warning = /^Sending again takes your application back to review/;
  await signInAs(sandbox, 'kenji');
  const driver = (await DriverApi.me())!;
  const courier = await render(<DriverApplyScreen />, { wrapper: onScreenWith({ driver }) });
  expect(screen.getByText(warning)).toBeOnTheScreen();
  // Removed before the next render, so that the text of the first screen cannot be found in the
  // second.
  await courier.unmount();
  // The same courier with only the status changed, so the missing warning can come from nothing
  // else.
  const refused = { driver: { ...driver, status: 'REJECTED' } };
  await render(<DriverApplyScreen />, { wrapper: onScreenWith(refused) });
  expect(screen.queryByText(warning)).toBeNull();
  await screen.unmount();

  await signInAs(sandbox, 'marco');
  const application = await DriverRidesApi.application();
  await render(<DriverCorvXApplyScreen />, { wrapper: onScreenWith({ application }) });
  // The ride application has to give the same warning as the one for deliveries.
  expect(screen.getByText(warning)).toBeOnTheScreen();
  await settle(sandbox);
});

it('leaves what another phone has changed in an application since it was opened', async () => {
  await signInAs(sandbox, 'kenji');
  const driver = await DriverApi.me();
  const courier = await render(<DriverApplyScreen />, { wrapper: onScreenWith({ driver }) });
  // Added to the name already in the field, which makes "Kenji Sato Jr".
  await write('Full name (as on your ID)', ' Jr');
  // Plays the other phone: the record as it was, with a new phone number only. The documents are
  // taken out, and the two consents are added.
  const { documents: _, ...sent } = { ...driver, phone: '+39 333 999', isAdult: true, acceptTerms: true };
  await sandbox.actAs('kenji', 'POST', '/market/driver/apply', sent);
  await tick(/^I work as an independent driver/);
  await press('Send again');
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  // Both changes must survive: the name typed here and the number sent from the other phone. A
  // form that sent back its old number would undo the latter.
  expect(await DriverApi.me()).toMatchObject({ fullName: 'Kenji Sato Jr', phone: '+39 333 999' });
  await courier.unmount();

  await signInAs(sandbox, 'marco');
  // The form opens with IT, so the FR expected at the end can only come from the other phone.
  const application = { ...(await DriverRidesApi.application())!, countryCode: 'IT' };
  await render(<DriverCorvXApplyScreen />, { wrapper: onScreenWith({ application }) });
  await write('Make and model', ' Plus');
  const form = startRideForm(application, '');
  // Differs from the opened application in the policy number; the country is changed in the call
  // below.
  const renewed = { ...form, insurancePolicy: 'P-99', acceptTerms: true };
  await sandbox.actAs(
    'marco',
    'POST',
    '/market/driver/corvx/apply',
    rideFields(renewed, undefined, 'FR', false),
  );
  // Approved first, so that the next sending does not meet an application still under review,
  // which a later test covers.
  await sandbox.settle('marco', 'Approve the driver');
  await tick(/^My details are true/);
  await press('Send again');
  await waitFor(() => expect(device.toasts).toHaveLength(2));
  // The model comes from this form, the policy number and the country from the other phone.
  expect(await DriverRidesApi.application()).toMatchObject({
    vehicleModel: 'Toyota Prius Plus',
    insurancePolicy: 'P-99',
    countryCode: 'FR',
  });
  await settle(sandbox);
});

it('shows what has come of a review to a courier who has the page open', async () => {
  // Shortens the waits between the page's own questions to the server, so the test need not sit
  // through them.
  hurryIntervals();
  await signInAs(sandbox, 'kenji');
  const { documents: _, ...sent } = { ...(await DriverApi.me()), isAdult: true, acceptTerms: true };
  // Sending the application again puts the courier back under review before the page is opened.
  await sandbox.actAs('kenji', 'POST', '/market/driver/apply', sent);
  await render(<DriverHomeScreen />, { wrapper: onScreen });
  await screen.findByText('Become a driver');
  await settle(sandbox);
  await sandbox.settle('kenji', 'Approve the courier');
  // Nothing is pressed after the approval, so the page must find it out by itself. The longer
  // timeout leaves it time to ask again.
  await screen.findByText('Driver mode', {}, { timeout: 10_000 });
});

it('takes no application of another phone for one that never arrived', async () => {
  await signInAs(sandbox, 'marco');
  const application = { ...(await DriverRidesApi.application())!, countryCode: 'IT' };
  await render(<DriverCorvXApplyScreen />, { wrapper: onScreenWith({ application }) });
  await write('Make and model', ' Plus');
  await tick(/^My details are true/);
  // The other phone sends the application without the changed model, so the server holds one that
  // is not this form's.
  const form = { ...startRideForm(application, ''), acceptTerms: true };
  await sandbox.actAs(
    'marco',
    'POST',
    '/market/driver/corvx/apply',
    rideFields(form, undefined, 'IT', false),
  );
  // This time the request itself is lost and not just its answer, so the model with " Plus" never
  // reaches the server.
  await sandbox.drop('POST driver/corvx/apply');
  await press('Send again');
  await settle(sandbox);
  // The second attempt finds the other phone's application under review. The form must show that,
  // and no toast may claim that its own was sent.
  await press('Send again');
  expect(await screen.findByText('Application under review')).toBeOnTheScreen();
  expect(device.toasts).toEqual([]);
});

it('calls no new photo sent that is refused while the application is under review', async () => {
  await signInAs(sandbox, 'marco');
  const application = { ...(await DriverRidesApi.application())!, countryCode: 'IT' };
  const form = { ...startRideForm(application, ''), acceptTerms: true };
  // Puts the application under review before the form is opened, while the form still starts from
  // the earlier record.
  await DriverRidesApi.apply(rideFields(form, undefined, 'IT', false), {});
  await render(<DriverCorvXApplyScreen />, { wrapper: onScreenWith({ application }) });
  // The photo is the only thing new here. All other details equal what the server has, so a
  // comparison of the fields alone would wrongly call it sent.
  await addPhotos('Insurance');
  await tick(/^My details are true/);
  await press('Send again');
  expect(await screen.findByText('Application under review')).toBeOnTheScreen();
  expect(device.toasts).toEqual([]);
  await settle(sandbox);
});

it('calls no photo sent that was added after an application whose answer got lost', async () => {
  await signInAs(sandbox, 'marco');
  const application = { ...(await DriverRidesApi.application())!, countryCode: 'IT' };
  await render(<DriverCorvXApplyScreen />, { wrapper: onScreenWith({ application }) });
  await tick(/^My details are true/);
  const send = () => press('Send again');
  // Both the answer to the sending and the reading that could confirm it are lost, so the form
  // cannot know that the application arrived.
  await loseForGood(sandbox, 'POST driver/corvx/apply', 'GET driver/corvx/application', send);
  await settle(sandbox);
  // Added after that first sending, so the application on the server does not contain it.
  await addPhotos('Insurance');
  await send();
  expect(await screen.findByText('Application under review')).toBeOnTheScreen();
  // A toast would claim that the insurance photo had been sent too.
  expect(device.toasts).toEqual([]);
  await settle(sandbox);
});

it('says that an application is sent when the repeat is refused because of that', async () => {
  await signInAs(sandbox, 'marco');
  const application = { ...(await DriverRidesApi.application())!, countryCode: 'IT' };
  await render(<DriverCorvXApplyScreen />, { wrapper: onScreenWith({ application }) });
  await write('Make and model', ' Plus');
  await tick(/^My details are true/);
  const send = () => press('Send again');
  // Here too the form is left without knowing, but nothing is changed before the repeat.
  await loseForGood(sandbox, 'POST driver/corvx/apply', 'GET driver/corvx/application', send);
  await settle(sandbox);
  // While the outcome is unknown, the form must not claim success.
  expect(device.toasts).toEqual([]);
  await send();
  // The refusal of an unchanged repeat shows that the first one arrived, so this counts as sent,
  // unlike the case with a photo added in between.
  await waitFor(() => expect(device.toasts).toEqual(['Application sent']));
  await settle(sandbox);
});

it('leaves no photo of a document on the phone, also of one taken again', async () => {
  await signInAs(sandbox, 'ava');
  const view = await render(<DriverApplyScreen />, { wrapper: onScreen });
  // The front of the ID is picked twice, so the file of the first picture has to be cleaned up as
  // well.
  await addPhotos('ID — front', 'ID — front', 'Selfie');
  // So Back asks.
  await waitFor(() => expect(losesWork(['courier application'])).toBe(true));
  // Makes sure that there are files to remove; otherwise the empty list below would prove nothing.
  await waitFor(() => expect(device.files.uris().length).toBeGreaterThan(1));
  await settle(sandbox);
  // Leaving the screen is what must delete the files and end the warning about lost work.
  await view.unmount();
  await waitFor(() => expect(device.files.uris()).toEqual([]));
  expect(losesWork(['courier application'])).toBe(false);
});

it('shows a driver without an answer about the application how to ask again', async () => {
  await signInAs(sandbox, 'marco');
  await loadAppConfig();
  // Only the ride application fails, so the rest of the home screen has its answers.
  await sandbox.fail('driver/corvx/application');
  await render(<DriverHomeScreen />, { wrapper: onScreen });
  await press(/Try again/i);
  await screen.findByText(/You can drive/);
  // After the retry both kinds of work must be there, the rides and the deliveries.
  expect(screen.getByText('Driver mode')).toBeTruthy();
  expect(screen.getByText('Deliver with Corvanta')).toBeTruthy();
  await settle(sandbox);
});

it('shows a courier whose answer got lost or says nothing as they chose, and says that a dead line kept them so', async () => {
  await signInAs(sandbox, 'kenji');
  await loadAppConfig();
  await render(<DriverHomeScreen />, { wrapper: onScreen });
  await sandbox.lose('POST driver/online');
  await press(/Tap to go online/i);
  await settle(sandbox);
  // The button must offer to go offline, which means he is shown as online, and no toast may
  // complain. Both are compared in one array, so a failure shows the two together.
  expect([screen.queryByRole('button', { name: /Tap to go offline/i }) !== null, device.toasts]).toEqual([
    true,
    [],
  ]);

  // Now the answers come back cut short. Each press looks for the wording that the one before
  // should have left, so it also checks that the switch had turned.
  await sandbox.shorten('POST driver/online', { times: 2 });
  await press(/Tap to go offline/i);
  await press(/Tap to go online/i);

  // Here the requests never arrive, so for the first time the courier has to be told that nothing
  // changed.
  await sandbox.drop('POST driver/online', { times: 2 });
  await press(/Tap to go offline/i);
  await waitFor(() => expect(device.toasts).toEqual(["Couldn't change your status."]));
});

it('still shows the switch at work to a courier who leaves and comes back meanwhile', async () => {
  await signInAs(sandbox, 'kenji');
  await loadAppConfig();
  const first = await render(<DriverHomeScreen />, { wrapper: onScreen });
  // The request stays open while the first screen is closed and a second one is opened.
  const release = await sandbox.hold('POST driver/online');
  await press(/Tap to go online/i);
  await first.unmount();
  await render(<DriverHomeScreen />, { wrapper: onScreen });
  // Looked up anew at each call, as the button changes while the test goes on.
  const control = () => screen.findByRole('button', { name: /Tap to go/i });
  // The second screen never sent anything itself, so the switch's state must outlive the screen
  // that started it.
  expect(await control()).toBeBusy();
  await release();
  await waitFor(async () => expect(await control()).not.toBeBusy());
  await settle(sandbox);
});

it('sends a private driver’s days and documents as the reviewers read them', () => {
  // The slashes appear as soon as digits follow them, and a ninth digit is cut off: 31/12/20309
  // stays 31/12/2030.
  expect(['3', '3112', '31122030', '31/12/20309'].map(maskDay)).toEqual([
    '3',
    '31/12',
    '31/12/2030',
    '31/12/2030',
  ]);
  // Written the way people type: spaces around the name, small letters and a dash in the plate,
  // days with the day first, seats as text.
  const form = {
    ...startRideForm(undefined, ' Ava Moretti '),
    type: 'PRIVATE' as const,
    plate: 'ab-123 cd',
    drivingLicenseNumber: 'u12x',
    drivingLicenseExpiry: '31/12/2030',
    criminalRecordIssuedAt: '01/12/2026',
    seats: '4',
  };
  const fields = rideFields(form, undefined, 'IT', true);
  expect(fields).toMatchObject({ fullName: 'Ava Moretti', city: '', countryCode: 'IT', plate: 'AB123CD' });
  // With no area passed in, the position is left out altogether, while the city goes along empty.
  expect(fields).not.toHaveProperty('baseLat');
  // The documents travel as one JSON text, so they are parsed before the comparison. Days turn
  // into year-month-day, so 31/12/2030 becomes 2030-12-31. A day not filled in becomes null, the
  // seats become the number 4, and the plate is repeated under the vehicle's registration.
  expect(JSON.parse(fields.documents ?? '')).toEqual({
    DRIVING_LICENSE: { number: 'U12X', expiresAt: '2030-12-31' },
    VEHICLE_REG: { number: 'AB123CD', extra: { model: '', color: '', seats: 4 } },
    INSURANCE: { number: '', issuer: '', expiresAt: null, coversRideHailing: false },
    CRIMINAL_RECORD: { issuedAt: '2026-12-01' },
    VEHICLE_PHOTO: {},
    SELFIE: {},
  });
});

it('takes an application to drive a taxi, once its insurance has not expired', async () => {
  await signInAs(sandbox, 'ava');
  await render(<DriverCorvXApplyScreen />, { wrapper: onScreen });
  await press(/Use my location/);
  await screen.findByText('Milan (IT)');
  // The days are typed as bare digits, because the fields put in the slashes. The insurance ends
  // in 2020 on purpose, to be refused first.
  const texts = {
    Phone: '+39 333 123456',
    'Number of the licence for hire': '77',
    'Municipality that issued it': 'Milano',
    'Number of the professional certificate': 'KB-7',
    'Professional certificate valid until': '31122040',
    'Driving licence number': 'U1234567X',
    'Driving licence valid until': '31122040',
    Plate: 'AB123CD',
    'Make and model': 'Toyota Prius',
    'Insurance company': 'Alba',
    'Policy number': 'P-77',
    'Insured until': '01012020',
  };
  for (const [label, text] of Object.entries(texts)) await write(label, text);
  await press('Send application');
  // The expired day is reported before the missing photos, so the photos are still left out at
  // this point.
  await screen.findByText('One of the documents has expired.');
  // Without clearing, the new day would be typed behind the old one and cut off by the mask.
  await userEvent.clear(screen.getByLabelText('Insured until'));
  await write('Insured until', '31122040');
  await press('Send application');
  await screen.findByText(/^These documents are missing: Licence for hire, /);
  await addPhotos(
    'Licence for hire',
    'Professional certificate',
    'Driving licence',
    'Vehicle registration',
    'Insurance',
    'Photo of the vehicle',
  );
  await tick('I am 18 or older');
  await tick(/^My details are true/);
  // An answer that gets lost is no reason to send it all again.
  await sandbox.lose('POST driver/corvx/apply');
  await press('Send application');
  await waitFor(() => expect(device.toasts.at(-1)).toBe('Application sent'));
  await settle(sandbox);
  // The plate and the status are read from the server, to show that the one sending with a lost
  // answer was stored.
  expect(await DriverRidesApi.application()).toMatchObject({
    type: 'TAXI',
    status: 'PENDING',
    plate: 'AB123CD',
  });
});

it('asks nothing about a local permit once its photo has been taken back', async () => {
  await signInAs(sandbox, 'ava');
  await render(<DriverCorvXApplyScreen />, { wrapper: onScreen });
  await press('Private driver');
  // The permit is optional, but its photo makes the number required.
  await addPhotos('Local permit (optional)');
  await press('Send application');
  await screen.findByText('Enter the number of the local permit.');
  await press('Remove: Local permit (optional)');
  // Checked without another sending: taking the photo back must remove the message at once.
  expect(screen.queryByText('Enter the number of the local permit.')).toBeNull();
  await settle(sandbox);
});

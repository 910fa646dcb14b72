/*
 * Checks that a retry after a lost answer tells the member's own record from one that another
 * phone has made meanwhile. A `begin` gives the function that sends, and the same function is used
 * for both tries, so it can know of the first. Between the tries `send` creates a record by a
 * separate call, standing for the other phone. The tests then count requests or records to see
 * whether the retry posted, held back or overwrote. A last group ends things twice, as two phones
 * would.
 */
import { noop } from 'es-toolkit';

import { mainApi } from '@/core/http/apiClient';
import { offeredServices, type ServiceBody } from '@/family/services/profileServicesApi';
import { NEW_SERVICE, toServiceBody } from '@/family/services/ServiceForm';
import { CorvIn } from '@/jobs/client/CorvIn';
import { newEducation, newExperiences } from '@/jobs/entries/newEntries';
import { jobFormOf, NEW_JOB } from '@/jobs/recruiting/jobDraft';
import { newJobs } from '@/jobs/recruiting/newJobs';
import { currencySupport } from '@/market/catalogue/storeTokens';
import { Banking } from '@/money/balance/client/Banking';
import { GiftCards } from '@/money/giftCards/GiftCards';
import { newStores } from '@/seller/stores/editor/newStores';
import { saveStore } from '@/seller/stores/editor/saveStore';
import { startForm, type StoreForm } from '@/seller/stores/editor/StoreForm';
import { CorvEatApi } from '@/services/food/CorvEatApi';
import { CorvXApi, rideRequests } from '@/services/rides/CorvXApi';
import { addDays, toDay } from '@/services/stays/stayDays';
import { StaysApi, stayBookings, stayProperties } from '@/services/stays/StaysApi';
import { device } from '@/testing/device';
import { loseForGood } from '@/testing/loseForGood';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

const sandbox = setUpSandbox();

const NORTHLIGHT_STUDIO = '6';
const HOME = { lat: 45.4749, lng: 9.1872, address: 'Via Solferino 12' };
const OTHER = 'Shop assistant';
/**
 * Adds the file to the test device first, so that the uri leads to something when a form uploads
 * it.
 */
const file = (name: string) => ({ uri: device.files.add(name), name, type: 'image/jpeg' });

const property = (name: string) => ({
  fields: {
    name,
    description: 'A studio above the canal, with a desk by the window.',
    address: 'Alzaia Naviglio Grande 8',
    city: 'Milano',
    countryCode: 'IT',
    timezone: 'Europe/Rome',
    registrationCode: 'IT015146C2NEW',
    type: 'APARTMENT',
    maxGuests: 2,
    bedrooms: 1,
    beds: 1,
    bathrooms: 1,
    minNights: 1,
    pricePerNightEur: 87,
    cleaningFeeEur: 0,
    checkInFrom: '15:00',
    checkOutUntil: '10:00',
    lat: HOME.lat,
    lng: HOME.lng,
  },
  files: { RIGHT_TO_RENT: file('proof.jpg') },
  photos: ['1.jpg', '2.jpg', '3.jpg'].map(file),
});

/**
 * OTHER books another property for the same nights, 40 days ahead. The two own versions differ in
 * the guests alone: 1 for 'Potter', 2 for 'Potter wanted'.
 */
function stay(name: string) {
  const checkIn = addDays(toDay(Date.now()), 40);
  const place =
    name === OTHER
      ? { propertyId: '2', propertyName: 'Cabin by the lake' }
      : { propertyId: '1', propertyName: 'Brera rooftop flat' };
  return { ...place, checkIn, checkOut: addDays(checkIn, 2), guests: name === 'Potter' ? 1 : 2 };
}

async function ride(address: string) {
  // Turns the length of the address into a distance, so that each name gives another destination:
  // 'Potter' has 6 letters and lies at 9.2472, 'Potter wanted' has 13 characters and lies at
  // 9.3172.
  const dropoff = { ...HOME, lng: HOME.lng + address.length / 100, address };
  const wanted = { type: 'TAXI' as const, pickup: HOME, dropoff };
  // Each call asks for a quote of its own, so even two rides to the same address carry separate
  // quotes.
  return { ride: wanted, quoteId: (await CorvXApi.quote(wanted)).quoteId, payWith: 'USDC' };
}

/**
 * What the tests need to know of one kind of record. `call` is the request that creates it and
 * `look` the one that reads such records back. `write` turns a name into a body that both `begin`
 * and `send` accept.
 */
interface Kind<Body> {
  call: string;
  look: string;
  begin: () => (body: Body) => Promise<unknown>;
  write: (name: string) => Body | Promise<Body>;
  /** From another phone. */
  send: (body: Body) => Promise<unknown>;
}

/**
 * Checks each entry against its own Body and then forgets that type, so that different kinds fit
 * into one record. After that the compiler no longer notices a body given to the wrong kind, so
 * `write` and `send` must come from the same entry.
 */
const kind = <Body>(one: Kind<Body>) => one as unknown as Kind<unknown>;

const KINDS: Record<string, Kind<unknown>> = {
  job: kind({
    call: 'POST corvin/jobs',
    look: 'GET corvin/me/jobs',
    begin: newJobs.begin,
    write: (title) => jobFormOf({ ...NEW_JOB, title, description: 'Come!' }, NORTHLIGHT_STUDIO, 'open'),
    send: CorvIn.jobs.create,
  }),
  experience: kind({
    call: 'POST corvin/me/experiences',
    look: 'GET corvin/me',
    begin: newExperiences.begin,
    write: (title) => ({ title, companyName: 'Terra', current: true }),
    send: CorvIn.addExperience,
  }),
  education: kind({
    call: 'POST corvin/me/education',
    look: 'GET corvin/me',
    begin: newEducation.begin,
    write: (degree) => ({ degree, schoolName: 'Brera' }),
    send: CorvIn.addEducation,
  }),
  service: kind<ServiceBody>({
    call: 'POST profile-services',
    look: 'GET profile-services/me',
    begin: offeredServices.begin,
    write: (description) => toServiceBody({ ...NEW_SERVICE, category: 'plumbing', description })!,
    send: (service) => mainApi.post('profile-services/', service),
  }),
  property: kind({
    call: 'POST stays/host/properties',
    look: 'GET stays/host/application',
    begin: stayProperties.begin,
    write: property,
    send: ({ fields, files, photos }) => StaysApi.saveProperty(undefined, fields, files, photos),
  }),
  stay: kind({
    call: 'POST stays/bookings',
    look: 'GET stays/bookings',
    begin: stayBookings.begin,
    write: stay,
    // Books through the sandbox and not through the app's client, so nothing in the app learns of
    // it on the way.
    send: (booking) => sandbox.actAs('ava', 'POST', '/market/stays/bookings', booking),
  }),
  ride: kind({
    call: 'POST corvx/rides',
    look: 'GET corvx/rides',
    begin: () => rideRequests.begin('ride'),
    write: ride,
    // The request id differs from what the app would choose for its own ride, which keeps the two
    // requests apart.
    send: ({ quoteId, payWith }) => CorvXApi.request({ quoteId, payWith, requestId: 'other' }),
  }),
};

/**
 * Seven kinds, each sent again unchanged or changed, after a first try that arrived or did not: 7
 * × 2 × 2 = 28 cases.
 */
const CASES = Object.keys(KINDS).flatMap((name) =>
  ['Potter', 'Potter wanted'].flatMap((again) => [
    { name, again, arrived: false },
    { name, again, arrived: true },
  ]),
);

it.each(CASES)(
  'another phone’s $name is not taken for the own one that got no answer. Sent again: $again, arrived: $arrived',
  async ({ name, again, arrived }) => {
    const { call, look, begin, write, send } = KINDS[name]!;
    await signInAs(sandbox, name === 'property' ? 'sofia' : 'ava');
    // Called once per case. A second `begin` would start without knowledge of the first try, and
    // the retry would be an ordinary first request.
    const make = begin();
    const own = await write('Potter');
    let first: Promise<unknown> = Promise.resolve();
    // Starts the send and keeps its outcome in `first` without returning it. The helper can thus
    // go on once the request is under way, while the expected rejection already has a handler.
    const tap = async () => {
      first = expect(make(own)).rejects.toThrow();
    };
    // Both ways leave the sender without an answer. With loseForGood the record exists on the
    // server and `look` is passed along too; with drop the request never took effect.
    if (arrived) await loseForGood(sandbox, call, look, tap);
    else await sandbox.drop(call).then(tap);
    // The first try must have failed for good before the other phone acts, or the two could
    // overlap.
    await first;

    await send(await write(OTHER));
    // What cannot be changed is told by an error.
    await make(await write(again)).catch(noop);
    // Own try, other phone and retry make 3 requests when the first never arrived. When it did,
    // there are 2, as the retry must recognise its record and not post again, even with changed
    // text.
    expect(await sandbox.requests(call)).toHaveLength(arrived ? 2 : 3);
  },
);

/**
 * Here the name stays the same and `write` varies the description, so a retry cannot tell the
 * records apart by name. The spread entries keep the calls of KINDS and replace `write` alone.
 */
const SAME_NAME = {
  store: kind<StoreForm>({
    call: 'POST stores',
    look: 'GET stores',
    begin: newStores.begin,
    write: (description) => ({
      ...startForm(undefined),
      name: 'Atlas',
      description,
      categoryId: '3',
      acceptedToken: [...currencySupport],
      selectedImage: file('globe.jpg'),
    }),
    send: (form) => saveStore(form, undefined),
  }),
  job: kind({
    call: 'POST corvin/jobs',
    look: 'GET corvin/me/jobs',
    begin: newJobs.begin,
    write: (description) =>
      jobFormOf({ ...NEW_JOB, title: 'Potter', description }, NORTHLIGHT_STUDIO, 'open'),
    send: CorvIn.jobs.create,
  }),
  experience: {
    ...KINDS.experience!,
    write: (description: string) => ({ title: 'Potter', companyName: 'Terra', current: true, description }),
  },
  education: {
    ...KINDS.education!,
    write: (description: string) => ({ degree: 'Potter', schoolName: 'Brera', description }),
  },
  property: {
    ...KINDS.property!,
    write(description: string) {
      // Replaces just the description and keeps the files and photos, so the property has all else
      // that the first test sends.
      const { fields, ...rest } = property('Atlas');
      return { ...rest, fields: { ...fields, description: `${description}, above the canal, with a desk.` } };
    },
  },
};

it.each(Object.entries(SAME_NAME))(
  'a try that never arrived leaves the text of the %s that another phone has made under the same name',
  async (_, { call, begin, write, send }) => {
    await signInAs(sandbox, 'sofia');
    // Shared by both own tries, as above, so the retry knows of a first try that failed.
    const make = begin();
    await sandbox.drop(call);
    await expect(make(await write('In a hurry'))).rejects.toThrow();
    await send(await write('With great care'));
    // A second store of that name is refused.
    await make(await write('In a great hurry')).catch(noop);
    // Had the retry taken the other phone's record for its own, it would have written its text
    // over this one and the count would be 0.
    expect(await sandbox.countRecords('With great care')).toBe(1);
  },
);

/** Each begins something, and answers what ends it. */
const ENDINGS = {
  async 'a gift link'() {
    const [card] = (await GiftCards.mine()).cards;
    const { token } = await GiftCards.share(card!.id, '');
    return () => GiftCards.cancelShare(token);
  },
  async 'a loan request'() {
    const loan = { amount: 1000, months: 12, purpose: 'car', consent: true, termsRead: true };
    // The request is made through the sandbox, which hands no id on here, so the loan is then
    // looked up by its status.
    await sandbox.actAs('ava', 'POST', '/api/wallet-offline/loans', loan);
    const { id } = (await Banking.loans()).loans.find(({ status }) => status === 'submitted')!;
    return () => Banking.cancelLoan(id);
  },
  async 'a stay'() {
    const { id } = (await StaysApi.myBookings()).find(({ status }) => status === 'CONFIRMED')!;
    return () => StaysApi.cancel(id);
  },
  async 'a ride'() {
    const { quoteId, payWith } = await ride('Potter');
    // The id returned here is what both cancellations use, so they meet the same ride.
    const { id } = await CorvXApi.request({ quoteId, payWith, requestId: 'own' });
    return () => CorvXApi.cancel(id);
  },
  async 'a food order'() {
    const address = { ...HOME, line: HOME.address, city: 'Milano' };
    const items = [{ productId: 1101, qty: 2 }];
    const id = await CorvEatApi.placeOrder({
      restaurantId: 11,
      items,
      address,
      payWith: 'USDC',
      requestId: 'own',
    });
    return () => CorvEatApi.cancel(id);
  },
  async 'a job of the profile'() {
    // Takes the first entry that the profile already has; nothing is created for this ending.
    const [job] = (await CorvIn.me()).experiences;
    return () => CorvIn.deleteExperience(job!.id);
  },
  async 'a school of the profile'() {
    const [school] = (await CorvIn.me()).education;
    return () => CorvIn.deleteEducation(school!.id);
  },
};

it.each(Object.entries(ENDINGS))(
  '%s that another phone has ended first counts as ended',
  async (_, begin) => {
    await signInAs(sandbox);
    await sandbox.run('services/hold');
    const end = await begin();
    // The first call plays the other phone and the second the own one. The second must resolve
    // although there is nothing left to end, since a rejection would fail the test.
    await end();
    await end();
  },
);

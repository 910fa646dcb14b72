/*
 * Sends the requests under `stays/` through one shared client and gives most of them a reader that
 * turns the unknown answer into typed data. Lists pass through a common list reader, while forms
 * with files are built first and sent with a longer timeout. Cancelling looks at the matching list
 * of bookings when its own answer doesn't settle things. The two makers at the end stand on the
 * same calls: each pairs a way to create a record with a list and a test that finds the record
 * there.
 */
import { omitBy } from 'es-toolkit';

import { CodedError } from '@/core/http/CodedError';
import { answerOr } from '@/core/sending/answerOr';
import { answerOrRepeat } from '@/core/sending/answerOrRepeat';
import { createMaker } from '@/core/sending/createMaker';
import { mayHold } from '@/core/sending/mayHold';
import { apiPath } from '@/lib/apiPath';
import { readList, readRecord } from '@/lib/read';
import { onlyNewest, readNewest } from '@/lib/readNewest';
import type { Id } from '@/lib/sameId';
import { type FormFile, transfer } from '@/platform/transfer';
import { createServiceApi, readListed } from '@/services/kit/createServiceApi';
import { switchStaysOff } from '@/services/switcher/serviceSwitches';

import { readHostApplication, readStayHost, type StayHost } from './HostApplication';
import { readStayBooking, readStayQuote, type StayBooking } from './StayBooking';
import type { StayRange } from './stayDays';
import { readStayProperty, type StayProperty } from './StayProperty';

/**
 * Three minutes, for the requests that carry photos or documents; the others keep the client's own
 * limit.
 */
const FORM_TIMEOUT_MS = 180_000;

export class StaysError extends CodedError {
  override name = 'StaysError';
}

const api = createServiceApi({
  root: 'stays/',
  Failed: StaysError,
  disabledCode: 'STAYS_DISABLED',
  switchOff: switchStaysOff,
});

/** Which nights, where and for how many. */
export interface StayRequest extends StayRange {
  propertyId: Id;
  guests: number;
}

export type StayFields = Record<string, string | number | boolean | undefined>;
export type StayFiles = Partial<Record<string, FormFile>>;

/**
 * Gives undefined unless both days are strings, so half a range never counts as taken nights. The
 * form of the dates isn't checked here.
 */
const readRange = (value: unknown): StayRange | undefined => {
  const { checkIn, checkOut } = readRecord(value);
  return typeof checkIn === 'string' && typeof checkOut === 'string' ? { checkIn, checkOut } : undefined;
};

/**
 * A property that can't be read gives up the whole page, even if its taken nights came along.
 */
function readPropertyPage(answer: unknown) {
  const { property, taken } = readRecord(answer);
  const own = readStayProperty(property);
  return own && { property: own, taken: readList(taken, readRange) };
}

/**
 * An id of "42" goes out as the number 42. All other fields pass through unchanged, so a caller
 * has to take out beforehand what the service shouldn't get.
 */
const bodyOf = ({ propertyId, ...body }: StayRequest) => ({ propertyId: Number(propertyId), ...body });

/** What has no value is left out; an empty text is sent. */
function createForm(fields: StayFields, files: StayFiles, photos: FormFile[] = []) {
  // Only undefined drops out: `{ a: 0, b: false, c: undefined }` is sent as "0" and "false",
  // without `c`.
  const texts = Object.entries(fields).flatMap(([name, value]) =>
    value === undefined ? [] : [[name, String(value)] as const],
  );
  // A key may be present with undefined as its file. These are removed, which the type can't show,
  // hence the cast.
  const chosen = omitBy(files, (file) => file === undefined) as Record<string, FormFile>;
  // Later spreads win: a file replaces a text of the same name, and `photos` replaces both.
  return transfer.createForm({ ...Object.fromEntries(texts), ...chosen, photos });
}

/**
 * A booking that is found but not cancelled gives undefined, just like one that isn't listed, so
 * neither passes for a cancellation.
 */
const cancelledIn = (bookings: readonly StayBooking[], wanted: string) =>
  bookings.find(({ id, status }) => id === wanted && status === 'CANCELLED');

/** What guests and hosts ask of the lodging service. */
export const StaysApi = {
  search: (city?: string, signal?: AbortSignal) =>
    api.get('properties', {
      params: { city },
      signal,
      read: (answer) => readListed(answer, readStayProperty),
    }),
  property: (id: Id, signal?: AbortSignal) =>
    api.get(apiPath`properties/${id}`, { signal, read: readPropertyPage }),
  quote: (wanted: StayRequest, signal?: AbortSignal) =>
    api.post('quote', bodyOf(wanted), { signal, read: readStayQuote }),
  // `readAll` can be replaced because `stayBookings` brings its own way to read the list; screens
  // leave it at `readList`.
  myBookings: (signal?: AbortSignal, readAll = readList) =>
    api.get('bookings', {
      signal,
      read: (answer) => readListed(answer, readStayBooking, undefined, readAll),
    }),
  cancel: (id: string) =>
    answerOr(
      api.post(apiPath`bookings/${id}/cancel`, {}),
      async () => cancelledIn(await StaysApi.myBookings(), id),
      { afterRefusal: true },
    ),

  hostBookings: (signal?: AbortSignal) =>
    api.get('host-bookings', { signal, read: (answer) => readListed(answer, readStayBooking) }),
  hostCancel: (id: string, reason: string) =>
    answerOr(
      api.post(apiPath`host-bookings/${id}/cancel`, { reason }),
      async () => cancelledIn(await StaysApi.hostBookings(), id),
      { afterRefusal: true },
    ),
  application: (signal?: AbortSignal) => api.get('host/application', { signal, read: readHostApplication }),
  /** What the host has applied with by now, to send it with a change. Null where there is nothing any more. */
  newestHost: (known: StayHost) =>
    api.get('host/application', {
      // Only a literal null means that there is no host. A missing `host` goes on to the reader
      // like any other value.
      read(answer) {
        const { host } = readRecord(answer);
        return host === null ? null : readNewest(known, readStayHost)(host);
      },
    }),
  /** What the host's property is by now, to save it with a change. */
  async hostProperty(known: StayProperty) {
    // The usual property reader is swapped for one bound to `known`, so the first entry of the
    // list is the one wanted. No host or an empty list ends in the error below.
    const read = (answer: unknown) => readHostApplication(answer, onlyNewest(known, readStayProperty));
    const [newest] = (await api.get('host/application', { read })).host?.properties ?? [];
    if (!newest) throw new Error('The answer lacks the property');
    return newest;
  },
  /** `files` by their kind of document. */
  async apply(fields: StayFields, files: StayFiles) {
    // Built once, outside the repeated part, so each try sends the same form.
    const form = await createForm(fields, files);
    return answerOrRepeat(['host application'], (signal) =>
      api.post('host/apply', form, { timeoutMs: FORM_TIMEOUT_MS, signal }),
    );
  },
  /** Without an id it makes a new one. */
  async saveProperty(id: string | undefined, fields: StayFields, files: StayFiles, photos: FormFile[]) {
    const form = await createForm(fields, files, photos);
    const options = { timeoutMs: FORM_TIMEOUT_MS };
    return id === undefined
      ? api.post('host/properties', form, options)
      : api.put(apiPath`host/properties/${id}`, form, options);
  },
};

interface NewBooking extends StayRequest {
  /** A booking tells its property by the name alone. */
  propertyName: string;
}

/** Books nights. Booked again after a lost answer, they would be refused as taken. */
export const stayBookings = createMaker({
  kind: 'stay',
  list: (_: NewBooking, readAll) => StaysApi.myBookings(undefined, readAll),
  // The name serves `isIt` alone and is taken out here, since `bodyOf` would send it along.
  create: ({ propertyName: _, ...wanted }: NewBooking) => api.post('bookings', bodyOf(wanted)),
  // A cancelled booking of the same nights must not pass for the new one, hence the status. The
  // number of guests isn't compared.
  isIt: (made, { propertyName, checkIn, checkOut }) =>
    made.status === 'CONFIRMED' && mayHold(made, { propertyName, checkIn, checkOut }),
});

interface NewProperty {
  fields: StayFields;
  files: StayFiles;
  photos: FormFile[];
}

export const stayProperties = createMaker({
  kind: 'stay-property',
  // A member who isn't a host yet has an empty list, not a failure.
  list: async () => (await StaysApi.application()).host?.properties ?? [],
  create: ({ fields, files, photos }: NewProperty) => StaysApi.saveProperty(undefined, fields, files, photos),
  edit: ({ id }, { fields, files, photos }) => StaysApi.saveProperty(id, fields, files, photos),
  // Recognised by three texts only; a difference in price, photos or other fields doesn't count.
  isIt: (made, { fields: { name, address, description } }) => mayHold(made, { name, address, description }),
});

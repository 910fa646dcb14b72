import { noop } from 'es-toolkit';

import { CodedError } from '@/core/http/CodedError';
import { isOvertaken } from '@/core/http/readFailure';
import { mayHold } from '@/core/sending/mayHold';
import { sendOnce } from '@/core/sending/sendOnce';
import { apiPath } from '@/lib/apiPath';
import { isRecord, readNumber, readRecord } from '@/lib/read';
import { readNewest } from '@/lib/readNewest';
import type { FormFile } from '@/platform/transfer';
import { transfer } from '@/platform/transfer';
import { readListed } from '@/services/kit/createServiceApi';
import type { Point } from '@/services/kit/preciseLocation';
import { createCorvXApi } from '@/services/rides/corvXService';
import { RIDE_LISTS } from '@/services/rides/Market';
import { type CorvXDriverRide, readDriverRide } from '@/services/rides/Ride';

import { type CorvXApplication, readApplication } from './application/CorvXApplication';
import { readDriverTypes } from './application/DriverTypeInfo';
import { createStepReader } from './createStepReader';

/** Another phone has sent another application meanwhile. Until that is reviewed, the service takes none. */
export const UNDER_REVIEW = 'UNDER_REVIEW';

const FORM_TIMEOUT_MS = 120_000;

const api = createCorvXApi('driver/');

/** Why a driver cancels. Nobody else sends these. */
export const CANCEL_REASONS = ['NO_SHOW', 'VEHICLE', 'SAFETY', 'OTHER'] as const;

export type CancelReason = (typeof CANCEL_REASONS)[number];

export interface DriverRideHistory {
  rides: CorvXDriverRide[];
  /** Missing when the server sends no total. */
  earningsEur?: number;
}

const applicationIn = (answer: unknown) =>
  isRecord(answer) && 'application' in answer ? answer.application : answer;

/** Null where the member never applied. */
const readOwnApplication = (answer: unknown) => readApplication(applicationIn(answer)) ?? null;

const readActive = (answer: unknown) =>
  readDriverRide(isRecord(answer) && 'ride' in answer ? answer.ride : answer) ?? null;

/** The offer stands under "offer", even when that is null, or else is the answer with its ride inside. */
function readOffer(answer: unknown) {
  const raw = readRecord(answer);
  if ('offer' in raw) return readDriverRide(raw.offer) ?? null;
  return readDriverRide('ride' in raw && !raw.rideId ? raw.ride : raw) ?? null;
}

const readStepOf = createStepReader(readDriverRide);

const readStep = (answer: unknown) =>
  readStepOf(isRecord(answer) && isRecord(answer.ride) && !answer.id ? answer.ride : answer);

function readHistory(answer: unknown): DriverRideHistory {
  const { rides, items, earningsEur, totalEarningsEur } = readRecord(answer);
  return {
    rides: readListed(rides ?? items ?? answer, readDriverRide, RIDE_LISTS),
    earningsEur: readNumber(earningsEur) ?? readNumber(totalEarningsEur),
  };
}

const step = (id: string, name: string, body: object = {}) =>
  api.post(apiPath`rides/${id}/${name}`, body, { read: readStep });

/** What a driver asks of the ride service. */
export const DriverRidesApi = {
  application: (signal?: AbortSignal) => api.get('corvx/application', { signal, read: readOwnApplication }),
  /** What the application is by now, to send it with a change. Null where there is none any more. */
  newestApplication: (known: CorvXApplication) =>
    api.get('corvx/application', {
      read(answer) {
        const application = applicationIn(answer);
        return application === null ? null : readNewest(known, readApplication)(application);
      },
    }),
  types: (country = '', region?: string, signal?: AbortSignal) =>
    api.get('corvx/types', {
      params: { country: country.toUpperCase(), region },
      signal,
      read: readDriverTypes,
    }),
  /** `files` by their kind of document. `before` is what the member had applied with until now. */
  async apply(
    fields: Record<string, string>,
    files: Record<string, FormFile>,
    before?: CorvXApplication | null,
  ) {
    const form = await transfer.createForm({ ...fields, ...files });
    const send = () =>
      api.post('corvx/apply', form, { timeoutMs: FORM_TIMEOUT_MS, read: readOwnApplication });
    // What waited before may be another phone's.
    const isIt = (now: CorvXApplication) => before?.status !== 'PENDING' || mayHold(now, fields);
    const findWaiting = async () => {
      const now = await DriverRidesApi.application();
      return now?.status === 'PENDING' ? now : undefined;
    };
    try {
      return await sendOnce(['ride application'], [fields, files], send, async () => {
        const now = await findWaiting();
        return now && isIt(now) ? now : undefined;
      });
    } catch (error) {
      // Until the last one has been reviewed, the service takes none.
      const isUnderReview = isOvertaken(error) && (await findWaiting().catch(noop));
      throw isUnderReview ? new CodedError(UNDER_REVIEW) : error;
    }
  },

  offer: (signal?: AbortSignal) => api.get('rides/offer', { signal, read: readOffer }),
  active: (signal?: AbortSignal) => api.get('rides/active', { signal, read: readActive }),
  history: (signal?: AbortSignal) => api.get('rides/history', { signal, read: readHistory }),
  accept: (id: string) => step(id, 'accept'),
  decline: (id: string) => api.post(apiPath`rides/${id}/decline`, {}),
  arriving: (id: string) => step(id, 'arriving'),
  arrived: (id: string) => step(id, 'arrived'),
  /** A wrong code is refused with a 400. */
  start: (id: string, pin: string) => step(id, 'start', { pin: pin.trim() }),
  complete: (id: string, meterEur?: number) =>
    step(id, 'complete', meterEur === undefined ? {} : { meterEur }),
  cancel: (id: string, reason: CancelReason) => api.post(apiPath`rides/${id}/cancel`, { reason }),
  sos: (id: string, position?: Point) => api.post(apiPath`rides/${id}/sos`, { ...position }),
  location: ({ lat, lng }: Point) => api.post('location', { lat, lng }),
};

/*
 * Wraps the courier's requests for delivery jobs and turns the answers into `DeliveryJob` records.
 * The readers accept several shapes of answer, wrapped or bare. A job goes from offer through
 * accept, arrived and picked up to delivered, and these four steps share `readStep`.
 */
import { apiPath } from '@/lib/apiPath';
import { isRecord, readNumber, readRecord } from '@/lib/read';
import { createCorvEatApi } from '@/services/food/corvEatService';
import { readListed } from '@/services/kit/createServiceApi';
import type { Point } from '@/services/kit/preciseLocation';

import { createStepReader } from './createStepReader';
import { type DriverJobHistory, readDeliveryJob } from './DeliveryJob';

const api = createCorvEatApi('driver/');

/** The job under the first name that the answer has, even when it is null there; else the answer itself. */
const readJobAt = (names: readonly string[]) => (answer: unknown) => {
  // Looks for presence, not for a value: `{ job: null }` therefore means no job and yields null.
  const name = names.find((member) => isRecord(answer) && member in answer);
  return readDeliveryJob(name ? readRecord(answer)[name] : answer) ?? null;
};

const readStep = createStepReader(readDeliveryJob);

function readHistory(answer: unknown): DriverJobHistory {
  // The default covers an answer that is the bare list. It applies to undefined only, not to a
  // null `jobs`.
  const { jobs = answer, earningsEur, totalEarningsEur } = readRecord(answer);
  // With `??` a total of 0 in `earningsEur` is kept and does not fall through to the other name.
  return {
    jobs: readListed(jobs, readDeliveryJob),
    earningsEur: readNumber(earningsEur) ?? readNumber(totalEarningsEur),
  };
}

/** A courier's deliveries, of food and of marketplace parcels alike. */
export const DriverJobsApi = {
  offer: (signal?: AbortSignal) => api.get('jobs/offer', { signal, read: readJobAt(['job', 'offer']) }),
  active: (signal?: AbortSignal) => api.get('jobs/active', { signal, read: readJobAt(['job']) }),
  history: (signal?: AbortSignal) => api.get('jobs/history', { signal, read: readHistory }),
  accept: (id: string) => api.post(apiPath`jobs/${id}/accept`, {}, { read: readStep }),
  // Takes no reader, since a declined job is not worked on.
  decline: (id: string) => api.post(apiPath`jobs/${id}/decline`, {}),
  arrived: (id: string) => api.post(apiPath`jobs/${id}/arrived`, {}, { read: readStep }),
  pickedUp: (id: string) => api.post(apiPath`jobs/${id}/picked-up`, {}, { read: readStep }),
  /** A wrong code is refused with a 400. */
  delivered: (id: string, code: string) =>
    api.post(apiPath`jobs/${id}/delivered`, { code: code.trim() }, { read: readStep }),
  location: ({ lat, lng }: Point) => api.post('location', { lat, lng }),
};

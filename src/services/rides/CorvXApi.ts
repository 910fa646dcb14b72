import { answerOr } from '@/core/sending/answerOr';
import { createMaker } from '@/core/sending/createMaker';
import { mayHold } from '@/core/sending/mayHold';
import { sendOnce } from '@/core/sending/sendOnce';
import { apiPath } from '@/lib/apiPath';
import { MINUTE_MS } from '@/lib/durations';
import { readList, readRecord, readText } from '@/lib/read';
import type { Id } from '@/lib/sameId';
import { textHash } from '@/lib/textHash';
import { readListed } from '@/services/kit/createServiceApi';
import type { Point } from '@/services/kit/preciseLocation';

import { createCorvXApi } from './corvXService';
import { readMarket, readQuoteFor, RIDE_LISTS } from './Market';
import { type CorvXRide, readRide, readRideView, type RidePlace } from './Ride';
import { isRideFinal } from './rideSteps';
import type { RideType } from './rideTypes';

const api = createCorvXApi('corvx/');

export interface RideQuoteBody {
  type: RideType;
  pickup: Required<RidePlace>;
  dropoff: Required<RidePlace>;
  /** Left out for a ride now. */
  scheduledAt?: string;
}

export interface RideRequestBody {
  quoteId: string;
  /** Left out for a test ride, which takes no payment. */
  payWith?: string;
  requestId: string;
}

/** What a passenger asks of the ride service. */
export const CorvXApi = {
  market: ({ lat, lng }: Point, signal?: AbortSignal) =>
    api.get('market', { params: { lat: lat.toFixed(5), lng: lng.toFixed(5) }, signal, read: readMarket }),
  quote: (body: RideQuoteBody) => api.post('quote', body, { read: readQuoteFor(body.type) }),
  /** A repeat of the request id asks for no second ride. */
  request: (body: RideRequestBody) =>
    api.post('rides', body, { read: (answer) => readRide(readRecord(answer).ride ?? answer) }),
  myRides: (signal?: AbortSignal, readAll = readList) =>
    api.get('rides', { signal, read: (answer) => readListed(answer, readRide, RIDE_LISTS, readAll) }),
  ride: (id: Id, signal?: AbortSignal) => api.get(apiPath`rides/${id}`, { signal, read: readRideView }),
  cancel: (id: Id) =>
    answerOr(
      api.post(apiPath`rides/${id}/cancel`, {}),
      async () => (await CorvXApi.ride(id)).ride.status === 'CANCELLED' || undefined,
      { afterRefusal: true },
    ),
  /** A ride tells its stars, and not the comment. */
  rate: (id: Id, stars: number, comment: string) =>
    sendOnce(
      ['ride rating', id],
      [stars, comment],
      () => api.post(apiPath`rides/${id}/rate`, { stars, ...(comment && { comment }) }),
      async () => (await CorvXApi.ride(id)).ride.myRating === stars || undefined,
    ),
  /** Answers a link by which others can follow the ride. */
  share: (id: Id) =>
    api.post(apiPath`rides/${id}/share`, {}, { read: (answer) => readText(readRecord(answer).url) }),
  confirmMeter: (id: Id, accept: boolean) => api.post(apiPath`rides/${id}/confirm-meter`, { accept }),
  sos: (id: Id, position?: Point) => api.post(apiPath`rides/${id}/sos`, { ...position }),
};

interface RideOrder {
  ride: RideQuoteBody;
  quoteId: string;
  /** Left out for a test ride. */
  payWith?: string;
}

/** `isEarlier`: an earlier request has made it after all, as that said. */
type RequestedRide = CorvXRide & { isEarlier?: boolean };

/** To about 100 m. */
const traceOfPlace = ({ lat, lng }: RidePlace) =>
  lat === undefined || lng === undefined ? '' : textHash(`${lat.toFixed(3)} ${lng.toFixed(3)}`);

/** From where to where, and in which minute. */
const traceOf = ({
  pickup,
  dropoff,
  scheduledAt,
}: Pick<CorvXRide, 'pickup' | 'dropoff' | 'scheduledAt'>) => ({
  from: traceOfPlace(pickup),
  to: traceOfPlace(dropoff),
  at: scheduledAt ? Math.floor(Date.parse(scheduledAt) / MINUTE_MS) : 'now',
});

/** Orders rides. After a lost answer the service is asked first whether there is one, so that no second car comes. */
export const rideRequests = createMaker({
  kind: 'ride',
  list: (_: RideOrder, readAll): Promise<RequestedRide[]> => CorvXApi.myRides(undefined, readAll),
  create: ({ quoteId, payWith }: RideOrder, requestId): Promise<RequestedRide> =>
    CorvXApi.request({ quoteId, requestId, ...(payWith && { payWith }) }),
  knowsIds: true,
  traceOf: ({ ride }) => traceOf(ride),
  isIt: (ride, _, sent) => mayHold(traceOf(ride), sent),
  madeAt: ({ createdAt }) => createdAt,
  hasEnded: ({ status }) => isRideFinal(status),
  // Another price for the same ride makes no other ride.
  textOf: ({ ride, payWith }) => [ride, payWith],
  // None can be changed. Its passenger gets to see it.
  asEarlier: (ride) => ({ ...ride, isEarlier: true }),
});

/** Once the member has come across a ride, the same request again is for another one. */
export const noteRideSeen = (...ids: Id[]) => void rideRequests.noteSeen(ids);

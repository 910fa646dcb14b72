/*
 * Reads, saves, removes and searches offered services over HTTP. Answers are unwrapped and read
 * into records before they leave here. Each of the writes has a second way to learn its outcome:
 * when the answer is lost, the member's own list is read again and compared with what was sent.
 */
import { isEqual } from 'es-toolkit';

import { mainApi } from '@/core/http/apiClient';
import { untilGone } from '@/core/http/isGone';
import { requireList, requireRecord } from '@/core/http/requireRecord';
import { answerOr, answerOrGone } from '@/core/sending/answerOr';
import { createMaker } from '@/core/sending/createMaker';
import { mayHold } from '@/core/sending/mayHold';
import { apiPath } from '@/lib/apiPath';
import { queryText } from '@/lib/queryText';
import { readList, readRecord, unwrapData } from '@/lib/read';
import { onlyNewest } from '@/lib/readNewest';

import {
  type AreaType,
  type OfferedService,
  type PriceUnit,
  type ProfileServices,
  readProfileServices,
  readService,
} from './OfferedService';
import { fromService, toServiceBody } from './ServiceForm';

/** A service as it is saved. What is not given is null. */
export interface ServiceBody {
  category: string;
  customLabel: string | null;
  description: string | null;
  areaType: AreaType;
  city: string | null;
  radiusKm: number | null;
  contactChat: boolean;
  phone: string | null;
  email: string | null;
  priceFrom: number | null;
  priceUnit: PriceUnit | null;
  storeId: string | null;
  visibility: 'public' | 'followers';
}

const servicesOf = (answer: unknown) => readProfileServices(requireRecord(unwrapData(answer)));

export async function getMyServices(signal?: AbortSignal): Promise<ProfileServices> {
  return servicesOf(await mainApi.get('profile-services/me', { signal }));
}

export async function getUserServices(userId: string, signal?: AbortSignal): Promise<ProfileServices> {
  return servicesOf(await mainApi.get(apiPath`profile-services/user/${userId}`, { signal }));
}

/** For whoever concludes something from a service that is not among them. */
const listOwn = async (read = readService) =>
  requireList(readRecord(unwrapData(await mainApi.get('profile-services/me'))).services, read);

/** What a service is by now, to save it with a change. One that has gone meanwhile is refused then. */
export async function newestService(known: OfferedService): Promise<OfferedService> {
  // The reader passed in narrows the list to the known service, so the first entry is the one
  // looked for. If there is none, the known state is returned.
  const own = await listOwn(onlyNewest(known, readService));
  return own[0] ?? known;
}

export const updateService = (id: string, service: ServiceBody) =>
  answerOr(mainApi.put(apiPath`profile-services/${id}`, service), async () => {
    const kept = (await listOwn()).find((own) => own.id === id);
    // The kept record goes through the form and back, so that two bodies of the same shape are
    // compared; the record itself carries more, such as its id. Any difference gives undefined,
    // and the update does not count as done.
    return kept && isEqual(toServiceBody(fromService(kept)), service) ? kept : undefined;
  });

export const offeredServices = createMaker({
  kind: 'offered-service',
  list: async () => (await getMyServices()).services,
  create: (service: ServiceBody) => mainApi.post('profile-services/', service),
  edit: ({ id }, service) => updateService(id, service),
  // These four fields decide whether a listed service is the one just sent. A differing price or
  // phone does not tell two services apart here.
  isIt: (made, { category, customLabel, description, city }) =>
    mayHold(made, { category, customLabel, description, city }),
});

/**
 * A service that is gone already counts as removed, and after a lost answer its absence from the
 * list does.
 */
export const deleteService = (id: string) =>
  answerOrGone(untilGone(mainApi.delete(apiPath`profile-services/${id}`)), id, listOwn);

export interface ServiceFilters {
  category?: string;
  city?: string;
  online?: boolean;
  q?: string;
}

export async function searchServices(
  { category, city, online, q }: ServiceFilters,
  signal?: AbortSignal,
): Promise<OfferedService[]> {
  // Online is sent as 1 or left out, so false adds no condition. Category legal with online true
  // asks for category=legal and online=1.
  const query = queryText({ category, city: city?.trim(), online: online ? 1 : undefined, q });
  // The server's route ends in the question mark, also without a filter.
  return readList(
    unwrapData(await mainApi.get(`profile-services/search${query || '?'}`, { signal })),
    readService,
  );
}

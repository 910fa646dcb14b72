import { mainApi } from '@/core/http/apiClient';
import { isRefusal } from '@/core/http/readFailure';
import { requireList, requireRecord } from '@/core/http/requireRecord';
import { answerOr } from '@/core/sending/answerOr';
import type { Visibility } from '@/family/extras/Visibility';
import { apiPath } from '@/lib/apiPath';
import { createAccountStore } from '@/lib/createAccountStore';
import { readId, readRecord, unwrapData } from '@/lib/read';

import { type ProfileRelations, readProfileRelations, type RelationRequest } from './ProfileRelations';

const relationsOf = (answer: unknown) => readProfileRelations(requireRecord(unwrapData(answer)));

export async function getMyRelations(signal?: AbortSignal): Promise<ProfileRelations> {
  return relationsOf(await mainApi.get('relations/me', { signal }));
}

/** As far as the signed-in member may see them. */
export async function getUserRelations(userId: string, signal?: AbortSignal): Promise<ProfileRelations> {
  return relationsOf(await mainApi.get(apiPath`relations/user/${userId}`, { signal }));
}

/** What got no answer, of all that the service refuses a second time. */
const doubtful = createAccountStore(() => new Set<string>());

/** For whoever concludes something from what is not there. */
export async function requireRelations(): Promise<ProfileRelations> {
  const own = requireRecord(unwrapData(await mainApi.get('relations/me')));
  for (const name of ['family', 'incoming', 'outgoing']) requireList(own[name], readRecord);
  return readProfileRelations(own);
}

/** After a lost answer, and for a refusal that follows one, the stored relations tell whether it was done. */
export async function sendOnce<Answer>(
  what: readonly unknown[],
  send: () => Promise<Answer>,
  isDone: (own: ProfileRelations) => boolean,
): Promise<Answer | undefined> {
  const key = JSON.stringify(what);
  const doubts = doubtful.get();
  const finish = () => void doubts.delete(key);
  try {
    const answer = await send();
    finish();
    return answer;
  } catch (error) {
    if (!isRefusal(error)) doubts.add(key);
    const own = doubts.has(key) ? await requireRelations().catch(() => undefined) : undefined;
    if (!own || !isDone(own)) throw error;
    finish();
    return undefined;
  }
}

export interface StatusChange {
  status: string;
  partnerUserId: string | null;
  since: string | null;
  visibility: Visibility;
}

/** Answers the id of the request that a newly named partner has to accept first, if there is one. */
export async function setRelationshipStatus(change: StatusChange): Promise<string | undefined> {
  return readId(readRecord(unwrapData(await mainApi.put('relations/status', change))).pendingRequestId);
}

export const removePartner = () =>
  sendOnce(
    ['no partner'],
    () => mainApi.delete('relations/partner'),
    ({ status }) => !status?.partner,
  );

/** `relation` is what the other member is to the signed-in one. */
export const proposeFamily = (userId: string, relation: string, visibility: Visibility) =>
  mainApi.post('relations/family', { userId, relation, visibility });

export const removeFamily = (userId: string) =>
  sendOnce(
    ['no relative', userId],
    () => mainApi.delete(apiPath`relations/family/${userId}`),
    ({ family }) => family.every(({ user }) => user.id !== userId),
  );

export const setRelationVisibility = (visibility: Visibility, userId: string) =>
  sendOnce(
    ['visibility', userId, visibility],
    () => mainApi.put('relations/visibility', { visibility, userId }),
    ({ family }) => family.some(({ user, ...link }) => user.id === userId && link.visibility === visibility),
  );

export const acceptRelation = (requestId: string, visibility: Visibility) =>
  mainApi.post(apiPath`relations/requests/${requestId}/accept`, { visibility });

export const declineRelation = (requestId: string) =>
  mainApi.post(apiPath`relations/requests/${requestId}/decline`, {});

/** Another phone may have withdrawn it first. So it looks after a refusal, too, which may also mean that they have agreed. */
export const cancelRelationRequest = ({ id, kind, relation, to }: RelationRequest) =>
  answerOr(
    mainApi.delete(apiPath`relations/requests/${id}`),
    async () => {
      const { outgoing, family, status } = await requireRelations();
      const hasAgreed =
        kind === 'partner'
          ? status?.partner?.id === to?.id && status?.status === relation
          : family.some(({ user }) => user.id === to?.id);
      return hasAgreed || outgoing.some((request) => request.id === id) ? undefined : true;
    },
    { afterRefusal: true },
  );

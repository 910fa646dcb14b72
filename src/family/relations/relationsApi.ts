import { mainApi } from '@/core/http/apiClient';
import { requireList, requireRecord } from '@/core/http/requireRecord';
import { answerOr } from '@/core/sending/answerOr';
import { sendOnce } from '@/core/sending/sendOnce';
import type { Visibility } from '@/family/extras/Visibility';
import { apiPath } from '@/lib/apiPath';
import { readId, readRecord, unwrapData } from '@/lib/read';
import type { What } from '@/lib/underWay';

import { type ProfileRelations, readProfileRelations, type RelationRequest } from './ProfileRelations';

const relationsOf = (answer: unknown) => readProfileRelations(requireRecord(unwrapData(answer)));

export async function getMyRelations(signal?: AbortSignal): Promise<ProfileRelations> {
  return relationsOf(await mainApi.get('relations/me', { signal }));
}

/** As far as the signed-in member may see them. */
export async function getUserRelations(userId: string, signal?: AbortSignal): Promise<ProfileRelations> {
  return relationsOf(await mainApi.get(apiPath`relations/user/${userId}`, { signal }));
}

/** For whoever concludes something from what is not there. */
export async function requireRelations(): Promise<ProfileRelations> {
  const own = requireRecord(unwrapData(await mainApi.get('relations/me')));
  for (const name of ['family', 'incoming', 'outgoing']) requireList(own[name], readRecord);
  return readProfileRelations(own);
}

/** The stored relations tell whether a change is done whose answer was lost. `body` is what they do not tell of it. */
export const changeRelations = <Answer>(
  what: What,
  change: () => Promise<Answer>,
  isDone: (own: ProfileRelations) => boolean,
  body?: unknown,
) => sendOnce(what, body, change, async () => isDone(await requireRelations()) || undefined);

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
  changeRelations(
    ['no partner'],
    () => mainApi.delete('relations/partner'),
    ({ status }) => !status?.partner,
  );

/** `relation` is what the other member is to the signed-in one. */
export const proposeFamily = (userId: string, relation: string, visibility: Visibility) =>
  mainApi.post('relations/family', { userId, relation, visibility });

export const removeFamily = (userId: string) =>
  changeRelations(
    ['no relative', userId],
    () => mainApi.delete(apiPath`relations/family/${userId}`),
    ({ family }) => family.every(({ user }) => user.id !== userId),
  );

export const setRelationVisibility = (visibility: Visibility, userId: string) =>
  changeRelations(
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

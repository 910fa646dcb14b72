import { type PersonRef, readPerson } from '@/family/extras/PersonRef';
import { readVisibility, type Visibility } from '@/family/extras/Visibility';
import { readId, readIfRecord, readList, readText, type UnknownRecord } from '@/lib/read';

export interface RelationStatus {
  status: string;
  partner?: PersonRef;
  /** As the member typed it. */
  since?: string;
  visibility: Visibility;
}

export interface FamilyLink {
  user: PersonRef;
  /** What `user` is to the member whose profile it is. */
  relation: string;
  visibility: Visibility;
}

/** A link that waits for the other side's consent. */
export interface RelationRequest {
  id: string;
  kind: 'partner' | 'family';
  /** The relationship proposed, or what the receiver is to be called. */
  relation: string;
  from?: PersonRef;
  to?: PersonRef;
  since?: string;
  /** Who is to see the link, once the member has chosen it. */
  visibility?: Visibility;
}

export interface ProfileRelations {
  status?: RelationStatus;
  family: FamilyLink[];
  incoming: RelationRequest[];
  outgoing: RelationRequest[];
}

const readStatus = (value: unknown) =>
  readIfRecord(value, ({ partner, since, visibility, ...sent }): RelationStatus | undefined => {
    const status = readText(sent.status);
    return status
      ? {
          status,
          partner: readPerson(partner),
          since: readText(since),
          visibility: readVisibility(visibility),
        }
      : undefined;
  });

const readLink = (value: unknown) =>
  readIfRecord(value, ({ relation, visibility, ...sent }): FamilyLink | undefined => {
    const user = readPerson(sent.user);
    return user && { user, relation: readText(relation) ?? '', visibility: readVisibility(visibility) };
  });

const readRequest = (value: unknown) =>
  readIfRecord(value, ({ kind, relation, from, to, since, ...sent }): RelationRequest | undefined => {
    const id = readId(sent.id);
    return id
      ? {
          id,
          kind: kind === 'partner' ? 'partner' : 'family',
          relation: readText(relation) ?? '',
          from: readPerson(from),
          to: readPerson(to),
          since: readText(since),
        }
      : undefined;
  });

export const readProfileRelations = ({
  status,
  family,
  incoming,
  outgoing,
}: UnknownRecord): ProfileRelations => ({
  status: readStatus(status),
  family: readList(family, readLink),
  incoming: readList(incoming, readRequest),
  outgoing: readList(outgoing, readRequest),
});

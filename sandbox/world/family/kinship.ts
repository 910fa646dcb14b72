/*
 * Records who is whose partner or relative and carries a proposal from sending to acceptance.
 * Partners live in a map with one status per member, relatives in a list with a row for both
 * sides, so a change to a link has to touch both ends. A proposal waits in its own list until
 * agree takes it out and writes the link, with each side keeping its own visibility. The maps and
 * lists are changed in place, as the functions here share them.
 */
import type { Visibility } from '@/family/extras/Visibility';

import { createIds, createState } from '../../kit/state.ts';
import { ago } from '../../kit/time.ts';
import { idOf } from '../members.ts';
import type { Username } from '../people.ts';

export interface Status {
  status: string;
  /**
   * Unset for a status that names nobody, like that of Jonas, and after partWays.
   */
  partnerId?: number;
  since?: string | null;
  visibility: Visibility;
}

/** What `relativeId` is to `memberId`. Each link has a row for both sides. */
export interface Kin {
  memberId: number;
  relativeId: number;
  relation: string;
  visibility: Visibility;
}

export interface Proposal {
  id: number;
  kind: 'partner' | 'family';
  /**
   * For the kind 'family', what the receiver is to the sender; for 'partner', the status that both
   * are to have.
   */
  relation: string;
  fromId: number;
  toId: number;
  since?: string | null;
  /** How the sender's profile is to show it. */
  visibility: Visibility;
  createdAt: string;
}

/**
 * Only roles that differ by side belong here. A role may stand in one pair only, since a second
 * would overwrite its inverse in the map below.
 */
const PAIRS = [
  ['parent', 'child'],
  ['grandparent', 'grandchild'],
  ['great_grandparent', 'great_grandchild'],
  ['uncle_aunt', 'nephew_niece'],
  ['parent_in_law', 'child_in_law'],
  ['step_parent', 'step_child'],
  ['godparent', 'godchild'],
] as const;

const INVERSE = new Map<string, string>(
  PAIRS.flatMap(
    ([one, other]) =>
      [
        [one, other],
        [other, one],
      ] as const,
  ),
);

/** What the member is to a relative who is this to them. The other roles go both ways. */
export const inverseOf = (relation: string) => INVERSE.get(relation) ?? relation;

type Couple = [Username, Username, status: string, since: string, Visibility?];
type Family = [member: Username, relative: Username, relation: string, Visibility?];

const COUPLES: Couple[] = [
  ['maya', 'omar', 'married', '2019-09-14'],
  ['amara', 'marco', 'engaged', '2025-06-21'],
  ['elena', 'diego', 'cohabiting', '2022-03-01', 'followers'],
];

/**
 * The relation says what the second is to the first: Priya is Maya's godparent, so the row on
 * Priya's side reads 'godchild'.
 */
const RELATIVES: Family[] = [
  ['ava', 'liam', 'cousin'],
  ['sofia', 'marco', 'sibling'],
  ['chloe', 'amara', 'sibling_in_law'],
  ['kenji', 'hana', 'half_sibling', 'followers'],
  ['maya', 'priya', 'godparent'],
];

export const statuses = createState(
  () =>
    new Map<number, Status>([
      [idOf('jonas'), { status: 'complicated', visibility: 'public' }],
      ...COUPLES.flatMap(([one, other, status, since, visibility = 'public']) =>
        [
          [idOf(one), idOf(other)],
          [idOf(other), idOf(one)],
        ].map(([id = 0, partnerId]): [number, Status] => [id, { status, since, visibility, partnerId }]),
      ),
    ]),
);

/**
 * Without a second visibility, the other side's row takes the same one as the first.
 */
const bothSides = (kin: Kin, othersVisibility = kin.visibility): Kin[] => [
  kin,
  {
    memberId: kin.relativeId,
    relativeId: kin.memberId,
    relation: inverseOf(kin.relation),
    visibility: othersVisibility,
  },
];

export const kin = createState(() =>
  RELATIVES.flatMap(([member, relative, relation, visibility = 'public']) =>
    bothSides({ memberId: idOf(member), relativeId: idOf(relative), relation, visibility }),
  ),
);

/**
 * Starts at 2 because the seeded proposal has id 1.
 */
const nextProposalId = createIds(2);

export const proposals = createState((): Proposal[] => [
  {
    id: 1,
    kind: 'family',
    relation: 'godparent',
    fromId: idOf('jonas'),
    toId: idOf('ava'),
    visibility: 'followers',
    createdAt: ago({ hours: 20 }),
  },
]);

export function propose(details: Omit<Proposal, 'id' | 'createdAt'>): Proposal {
  const proposal = { id: nextProposalId(), createdAt: ago({}), ...details };
  proposals().push(proposal);
  return proposal;
}

/**
 * Finds the proposal by identity, so it needs the very object from proposals(), not a copy.
 */
export const withdraw = (gone: Proposal) => void proposals().splice(proposals().indexOf(gone), 1);

/** Neither side names the other any more. */
export function partWays(memberId: number): void {
  const own = statuses().get(memberId);
  // Read before the next line clears partnerId, which is the only way to the partner here. Both
  // keep their status word; a member without a status or partner changes nothing.
  const partner = own?.partnerId && statuses().get(own.partnerId);
  if (own) own.partnerId = undefined;
  if (partner) partner.partnerId = undefined;
}

/** The link now shows on both profiles, each time as its owner wishes. */
export function agree(proposal: Proposal, visibility: Visibility): void {
  const { kind, relation, fromId, toId, since } = proposal;
  withdraw(proposal);
  if (kind === 'family') {
    // Were Ava to accept the seeded proposal from Jonas, his row would call her 'godparent' and
    // hers would call him 'godchild'.
    const own = { memberId: fromId, relativeId: toId, relation, visibility: proposal.visibility };
    kin().push(...bothSides(own, visibility));
    return;
  }
  // Frees both from earlier partners first. If Maya took a new partner without this, Omar's status
  // would go on naming her.
  partWays(fromId);
  partWays(toId);
  statuses().set(fromId, { status: relation, since, partnerId: toId, visibility: proposal.visibility });
  statuses().set(toId, { status: relation, since, partnerId: fromId, visibility });
}

export function forgetKin(memberId: number, relativeId: number): void {
  // Matches the rows of both directions, whatever the relation, since both ids must belong to the
  // two.
  const isBetween = (one: Kin) =>
    [one.memberId, one.relativeId].every((id) => id === memberId || id === relativeId);
  // The filter runs before splice empties the list, as arguments are evaluated first. The array
  // itself stays the same one.
  kin().splice(0, Infinity, ...kin().filter((one) => !isBetween(one)));
}

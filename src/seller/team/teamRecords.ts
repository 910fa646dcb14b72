/*
 * Reads untyped server answers about a store's team into typed records, and declares those
 * records. The readers build on one another: `readPerson` takes the shared fields, `readCandidate`
 * insists on a user id, and `readMember` and `readCustomer` add their own fields to that. A record
 * without its identifying part comes back as undefined, while lesser gaps are filled with a
 * default or left undefined.
 */
import { readBoolean, readId, readList, readNumbers, readOneOf, readRecord, readText } from '@/lib/read';
import { normalizeAcceptedTokens, type StoreToken } from '@/market/catalogue/storeTokens';

/** A store has one owner, who is none of its members. */
export type TeamRole = 'OWNER' | 'MANAGER' | 'SELLER';

/**
 * The same values as `TeamRole`, needed at run time because a type cannot be checked against an
 * answer. A role added to one has to be added to the other.
 */
const ROLES = ['OWNER', 'MANAGER', 'SELLER'] as const;

/** A store in which the user works for its owner. */
export interface TeamStore {
  storeId: string;
  name: string;
  avatar?: string;
  /** Any but "MANAGER" counts as Seller. */
  role: string;
  status: string;
  acceptedToken: StoreToken[];
  /** Only a false means that it waits for its review. */
  isverifyByAdmin?: boolean;
}

/** Somebody who could join a team. */
export interface TeamCandidate {
  userId: string;
  username?: string;
  name?: string;
  avatar?: string;
}

export interface TeamMember extends TeamCandidate {
  /** Missing for the owner, who can be neither changed nor removed. */
  id?: string;
  role: TeamRole;
}

export interface StoreTeamView {
  store: { name: string };
  /** The caller's own. */
  myRole?: TeamRole;
  myMemberId?: string;
  owner: TeamMember;
  members: TeamMember[];
}

/** What counts to one person; without a user it is tied to none. */
export interface TeamSellerTotal extends Partial<TeamCandidate> {
  revenue: number;
  orders: number;
}

export interface TeamCustomer extends TeamCandidate {
  spent: number;
  orders: number;
  lastOrderAt: string;
}

export interface TeamSalesReport {
  role?: TeamRole;
  totals: Record<'revenue' | 'orders' | 'customers', number>;
  /** Best first. */
  bySeller: TeamSellerTotal[];
  customers: TeamCustomer[];
}

export interface TeamCustomerOrder {
  id: string;
  createdAt: string;
  /** In pieces. */
  qty: number;
  isCancelled: boolean;
  trackingStatus?: string;
  orderStatus?: string;
  totalAmount: number;
}

function readPerson(value: unknown) {
  const raw = readRecord(value);
  return {
    userId: readId(raw.userId),
    username: readText(raw.username),
    name: readText(raw.name),
    avatar: readText(raw.avatar),
  };
}

/**
 * `readPerson` leaves `userId` optional. Taking it out and putting it back after the check is what
 * makes it a plain string in the result.
 */
export function readCandidate(value: unknown): TeamCandidate | undefined {
  const { userId, ...person } = readPerson(value);
  return userId ? { ...person, userId } : undefined;
}

/**
 * `id` names the membership and `userId` the person, so the two are not interchangeable. A role
 * outside `ROLES`, say "ADMIN", becomes "SELLER".
 */
export function readMember(value: unknown): TeamMember | undefined {
  const raw = readRecord(value);
  const person = readCandidate(raw);
  return person && { ...person, id: readId(raw.id), role: readOneOf(raw.role, ROLES) ?? 'SELLER' };
}

/**
 * The role stays free text here, unlike a member's. `isverifyByAdmin` gets no default, so that a
 * missing answer is not taken for false.
 */
export function readTeamStore(value: unknown): TeamStore | undefined {
  const raw = readRecord(value);
  const storeId = readId(raw.storeId);
  if (!storeId) return undefined;
  return {
    storeId,
    name: readText(raw.name) ?? '',
    avatar: readText(raw.avatar),
    role: readText(raw.role) ?? 'SELLER',
    status: readText(raw.status) ?? 'Active',
    acceptedToken: normalizeAcceptedTokens(raw.acceptedToken),
    isverifyByAdmin: readBoolean(raw.isverifyByAdmin),
  };
}

/**
 * Without a readable owner there is no view at all, even if members were sent. `readMember` may
 * have given the owner the fallback "SELLER", hence the fixed role below. An unknown `myRole`
 * stays undefined instead of falling back.
 */
export function readTeamView(answer: unknown): StoreTeamView | undefined {
  const { store, myRole, myMemberId, owner, members } = readRecord(answer);
  const head = readMember(owner);
  return (
    head && {
      store: { name: readText(readRecord(store).name) ?? '' },
      myRole: readOneOf(myRole, ROLES),
      myMemberId: readId(myMemberId),
      // Without an id, nothing can be done to the owner.
      owner: { ...head, id: undefined, role: 'OWNER' },
      members: readList(members, readMember),
    }
  );
}

function readCustomer(value: unknown): TeamCustomer | undefined {
  const person = readCandidate(value);
  return (
    person && {
      ...person,
      ...readNumbers(value, ['spent', 'orders']),
      lastOrderAt: readText(readRecord(value).lastOrderAt) ?? '',
    }
  );
}

/**
 * Missing totals void the whole report. Seller rows go through `readPerson`, which keeps a row
 * without a user id; customers go through `readCandidate`, which does not accept one.
 */
export function readSalesReport(answer: unknown): TeamSalesReport | undefined {
  const { role, totals, bySeller, customers } = readRecord(answer);
  if (!totals) return undefined;
  return {
    role: readOneOf(role, ROLES),
    totals: readNumbers(totals, ['revenue', 'orders', 'customers']),
    bySeller: readList(bySeller, (row) => ({
      ...readPerson(row),
      ...readNumbers(row, ['revenue', 'orders']),
    })),
    customers: readList(customers, readCustomer),
  };
}

/**
 * Only a literal true counts as cancelled; the text "true" does not. A missing date becomes an
 * empty string, so check before parsing it.
 */
export function readCustomerOrder(value: unknown): TeamCustomerOrder | undefined {
  const raw = readRecord(value);
  const id = readId(raw.id);
  if (!id) return undefined;
  return {
    id,
    createdAt: readText(raw.createdAt) ?? '',
    ...readNumbers(raw, ['qty', 'totalAmount']),
    isCancelled: raw.isCancelled === true,
    trackingStatus: readText(raw.trackingStatus),
    orderStatus: readText(raw.orderStatus),
  };
}

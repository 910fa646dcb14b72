/*
 * Decides who may write to a supervised child and keeps the records around it. An active parent
 * link makes a child supervised; from then on a sender passes as that child's parent or as an
 * approved contact. Others are stopped by requireApproved, which files a request for the parents
 * unless the answer is already known. Links, requests, contacts and the log of parents' looks are
 * separate lists, joined by member ids.
 */
import { refuse } from '../../kit/refuse.ts';
import { createIds, createState } from '../../kit/state.ts';
import { ago, now } from '../../kit/time.ts';
import { idOf } from '../members.ts';

export interface ParentLink {
  id: number;
  parentId: number;
  childId: number;
  age: number;
  /**
   * Only 'active' has any effect on the checks here; a pending or disputed link neither supervises
   * nor lets the parent through.
   */
  status: 'pending' | 'active' | 'disputed';
}

export interface ContactRequest {
  id: number;
  childId: number;
  fromUserId: number;
  preview: string;
  status: 'pending' | 'accepted' | 'declined';
}

interface Contact {
  childId: number;
  userId: number;
  status: 'approved' | 'blocked';
}

interface Look {
  childId: number;
  parentId: number;
  action: 'overview' | 'chats' | 'chat' | 'requests' | 'contacts';
  createdAt: string;
}

/**
 * Both counters start at 2 because the seeded link and request have id 1.
 */
const nextLinkId = createIds(2);
const nextRequestId = createIds(2);

/** Ava supervises Zoe. */
export const parentLinks = createState((): ParentLink[] => [
  { id: 1, parentId: idOf('ava'), childId: idOf('zoe'), age: 15, status: 'active' },
]);

export const contactRequests = createState((): ContactRequest[] => [
  {
    id: 1,
    childId: idOf('zoe'),
    fromUserId: idOf('diego'),
    preview: 'Hi! Are you coming to the sailing course?',
    status: 'pending',
  },
]);

export const contacts = createState((): Contact[] => [
  { childId: idOf('zoe'), userId: idOf('hana'), status: 'approved' },
  { childId: idOf('zoe'), userId: idOf('maya'), status: 'approved' },
  { childId: idOf('zoe'), userId: idOf('jonas'), status: 'blocked' },
]);

/** Newest first. */
export const looks = createState((): Look[] => {
  const common = { childId: idOf('zoe'), parentId: idOf('ava') };
  return [
    { ...common, action: 'contacts', createdAt: ago({ days: 2 }) },
    { ...common, action: 'overview', createdAt: ago({ days: 2, minutes: 1 }) },
  ];
});

/**
 * The link starts as pending, so it gives the parent no rights until its status changes.
 */
export function link(details: Omit<ParentLink, 'id' | 'status'>): void {
  parentLinks().push({ id: nextLinkId(), status: 'pending', ...details });
}

/**
 * Needs the object held in parentLinks() itself, as it is found by identity.
 */
export function unlink(gone: ParentLink): void {
  parentLinks().splice(parentLinks().indexOf(gone), 1);
}

/**
 * Added at the front to keep the list newest first.
 */
export function noteLook(parentId: number, childId: number, action: Look['action']): void {
  looks().unshift({ parentId, childId, action, createdAt: now() });
}

export const activeLink = (parentId: number, childId: number) =>
  parentLinks().find(
    (known) => known.parentId === parentId && known.childId === childId && known.status === 'active',
  );

/**
 * One active link is enough, whichever parent it belongs to.
 */
export const isSupervised = (memberId: number) =>
  parentLinks().some(({ childId, status }) => childId === memberId && status === 'active');

export function setContact(childId: number, userId: number, status: Contact['status'] | 'remove'): void {
  const known = contacts().findIndex((contact) => contact.childId === childId && contact.userId === userId);
  // The old entry goes first, so a pair has one contact at most. Approving Jonas for Zoe drops his
  // 'blocked' entry and adds an 'approved' one; 'remove' stops after the drop.
  if (known >= 0) contacts().splice(known, 1);
  if (status !== 'remove') contacts().push({ childId, userId, status });
}

const contactOf = (childId: number, userId: number) =>
  contacts().find((contact) => contact.childId === childId && contact.userId === userId);

/** Whether somebody may write to a supervised child. */
export const isApproved = (childId: number, senderId: number) =>
  Boolean(activeLink(senderId, childId)) || contactOf(childId, senderId)?.status === 'approved';

/** Holds back what a supervised child may not read yet, and asks the parents about its sender. */
export function requireApproved(childId: number, senderId: number, preview = ''): void {
  if (isApproved(childId, senderId)) return;
  // Requests are added at the front, so this finds the latest one from the sender.
  const asked = contactRequests().find(
    (request) => request.childId === childId && request.fromUserId === senderId,
  );
  // An approved contact has already returned above, so a contact found here is a blocked one.
  // Blocked and declined senders are refused without a new request.
  if (contactOf(childId, senderId) || asked?.status === 'declined') refuse(403, 'MINOR_PROTECTED');
  // A request that still waits is not repeated: Diego's next message to Zoe is held back, but adds
  // no second entry. An accepted request whose contact was removed later leads to a new one.
  if (asked?.status !== 'pending') {
    contactRequests().unshift({
      id: nextRequestId(),
      childId,
      fromUserId: senderId,
      preview,
      status: 'pending',
    });
  }
  // Reached with a new request as well as with a waiting one, so the sender gets the same answer
  // until the parents decide.
  refuse(403, 'MINOR_REQUEST_SENT');
}

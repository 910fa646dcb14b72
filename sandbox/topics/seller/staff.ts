/*
 * Lets a member share their stores with staff: invite someone, list them, read one person's rights
 * and change those rights. The staff list is kept per inviting member, and the handlers look
 * people up in the caller's own list, so one member's changes don't touch another's staff. Rights
 * are stored as bare ids and turned back into titles and labels through the catalogue when they
 * are read.
 */
import { union, without } from 'es-toolkit';

import { sendMail } from '../../kit/mail.ts';
import { found, refuse } from '../../kit/refuse.ts';
import { market } from '../../kit/routes.ts';
import { createMemberState } from '../../kit/state.ts';
import { ago, now } from '../../kit/time.ts';
import { getMember, idOf, members } from '../../world/members.ts';

interface Staff {
  memberId: number;
  createdAt: string;
  storeIds: string[];
  permissionIds: number[];
}

/** A right's id is its task's place times 10, plus its own. The rights open nothing: store teams decide access. */
const CATALOGUE = Object.entries({
  Orders: ['View', 'Fulfil', 'Cancel'],
  Products: ['View', 'Add', 'Edit', 'Delete'],
  Customers: ['View', 'Message'],
  Reports: ['View'],
}).map(([title, labels], task) => ({
  title,
  rights: labels.map((label, place) => ({ id: (task + 1) * 10 + place + 1, label })),
}));

/**
 * The handlers push into this list and edit its entries in place, so they rely on getting the same
 * array back for the same member. In the starting entry, 11 and 12 are View and Fulfil under
 * Orders, and 31 is View under Customers.
 */
const staffOf = createMemberState((memberId): Staff[] =>
  memberId === idOf('sofia')
    ? [{ memberId: idOf('zoe'), createdAt: ago({ days: 40 }), storeIds: ['7'], permissionIds: [11, 12, 31] }]
    : [],
);

const memberNamed = (name: string) =>
  members().find(({ email, username }) => [email, username].includes(name.trim().replace(/^@/, '')));

market.get('subaccounts', ({ me }) =>
  staffOf(me.id).map(({ memberId }) => ({ userId: memberId, userName: getMember(memberId).username })),
);

market.get('subaccounts/register_permission', () =>
  CATALOGUE.map(({ title, rights }) => ({
    task_name: title,
    ...Object.fromEntries(rights.map(({ label, id }) => [label, id])),
  })),
);

market.get('subaccounts/:userId', ({ me, params }) => {
  const staff = found(staffOf(me.id).find(({ memberId }) => memberId === Number(params.userId)));
  const { username, email } = getMember(staff.memberId);
  return {
    userName: username,
    email,
    createdAt: staff.createdAt,
    storeIds: staff.storeIds,
    permissions: Object.fromEntries(
      CATALOGUE.map(({ title, rights }) => [
        title,
        rights.map(({ id, label }) => ({ id, subtask: label, selected: staff.permissionIds.includes(id) })),
      ]),
    ),
  };
});

market.post('subaccounts/verify/send-email', ({ me, body }) => {
  const name = body.text('email');
  const invited = memberNamed(name);
  // A name that belongs to no member still passes if it holds an @, since it is then used as the
  // mail address itself.
  if (!invited && !name.includes('@')) refuse(404, 'USER_NOT_FOUND');

  const staff = staffOf(me.id);
  const access = { storeIds: body.texts('storeIds'), permissionIds: body.numbers('updatepermissionIds') };
  sendMail({
    to: invited?.email ?? name,
    subject: `${me.username} invites you to their stores`,
    text: 'Open Corvanta to start.',
  });
  // A member joins the list at once, without an answer to the mail. Inviting someone already
  // listed sends the mail again but leaves their stores and rights as they were.
  if (invited && !staff.some(({ memberId }) => memberId === invited.id))
    staff.push({ memberId: invited.id, createdAt: now(), ...access });
  return { sent: true };
});

market.put('subaccounts', ({ me, body }) => {
  const changed = memberNamed(body.text('email'));
  const staff = found(staffOf(me.id).find(({ memberId }) => memberId === changed?.id));
  const granted = body.optional.numbers('updatepermissionIds') ?? [];
  const revoked = body.optional.numbers('deletepermissionIds') ?? [];
  const storeIds = body.texts('storeIds');
  // Revoking runs after granting, so an id in both lists ends up revoked: [11, 12, 31] with 13
  // granted and 12 and 13 revoked gives [11, 31].
  staff.permissionIds = without(union(staff.permissionIds, granted), ...revoked);
  // An empty list means no change of stores, not the loss of them all.
  if (storeIds.length > 0) staff.storeIds = storeIds;
  return { updated: true };
});

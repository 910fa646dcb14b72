/*
 * Lets signed-in members edit their profile and pictures, and close or reopen their account. The
 * handlers change the member object in place, and those that edit answer with the member's own
 * record. Deleting keeps the member but marks it as removed and revokes its tokens.
 */
import { fileUrl, storeFile } from '../../kit/files.ts';
import { refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { findMember } from '../../world/members.ts';
import { ownRecord } from '../../world/ownRecord.ts';
import { revokeTokens } from '../../world/sessions.ts';

const RESERVED_USERNAME = /^(admin|corvanta|support)$/i;
const EDITABLE_TEXTS = ['username', 'firstName', 'lastName', 'brief', 'contactEmail', 'website'] as const;

api.put('user/me', ({ me, body }) => {
  // Without a username the search uses the member's own id and so finds the member, which passes.
  // Sending one's present name again passes too.
  const holder = findMember(body.optional.text('username') ?? me.id);
  if (holder && holder !== me) refuse(409, 'USERNAME_EXISTS');
  if (RESERVED_USERNAME.test(body.optional.text('username') ?? '')) refuse(400, 'USERNAME_RESERVED');

  for (const field of EDITABLE_TEXTS) {
    const text = body.optional.text(field);
    // Fields that the body leaves out keep their value.
    if (text !== undefined) me[field] = text;
  }
  // Trimming drops the stray space when one name is empty: "Ada" and "" give "Ada".
  me.fullName = `${me.firstName} ${me.lastName}`.trim();
  return { data: { user: ownRecord(me) } };
});

api.put('user/avatar', async ({ me, body }) => {
  const { key, url } = await storeFile(body.file('avatar'));
  Object.assign(me, { avatarFileKey: key, avatarUrl: url, avatarThumbnailUrl: url });
  return { data: { user: ownRecord(me) } };
});

api.put('user/photo-cover', ({ me, body }) => {
  me.photoCoverUrl = fileUrl(body.text('fileKey'));
  return { data: { user: ownRecord(me) } };
});

api.delete('user/delete', ({ me }) => {
  me.status = 'removed';
  revokeTokens(me.id);
  return { data: true };
});

api.post('user/self-reactivate', ({ me }) => {
  me.status = 'active';
  return { data: true };
});

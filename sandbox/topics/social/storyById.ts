/*
 * Reads the id as a member's and answers with that member's record and the same photo whoever it
 * is. A block is checked before visibility, so its message wins when both apply.
 */
import { refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { photo } from '../../world/media.ts';
import { getMember, publicRecord } from '../../world/members.ts';
import { canSeeContentOf, eitherBlocks } from '../../world/relations.ts';

/** @provisional Every member has one story, under the member's own id. */
api.get('story/:id', ({ me, params }) => {
  const author = getMember(params.id);
  if (eitherBlocks(me.id, author.id)) refuse(403, 'You cant see this story 2');
  if (!canSeeContentOf(me.id, author.id)) refuse(403, 'You cant see this story 3');
  return { data: { ...publicRecord(author), story: { id: author.id, files: [photo('aurora')] } } };
});

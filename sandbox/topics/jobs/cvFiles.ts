/*
 * Serves two sorts of CV as PDF: the file that a member uploaded, kept with its bytes on the
 * profile, and one drawn on request from what the profile says at that moment. The upload routes
 * work on the caller's own profile, while the drawn CV of another member needs a relation first.
 */
import { pdfOf } from '../../kit/pdf.ts';
import { found, refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { getMember, type Member } from '../../world/members.ts';
import { connectionState } from './connections.ts';
import { hasAppliedTo } from './jobViews.ts';
import { profileOf, type StoredProfile } from './profiles.ts';

const MAX_BYTES = 10 * 1024 * 1024;

/** The file as it was uploaded. A seeded one is drawn. */
export const cvResponse = ({ name, bytes }: NonNullable<StoredProfile['cvFile']>) =>
  bytes ? new Response(bytes, { headers: { 'Content-Type': 'application/pdf' } }) : pdfOf([name]);

api.post('corvin/me/cv-file', async ({ me, body }) => {
  const file = body.file('file');
  // A file of exactly 10,485,760 bytes still passes. The size is checked before the bytes are read
  // out.
  if (file.size > MAX_BYTES) refuse(413, 'CIN_CV_FILE_TOO_LARGE');
  const bytes = await file.bytes();
  // `latin1` makes one character of each byte, so binary content can be compared as text.
  if (!Buffer.from(bytes).toString('latin1', 0, 5).startsWith('%PDF')) refuse(415, 'CIN_CV_FILE_INVALID');
  const { name, size } = file;
  // Replaces an earlier upload. The answer leaves the bytes out.
  profileOf(me.id).cvFile = { name, size, bytes };
  return { data: { cvFile: { name, size } } };
});

api.delete('corvin/me/cv-file', ({ me }) => {
  profileOf(me.id).cvFile = null;
  return { data: { ok: true } };
});

api.get('corvin/me/cv-file.pdf', ({ me }) => cvResponse(found(profileOf(me.id).cvFile, 'CIN_CV_NOT_FOUND')));

/**
 * The language is printed beside the name and translates nothing.
 */
function generatedCv(member: Member, language = 'en') {
  const { headline, about, experiences, education, skills } = profileOf(member.id);
  return pdfOf([
    `${member.fullName} (${language})`,
    headline,
    about,
    ...experiences.map(({ title, companyName }) => `${title}, ${companyName}`),
    ...education.map(({ schoolName }) => schoolName),
    ...skills.map(({ name }) => name),
  ]);
}

api.get('corvin/me/cv.pdf', ({ me, query }) => generatedCv(me, query.optional.text('lang')));

api.get('corvin/profile/:userId/cv.pdf', ({ me, params, query }) => {
  const member = getMember(params.userId);
  // The last test runs from the owner to the reader: the owner must have applied to a job that the
  // reader manages. A pending connection is not enough.
  const mayRead =
    me === member || connectionState(me.id, member.id) === 'connected' || hasAppliedTo(member.id, me.id);
  if (!mayRead) refuse(403, 'CIN_CV_NO_RELATION');
  return generatedCv(member, query.optional.text('lang'));
});

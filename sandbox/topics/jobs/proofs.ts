/*
 * Takes a profile entry through its check, from the member's upload to the answer that settles it.
 * The upload routes share one function that finds the member's entry and puts it under review, and
 * `showWaiting` lists the entries that can be answered for a member with a badge. Both sides write
 * to the entry object itself, and its `verifyStatus` decides which answers are offered next.
 */
import type { EntryKind } from '@/jobs/client/CorvInProfile';

import type { Fields } from '../../kit/fields.ts';
import { sendPush } from '../../kit/push.ts';
import { refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { fromNow } from '../../kit/time.ts';
import { showWaiting } from '../../kit/waiting.ts';
import { getEntry, profileOf, type StoredProfile } from './profiles.ts';

/**
 * 10,485,760 bytes; a file of exactly this size still passes.
 */
const MAX_BYTES = 10 * 1024 * 1024;
const LONGEST_REASON = 1000;

function takeProof(memberId: number, kind: EntryKind, id: string, body: Fields) {
  const entry = getEntry(memberId, kind, id);
  // The size is tested before the entry changes, so a refused file leaves the status as it was.
  if (body.file('file').size > MAX_BYTES) refuse(413, 'CIN_PROOF_FILE_TOO_BIG');
  Object.assign(entry, { verifyStatus: 'under_review', proofUploaded: true });
  return { data: { verifyStatus: entry.verifyStatus } };
}

api.post('corvin/me/experiences/:id/proof', ({ me, params, body }) =>
  takeProof(me.id, 'experience', params.id, body),
);

api.post('corvin/me/education/:id/proof', ({ me, params, body }) =>
  takeProof(me.id, 'education', params.id, body),
);

api.post('corvin/entries/:kind/:id/report', ({ body }) => {
  if (body.text('reason').length > LONGEST_REASON) refuse(400, 'CIN_REPORT_TOO_LONG');
  return { data: { ok: true } };
});

type Entry = StoredProfile['experiences' | 'education'][number];

function askForProof(memberId: number, entry: Entry) {
  // The deadline is counted from the moment of the request, and the push follows once the entry
  // already has its new status.
  Object.assign(entry, {
    verifyStatus: 'proof_requested',
    proofReason: 'The dates overlap with another entry.',
    proofDeadline: fromNow({ days: 14 }),
  });
  sendPush(memberId, {
    notification: { title: 'CorvIn', body: 'An entry of your profile needs a proof.' },
    data: { kind: 'corvin_proof' },
  });
}

/** The reviewer's part. */
function answersTo(memberId: number, entry: Entry): Record<string, () => unknown> {
  // A declared entry can only be asked for a proof, and one under review can be accepted or
  // refused. The other statuses give an empty record, which the list below filters out.
  if (entry.verifyStatus === 'declared') return { 'Ask for a proof': () => askForProof(memberId, entry) };
  if (entry.verifyStatus !== 'under_review') return {};
  return {
    'Accept the proof': () => Object.assign(entry, { verifyStatus: 'verified' }),
    'Refuse the proof': () =>
      Object.assign(entry, { verifyStatus: 'banned', verifyNote: 'The proof cannot be read.' }),
  };
}

showWaiting(({ id, corvinBadge }) => {
  if (!corvinBadge) return [];
  const { experiences, education } = profileOf(id);
  // The entry travels with its title because the answers have to change that very object.
  return [
    ...experiences.map((entry) => ({ entry, title: `${entry.title}, ${entry.companyName}` })),
    ...education.map((entry) => ({ entry, title: entry.schoolName })),
  ]
    .map(({ entry, title }) => ({ title, answers: answersTo(id, entry) }))
    .filter(({ answers }) => Object.keys(answers).length > 0);
});

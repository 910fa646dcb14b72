/*
 * Lets a member claim a company page. A claim is filed with a work address, a mailed code confirms
 * that address, and only then does the claim appear among the waiting items, where it is approved,
 * refused or sent back for more. Approval adds the member to the company's managers, which closes
 * the page to further claims. The stored claim also holds the code and the remaining attempts, so
 * routes answer through answerOf, which leaves them out.
 */
import type { ClaimDocument, CompanyClaim } from '@/jobs/client/CompanyClaim';

import type { Fields } from '../../kit/fields.ts';
import { sendMail } from '../../kit/mail.ts';
import { found, refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { createState } from '../../kit/state.ts';
import { showWaiting } from '../../kit/waiting.ts';
import type { Member } from '../../world/members.ts';
import { notify } from '../../world/notifications.ts';
import { type Company, getCompany } from './companies.ts';

interface Claim extends Omit<CompanyClaim, 'companyId'> {
  companyId: number;
  memberId: number;
  workEmail: string;
  code: string;
  /**
   * Wrong codes still allowed for the latest mail.
   */
  attemptsLeft: number;
}

const ATTEMPTS = 5;
const MAX_BYTES = 10 * 1024 * 1024;
/**
 * Tests the start of the type, so every image type passes.
 */
const FILE_TYPE = /^(application\/pdf|image\/)/;
const DOCUMENTS: ClaimDocument[] = ['registry', 'identity', 'proxy'];
const MANUAL_FIELDS = ['legalName', 'taxId', 'taxCountry', 'phone'];

const claims = createState((): Claim[] => []);

/**
 * A member has at most one claim per company. Filing again reuses the record, even after a refusal
 * or a withdrawal.
 */
const claimOf = (me: Member, company: Company) =>
  claims().find(({ memberId, companyId }) => memberId === me.id && companyId === company.id);

const getClaim = (me: Member, companyId: string) =>
  found(claimOf(me, getCompany(companyId)), 'CIN_CLAIM_NOT_FOUND');

/** What the member sees: neither the code nor the attempts. */
const answerOf = ({
  memberId: _member,
  workEmail: _email,
  code: _code,
  attemptsLeft: _left,
  ...claim
}: Claim) => ({
  data: claim,
});

/** Another code each time, so that only the latest mail helps. */
function sendCode(claim: Claim): void {
  // A new claim starts at 481516, so its first mail carries 482529 and the next one 483542.
  claim.code = String(Number(claim.code) + 1013);
  // Each mail brings the full five attempts back, so a resend also reopens a claim that had run
  // out.
  claim.attemptsLeft = ATTEMPTS;
  sendMail({
    to: claim.workEmail,
    subject: 'Your CorvIn code',
    code: claim.code,
    text: `Enter ${claim.code} to confirm this address.`,
  });
}

const domainOf = ({ website = '' }: Company) =>
  website.replace(/^https?:\/\//i, '').replace(/^www\.|\/.*$/g, '');

function emailIn(body: Fields, company: Company): string {
  const email = body.text('workEmail');
  const domain = domainOf(company);
  // The @ in the comparison keeps out longer domains that merely end alike, such as
  // "notcasaluce.example". A company without a website leaves a bare @, which no ordinary address
  // ends in, so the domain kind is refused there.
  if (body.text('emailKind') === 'domain' && !email.endsWith(`@${domain}`)) {
    refuse(400, 'CIN_CLAIM_DOMAIN_MISMATCH', { args: { domain } });
  }
  return email;
}

api.get('corvin/companies/claims/mine', ({ me }) => ({
  data: claims()
    .filter(({ memberId }) => memberId === me.id)
    .map((claim) => answerOf(claim).data),
}));

api.get('corvin/companies/:id/claim', ({ me, params }) => {
  const claim = claimOf(me, getCompany(params.id));
  return claim ? answerOf(claim) : { data: null };
});

api.post('corvin/companies/:id/claim', ({ me, params, body }) => {
  const company = getCompany(params.id);
  if (company.managerIds.length > 0) refuse(409, 'CIN_CLAIM_TAKEN');
  // Read only for its check; the value is not kept. The same holds for the manual fields below.
  body.text('role');
  const emailKind = body.oneOf('emailKind', ['domain', 'pec', 'other']);
  const workEmail = emailIn(body, company);
  if (emailKind !== 'domain') for (const name of MANUAL_FIELDS) body.text(name);

  const known = claimOf(me, company);
  // True when the member answers a request for more from the same address. Only then do the
  // confirmed address and the documents carry over; in other cases both start again.
  const isCorrected = known?.status === 'needs_info' && known.workEmail === workEmail;
  // The order matters: the old claim overrides the starting code and attempts, so the codes run
  // on, and the fields after it override the old claim. The two undefined values clear the
  // reviewer's earlier remarks.
  const claim: Claim = {
    code: '481516',
    attemptsLeft: ATTEMPTS,
    ...known,
    companyId: company.id,
    memberId: me.id,
    status: 'pending',
    emailKind,
    workEmail,
    emailVerified: isCorrected && known.emailVerified,
    documents: isCorrected ? known.documents : { registry: false, identity: false, proxy: false },
    reviewNote: undefined,
    infoRequest: undefined,
  };
  if (known) Object.assign(known, claim);
  else claims().push(claim);
  // For a known claim, the object built above is only a copy. sendCode has to change the stored
  // record, or the mailed code would never match.
  const kept = known ?? claim;
  if (!kept.emailVerified) sendCode(kept);
  return answerOf(kept);
});

api.post('corvin/companies/:id/claim/verify', ({ me, params, body }) => {
  const claim = getClaim(me, params.id);
  if (claim.emailVerified) return answerOf(claim);
  // After five wrong codes even the right one is refused, until a resend.
  if (claim.attemptsLeft === 0) refuse(410, 'CIN_CLAIM_CODE_EXPIRED');
  if (body.text('code') !== claim.code) {
    // Must come before refuse, which does not return. The first wrong code reports 4 attempts
    // left.
    claim.attemptsLeft -= 1;
    refuse(400, 'CIN_CLAIM_CODE_INVALID', { args: { attemptsLeft: claim.attemptsLeft } });
  }
  claim.emailVerified = true;
  return answerOf(claim);
});

api.post('corvin/companies/:id/claim/resend', ({ me, params }) => {
  sendCode(getClaim(me, params.id));
  return { data: { ok: true } };
});

api.post('corvin/companies/:id/claim/documents', ({ me, params, body }) => {
  const claim = getClaim(me, params.id);
  const sent = DOCUMENTS.flatMap((key) => {
    const file = body.optional.file(key);
    return file ? { key, file } : [];
  });
  if (sent.length === 0) refuse(400, 'CIN_CLAIM_FILES_REQUIRED');
  // All files are checked before any is marked, so one bad file leaves the claim as it was.
  // Exactly 10 MiB still passes.
  for (const { file } of sent) {
    if (!FILE_TYPE.test(file.type)) refuse(415, 'CIN_CLAIM_FILE_TYPE');
    if (file.size > MAX_BYTES) refuse(413, 'CIN_CLAIM_FILE_TOO_BIG');
  }
  // Records only that the document arrived; the file itself is not kept here.
  for (const { key } of sent) claim.documents[key] = true;
  return answerOf(claim);
});

api.delete('corvin/companies/:id/claim', ({ me, params }) => {
  const claim = getClaim(me, params.id);
  // The record stays, so that a later claim by the same member picks it up and sets it back to
  // pending.
  claim.status = 'withdrawn';
  return answerOf(claim);
});

function decide(member: Member, claim: Claim, decision: Partial<Claim>, body: string) {
  Object.assign(claim, decision);
  notify(member.id, null, 'COMPANY', { companyId: claim.companyId, body });
}

// The reviewer's part, once the work address is confirmed.
showWaiting((member) =>
  claims()
    .filter(
      ({ memberId, status, emailVerified }) =>
        memberId === member.id && status === 'pending' && emailVerified,
    )
    .map((claim) => {
      const company = getCompany(claim.companyId);
      return {
        title: `Claim of ${company.name}`,
        answers: {
          'Approve the claim': () => {
            // From here on the company has a manager, so new claims for it are refused as taken.
            company.managerIds.push(member.id);
            decide(member, claim, { status: 'approved' }, `You manage ${company.name} now`);
          },
          'Ask for more': () =>
            decide(
              member,
              claim,
              { status: 'needs_info', infoRequest: 'Please name the department that you work for.' },
              `Your request for ${company.name} needs more information`,
            ),
          'Refuse the claim': () =>
            decide(
              member,
              claim,
              { status: 'rejected', reviewNote: 'The extract is older than six months.' },
              `Your request for ${company.name} was turned down`,
            ),
        },
      };
    }),
);

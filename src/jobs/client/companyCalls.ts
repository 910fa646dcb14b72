/*
 * Makes the server calls for the pages of organisations and for members' claims to them. Each call
 * pairs a path with the reader that types its answer, and apiPath writes the paths that hold an
 * id. Sending a claim, verifying it and uploading its documents all go through claimAfter, which
 * asks for the claim again when the step's own answer holds none. Nothing is remembered between
 * calls, so callers keep the page or claim that they get.
 */
import { apiPath } from '@/lib/apiPath';
import { readList, readRecord } from '@/lib/read';
import { readNewest } from '@/lib/readNewest';
import { type FormFile, transfer } from '@/platform/transfer';

import { type ClaimDocument, type CompanyClaim, type EmailKind, readClaim } from './CompanyClaim';
import { corvinApi, MULTIPART } from './corvinApi';
import { type CorvInCompany, type OrganisationKind, readCompany } from './CorvInCompany';
import { readPerson } from './CorvInPerson';

/**
 * Every field is required, so an update names the whole set, unchanged facts included. A year that
 * is not known has to be given as null and cannot just be left out.
 */
export interface CompanyFacts {
  description: string;
  website: string;
  industry: string;
  headquarters: string;
  foundedYear: number | null;
  logoUrl: string;
}

/**
 * The type of a report's `field` is taken from this array, so a word added here is at once
 * accepted by reportCompany.
 */
export const REPORT_FIELDS = [
  'name',
  'logo',
  'description',
  'website',
  'industry',
  'headquarters',
  'duplicate',
  'other',
] as const;

export interface ClaimForm {
  role: string;
  workEmail: string;
  message?: string;
  emailKind: EmailKind;
  /** The rest goes only with an address that is not at the organisation's domain. */
  legalName?: string;
  taxId?: string;
  taxCountry?: string;
  phone?: string;
  sourceUrls?: string[];
}

/**
 * Stands outside the object because claimAfter needs it too.
 */
const myClaim = (id: string): Promise<CompanyClaim | null> =>
  corvinApi.get(apiPath`companies/${id}/claim`, { read: readClaim });

/** The server may say no more than that the step is done, and the next one depends on how the claim stands. */
const claimAfter = async (id: string, step: Promise<CompanyClaim | null>) => (await step) ?? myClaim(id);

/**
 * Callers reach the calls through this one object. Failures are not caught here and go on to the
 * caller.
 */
export const companyCalls = {
  searchCompanies: (
    q: string,
    country?: string,
    limit?: number,
    kind?: OrganisationKind,
    signal?: AbortSignal,
  ): Promise<CorvInCompany[]> =>
    corvinApi.get('companies/search', {
      params: { q, country, limit, kind },
      // The answer itself is the list here, with no record around it.
      read: (answer) => readList(answer, readCompany),
      signal,
    }),
  // The new page comes wrapped in a `company` field, whereas `company` and `updateCompany` read
  // the answer itself as the page.
  createCompany: (fields: { name: string; country?: string; kind?: OrganisationKind }) =>
    corvinApi.post('companies', fields, { read: (answer) => readCompany(readRecord(answer).company) }),
  /** With the page that is `known`, its newest version, to be changed. */
  company: (id: string, known?: CorvInCompany) =>
    corvinApi.get(apiPath`companies/${id}`, { read: readNewest(known, readCompany) }),
  updateCompany: (id: string, facts: CompanyFacts) =>
    corvinApi.put(apiPath`companies/${id}`, facts, { read: readCompany }),
  companyPeople: (id: string) =>
    corvinApi.get(apiPath`companies/${id}/people`, {
      // Takes both shapes: `{ items: [...] }` gives its items, and a bare list has no `items`, so
      // the answer itself is read.
      read: (answer) => readList(readRecord(answer).items ?? answer, readPerson),
    }),
  reportCompany: (id: string, report: { field: (typeof REPORT_FIELDS)[number]; reason: string }) =>
    corvinApi.post(apiPath`companies/${id}/report`, report),

  myClaim,
  /** @public Part of the service; no screen lists the member's claims yet. */
  myClaims: () => corvinApi.get('companies/claims/mine', { read: (answer) => readList(answer, readClaim) }),
  // The post is already under way when claimAfter receives it. If it fails, the error is thrown
  // before the claim is asked for again. If it succeeds without a claim, a second request fetches
  // it.
  submitClaim: (id: string, claim: ClaimForm): Promise<CompanyClaim | null> =>
    claimAfter(id, corvinApi.post(apiPath`companies/${id}/claim`, claim, { read: readClaim })),
  verifyClaim: (id: string, code: string): Promise<CompanyClaim | null> =>
    claimAfter(id, corvinApi.post(apiPath`companies/${id}/claim/verify`, { code }, { read: readClaim })),
  resendClaimCode: (id: string) => corvinApi.post(apiPath`companies/${id}/claim/resend`),
  async uploadClaimDocuments(
    id: string,
    files: Partial<Record<ClaimDocument, FormFile>>,
  ): Promise<CompanyClaim | null> {
    // A Partial may hold a key whose file is undefined, and Object.entries lists that key as well.
    // With one document chosen and another undefined, a single part is left for the form.
    const parts = Object.entries(files).filter(([, file]) => file);
    const form = await transfer.createForm(Object.fromEntries(parts));
    // Adds the reader to the multipart header and the two-minute time limit, without changing the
    // shared MULTIPART object.
    const options = { ...MULTIPART, read: readClaim };
    return claimAfter(id, corvinApi.post(apiPath`companies/${id}/claim/documents`, form, options));
  },
  // Does not go through claimAfter: whatever the deletion answers is final, and no second request
  // follows.
  withdrawClaim: (id: string): Promise<CompanyClaim | null> =>
    corvinApi.delete(apiPath`companies/${id}/claim`, { read: readClaim }),
};

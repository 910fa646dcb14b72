/*
 * Makes the server calls for job posts: finding and writing them, applying, handling applications
 * and sponsoring. Most calls pair a path with a reader from CorvInJob, and those without a reader
 * just carry out a step. An applicant's CV takes another way: downloadPdf stores it on the phone
 * and answers the file's address. Before a change, `get` can be given the post already known,
 * stripped of its optional fields, so that old values do not stand in for ones since removed.
 */
import { omit } from 'es-toolkit';

import { apiPath } from '@/lib/apiPath';
import { readIfRecord, readList, readNumber, readRecord } from '@/lib/read';
import { readNewest } from '@/lib/readNewest';

import { corvinApi, downloadPdf } from './corvinApi';
import {
  type ApplicationStatus,
  type CorvInJob,
  type JobForm,
  readApplication,
  readJob,
  readQuotes,
  type SponsorToken,
} from './CorvInJob';

interface JobFilters {
  q?: string;
  page?: number;
}

/**
 * Anything but an array gives undefined, so a malformed answer can be told from a member who has
 * no posts.
 */
const readJobs = (answer: unknown) => (Array.isArray(answer) ? readList(answer, readJob) : undefined);

/** A post without them leaves them out. */
const OPTIONAL = ['locationText', 'level', 'salary', 'deadline'] as const;

export const jobCalls = {
  // An empty search text is turned into undefined, so it is not passed on as a filter. Both
  // arguments may be left out.
  list: ({ q, page }: JobFilters = {}, signal?: AbortSignal) =>
    corvinApi.get('jobs', {
      params: { q: q || undefined, page },
      // More pages are promised only by a real `true`. A missing `hasMore` ends the list, whereas
      // the list of connections then judges by the page's length.
      read: (answer) =>
        readIfRecord(answer, ({ items, hasMore }) => ({
          items: readList(items, readJob),
          hasMore: hasMore === true,
        })),
      signal,
    }),
  /** With the post that is `known`, its newest version, to be changed. */
  get: (id: string, known?: CorvInJob) =>
    corvinApi.get(apiPath`jobs/${id}`, { read: readNewest(known && omit(known, OPTIONAL), readJob) }),
  create: (job: JobForm) => corvinApi.post('jobs', job, { read: readJob }),
  // Takes the whole form, not just the changed fields.
  update: (id: string, job: JobForm) => corvinApi.put(apiPath`jobs/${id}`, job, { read: readJob }),
  setStatus: (id: string, status: 'open' | 'closed') =>
    corvinApi.post(apiPath`jobs/${id}/status`, { status }),
  /** The server adds the CV of the member's profile by itself. */
  apply: (id: string, message?: string) =>
    corvinApi.post(apiPath`jobs/${id}/apply`, { message: message || undefined }),
  applicants: (id: string) =>
    corvinApi.get(apiPath`jobs/${id}/applicants`, {
      read: (answer) => (Array.isArray(answer) ? readList(answer, readApplication) : undefined),
    }),
  // The application's id in the name keeps the files of different applicants apart in the cache.
  // downloadPdf replaces unusual characters in it: an id "a.7" ends as "corvanta-cv-app-a_7.pdf".
  applicantCvPdf: (jobId: string, applicationId: string) =>
    downloadPdf(
      apiPath`jobs/${jobId}/applications/${applicationId}/cv-file.pdf`,
      `corvanta-cv-app-${applicationId}`,
    ),
  // Needs the post's id as well as the application's, since the path nests one in the other.
  setApplicationStatus: (jobId: string, applicationId: string, status: ApplicationStatus) =>
    corvinApi.post(apiPath`jobs/${jobId}/applications/${applicationId}/status`, { status }),
  setApplicationNote: (jobId: string, applicationId: string, note: string) =>
    corvinApi.post(apiPath`jobs/${jobId}/applications/${applicationId}/note`, { note }),
  mine: () => corvinApi.get('me/jobs', { read: readJobs }),
  // Read with readJobs like the member's own posts, so the result is a list of posts and not of
  // applications.
  myApplications: () => corvinApi.get('me/applications', { read: readJobs }),
  /** How many applications to the member's posts are new. */
  badge: () =>
    corvinApi.get('jobs/badge', {
      // A missing number counts as 0, so the caller always gets a number to show.
      read: (answer) => ({ newApplications: readNumber(readRecord(answer).newApplications) ?? 0 }),
    }),
  sponsorQuotes: () => corvinApi.get('jobs/sponsor/quotes', { read: readQuotes }),
  /** Charges the fee at once. */
  sponsor: (id: string, payWith: SponsorToken) => corvinApi.post(apiPath`jobs/${id}/sponsor`, { payWith }),
};

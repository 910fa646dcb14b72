/*
 * Decides who may see or manage a job, and shapes jobs and applications for whoever reads them.
 * Access narrows step by step: `getJob` refuses an unknown id, `visibleJob` also hides drafts, and
 * `managedJob` builds on that to demand a manager. Since jobs are read through `jobPosts()`,
 * overdue ones are already closed when their status is looked at.
 */
import type { CorvInJob, JobApplication } from '@/jobs/client/CorvInJob';

import { found, refuse } from '../../kit/refuse.ts';
import type { Wire } from '../../kit/Wire.ts';
import { getMember } from '../../world/members.ts';
import { getCompany, manages } from './companies.ts';
import { jobApplications, type StoredApplication } from './jobApplications.ts';
import { type JobPost, jobPosts } from './jobPosts.ts';
import { profileOf } from './profiles.ts';

/** The member who posted it and whoever manages the company's page. */
const managesJob = (memberId: number, { postedById, companyId }: JobPost) =>
  postedById === memberId || manages(memberId, getCompany(companyId));

/**
 * Compares as text, so the number 2 from an application and the "2" from a route find the same
 * post.
 */
const getJob = (id: string | number) =>
  found(
    jobPosts().find((post) => String(post.id) === String(id)),
    'CIN_JOB_NOT_FOUND',
  );

/** A draft is there for its managers only. */
export function visibleJob(memberId: number, id: string): JobPost {
  // Refuses with the same status and code as a missing job, so the answer does not give away that
  // a draft exists.
  const post = getJob(id);
  return post.status === 'draft' && !managesJob(memberId, post) ? refuse(404, 'CIN_JOB_NOT_FOUND') : post;
}

/**
 * An outsider gets 404 for a draft, which `visibleJob` refuses first, and 403 for an open or
 * closed post.
 */
export function managedJob(memberId: number, id: string): JobPost {
  const post = visibleJob(memberId, id);
  return managesJob(memberId, post) ? post : refuse(403, 'CIN_NOT_ALLOWED');
}

/**
 * A new array on each call, still oldest first, but with the stored applications in it: a change
 * to one of them lasts.
 */
export const applicationsTo = (jobId: number) =>
  jobApplications().filter((application) => application.jobId === jobId);

/** Whether one of the member's applications is the other's to read. */
export const hasAppliedTo = (memberId: number, managerId: number) =>
  jobApplications().some(
    (application) => application.memberId === memberId && managesJob(managerId, getJob(application.jobId)),
  );

/** As the applicant sees it, without the managers' note. */
const ownApplication = ({ id, status, message, cvFile }: StoredApplication) => ({
  id,
  status,
  message,
  cvFile: cvFile && { name: cvFile.name, size: cvFile.size },
});

/** As the post's managers see it. */
export function applicationFor(application: StoredApplication): Wire<JobApplication> {
  // Builds on the applicant's own view, so a field that is added there reaches both sides. The
  // note is added only here and must stay out of `ownApplication`.
  const { notes, featured, memberId } = application;
  const { username, firstName, lastName, avatarUrl, verified } = getMember(memberId);
  const { headline } = profileOf(memberId);
  return {
    ...ownApplication(application),
    user: { id: memberId, username, firstName, lastName, avatarUrl, verified, headline },
    notes,
    featured,
  };
}

/**
 * Does not check whether the member may see the post, so callers have to settle that first.
 */
export function jobFor(memberId: number, post: JobPost): Wire<CorvInJob> {
  // The fields named here are reshaped or held back; all others go out through `...job`. A new
  // field on `JobPost` is therefore shown to every reader unless it is taken out here as well.
  const { postedById, companyId, salaryMin, salaryMax, salaryCurrency, deadline, ...job } = post;
  const { id, name, logoUrl, verified } = getCompany(companyId);
  const applications = applicationsTo(post.id);
  // The first match is the member's oldest application to this job.
  const mine = applications.find((application) => application.memberId === memberId);
  return {
    ...job,
    company: { id, name, logoUrl, verified },
    salary: {
      min: salaryMin ?? undefined,
      max: salaryMax ?? undefined,
      currency: salaryCurrency ?? undefined,
    },
    deadline: deadline ?? undefined,
    applicantCount: applications.length,
    canManage: managesJob(memberId, post),
    isMine: postedById === memberId,
    myApplication: mine ? ownApplication(mine) : null,
  };
}

/*
 * Carries a job application from sending to decision. Applying copies what is needed from the
 * member's profile into a new record and notifies the job's poster. The poster's side then reads
 * the board, sets a status, keeps a note or fetches the CV, each time by way of managedJob. Both
 * sides work on the same stored records, so a change shows at once in the lists and in the badge.
 */
import type { ApplicationStatus } from '@/jobs/client/CorvInJob';

import { found, refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { notify } from '../../world/notifications.ts';
import { cvResponse } from './cvFiles.ts';
import { jobApplications, nextApplicationId } from './jobApplications.ts';
import { jobPosts } from './jobPosts.ts';
import { applicationFor, applicationsTo, jobFor, managedJob, visibleJob } from './jobViews.ts';
import { profileOf } from './profiles.ts';

const STATUSES: ApplicationStatus[] = ['submitted', 'viewed', 'shortlisted', 'hired', 'rejected'];

api.get('corvin/me/applications', ({ me }) => ({
  data: jobApplications()
    .filter(({ memberId }) => memberId === me.id)
    .toReversed()
    .map(({ jobId }) => {
      const job = jobFor(me.id, found(jobPosts().find(({ id }) => id === jobId)));
      return { ...job, application: job.myApplication };
    }),
}));

/** An application is new until its board has been read. */
api.get('corvin/jobs/badge', ({ me }) => ({
  data: {
    newApplications: jobPosts()
      .filter(({ postedById }) => postedById === me.id)
      .flatMap(({ id }) => applicationsTo(id))
      .filter(({ isNew }) => isNew).length,
  },
}));

api.post('corvin/jobs/:id/apply', ({ me, params, body }) => {
  const post = visibleJob(me.id, params.id);
  const profile = profileOf(me.id);
  if (!profile.active) refuse(403, 'CIN_PROFILE_INACTIVE');
  // Applying to one's own job gets the same answer as applying to a closed one.
  if (post.status !== 'open' || post.postedById === me.id) refuse(409, 'CIN_JOB_CLOSED');
  if (applicationsTo(post.id).some(({ memberId }) => memberId === me.id)) refuse(409, 'CIN_ALREADY_APPLIED');

  // The CV is taken from the profile now, so putting another file on the profile later does not
  // change what was sent. isNew makes the application count in the poster's badge.
  jobApplications().push({
    id: nextApplicationId(),
    jobId: post.id,
    memberId: me.id,
    status: 'submitted',
    message: body.optional.text('message'),
    featured: false,
    cvFile: profile.cvFile,
    isNew: true,
  });
  notify(post.postedById, me, 'JOB_APPLICANT', { jobId: post.id, body: `applied to “${post.title}”` });
  return { data: { ok: true } };
});

api.get('corvin/jobs/:id/applicants', ({ me, params }) => {
  const applications = applicationsTo(managedJob(me.id, params.id).id);
  // Reading the board changes state: the badge falls, and the answer below is already built from
  // applications that are no longer new.
  for (const application of applications) application.isNew = false;
  return { data: applications.map(applicationFor) };
});

function managedApplication(memberId: number, { id, applicationId }: Record<'id' | 'applicationId', string>) {
  const post = managedJob(memberId, id);
  // Searches only among the applications to this job, so the id of one sent to another job is not
  // found. Ids are compared as text: "7" matches 7, "07" does not.
  const application = found(applicationsTo(post.id).find((sent) => String(sent.id) === applicationId));
  return { post, application };
}

api.post('corvin/jobs/:id/applications/:applicationId/status', ({ me, params, body }) => {
  const { post, application } = managedApplication(me.id, params);
  // Any listed status may follow any other. The applicant hears that something moved, but not
  // which status was set.
  application.status = body.oneOf('status', STATUSES);
  notify(application.memberId, null, 'JOB_APPLICATION', {
    jobId: post.id,
    body: `Your application to “${post.title}” has moved on`,
  });
  return { data: { ok: true } };
});

api.post('corvin/jobs/:id/applications/:applicationId/note', ({ me, params, body }) => {
  const { application } = managedApplication(me.id, params);
  // An emptied note is the empty text.
  application.notes = body.optional.text('note') ?? '';
  return { data: { ok: true } };
});

api.get('corvin/jobs/:id/applications/:applicationId/cv-file.pdf', ({ me, params }) => {
  const { cvFile } = managedApplication(me.id, params).application;
  // An application sent while the profile had no CV ends as not found.
  return cvResponse(found(cvFile, 'CIN_CV_NOT_FOUND'));
});

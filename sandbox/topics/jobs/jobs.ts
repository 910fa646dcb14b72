/*
 * Lists, shows, creates and edits job posts. Changes to an existing post start with `managedJob`,
 * which finds it and checks the caller, and are then written to the stored object itself. Members
 * who look for work are told when a post is created open or goes from draft to open, but not when
 * a closed one opens again. Jobs are sent through `jobFor`, so that they carry what holds for the
 * caller.
 */
import type { JobStatus } from '@/jobs/client/CorvInJob';

import type { Fields } from '../../kit/fields.ts';
import { matches } from '../../kit/paging.ts';
import { refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { activeMembers } from '../../world/members.ts';
import { notify } from '../../world/notifications.ts';
import { getCompany } from './companies.ts';
import { isPastDeadline, type JobPost, jobPosts, nextJobId } from './jobPosts.ts';
import { jobFor, managedJob, visibleJob } from './jobViews.ts';
import { profileOf } from './profiles.ts';

const PAGE_SIZE = 20;
/**
 * `satisfies` makes the compiler reject a name that is not a `JobStatus`, while `as const` keeps
 * the exact names for `oneOf`.
 */
const STATUSES = ['open', 'closed', 'draft'] as const satisfies readonly JobStatus[];

api.get('corvin/jobs', ({ me, query }) => {
  // Pages count from 1, so page 2 takes the places 20 to 39.
  const page = query.optional.number('page') ?? 1;
  const term = query.optional.text('q');
  // Sponsored posts come first, and within each group the highest id, which is the newest.
  // `filter` has already made a new array, so the stored order is not touched.
  const posts = jobPosts()
    .filter(
      ({ status, title, locationText, skills, companyId }) =>
        status === 'open' && matches(term, title, locationText, getCompany(companyId).name, ...skills),
    )
    .toSorted((a, b) => Number(b.sponsored) - Number(a.sponsored) || b.id - a.id);
  const items = posts.slice((page - 1) * PAGE_SIZE, page * PAGE_SIZE).map((post) => jobFor(me.id, post));
  // With 45 matches, page 2 still has more (45 > 40) and page 3 has not.
  return { data: { items, hasMore: posts.length > page * PAGE_SIZE } };
});

// The poster's own list holds drafts and closed posts too, newest first.
api.get('corvin/me/jobs', ({ me }) => ({
  data: jobPosts()
    .filter(({ postedById }) => postedById === me.id)
    .toReversed()
    .map((post) => jobFor(me.id, post)),
}));

api.get('corvin/jobs/:id', ({ me, params }) => ({ data: jobFor(me.id, visibleJob(me.id, params.id)) }));

/** The whole post: what is left out is cleared. */
function formOf(body: Fields) {
  const companyId = body.number('companyId');
  getCompany(companyId);
  // Trimmed before the check, so that a title of nothing but spaces counts as empty.
  const [title, description] = [body.text('title').trim(), body.text('description').trim()];
  if (!title || !description) refuse(422, 'CIN_JOB_INCOMPLETE');
  const deadline = body.optional.text('deadline') ?? null;
  // The fixed format matters beyond this form, because `isPastDeadline` compares deadlines as
  // text.
  if (deadline && !/^\d{4}-\d\d-\d\d$/.test(deadline)) refuse(422, 'CIN_JOB_DEADLINE');
  // Neither the id nor the poster nor `sponsored` is among these, so an update cannot change them
  // through the body.
  return {
    companyId,
    title,
    description,
    locationText: body.optional.text('locationText'),
    employmentType: body.text('employmentType'),
    workMode: body.text('workMode'),
    level: body.optional.text('level') ?? '',
    salaryMin: body.optional.number('salaryMin') ?? null,
    salaryMax: body.optional.number('salaryMax') ?? null,
    salaryCurrency: body.optional.text('salaryCurrency') ?? null,
    deadline,
    skills: body.texts('skills'),
    status: body.oneOf('status', STATUSES),
  };
}

/** Those who look for work hear of a job that wants one of their skills. */
function tellOfJob({ id: jobId, title, postedById, skills }: JobPost) {
  for (const { id } of activeMembers()) {
    const profile = profileOf(id);
    // One shared skill is enough, but it must be spelled the same: "figma" does not match "Figma".
    const isMatch =
      profile.active && profile.openToWork && profile.skills.some(({ name }) => skills.includes(name));
    // The poster is left out, even with a matching skill.
    if (isMatch && id !== postedById)
      notify(id, null, 'JOB_MATCH', { jobId, body: `“${title}” matches your profile` });
  }
}

api.post('corvin/jobs', ({ me, body }) => {
  // The form is read before the id is drawn, so a refused post uses up no id.
  const post: JobPost = { ...formOf(body), id: nextJobId(), postedById: me.id, sponsored: false };
  jobPosts().push(post);
  if (post.status === 'open') tellOfJob(post);
  return { data: jobFor(me.id, post) };
});

api.put('corvin/jobs/:id', ({ me, params, body }) => {
  const post = managedJob(me.id, params.id);
  // Has to be read before the assignment below, which overwrites the status.
  const wasDraft = post.status === 'draft';
  Object.assign(post, formOf(body));
  if (wasDraft && post.status === 'open') tellOfJob(post);
  return { data: jobFor(me.id, post) };
});

api.post('corvin/jobs/:id/status', ({ me, params, body }) => {
  const post = managedJob(me.id, params.id);
  const wasDraft = post.status === 'draft';
  // `draft` is not on offer, so this route cannot turn a post back into one.
  const status = body.oneOf('status', ['open', 'closed']);
  // Without this check the post would open here, only to be closed by the next call of
  // `jobPosts()`.
  if (status === 'open' && isPastDeadline(post)) refuse(422, 'CIN_JOB_DEADLINE');
  post.status = status;
  if (wasDraft && post.status === 'open') tellOfJob(post);
  return { data: { ok: true } };
});

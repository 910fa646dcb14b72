/*
 * Imitates a service that makes short videos. A request is checked, counted and queued, then two
 * timers set it running and finish it with a stock clip. Every outcome, from a timer or from a
 * waiting answer, passes through end, which accepts only the first and notifies the member. Jobs
 * and the daily count are kept per member.
 */
import type { AiVideoJob } from '@/ai/video/AiVideo';

import { sendPush } from '../../kit/push.ts';
import { found, refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { cycle } from '../../kit/seeding.ts';
import { createIds, createMemberState, later } from '../../kit/state.ts';
import { ago, now } from '../../kit/time.ts';
import { showWaiting } from '../../kit/waiting.ts';
import { clip } from '../../world/media.ts';

const DAILY_LIMIT = 5;
const STAGE_MS = 2500;
/** A text with this word is refused. */
const REFUSED_WORD = 'forbidden';
const SCENES = ['coast-sunset', 'balloon-valley', 'city-night', 'aurora', 'sailing'] as const;

const nextJobId = createIds(9001);

function finished(scene: (typeof SCENES)[number]) {
  const { url, thumbnailUrl } = clip(scene);
  return { status: 'done', videoUrl: url, thumbUrl: thumbnailUrl } as const;
}

const studio = createMemberState(() => ({
  usedToday: 0,
  jobs: [
    { jobId: '8001', mode: 'animate', createdAt: ago({ days: 1 }), ...finished('sailing') },
  ] as AiVideoJob[],
}));

const isOver = ({ status }: AiVideoJob) => status === 'done' || status === 'failed';

/**
 * A finished job is left alone, so a timer that fires after a manual answer neither changes the
 * result nor sends a second push.
 */
function end(memberId: number, job: AiVideoJob, outcome: Partial<AiVideoJob>) {
  if (isOver(job)) return;
  // Applied first, because the message below is chosen by the new status.
  Object.assign(job, outcome);
  const [type, body] =
    job.status === 'done'
      ? ['AI_VIDEO_READY', 'Your video is ready.']
      : ['AI_VIDEO_FAILED', "Your video couldn't be made."];
  sendPush(memberId, { notification: { title: 'AI Video', body }, data: { type, jobId: job.jobId } });
}

/**
 * The scene follows from the job's number, so consecutive jobs don't depend on chance for their
 * clip.
 */
const finish = (memberId: number, job: AiVideoJob) =>
  end(memberId, job, finished(cycle(SCENES, Number(job.jobId))));

api.get('ai-video/me', ({ me }) => ({
  data: {
    enabled: true,
    configured: true,
    eligible: true,
    usedToday: studio(me.id).usedToday,
    dailyLimit: DAILY_LIMIT,
  },
}));

api.get('ai-video/jobs', ({ me, query }) => ({
  data: { items: studio(me.id).jobs.slice(0, query.optional.number('limit')) },
}));

const jobOf = (memberId: number, jobId: string) =>
  found(studio(memberId).jobs.find((job) => job.jobId === jobId));

api.get('ai-video/jobs/:id', ({ me, params }) => ({ data: jobOf(me.id, params.id) }));

api.delete('ai-video/jobs/:id', ({ me, params }) => {
  const { jobs } = studio(me.id);
  // jobOf refuses an unknown id before splice runs; a plain indexOf would give -1 and remove the
  // last job.
  jobs.splice(jobs.indexOf(jobOf(me.id, params.id)), 1);
  return { data: { ok: true } };
});

api.post('ai-video/jobs', ({ me, body }) => {
  const mine = studio(me.id);
  // This and the refusals below come before the counter goes up, so a rejected request uses none
  // of the five.
  if (mine.usedToday >= DAILY_LIMIT) refuse(429, 'AIV_LIMIT');
  if (body.optional.text('prompt')?.includes(REFUSED_WORD)) {
    refuse(422, 'AIV_PROMPT_BLOCKED', { args: { field: 'prompt' } });
  }
  if (body.optional.text('voiceText')?.includes(REFUSED_WORD)) {
    refuse(422, 'AIV_BAD_INPUT', { args: { field: 'voiceText' } });
  }

  const mode = body.oneOf('mode', ['animate', 'edit', 'text', 'product', 'montage']);
  const job: AiVideoJob = { jobId: String(nextJobId()), status: 'queued', mode, createdAt: now() };
  mine.usedToday += 1;
  mine.jobs.unshift(job);
  // Queued for 2.5 seconds, running for another 2.5, then done. The check is needed because a
  // waiting answer may have ended the job already, and it must not go back to 'running'.
  later(STAGE_MS, () => {
    if (!isOver(job)) job.status = 'running';
  });
  later(2 * STAGE_MS, () => finish(me.id, job));
  // A copy, so that the timers' later changes to the job don't reach this reply.
  return { data: { ...job } };
});

// Offers queued and running jobs alike, so a video can be ended before its timers get there.
showWaiting(({ id }) =>
  studio(id)
    .jobs.filter((job) => !isOver(job))
    .map((job) => ({
      title: `AI video ${job.jobId}`,
      answers: {
        'Finish the video': () => finish(id, job),
        'Fail the video': () => end(id, job, { status: 'failed' }),
      },
    })),
);

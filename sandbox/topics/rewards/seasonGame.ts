/*
 * Runs a seasonal game in which members break spheres to collect pieces and prizes. A pick follows
 * a fixed script, and three pieces finish a stage, award its prize and clear the spheres for the
 * next. Each access goes through gameOf, which first brings the day and the expired prizes up to
 * date, so no timer is needed. The season is shared by all members, while each has a game of their
 * own.
 */
import type { SeasonPlayer } from '@/rewards/season/client/SeasonCurrent';
import type { SeasonOutcome, SeasonPrize } from '@/rewards/season/client/SeasonPrize';

import { once } from '../../kit/once.ts';
import { refuse } from '../../kit/refuse.ts';
import { api, control } from '../../kit/routes.ts';
import { cycle } from '../../kit/seeding.ts';
import { createMemberState, createState } from '../../kit/state.ts';
import { fromNow, hasPassed } from '../../kit/time.ts';
import { showWaiting } from '../../kit/waiting.ts';
import { credit } from '../../world/ledger.ts';
import type { Member } from '../../world/members.ts';

const STAGES = 5;
const PIECES_PER_STAGE = 3;
const PICKS_PER_DAY = 5;
const BADGE_DAYS = 7;

type Prize = Pick<SeasonOutcome, 'kind' | 'params'>;

const NOTHING: Prize = { kind: 'none', params: {} };
const PIECE = { kind: 'piece', params: {}, piece: true };
const BADGE: Prize = { kind: 'badge', params: { days: BADGE_DAYS } };

/** What the picks of a day yield, so that each day completes a stage. "prize" is the stage's own of `PRIZES`. */
const SCRIPT = ['prize', 'piece', 'piece', 'nothing', 'piece'] as const;
const PRIZES: Prize[] = [
  { kind: 'vcvq', params: { amount: 25 } },
  { kind: 'free_shipping', params: {} },
  { kind: 'video_ai', params: { credits: 3 } },
  { kind: 'meet', params: { days: 7 } },
  { kind: 'usd_bonus', params: { usd: 5 } },
];
const STAGE_PRIZES: Prize[] = [
  BADGE,
  NOTHING,
  { kind: 'vcvq', params: { amount: 50 } },
  { kind: 'meet', params: { days: 30 } },
  { kind: 'vcvq', params: { amount: 500 } },
];

const season = createState(() => ({
  theme: 'christmas',
  endsAt: fromNow({ days: 20, hours: 5 }),
  spheresPerStage: 8,
  /** How many days a control has moved the game on. */
  daysAhead: 0,
}));

/**
 * Names the current game day. It is only ever compared for equality, so adding daysAhead is enough
 * to make a new day on the same date.
 */
const dayInRome = () =>
  `${new Date().toLocaleDateString('en-CA', { timeZone: 'Europe/Rome' })}+${season().daysAhead}`;

const games = createMemberState(() => ({
  stage: 1,
  pieces: 0,
  opened: [] as number[],
  day: '',
  picksToday: 0,
  streak: 0,
  prizes: [] as Partial<SeasonPrize>[],
}));

/**
 * Returns the member's live game after settling what time has changed. The day starts as an empty
 * string, so the first call also counts as a new day and sets the streak to 1. Later calls on that
 * day leave picks and streak alone.
 */
function gameOf({ id }: Member) {
  const game = games(id);
  const day = dayInRome();
  for (const prize of game.prizes)
    if (prize.status === 'unused' && hasPassed(prize.expiresAt)) prize.status = 'expired';
  if (game.day !== day) Object.assign(game, { day, picksToday: 0, streak: game.streak + 1 });
  return game;
}

function playerOf(me: Member): SeasonPlayer {
  const { stage, pieces, opened, picksToday, streak } = gameOf(me);
  const picksLeft = PICKS_PER_DAY - picksToday;
  return { stage, pieces, opened, picksLeft, picksPerDay: PICKS_PER_DAY, streak };
}

/** Tokens and badges are there at once; the rest waits to be used. */
function grant(me: Member, { kind, params }: Prize) {
  if (kind === 'none') return;
  if (kind === 'vcvq') {
    const booking = { kind: 'reward', label: 'season_game', token: 'vCVQ', amount: Number(params.amount) };
    // Numbered by the prizes held so far plus this one: with two in the list, the reference is
    // season:3. Prizes are never removed, so a number does not come back.
    credit(me.id, { ...booking, sourceRef: `season:${gameOf(me).prizes.length + 1}` });
  }
  if (kind === 'badge') {
    me.seasonBadge = { theme: season().theme, until: Date.parse(fromNow({ days: BADGE_DAYS })) };
  }
  const isGranted = kind === 'vcvq' || kind === 'badge';
  // The newest prize goes first. Only unused ones get an expiry, which is what gameOf later
  // checks.
  gameOf(me).prizes.unshift({
    kind,
    params,
    ...(isGranted ? { status: 'granted' } : { status: 'unused', expiresAt: fromNow({ days: 30 }) }),
  });
}

/**
 * Plays one pick. All refusals come before the first change, so a refused pick costs nothing and
 * leaves the sphere whole.
 */
function pick(me: Member, sphere: number) {
  const game = gameOf(me);
  if (hasPassed(season().endsAt)) refuse(409, 'SEASON_ENDED', { error: 'This season has ended.' });
  // Finishing stage 5 sets the stage to 6, which is how a completed game is recognised.
  if (game.stage > STAGES) refuse(409, 'SEASON_COMPLETED', { error: 'You have completed this season.' });
  if (game.picksToday >= PICKS_PER_DAY) refuse(409, 'NO_PICKS', { error: 'No picks left today.' });
  // Spheres are numbered from 0, so with 8 of them the last is 7.
  if (game.opened.includes(sphere) || sphere >= season().spheresPerStage)
    refuse(409, 'SPHERE_TAKEN', { error: 'That sphere is broken already.' });

  // Taken before the stage moves on, so that the answer below still names the stage just finished.
  const { stage } = game;
  // picksToday is read before it is raised, so the first pick of a day takes the first entry of
  // the script.
  const step = cycle(SCRIPT, game.picksToday);
  const outcome = { prize: cycle(PRIZES, stage - 1), piece: PIECE, nothing: NOTHING }[step];
  game.picksToday++;
  game.opened.push(sphere);
  if (step === 'piece') game.pieces++;
  else grant(me, outcome);

  // The stage is complete only at the third piece; until then the answer ends here.
  if (game.pieces < PIECES_PER_STAGE) return { outcome, player: playerOf(me), seasonCompleted: false };
  const prize = cycle(STAGE_PRIZES, stage - 1);
  grant(me, prize);
  // Emptying opened makes every sphere available again. picksToday is kept, so a new stage brings
  // no extra picks that day.
  Object.assign(game, { stage: stage + 1, pieces: 0, opened: [] });
  return {
    outcome,
    player: playerOf(me),
    stageCompleted: { stage, prize },
    seasonCompleted: stage === STAGES,
  };
}

api.get('season-game/current', ({ me }) => ({
  data: {
    enabled: !hasPassed(season().endsAt),
    season: {
      code: 'sandbox',
      theme: season().theme,
      title: { en: 'The glass cabinet', it: 'La vetrina di cristallo' },
      endsAt: season().endsAt,
      stages: STAGES,
      spheresPerStage: season().spheresPerStage,
      piecesPerStage: PIECES_PER_STAGE,
    },
    player: playerOf(me),
    stagePrizes: STAGE_PRIZES.map((prize, index) => ({ ...prize, stage: index + 1 })),
    prizes: gameOf(me).prizes,
  },
}));

api.post('season-game/pick', async ({ me, body }) => {
  const sphere = body.number('sphere');
  // The key includes the member, so the same requestId from two members stands for two separate
  // picks.
  return { data: await once(['season-pick', me.id, body.text('requestId')], () => pick(me, sphere)) };
});

api.get('season-game/prizes', ({ me }) => ({ data: { prizes: gameOf(me).prizes } }));

/**
 * Moves the day for all members at once; each game resets when gameOf next reads it.
 */
const startNewDay = () => season().daysAhead++;

showWaiting((me) =>
  gameOf(me).picksToday < PICKS_PER_DAY
    ? []
    : [{ title: 'Prize game · no picks left today', answers: { 'The next day begins': startNewDay } }],
);

control.post('season-game/new-day', startNewDay);

/** Changes the season's look, its end or its number of spheres. */
control.post('season-game', ({ body }) => Object.assign(season(), body.raw));

/*
 * Offers members a short survey and pays vCVQ for it once. Reading returns the fixed questions,
 * whether this member can still answer and what an answer would pay; posting puts the member's id
 * into a shared set and then credits the ledger. Both routes take the amount from the same
 * function, so the offer and the payment follow one rule.
 */
import type { SurveyCurrent, SurveyQuestion } from '@/rewards/survey/survey';

import { refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { createState } from '../../kit/state.ts';
import { credit } from '../../world/ledger.ts';
import type { Member } from '../../world/members.ts';

const REWARD = 50;

/** One answer for each member. */
const answered = createState(() => new Set<number>());

/**
 * Option ids join the question's id and a position counted from 1, so 'use' gets use1 to use4.
 * Without labels the list is empty.
 */
const question = (
  id: string,
  type: SurveyQuestion['type'],
  text: string,
  labels: string[] = [],
): SurveyQuestion => ({
  id,
  type,
  text,
  options: labels.map((label, index) => ({ id: `${id}${index + 1}`, label })),
});

const QUESTIONS = [
  question('use', 'multi', 'What do you use Corvanta for?', ['Friends', 'Shopping', 'Money', 'Services']),
  question('ease', 'scale_1_5', 'How easy is it to find what you need?'),
  question('speed', 'scale_1_5', 'How fast does it feel?'),
  question('trust', 'scale_1_5', 'How much do you trust it with your money?'),
  question('recommend', 'scale_0_10', 'Would you recommend it to a friend?'),
  question('wish', 'text', 'What should we do better?'),
];

function rewardOf({ countryCode, emailVerifiedAt }: Member) {
  // The country is tested first, so an unverified US member is told 'us' and not 'unverified'.
  if (countryCode === 'US') return { reward: 0, noReward: 'us' };
  return emailVerifiedAt ? { reward: REWARD } : { reward: 0, noReward: 'unverified' };
}

api.get('survey/current', ({ me }): { data: SurveyCurrent } => {
  const canAnswer = !answered().has(me.id);
  return {
    data: {
      enabled: true,
      canAnswer,
      reason: canAnswer ? undefined : 'already_answered',
      ...rewardOf(me),
      questions: QUESTIONS,
    },
  };
});

api.post('survey/current', ({ me, body }) => {
  body.record('answers');
  if (answered().has(me.id)) refuse(409, 'already_answered');
  // The id is added after the check and before the credit, so a second post meets the 409 and
  // can't be paid again. A member whose reward is 0 uses up the one answer too.
  answered().add(me.id);
  const { reward } = rewardOf(me);
  if (reward > 0) credit(me.id, { kind: 'reward', label: 'survey', token: 'vCVQ', amount: reward });
  return { data: { reward } };
});

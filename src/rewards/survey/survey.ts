import { mainApi } from '@/core/http/apiClient';
import { readFailure } from '@/core/http/readFailure';
import { plainWords } from '@/core/sending/plainWords';
import { readId, readList, readNumber, readOneOf, readRecord, readText, unwrapData } from '@/lib/read';

const PATH = 'survey/current';
const TIMEOUT_MS = 30_000;
const TYPES = ['multi', 'scale_1_5', 'scale_0_10', 'text'] as const;

/** Goes back as it came: a number stays one. */
export type OptionId = string | number;

export interface SurveyQuestion {
  id: string;
  type: (typeof TYPES)[number];
  text: string;
  options: { id: OptionId; label: string }[];
}

export interface SurveyCurrent {
  enabled: boolean;
  canAnswer: boolean;
  /** Why not: "already_answered", or anything else. */
  reason?: string;
  /** The promised amount of vCVQ. */
  reward: number;
  /** Why none is promised: "us" or "unverified". */
  noReward?: string;
  questions: SurveyQuestion[];
}

/** By question id: option ids in the order of choosing, a number, or a text. */
export type SurveyAnswers = Record<string, OptionId[] | number | string>;

function readOption(value: unknown) {
  const { id, label } = readRecord(value);
  const name = readId(id);
  return name ? { id: typeof id === 'number' ? id : name, label: readText(label) ?? name } : undefined;
}

function readQuestion(value: unknown): SurveyQuestion | undefined {
  const question = readRecord(value);
  const id = readId(question.id);
  if (!id) return undefined;
  return {
    id,
    // A kind that this version doesn't know can still be answered in words.
    type: readOneOf(question.type, TYPES) ?? 'text',
    text: readText(question.text) ?? '',
    options: readList(question.options, readOption),
  };
}

export async function fetchSurvey(lang: string): Promise<SurveyCurrent> {
  const answer = await mainApi.get(PATH, { params: { lang }, timeoutMs: TIMEOUT_MS });
  const survey = readRecord(unwrapData(answer));
  return {
    enabled: survey.enabled === true,
    canAnswer: survey.canAnswer === true,
    reason: readText(survey.reason),
    reward: readNumber(survey.reward) ?? 0,
    noReward: readText(survey.noReward),
    questions: readList(survey.questions, readQuestion),
  };
}

/** Answers how much was credited. */
export async function sendSurvey(answers: SurveyAnswers, lang: string): Promise<number> {
  const answer = await mainApi.post(PATH, { answers, lang }, { timeoutMs: TIMEOUT_MS });
  return readNumber(readRecord(unwrapData(answer)).reward) ?? 0;
}

/** The server's complaints in its own words, all of them; else what went wrong with the call. */
export function problemOf(error: unknown): string {
  const { body } = readFailure(error);
  return plainWords([body.error ?? body.message].flat().join(', ') || error);
}

/** Every question but those that are answered in words. */
export const isRequired = ({ type }: SurveyQuestion) => type !== 'text';

export const isComplete = (questions: SurveyQuestion[], answers: SurveyAnswers) =>
  questions.filter(isRequired).every(({ id }) => {
    const answer = answers[id];
    return Array.isArray(answer) ? answer.length > 0 : typeof answer === 'number';
  });

/*
 * Splits a phrase into words, draws the positions to ask about, builds multiple-choice questions
 * and checks typed answers. Positions count from zero throughout; only `wordLabel` turns them into
 * the numbers a member sees.
 */
import { range, sampleSize, shuffle } from 'es-toolkit';

import { BIP39_ENGLISH_WORDLIST } from './BIP39_ENGLISH_WORDLIST';

export const PHRASE_LENGTH = 12;
const QUIZ_QUESTIONS = 3;
const WRONG_OPTIONS = 3;

export interface QuizQuestion {
  index: number;
  correct: string;
  options: string[];
}

/** What the member picked or typed, by position in the phrase. */
export type Answers = Partial<Record<number, string>>;

/**
 * Trimming comes first, because a leading space would otherwise yield an empty first word and
 * shift every position.
 */
export const wordsOf = (phrase: string) => phrase.trim().split(/\s+/);

export const wordLabel = (position: number) => `Word #${position + 1}`;

/** In ascending order. */
export const pickRandomDistinctPositions = (wordCount: number, count: number) =>
  sampleSize(range(wordCount), count).sort((a, b) => a - b);

export function buildQuestions(words: readonly string[]): QuizQuestion[] {
  return pickRandomDistinctPositions(words.length, QUIZ_QUESTIONS).map((index) => {
    const correct = words[index] ?? '';
    // The correct word is filtered out before the draw, so it cannot appear twice among the four
    // options.
    const wrong = sampleSize(
      BIP39_ENGLISH_WORDLIST.filter((word) => word !== correct),
      WRONG_OPTIONS,
    );
    return { index, correct, options: shuffle([correct, ...wrong]) };
  });
}

export const isAnswered = (positions: readonly number[], answers: Answers) =>
  positions.every((position) => answers[position]?.trim());

export function matchesPhrase(
  words: readonly string[],
  positions: readonly number[],
  answers: Answers,
): boolean {
  // Without the first check, a position beyond the words would match when unanswered, as undefined
  // equals undefined.
  return (
    isAnswered(positions, answers) &&
    positions.every((position) => answers[position]?.trim().toLowerCase() === words[position]?.toLowerCase())
  );
}

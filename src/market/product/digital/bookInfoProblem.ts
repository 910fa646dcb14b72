/*
 * Checks the details of a book and names the first problem found, in the order ISBN, year, pages,
 * summary. Blank fields pass, and so does a book without details.
 */
import { sum } from 'es-toolkit';

import { BOOK_SUMMARY_MAX, type BookInfo } from './BookInfo';

export type BookProblem =
  | 'BOOK_ISBN_INVALID'
  | 'BOOK_YEAR_INVALID'
  | 'BOOK_PAGES_INVALID'
  | 'BOOK_SUMMARY_TOO_LONG';

export const bareIsbn = (typed: string) => typed.replace(/[\s-]/g, '').toUpperCase();

/**
 * An X counts as 10; the patterns in `isValidIsbn` admit it only as the last of ten characters.
 */
const weightedSum = (isbn: string, weightAt: (place: number) => number) =>
  sum(isbn.split('').map((digit, place) => (digit === 'X' ? 10 : Number(digit)) * weightAt(place)));

export function isValidIsbn(typed: string): boolean {
  const isbn = bareIsbn(typed);
  // The weights alternate between 1 and 3: 9780306406157 adds up to 100, which 10 divides.
  if (/^\d{13}$/.test(isbn)) return weightedSum(isbn, (place) => (place % 2 === 0 ? 1 : 3)) % 10 === 0;
  // The weights fall from 10 to 1: 080442957X adds up to 209, which is 19 times 11.
  return /^\d{9}[\dX]$/.test(isbn) && weightedSum(isbn, (place) => 10 - place) % 11 === 0;
}

/** A book may be announced for next year. */
const isValidYear = (year: string) => /^\d{3,4}$/.test(year) && Number(year) <= new Date().getFullYear() + 1;

export function bookInfoProblem(info: BookInfo | null | undefined): BookProblem | null {
  if (!info) return null;
  const year = info.year.trim();
  if (info.isbn.trim() && !isValidIsbn(info.isbn)) return 'BOOK_ISBN_INVALID';
  if (year && !isValidYear(year)) return 'BOOK_YEAR_INVALID';
  if (!/^\d{0,5}$/.test(info.pages.trim())) return 'BOOK_PAGES_INVALID';
  // The length is taken untrimmed, so spaces count too.
  return info.summary.length > BOOK_SUMMARY_MAX ? 'BOOK_SUMMARY_TOO_LONG' : null;
}

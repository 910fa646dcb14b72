import { readId, readRecord } from '@/lib/read';

/** Every field is a text, empty when unset. */
export type BookInfo = Record<
  'author' | 'publisher' | 'language' | 'pages' | 'isbn' | 'year' | 'summary',
  string
>;

const readField = (value: unknown) => readId(value)?.trim() ?? '';

export function readBookInfo(value: unknown): BookInfo {
  const raw = readRecord(value);
  return {
    author: readField(raw.author),
    publisher: readField(raw.publisher),
    language: readField(raw.language).toLowerCase(),
    pages: readField(raw.pages),
    isbn: readField(raw.isbn),
    year: readField(raw.year ?? raw.publicationYear),
    summary: readField(raw.summary),
  };
}

import { readId, readRecord } from '@/lib/read';

/** Every field is a text, empty when unset. */
export type BookInfo = Record<
  'author' | 'publisher' | 'language' | 'pages' | 'isbn' | 'year' | 'summary',
  string
>;

export const BOOK_SUMMARY_MAX = 2000;

export const EMPTY_BOOK_INFO: Readonly<BookInfo> = {
  author: '',
  publisher: '',
  language: '',
  pages: '',
  isbn: '',
  year: '',
  summary: '',
};

/** Each language under its own name. Screens have their own text for "other". */
export const BOOK_LANGS = [
  { code: 'it', label: 'Italiano' },
  { code: 'en', label: 'English' },
  { code: 'es', label: 'Español' },
  { code: 'fr', label: 'Français' },
  { code: 'de', label: 'Deutsch' },
  { code: 'pt', label: 'Português' },
  { code: 'ru', label: 'Русский' },
  { code: 'zh', label: '中文' },
  { code: 'ar', label: 'العربية' },
  { code: 'hi', label: 'हिन्दी' },
  { code: 'other', label: '' },
] as const;

export const hasBookInfo = (info: BookInfo | null | undefined) =>
  Object.values(info ?? EMPTY_BOOK_INFO).some((field) => field.trim() !== '');

const readField = (value: unknown) => readId(value)?.trim() ?? '';
const readCount = (value: unknown) => (value ? readField(value) : '');

/** Null when the product has no book details at all. */
export function normBookInfo(value: unknown): BookInfo | null {
  const raw = readRecord(value);
  const info = {
    author: readField(raw.author),
    publisher: readField(raw.publisher),
    language: readField(raw.language).toLowerCase(),
    pages: readCount(raw.pages),
    isbn: readField(raw.isbn),
    year: readCount(raw.year ?? raw.publicationYear),
    summary: readField(raw.summary),
  };
  return hasBookInfo(info) ? info : null;
}

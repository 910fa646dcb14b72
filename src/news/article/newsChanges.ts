import { createRecordChanges } from '@/lib/createRecordChanges';
import { sameId } from '@/lib/sameId';
import type { CorvNewsArticle } from '@/news/embed/CorvNewsArticle';

/** The articles that this member has published since the app started. */
export const newsChanges = createRecordChanges<CorvNewsArticle>();

/**
 * An anonymous article of their own that may be known to nobody else yet. Whoever asks for it right after it came out
 * tells who wrote it.
 */
export const isOwnAnonymous = (id: string) =>
  newsChanges.added
    .get()
    .some(({ record }) => sameId(record.id, id) && (record as CorvNewsArticle).publishMode === 'anonymous');

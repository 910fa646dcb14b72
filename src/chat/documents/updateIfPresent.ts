import { documents } from '@/platform/documents';
import type { DocumentData } from '@/platform/documents/Documents';

/** Answers the document's fields as they were before, or nothing when there is no such document. */
export async function updateIfPresent(
  path: string,
  fields: DocumentData | ((stored: DocumentData) => DocumentData),
): Promise<DocumentData | undefined> {
  const stored = (await documents.get(path))?.data;
  if (stored) await documents.update(path, typeof fields === 'function' ? fields(stored) : fields);
  return stored;
}

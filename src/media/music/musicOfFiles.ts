import { type PostMusic, readPostMusic } from '@/core/media/PostMusic';
import { readList, readRecord } from '@/lib/read';

/** The music of the first file that names a real track. */
export function musicOfFiles(files: readonly { music?: unknown }[] | null | undefined): PostMusic | null {
  return readList(files, (file) => readPostMusic(readRecord(file).music))[0] ?? null;
}

import type { PostMusic } from '@/core/media/PostMusic';

/** The music of the first file that names a real track. @provisional */
export function musicOfFiles(
  files: readonly { music?: PostMusic | null }[] | null | undefined,
): PostMusic | null {
  const music = files?.map((file) => file.music).find((found) => /^[1-9]\d*$/.test(String(found?.trackId)));
  return music ? { ...music, trackId: Number(music.trackId) } : null;
}

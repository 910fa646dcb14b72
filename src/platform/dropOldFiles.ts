import { Directory, File, Paths } from 'expo-file-system';

/**
 * Where cameras, pickers, recorders, converters and unfinished uploads leave what they make. What libraries keep for
 * themselves lies in others.
 */
const FOLDERS = ['Camera', 'ImagePicker', 'ImageManipulator', 'VideoThumbnails', 'Audio', 'corvnews-sealed'];
/** A message that has not gone out waits for its next try, also over restarts. */
const KEPT_MS = 30 * 24 * 60 * 60_000;

/** Removes what was picked, recorded or made for an upload a month ago. */
export function dropOldFiles(): void {
  const folders = [Paths.cache, ...FOLDERS.map((name) => new Directory(Paths.cache, name))];
  for (const entry of folders.flatMap((folder) => (folder.exists ? folder.list() : []))) {
    const madeAt = entry instanceof File ? entry.modificationTime : null;
    if (madeAt && madeAt < Date.now() - KEPT_MS) entry.delete();
  }
}

export const SUBTITLES_MAX_SECONDS = 600;
/** Pickers give a length now in seconds, now in milliseconds. Nobody posts an hour of video. */
const LONGEST_IN_SECONDS = 3600;

export interface PickedFile {
  mediaType?: string;
  type?: string;
  mime?: string;
  mimetype?: string;
  duration?: number | null;
}

const isVideo = ({ mediaType, type, mime, mimetype }: PickedFile) =>
  mediaType === 'video' || /video/i.test(type ?? mime ?? mimetype ?? '');

/** Whether the first video among a composer's files is short enough to be transcribed. */
export function canSubtitle(files: readonly PickedFile[]): boolean {
  const video = files.find(isVideo);
  if (!video) return false;
  const duration = video.duration || 0;
  return (duration > LONGEST_IN_SECONDS ? duration / 1000 : duration) <= SUBTITLES_MAX_SECONDS + 1;
}

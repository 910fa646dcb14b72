import { readList, readNumber, readOneOf, readRecord, readText } from '@/lib/read';

/** A line of text `t`, shown from second `s` up to but not including second `e`. */
export interface Cue {
  s: number;
  e: number;
  t: string;
}

const STATUSES = ['none', 'pending', 'processing', 'ready', 'failed'] as const;

export interface PostSubtitles {
  status: (typeof STATUSES)[number];
  /** In order and without overlaps. Empty unless the status is "ready". */
  cues: Cue[];
  lang?: string;
  /** Why the transcription failed, as a code. */
  error?: string;
  /** The viewer owns the post. */
  mine: boolean;
}

export const NO_SUBTITLES: PostSubtitles = { status: 'none', cues: [], mine: false };

export const isPreparing = ({ status }: PostSubtitles) => status === 'pending' || status === 'processing';

function readCue(value: unknown): Cue | undefined {
  const cue = readRecord(value);
  const [s, e] = [readNumber(cue.s), readNumber(cue.e)];
  return s === undefined || e === undefined ? undefined : { s, e, t: readText(cue.t) ?? '' };
}

export function readPostSubtitles(value: unknown): PostSubtitles {
  const answer = readRecord(value);
  const status = readOneOf(answer.status, STATUSES) ?? 'none';
  return {
    status,
    cues: status === 'ready' ? readList(answer.cues, readCue) : [],
    lang: readText(answer.lang),
    error: readText(answer.error),
    mine: answer.mine === true,
  };
}

/*
 * Turns a job's mode and status into a title, a status text and a colour, for the list rows and
 * the waiting page alike. A job without a mode takes the general title.
 */
import type { AiVideoJob } from '@/ai/video/AiVideo';
import type { aiVideoStrings } from '@/ai/video/aiVideoStrings';
import { MODES } from '@/ai/video/studio/studioModes';
import type { StringsOf } from '@/i18n/definePack';
import { P } from '@/ui/theme/P';

const STATUSES = {
  done: { text: 'aivStatusDone', color: P.ink },
  failed: { text: 'aivStatusFailed', color: P.redText },
  running: { text: 'aivStatusRunning', color: P.mute },
  queued: { text: 'aivStatusQueued', color: P.mute },
} as const;

/** What a job is called, and how far it is. */
export function aiJobTexts({ mode, status }: AiVideoJob, strings: StringsOf<typeof aiVideoStrings>) {
  // A status without an entry in STATUSES would make this throw.
  const { text, color } = STATUSES[status];
  return { title: strings[mode ? MODES[mode].label : 'aivTitle'], status: strings[text], color };
}

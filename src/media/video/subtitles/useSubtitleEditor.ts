import { noop, omitBy } from 'es-toolkit';

import { isAsSeen } from '@/core/sending/isAsSeen';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { createTypedStore } from '@/lib/createTypedStore';
import { useLoad } from '@/lib/useLoad';
import { useStore } from '@/lib/useStore';
import { useSubmit } from '@/lib/useSubmit';
import { confirmAlert } from '@/platform/confirmAlert';
import { toast } from '@/ui/toast';

import { type Cue, isPreparing, type PostSubtitles } from './PostSubtitles';
import { refusalText } from './subtitleFailures';
import {
  openSubtitles,
  removeSubtitles,
  requestSubtitles,
  saveSubtitles,
  subtitlesErrorCode,
  useKnownSubtitles,
} from './subtitlesApi';
import { subtitleStrings } from './subtitleStrings';
import { useSubtitlesPolling } from './useSubtitlesPolling';

const POLL_MS = 8000;

/** Corrected texts, by the timing of their cue. */
type Edits = Partial<Record<string, string>>;
const NO_EDITS: Edits = {};

const timingOf = ({ s, e }: Cue) => `${s}-${e}`;

const madeOf = ({ status, cues }: PostSubtitles) => ({ status, cues });

/** By post: what is not saved yet outlasts the screen. */
const unsaved = createTypedStore<Record<string, Edits>>('subtitles', {});

export function useSubtitleEditor(postId: string) {
  const common = useStrings();
  const strings = usePack(subtitleStrings);
  const firstLoad = useLoad(['subtitles', postId], () => openSubtitles(postId));
  const known = useKnownSubtitles(postId);
  const subtitles = firstLoad.status === 'ready' ? known : undefined;
  const edits = useStore(unsaved, (posts) => posts[postId] ?? NO_EDITS);
  const setEdits = (change: (now: Edits) => Edits) =>
    unsaved.update((posts) => ({ ...posts, [postId]: change(posts[postId] ?? NO_EDITS) }));
  const corrected = (found: readonly Cue[]) =>
    found.map((cue) => ({ ...cue, t: edits[timingOf(cue)] ?? cue.t }));
  const cues = corrected(subtitles?.cues ?? []);

  useSubtitlesPolling(postId, subtitles !== undefined && isPreparing(subtitles), POLL_MS);

  const generate = useSubmit(
    async () => {
      const isFirst = subtitles?.status === 'none';
      // A new transcription ends what another phone may have made or corrected since. The read shows it.
      const read = async () => madeOf(await openSubtitles(postId));
      if (!isFirst && subtitles && !(await isAsSeen({ seen: madeOf(subtitles), read, show: noop }))) return;
      await requestSubtitles(postId, !isFirst);
      setEdits(() => NO_EDITS);
    },
    (error) => toast.show(refusalText(strings, subtitlesErrorCode(error))),
  );
  const save = useSubmit(
    async () => {
      // All lines are sent, and another phone may have corrected or removed them since. The read shows what it made.
      const newest = await openSubtitles(postId);
      if (newest.status !== 'ready') throw new Error('There are no subtitles to correct');
      // A transcription that another phone began has other lines, and the member must see where their text belongs now.
      const timings = newest.cues.map(timingOf);
      const homeless = Object.keys(edits).filter((timing) => !timings.includes(timing));
      setEdits((now) => omitBy(now, (_text, timing) => homeless.includes(timing)));
      if (homeless.some((timing) => edits[timing]?.trim())) throw new Error('The corrected lines have gone');
      await saveSubtitles(
        postId,
        corrected(newest.cues).map((cue) => ({ ...cue, t: cue.t.trim() })),
      );
      // What has been typed meanwhile is yet to be saved.
      setEdits((now) => omitBy(now, (text, timing) => text === edits[timing]));
      toast.show(strings.subSaved);
    },
    () => toast.show(strings.subErrSave),
  );
  const remove = useSubmit(
    async () => {
      await removeSubtitles(postId);
      setEdits(() => NO_EDITS);
    },
    () => toast.show(strings.subErrRemove),
  );

  async function askToRegenerate() {
    const question = {
      title: strings.subRegenTitle,
      message: strings.subRegenBody,
      confirmText: strings.subRegen,
    };
    if (await confirmAlert({ ...question, cancelText: common.cancel })) generate.submit();
  }

  async function askToRemove() {
    const question = {
      title: strings.subRemoveTitle,
      message: strings.subRemoveBody,
      confirmText: strings.subRemove,
    };
    if (await confirmAlert({ ...question, cancelText: common.cancel, destructive: true })) remove.submit();
  }

  return {
    subtitles,
    /** What the first read ended with. */
    failure: firstLoad.status === 'failed' ? firstLoad.error : undefined,
    reload: firstLoad.reload,
    cues,
    isChanged: Object.keys(edits).length > 0,
    editCue: (cue: Cue, text: string) => setEdits((earlier) => ({ ...earlier, [timingOf(cue)]: text })),
    generate,
    save,
    remove,
    askToRegenerate,
    askToRemove,
  };
}

export type SubtitleEditor = ReturnType<typeof useSubtitleEditor>;

import { omitBy } from 'es-toolkit';
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { confirmAlert } from '@/platform/confirmAlert';
import { toast } from '@/ui/toast';

import { type Cue, isPreparing } from './PostSubtitles';
import { refusalText } from './subtitleFailures';
import {
  loadSubtitles,
  removeSubtitles,
  requestSubtitles,
  saveSubtitles,
  subtitlesErrorCode,
  useKnownSubtitles,
} from './subtitlesApi';
import { subtitleStrings } from './subtitleStrings';
import { useSubtitlesPolling } from './useSubtitlesPolling';

const POLL_MS = 8000;

export function useSubtitleEditor(postId: string) {
  const common = useStrings();
  const strings = usePack(subtitleStrings);
  const firstLoad = useLoad(['subtitles', postId], () => loadSubtitles(postId, true));
  const known = useKnownSubtitles(postId);
  const subtitles = firstLoad.status === 'ready' ? known : undefined;
  /** The corrected texts, by the second at which their cue starts. */
  const [edits, setEdits] = useState<Partial<Record<number, string>>>({});
  const cues = subtitles?.cues.map((cue) => ({ ...cue, t: edits[cue.s] ?? cue.t })) ?? [];

  useSubtitlesPolling(postId, subtitles !== undefined && isPreparing(subtitles), POLL_MS);

  const generate = useSubmit(
    async () => {
      await requestSubtitles(postId, subtitles?.status !== 'none');
      setEdits({});
    },
    (error) => toast.show(refusalText(strings, subtitlesErrorCode(error))),
  );
  const save = useSubmit(
    async () => {
      await saveSubtitles(
        postId,
        cues.map((cue) => ({ ...cue, t: cue.t.trim() })),
      );
      // What has been typed meanwhile is yet to be saved.
      setEdits((now) => omitBy(now, (text, start) => text === edits[start]));
      toast.show(strings.subSaved);
    },
    () => toast.show(strings.subErrSave),
  );
  const remove = useSubmit(
    () => removeSubtitles(postId),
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
    cues,
    isChanged: Object.keys(edits).length > 0,
    editCue: ({ s }: Cue, text: string) => setEdits((earlier) => ({ ...earlier, [s]: text })),
    generate,
    save,
    remove,
    askToRegenerate,
    askToRemove,
  };
}

export type SubtitleEditor = ReturnType<typeof useSubtitleEditor>;

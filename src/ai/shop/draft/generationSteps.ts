/*
 * Turns the state of a running generation into a list of labelled steps and a percentage. A PDF
 * run, or any run with server progress, is measured by stage and by count within the stage. Other
 * runs are estimated from the elapsed seconds alone. Both paths mark the steps through statesOf
 * and stop short of 100 percent.
 */
import { clamp } from 'es-toolkit';

import type { AiStoreDraft } from '@/ai/shop/client/AiStoreDraft';
import type { zibboAiStrings } from '@/ai/shop/zibboAiStrings';
import type { StringsOf } from '@/i18n/definePack';
import { fill } from '@/i18n/fill';

const GEN_STEPS = ['gen1', 'gen2', 'gen3', 'gen4', 'gen5'] as const;
const STAGE_KEYS = [
  ['reading', 'stageReading'],
  ['extract', 'stageExtract'],
  ['photos', 'stagePhotos'],
  ['store', 'stageStore'],
  ['images', 'stageImages'],
] as const;
/** A count that says nothing, between either kind of parentheses. */
const EMPTY_COUNT = / ?[(（]0\/0[)）]/;

const SECONDS_PER_STEP = 10;
const USUAL_SECONDS = 55;

export interface GenerationStep {
  label: string;
  state: 'done' | 'on' | 'todo';
}

const statesOf = (labels: string[], current: number): GenerationStep[] =>
  labels.map((label, index) => ({
    label,
    state: index < current ? 'done' : index === current ? 'on' : 'todo',
  }));

/** How far a generation is, in percent: as the server tells, or else as long as it usually takes. */
export function generationSteps(
  { mode, progress }: Pick<AiStoreDraft, 'mode' | 'progress'>,
  elapsedSeconds: number,
  strings: StringsOf<typeof zibboAiStrings>,
) {
  if (mode !== 'pdf' && !progress) {
    // At 23 seconds this gives index 2, so gen3 is on. From 40 seconds the last step stays on,
    // however long the run takes.
    const current = Math.min(GEN_STEPS.length - 1, Math.floor(elapsedSeconds / SECONDS_PER_STEP));
    // The estimate reaches its limit of 95 after about 52 seconds, so a slow run never looks
    // finished.
    return {
      steps: statesOf(
        GEN_STEPS.map((key) => strings[key]),
        current,
      ),
      percent: Math.min(95, Math.round((elapsedSeconds / USUAL_SECONDS) * 100)),
    };
  }
  // Without a PDF only the last two stages, store and images, count towards the total.
  const stages = mode === 'pdf' ? STAGE_KEYS : STAGE_KEYS.slice(-2);
  const { stage, done = 0, total = 0 } = progress ?? {};
  // findIndex gives -1 for a missing or unknown stage, which would make the percentage negative,
  // so such a stage counts as the first.
  const current = Math.max(
    0,
    stages.findIndex(([name]) => name === stage),
  );
  const fraction = total > 0 ? clamp(done / total, 0, 1) : 0;
  // In a PDF run, 3 of 6 photos gives (2 + 0.5) / 5, which is 50 percent.
  const percent = Math.min(97, Math.round(((current + fraction) / stages.length) * 100));
  // Only the current stage gets real counts. The others get 0/0, which EMPTY_COUNT then cuts out
  // of the label.
  const labels = stages.map(([, key], index) =>
    fill(strings[key], index === current ? { done, total } : { done: 0, total: 0 }).replace(EMPTY_COUNT, ''),
  );
  // A percentage of 0 is replaced by a slow climb with time, 5 after 30 seconds and at most 10, so
  // the bar moves before the first count arrives.
  return {
    steps: statesOf(labels, current),
    percent: percent || Math.min(10, Math.round(elapsedSeconds / 6)),
  };
}

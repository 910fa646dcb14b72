import { createStore } from '@/lib/createStore';
import { useStore } from '@/lib/useStore';

import type { GuideTarget } from './guideSteps';

export interface TargetRect {
  x: number;
  y: number;
  w: number;
  h: number;
}

interface Measurable {
  measureInWindow: (onMeasured: (x: number, y: number, w: number, h: number) => void) => void;
}

const MEASURE_LIMIT_MS = 400;

const views = createStore<Partial<Record<GuideTarget, Measurable | null>>>({});

/** The `ref` for a control that a step of the guide points at. */
export function guideTargetRef(target: GuideTarget) {
  return (view: Measurable | null) => {
    views.update((all) => ({ ...all, [target]: view }));
  };
}

export const useIsTargetMounted = (target: GuideTarget) => useStore(views, (all) => Boolean(all[target]));

/** Where a control is in the window; undefined when it is missing, has no size or does not answer in time. */
export function measureTarget(target: GuideTarget): Promise<TargetRect | undefined> {
  const view = views.get()[target];
  if (!view) return Promise.resolve(undefined);

  return new Promise((resolve) => {
    const timer = setTimeout(() => resolve(undefined), MEASURE_LIMIT_MS);
    function settle(rect?: TargetRect) {
      clearTimeout(timer);
      resolve(rect);
    }

    try {
      view.measureInWindow((x, y, w, h) => settle(w > 0 && h > 0 ? { x, y, w, h } : undefined));
    } catch {
      settle();
    }
  });
}

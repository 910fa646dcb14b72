/*
 * Puts the guide on screen only while its store says it is running, with its code behind a
 * separate import.
 */
import { lazyComponent } from '@/lib/lazyComponent';
import { useStore } from '@/lib/useStore';

import { isGuideRunning } from './guideStore';

const RunningGuide = lazyComponent(async () => (await import('./RunningGuide')).RunningGuide);

export function GuideOverlay() {
  return useStore(isGuideRunning) ? <RunningGuide /> : null;
}

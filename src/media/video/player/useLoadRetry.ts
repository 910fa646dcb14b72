/*
 * Counts the load attempts of a video player and leaves a trail of starts and retries for crash
 * reports. The first error sets `attempt` to 1, so that a player keyed by it mounts afresh. Later
 * errors leave it there and send a warning.
 */
import { useState } from 'react';

import { crashReporter } from '@/platform/crashReporter';

const TRANSIENT = /tim(e|ed) out|network/i;

/** One fresh try after a load error: key the player by `attempt`. A second error is only reported. */
export function useLoadRetry(video: { videoUrl: string; videoId: string | undefined }) {
  const [attempt, setAttempt] = useState(0);

  const leaveBreadcrumb = (message: string, data?: object) =>
    crashReporter.addBreadcrumb({ category: 'video', message, level: 'info', data: { ...video, ...data } });

  function onError(error: Error) {
    // Recorded for the reports and nothing else: an error that is not transient gets its retry
    // too.
    const isTransient = TRANSIENT.test(error.message);
    if (attempt === 0) {
      leaveBreadcrumb('video load retry', { isTransient });
      setAttempt(1);
      return;
    }
    crashReporter.captureMessage('video load failed (after retry)', {
      level: 'warning',
      tags: { component: 'VideoCaching', transient: String(isTransient) },
      extra: { ...video, error: error.message },
    });
  }

  return { attempt, onError, onLoadStart: () => leaveBreadcrumb('video load start') };
}

/*
 * Polls where an ad's view lies in the window and reports one impression for each serving. The
 * timer runs only while the screen is watched, nothing covers it and the ad is no preview. Each
 * tick hands the measured rectangle to `note`, which keeps the start of the current stretch in
 * view in `since`. The counted tokens are shared by all users of the hook, so a serving drawn in
 * two places is reported once.
 */
import { useEffect, useRef } from 'react';
import { useWindowDimensions, type ViewInstance } from 'react-native';

import { sendAdEvent } from '@/ads/delivery/adDelivery';
import { type AdItem, isPreview } from '@/ads/delivery/AdItem';
import { createAccountStore } from '@/lib/createAccountStore';
import { useIsWatched } from '@/navigation/useIsWatched';
import { useIsCovered } from '@/ui/primitives';

const TICK_MS = 300;
const VISIBLE_MS = 1000;
const VISIBLE_SHARE = 0.5;

/** The servings that have been counted, wherever they were shown. */
const countedTokens = createAccountStore(() => new Set<string>());

/**
 * The length of the part of a span that lies between 0 and `limit`. Start -50, length 200 and
 * limit 800 give 150 - 0 = 150; a span wholly outside gives a negative difference, which becomes
 * 0.
 */
const overlap = (start: number, length: number, limit: number) =>
  Math.max(0, Math.min(start + length, limit) - Math.max(start, 0));

/** Counts the ad once half of it has been in view for a second. Attach the reference to its outermost view. */
export function useImpression(ad: AdItem) {
  const view = useRef<ViewInstance>(null);
  const window = useWindowDimensions();
  const isWatched = useIsWatched();
  const isCovered = useIsCovered();
  const isMeasured = isWatched && !isCovered && !isPreview(ad);

  useEffect(() => {
    const counted = countedTokens.get();
    if (!isMeasured || counted.has(ad.token)) return undefined;
    let since: number | undefined;

    function note(x: number, y: number, width: number, height: number) {
      const seen = overlap(x, width, window.width) * overlap(y, height, window.height);
      // The second must be unbroken: one tick with less than half in view clears the start. An
      // empty rectangle never counts, although 0 is not less than half of 0.
      if (width * height === 0 || seen < width * height * VISIBLE_SHARE) return void (since = undefined);
      since ??= Date.now();
      if (Date.now() - since < VISIBLE_MS) return undefined;
      clearInterval(timer);
      // Another view of the same serving may have counted it while this timer was running.
      if (counted.has(ad.token)) return undefined;
      // Marked before the event is sent, so a failed request is not followed by a second one.
      counted.add(ad.token);
      return void sendAdEvent(ad, 'impression');
    }

    const timer = setInterval(() => view.current?.measureInWindow(note), TICK_MS);
    return () => clearInterval(timer);
  }, [ad, isMeasured, window.width, window.height]);

  return view;
}

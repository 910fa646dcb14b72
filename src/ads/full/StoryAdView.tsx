/*
 * Shows one ad with its picture covering the whole frame and a close button over it; FullAd and
 * the button both end in the same onClose.
 */
import type { AdItem } from '@/ads/delivery/AdItem';
import { useStrings } from '@/i18n/useStrings';
import { IconButton } from '@/ui/buttons/IconButton';

import { FullAd } from './FullAd';

/** The ad among the stories, opened. */
export function StoryAdView({ ad, onClose }: { ad: AdItem; onClose: () => void }) {
  const { close } = useStrings();
  return (
    <FullAd active ad={ad} contentFit="cover" onClose={onClose}>
      <IconButton icon="x" label={close} variant="overMedia" onPress={onClose} />
    </FullAd>
  );
}

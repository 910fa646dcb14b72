import type { AdItem } from '@/ads/delivery/AdItem';
import { lazyComponent } from '@/lib/lazyComponent';

const FullAd = lazyComponent(async () => (await import('@/ads/full/FullAd')).FullAd);

interface Props {
  ad: AdItem;
  topInset: number;
  bottomInset: number;
  /** It is the page in view. */
  active: boolean;
  onFinished: () => void;
}

/** An ad as a page of its own among videos. */
export const FeedAdFull = (props: Props) => <FullAd {...props} contentFit="contain" />;

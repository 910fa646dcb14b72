import { MediaViewer } from '@/media/viewer/MediaViewer';

import type { ProductMedium } from './SellerProduct';

interface Props {
  /** None closes it. */
  video: ProductMedium | undefined;
  onClose: () => void;
}

/** Shows a product's video full screen, with sound. */
export function VideoViewer({ video, onClose }: Props) {
  const item = video && {
    id: video.path ?? video.url,
    mediaType: 'VIDEO',
    localUri: video.path,
    file: video.url,
  };
  return <MediaViewer message={item} onClose={onClose} />;
}

import { useRef, useState } from 'react';

import { getStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { CropModal } from '@/media/editor/crop/CropModal';
import { pickers } from '@/platform/pickers';
import type { ProductMedium } from '@/seller/products/SellerProduct';
import { toast } from '@/ui/toast';

/** The most that the system's picker hands over at once. There may be any number in all. */
const MAX_AT_ONCE = 50;
const MAX_SIDE = 3000;

const isPhoto = ({ mime = '' }: ProductMedium) => mime.startsWith('image');

/** Picks photos and videos, and opens each photo in the cropper. One that is not cropped stays as it is. */
export function useMediaPicker(
  onPicked: (media: ProductMedium[]) => void,
  { kind = 'mixed', limit = MAX_AT_ONCE }: { kind?: 'photo' | 'mixed'; limit?: number } = {},
) {
  const [queue, setQueue] = useState<{ media: ProductMedium[]; at: number }>();

  const cropped = useRef<ProductMedium>(undefined);

  /** Goes on with the first photo from `from` on, or hands everything over after the last. */
  function cropFrom(media: ProductMedium[], from: number) {
    const at = media.findIndex((medium, index) => index >= from && isPhoto(medium));
    if (at >= 0) return setQueue({ media, at });
    setQueue(undefined);
    onPicked(media);
  }

  const picking = useSubmit(
    async () => {
      const picked = await pickers.pickFromLibrary({ kind, limit });
      if (picked)
        cropFrom(
          picked.map(({ uri, mimeType }) => ({ url: '', path: uri, mime: mimeType })),
          0,
        );
    },
    () => toast.show(getStrings().somethingWentWrong),
  );

  const photo = queue?.media[queue.at];
  const cropper = queue && photo?.path && (
    <CropModal
      key={queue.at}
      uri={photo.path}
      maxSide={MAX_SIDE}
      onCropped={({ uri }) => {
        cropped.current = { ...photo, path: uri, mime: 'image/jpeg' };
      }}
      onClose={() => {
        const result = cropped.current ?? photo;
        cropped.current = undefined;
        cropFrom(
          queue.media.map((medium, index) => (index === queue.at ? result : medium)),
          queue.at + 1,
        );
      }}
    />
  );

  return {
    openImagePicker: picking.submit,
    /** Whatever sends them waits for it. */
    preparing: { busy: picking.busy || queue !== undefined, error: picking.error },
    cropper,
  };
}

/*
 * Shows the photo filters as a strip of round thumbnails, each drawing the same sample photo
 * through its own colour matrix.
 */
import { ColorMatrix, Image, useImage } from '@shopify/react-native-skia';

import { THUMB_SIZE, ThumbStrip } from '@/media/editor/ThumbStrip';

import { IMAGE_FILTERS, type ImageFilter } from './IMAGE_FILTERS';

const SAMPLE_PHOTO: number = require('@/assets/filterSample.jpg');

export function FilterList({
  selected,
  onSelect,
}: {
  /**
   * Matched by identity, so it must be an entry of `IMAGE_FILTERS` itself; an equal copy would
   * leave no thumbnail selected.
   */
  selected: ImageFilter;
  onSelect: (filter: ImageFilter) => void;
}) {
  // Null until the sample is loaded; the labels and presses work meanwhile.
  const sample = useImage(SAMPLE_PHOTO);
  const thumbs = IMAGE_FILTERS.map((filter) => ({
    key: filter.key,
    label: filter.label,
    selected: filter === selected,
    onPress: () => onSelect(filter),
    drawing: (
      <Image image={sample} fit="cover" width={THUMB_SIZE} height={THUMB_SIZE}>
        <ColorMatrix matrix={filter.matrix} />
      </Image>
    ),
  }));
  return <ThumbStrip thumbs={thumbs} radius={THUMB_SIZE / 2} />;
}

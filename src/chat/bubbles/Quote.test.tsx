/*
 * Renders a quote and searches the whole serialized tree for the thumbnail's address, so the check
 * holds whichever component draws the picture and whichever prop carries the address.
 */
import { render, screen } from '@testing-library/react-native';

import { Quote } from './Quote';

const PHOTO = { id: '1', content: '', mediaType: 'Image', fileThumb: 'https://a.example/1.jpg' };

it.each([
  ['a photo', PHOTO, false, true],
  ['a deleted photo', { ...PHOTO, deleted: true }, false, false],
  ['a view-once photo', PHOTO, true, false],
])('the quote of %s', async (_name, quoted, isViewOnce, showsThumbnail) => {
  await render(<Quote quoted={quoted} hidesThumbnail={isViewOnce} onMine={false} onPress={jest.fn()} />);
  expect(JSON.stringify(screen.toJSON()).includes(PHOTO.fileThumb)).toBe(showsThumbnail);
});

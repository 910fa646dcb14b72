/*
 * Tests the composers through what a member sees and presses, and the tag and sticker search
 * functions directly. The component tests render with the store wrapper and find fields by
 * placeholder and buttons by their English names, so a change to those strings breaks them.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { EmojiSheet } from '@/social/stories/stickers/sheet/EmojiSheet';
import { searchStickers } from '@/social/stories/stickers/sheet/stickerCatalogue';
import { stickerStrings } from '@/social/stories/stickers/stickerStrings';
import { StoryTextComposer } from '@/social/stories/stickers/text/StoryTextComposer';
import { TextComposer } from '@/social/stories/stickers/text/TextComposer';
import { press } from '@/testing/press';
import { withStore } from '@/testing/withStore';

import { PollComposer } from './PollComposer';
import { toTag } from './toTag';

/**
 * Returns what `fireEvent` returns, so that a test can await the update before it looks at the
 * screen.
 */
const type = (placeholder: string, text: string) =>
  fireEvent.changeText(screen.getByPlaceholderText(placeholder), text);

// The cases cover signs and spaces that drop out, Hindi vowel signs that must stay, an emoji whose
// digit stays without its marks, and text that leaves nothing.
it.each([
  ['##Good vibes!', 'Goodvibes'],
  ['नमस्ते', 'नमस्ते'],
  ['love❤️1️⃣', 'love1'],
  ['# ❤️', ''],
])('makes a tag of %s', (typed, tag) => {
  expect(toTag(typed)).toBe(tag);
});

// The third argument hides the actions: "link" finds its action without it and nothing with it.
// The padded capitals show that spaces and case do not matter.
it('searches the stickers, without the hidden ones', () => {
  const search = (input: string, hidden = false) => searchStickers(input, stickerStrings.in('en'), hidden);
  expect(search(' LINK ').actions).toMatchObject([{ key: 'link' }]);
  expect(search('link', true)).toEqual({ actions: [], showsTime: false, labels: [] });
  expect(search('temperature').showsTime).toBe(true);
});

// The poll opens with "Yes" and "No". Blanking the second leaves one filled option, so Done is
// disabled until "Maybe" makes two again.
it('leaves empty options out of a poll, and starts afresh at the next opening', async () => {
  const onDone = jest.fn();
  // Only `visible` differs between the calls, so a rerender keeps the same composer mounted and
  // the reset must come from the opening itself.
  const composer = (visible: boolean) => (
    <PollComposer visible={visible} onClose={jest.fn()} onDone={onDone} />
  );
  await render(composer(true), { wrapper: withStore });
  await type('Option 2', ' ');
  expect(screen.getByRole('button', { name: 'Done' })).toBeDisabled();
  await fireEvent.press(screen.getByText('Add option'));
  await type('Option 3', ' Maybe ');
  await press('Done');
  expect(onDone).toHaveBeenCalledWith({ question: '', options: ['Yes', 'Maybe'] });

  await screen.rerender(composer(false));
  await screen.rerender(composer(true));
  expect(screen.getByPlaceholderText('Option 2')).toHaveDisplayValue('No');
});

// Two added rows make four, so three must be left. A second removal would leave two.
it('removes one option of a poll by a double tap', async () => {
  await render(<PollComposer visible onClose={jest.fn()} onDone={jest.fn()} />, { wrapper: withStore });
  for (let added = 0; added < 2; added += 1) await fireEvent.press(screen.getByText('Add option'));
  // The presses come 200 ms apart at one spot. The button is looked up again each time, so the
  // second press meets the one that has moved up to first place.
  for (const timestamp of [1000, 1200])
    await fireEvent.press(screen.getByRole('button', { name: 'Remove option 1' }), {
      nativeEvent: { pageX: 340, pageY: 300, timestamp },
    });
  expect(screen.getAllByPlaceholderText(/^Option/)).toHaveLength(3);
});

// Both text composers must behave alike; only the name of the tool that puts a box behind the text
// differs.
it.each([
  ['Style', StoryTextComposer],
  ['Solid', TextComposer],
])('cancels a blank text and hands over a trimmed one, boxed by "%s"', async (tool, Composer) => {
  const [onCancel, onSubmit] = [jest.fn(), jest.fn()];
  await render(<Composer visible onCancel={onCancel} onSubmit={onSubmit} />, { wrapper: withStore });
  await press('Done');
  expect(onCancel).toHaveBeenCalledTimes(1);
  // The outer spaces go, but the line break inside the text must stay.
  await type('Type here', ' Hello\nthere ');
  await press(tool);
  await press('Done');
  expect(onSubmit).toHaveBeenCalledWith(
    expect.objectContaining({ text: 'Hello\nthere', color: '#FFFFFF', background: true }),
  );
});

it('reports an emoji with its presentation selector', async () => {
  const onEmoji = jest.fn();
  await render(<EmojiSheet visible onEmoji={onEmoji} onLabel={jest.fn()} />, { wrapper: withStore });
  await press('\u2764\uFE0F');
  expect(onEmoji).toHaveBeenCalledWith('\u2764\uFE0F');
});

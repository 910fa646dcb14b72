/*
 * Checks the help center's texts and search, the older markup, the support attachments and two
 * components. The plain functions are called directly with worked inputs, while the components are
 * rendered inside `withStore`. The language test also writes to the storage before it renders,
 * because the pop-up reads its first choice from there.
 */
import { render, screen, userEvent } from '@testing-library/react-native';

import { storage } from '@/platform/storage';
import { withStore } from '@/testing/withStore';

import { HELP_CONTENT, HELP_LABELS } from './center/helpContent';
import { getHelpCategories, HELP_PACKS } from './center/helpTexts';
import { searchHelp } from './center/searchHelp';
import { LanguageSelectionPopup } from './language/LanguageSelectionPopup';
import { Bannerhelpcenter } from './older/Bannerhelpcenter';
import { renderDescription } from './older/renderDescription';
import { addFiles, SUPPORT_MAX_FILE_BYTES } from './ticket/attachments';

it.each([...HELP_PACKS])('the %s pack translates exactly the English texts', (_lang, pack) => {
  // Follows the shape of the content: a category gives its title, its subtitle and then its
  // questions and answers, with a button label only where an item has an action.
  const pairs = HELP_CONTENT.flatMap(({ title, sub, items }) => [
    title,
    sub,
    ...items.flatMap(({ q, a, action }) => (action ? [q, a, action.label] : [q, a])),
  ]);
  // The English text is the first element of each pair.
  const english = [...pairs, ...Object.values(HELP_LABELS)].map(([text]) => text);
  // As sets, a text used in several places needs just one key.
  expect(new Set(Object.keys(pack))).toEqual(new Set(english));
});

// The search runs on categories already in the given language. An empty list means nothing
// matched, whereas `undefined` means the text was too short to search for.
it('searches the answers of the shown language, without the gated ones', () => {
  const found = (lang: string, text: string) =>
    searchHelp(getHelpCategories(lang), text)?.map(({ item }) => item.id);
  // Capitals and outer spaces make no difference to the match.
  expect(found('en', ' APPROVAL ')).toEqual(['private']);
  expect(found('it', 'approval')).toEqual([]);
  expect(found('en', 'gift card')).toEqual([]);
  // Trimmed, this is one character, below the minimum of two, although the raw text has three.
  expect(found('en', ' a ')).toBeUndefined();
});

// A span ends at the first matching mark. In the first case "a" becomes bold, and the "b{/b}" left
// over has no partner and stays as text. A span cannot cross a line break or a "{/n}", and two
// "{/n}" in a row give an empty paragraph between them.
it.each([
  ['{/b}a{/b}b{/b}', [[{ text: 'a', mark: 'b' }, { text: 'b{/b}' }]]],
  ['{/b}a {/u}b{/u}{/b}', [[{ text: 'a {/u}b{/u}', mark: 'b' }]]],
  ['{/u}x {/b}y{/b}', [[{ text: '{/u}x ' }, { text: 'y', mark: 'b' }]]],
  ['{/ub}x{/ub}', [[{ text: '{/ub}x{/ub}' }]]],
  ['{/b}x\ny{/b}', [[{ text: '{/b}x\ny{/b}' }]]],
  ['{/b}p{/n}{/n}q{/b}', [[{ text: '{/b}p' }], [], [{ text: 'q{/b}' }]]],
])('reads the markup %j', (description, paragraphs) => {
  // Only "b" and "u" are passed, which is why the "ub" case comes back as written.
  expect(renderDescription(description, ['b', 'u'])).toEqual(paragraphs);
});

it('refuses a file over the size limit and keeps the first five', () => {
  // The limit itself is still allowed, and a file of unknown size is let through. Of the seven
  // files the first is refused as too big, the next five are kept, and the last, of size 4, is
  // dropped without being counted as too big.
  const sizes = [SUPPORT_MAX_FILE_BYTES + 1, SUPPORT_MAX_FILE_BYTES, undefined, 1, 2, 3, 4];
  const { attachments, tooBigCount } = addFiles(
    [],
    sizes.map((size) => ({ uri: 'file:///a', name: 'a', mimeType: 'image/png', size })),
  );
  expect(tooBigCount).toBe(1);
  expect(attachments.map(({ size }) => size)).toEqual(sizes.slice(1, 6));
});

it.each([
  ['video/quicktime', 'mov'],
  ['video/webm', 'mp4'],
  ['image/heic', 'heic'],
])('a nameless %s from the library gets a name that ends in .%s', (mimeType, extension) => {
  // `isUnnamed` makes the given name "a" give way to a generated one, whose ending comes from the
  // MIME type.
  const { attachments } = addFiles([], [{ uri: 'file:///a', name: 'a', isUnnamed: true, mimeType }]);
  expect(attachments[0]?.name).toMatch(new RegExp(`^attachment-\\d+-0\\.${extension}$`));
});

it('the language pop-up reports the choice and stores nothing', async () => {
  const host = { onClose: jest.fn(), onSave: jest.fn(), onSelectLanguage: jest.fn() };
  await storage.setItem('app_language', 'it');
  await render(<LanguageSelectionPopup isVisible {...host} />, { wrapper: withStore });
  // Waits for the stored code to load, so that the tap below changes a choice that is already
  // shown.
  await screen.findByRole('radio', { name: 'Italian', checked: true });

  await userEvent.press(screen.getByRole('radio', { name: 'Arabic' }));
  await userEvent.press(screen.getByRole('button', { name: 'Save' }));
  expect(host.onSelectLanguage).toHaveBeenCalledWith('ar');
  // No arguments at all: the press event must not reach the host.
  expect(host.onSave).toHaveBeenCalledWith();
  expect(await storage.getItem('app_language')).toBe('it');
});

it('the banner shows the text of its key', async () => {
  await render(<Bannerhelpcenter title="SellonZibbo" />, { wrapper: withStore });
  expect(screen.getByText('Sell on Zibbo')).toBeOnTheScreen();
});

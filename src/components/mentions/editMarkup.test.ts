/*
 * Checks that edits to the shown text carry over to the markup and that the word at the caret is
 * recognised. The tables pin single cases, while the property tries random edits against one fixed
 * markup.
 */
import fc from 'fast-check';

import { applyEdit, queryAt, shownText } from './editMarkup';

const at = (caret: number) => ({ start: caret, end: caret });

test.each([
  ['typing after a mention keeps it', 'hi @[Ann](1)', 'hi @Annn', at(7), 'hi @[Ann](1)n'],
  ['an "@" typed before a mention keeps it', '@[Ann](1)', '@@Ann', at(0), '@@[Ann](1)'],
  ['typing inside a mention unties it', '@[Ann](1) @[Bo](2)', '@Axnn @Bo', at(2), '@Axnn @[Bo](2)'],
  ['backspace into a mention unties it', '@[Ann](1)', '@An', at(4), '@An'],
  ['of two namesakes the selected one goes', '@[Al](1) @[Al](2)', '@Al', { start: 0, end: 4 }, '@[Al](2)'],
  ['a correction away from the caret', 'teh #[sea](3) x', 'the #sea x', at(10), 'the #[sea](3) x'],
])('%s', (_, markup, edited, selection, expected) => {
  expect(applyEdit(markup, edited, selection).markup).toBe(expected);
});

test('the field always shows what was typed, wherever it thinks the caret is', () => {
  const markup = 'a @[Ann](1) n #[an](2)';
  // The inserted letters repeat those in the markup, so that ambiguous comparisons come up often.
  const typed = fc.string({ unit: fc.constantFrom('a', 'n', 'A', ' ', '@', '#') });
  fc.assert(
    fc.property(fc.nat(12), fc.nat(4), typed, fc.nat(20), (start, removed, inserted, caret) => {
      const shown = shownText(markup);
      const edited = shown.slice(0, start) + inserted + shown.slice(start + removed);
      return shownText(applyEdit(markup, edited, at(caret)).markup) === edited;
    }),
  );
});

test.each([
  ['@', 1, { trigger: '@', keyword: '', start: 0, end: 1 }],
  ['@[Ann](1) #sea side', 8, { trigger: '#', keyword: 'se', start: 5, end: 8 }],
  ['me@mail', 7, undefined],
  ['@ann ', 5, undefined],
  ['@[Ann](1)', 4, undefined],
])('the query in "%s" at %i', (markup, caret, query) => {
  expect(queryAt(markup, caret)).toEqual(query);
});

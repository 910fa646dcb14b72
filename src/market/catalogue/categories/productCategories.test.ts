/*
 * Checks which category names count as browse-only, and how lists and labels are built from them.
 */
import { categoryLabel, isPseudoCategory, productCategories } from './productCategories';

// `\b` sees only ASCII word characters, so the é in 'Allée' ends the word "all", while the
// underscore in 'all_items' does not. The pattern is anchored and nothing is trimmed, hence ' All'
// is false.
test.each([
  ['All', true],
  ['all products', true],
  ['All-in-one', true],
  ['Uncategorised', true],
  ['Allée', true],
  ['Allergy care', false],
  ['Others', false],
  ['all_items', false],
  [' All', false],
  [undefined, false],
])('%j exists for browsing only: %s', (name, isPseudo) => expect(isPseudoCategory({ name })).toBe(isPseudo));

test('a list without what nobody sells under, and labels with what the texts lack', () => {
  const home = { id: '1', name: 'Home' };
  expect(productCategories([{ id: '2', name: 'All' }, null, home])).toEqual([home]);
  expect(productCategories({})).toEqual([]);
  expect(categoryLabel({ Home: 'Casa' }, home)).toBe('Casa');
  expect(categoryLabel({ Home: '' }, home)).toBe('Home');
  expect(categoryLabel({}, undefined)).toBe('');
});

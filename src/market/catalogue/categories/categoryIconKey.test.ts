/*
 * Pins down how category names find their drawings, by parts of words and by whole names.
 */
import { categoryIconKey, categoryPictureKey } from './categoryIconKey';

// "Allergy care" gives "auto" because "car" is tested before "all".
it.each([
  ['Scarpe', 'shoes'],
  ['Scarpe sportive', 'sport'],
  ['Car accessories', 'auto'],
  ['Carpets', 'pets'],
  ['Games & Toys', 'toys'],
  ['Casa e cucina', 'home'],
  ['Smart home', 'bag'],
  ['All categories', 'all'],
  ['Allergy care', 'auto'],
  [undefined, 'bag'],
])('draws %s as %s', (name, key) => expect(categoryIconKey(name)).toBe(key));

// "Services" falls back, as the alias is singular.
it.each([
  [' Hobby DIY ', 'hobby'],
  ['Service', 'services'],
  ['Services', 'auto'],
  ['PETS', 'pets'],
  [undefined, 'auto'],
])('pictures %s as %s', (title, key) => expect(categoryPictureKey(title)).toBe(key));

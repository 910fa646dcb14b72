/*
 * Checks how a fresh answer is merged over a record known before. The table lays each change over
 * the full raw shop and reads it with the shared `read`, so a case shows just the fields it
 * touches. The later tests cover nested parts, answers that tell too little and a record with
 * nothing in it yet.
 */
import { readBoolean, readIfRecord, readList, readNumber, readRecord, readText } from './read';
import { readNewest } from './readNewest';

/**
 * The fallbacks matter here: a missing `radius` and a sent 10 both read as 10, so only the raw
 * answer tells them apart.
 */
const readShop = (value: unknown) =>
  readIfRecord(value, (shop) => ({
    name: readText(shop.name) ?? '',
    about: readText(shop.about),
    isOpen: readBoolean(shop.isOpen) ?? false,
    radius: readNumber(shop.radius) ?? 10,
    tags: readList(shop.tags, readText),
    owner: readText(shop.ownerName),
    pay: readIfRecord(shop.pay, ({ least, currency }) => ({
      least: readNumber(least),
      currency: readText(currency),
    })),
  }));

const shop = {
  name: 'Terra',
  about: 'Cups',
  isOpen: true,
  radius: 4,
  tags: ['clay', 'cups'],
  ownerName: 'Sofia',
  pay: { least: 5, currency: 'EUR' },
};
const known = readShop(shop)!;
const read = readNewest(known, readShop);

// An `undefined` member counts as not sent, while null, '' and [] empty the field. Of `['clay',
// null]` one item of two can be read, so the known list stays whole.
it.each([
  ['new values', { name: 'Luna', about: 'Mugs', isOpen: false, radius: 10, tags: ['mugs'] }, 'as sent'],
  ['emptied fields', { about: null, tags: [], isOpen: false }, { about: undefined, tags: [], isOpen: false }],
  ['a text emptied', { about: '' }, { about: undefined }],
  ['a field of another name', { ownerName: 'Ava' }, { owner: 'Ava' }],
  ['missing fields', { about: undefined, isOpen: undefined, radius: undefined }, {}],
  ['another missing field', { tags: undefined, ownerName: undefined }, {}],
  ['rubbish', { about: { wrong: true }, isOpen: 'wrong', radius: ['wrong'] }, {}],
  ['a list that is half rubbish', { tags: ['clay', null] }, {}],
  ['a part that is half there', { pay: { least: 7 } }, { pay: { least: 7, currency: 'EUR' } }],
])('takes over %s only as far as the answer tells of them', (_, sent, taken) => {
  expect(read({ ...shop, ...sent })).toEqual({
    ...known,
    ...(taken === 'as sent' ? sent : (taken as object)),
  });
});

it('does not mix two parts, and refuses what tells next to nothing', () => {
  const readJob = (value: unknown) =>
    readIfRecord(value, ({ company }) => ({
      company: readIfRecord(company, ({ id, logo }) => ({ id, logo: readText(logo) })),
    }));
  // Another id means another company, so the old logo must not be carried over to it.
  const newest = readNewest({ company: { id: 1, logo: 'one.png' } }, readJob);
  expect(newest({ company: { id: 2 } })).toEqual({ company: { id: 2, logo: undefined } });
  expect(newest({ company: { id: 1 } })).toEqual({ company: { id: 1, logo: 'one.png' } });

  // All five filled fields (name, about, tags, owner, pay) are lacking, more than half, so it
  // throws. Text that is no record gives undefined before anything is compared.
  expect(() => read({})).toThrow('garbled');
  expect(read('rubbish')).toBeUndefined();
});

it('misses nothing in a record that is still empty', () => {
  const readProfile = (value: unknown) =>
    readIfRecord(value, ({ about, connection }) => ({
      about: readText(about),
      connection: { state: readText(readRecord(connection).state) ?? 'none' },
    }));
  const empty = readProfile({ about: '' })!;
  // `connection` is not sent, but its 'none' is also what a blank record reads as, so it does not
  // count as lost and nothing throws.
  expect(readNewest(empty, readProfile)({ about: '' })).toEqual(empty);
});

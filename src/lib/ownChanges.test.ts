/*
 * Checks how `ownChanges` joins three versions of a record: random products for the general rule,
 * then fixed cases for lists of objects and for fields that the opened form lacked.
 */
import fc from 'fast-check';

import { changedFields, ownChanges } from './ownChanges';

/**
 * So few values make it likely that versions agree in some fields and differ in others. Only
 * `pictures` can be empty, too little for the record to count as garbled.
 */
const product = fc.record({
  name: fc.constantFrom('Cap', 'Mug', 'Vase'),
  price: fc.integer({ min: 1, max: 3 }),
  pictures: fc.uniqueArray(fc.integer({ min: 1, max: 6 })),
});

it('sends what the member changed, and leaves the rest as others have made it', () => {
  fc.assert(
    fc.property(product, product, product, (opened, typed, newest) => {
      expect(ownChanges({ opened, typed: opened, newest })).toEqual(newest);
      expect(ownChanges({ opened, typed, newest: opened })).toEqual(typed);

      const sent = ownChanges({ opened, typed, newest });
      // `pictures` is taken from the result itself, because lists are joined item by item, as
      // checked below.
      expect(sent).toMatchObject({ ...newest, ...changedFields(opened, typed), pictures: sent.pictures });
      for (const picture of [1, 2, 3, 4, 5, 6]) {
        const [was, isTyped, isNewest] = [opened, typed, newest].map((one) => one.pictures.includes(picture));
        // Whoever changed it is right: two cannot disagree about whether one thing was there.
        expect(sent.pictures.includes(picture)).toBe(was ? isTyped && isNewest : isTyped || isNewest);
      }
    }),
  );
});

it('knows the items of a list by their ids, and keeps the member’s order and words', () => {
  const [front, back, side] = [
    { id: 1, alt: '' },
    { id: 2, alt: '' },
    { id: '3', alt: '' },
  ];
  // Item 2 keeps the typed words, item 1 was only moved and takes the newest ones, and `side`, new
  // to the form, goes to the end.
  const sent = ownChanges({
    opened: { gallery: [front, back] },
    typed: { gallery: [{ ...back, alt: 'The back' }, front, { path: 'new.jpg' }] },
    newest: { gallery: [{ ...front, alt: 'The front' }, back, side] },
  });
  expect(sent.gallery).toEqual([
    { id: 2, alt: 'The back' },
    { id: 1, alt: 'The front' },
    { path: 'new.jpg' },
    side,
  ]);
});

it('clears again what may have been cleared by a try without an answer', () => {
  const newest = { partner: 'liam', since: '2020' };
  // `opened` has no `partner` but `typed` does, so the cleared value wins over 'liam'.
  expect(ownChanges<Partial<typeof newest>>({ opened: {}, typed: { partner: undefined }, newest })).toEqual({
    partner: undefined,
    since: '2020',
  });
});

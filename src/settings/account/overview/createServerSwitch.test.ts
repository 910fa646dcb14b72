/*
 * Drives createServerSwitch without React, with hand-made load and save functions whose promises
 * decide which answer comes first.
 */
import { AxiosError } from 'axios';
import { delay } from 'es-toolkit';

import { createServerSwitch } from './createServerSwitch';

it('sends flips in turn and shows neither the opening load nor an overtaken answer', async () => {
  const load = Promise.withResolvers<boolean>();
  const firstSave = Promise.withResolvers<boolean>();
  // The first save stays open until the test resolves it; later ones answer at once with the
  // wanted value.
  const save = jest.fn(async (wanted: boolean) => wanted).mockReturnValueOnce(firstSave.promise);
  const control = createServerSwitch({ initial: true, load: () => load.promise, save });
  const shown: boolean[] = [];
  control.shown.subscribe(() => shown.push(control.shown.get()));

  const work = [control.open(), control.flip(false), control.flip(true)];
  load.resolve(false);
  await delay(0);
  // Two flips were made, but the second waits in the queue for the first save to finish.
  expect(save).toHaveBeenCalledTimes(1);

  firstSave.resolve(false);
  await Promise.all(work);
  expect(save.mock.calls).toEqual([[false], [true]]);
  // The load's false and the first save's false belong to aborted signals, so neither is shown
  // after the second flip.
  expect(shown).toEqual([false, true]);
});

it('returns to the saved value when several flips fail', async () => {
  const onSaveFailed = jest.fn();
  const control = createServerSwitch({
    initial: true,
    // Differs from the initial true, so ending on false proves a return to the loaded value.
    load: async () => false,
    save: () => Promise.reject(new Error('refused')),
    onSaveFailed,
  });
  await control.open();
  await Promise.all([control.flip(false), control.flip(true)]);

  expect(control.shown.get()).toBe(false);
  // The first flip was overtaken by the second, so only the second reports its failure.
  expect(onSaveFailed).toHaveBeenCalledTimes(1);
});

it('complains of no lost answer when the choice holds', async () => {
  const onSaveFailed = jest.fn();
  let held = true;
  const save = async (wanted: boolean) => {
    held = wanted;
    // The choice is stored before the error, so the load that follows confirms it.
    throw new AxiosError('lost');
  };
  const control = createServerSwitch({ initial: true, load: async () => held, save, onSaveFailed });
  await control.flip(false);
  expect([control.shown.get(), onSaveFailed.mock.calls]).toEqual([false, []]);
});

/*
 * Checks that one account change resets both stores and ends a running `watchAccount` check,
 * though a subscriber throws on the way.
 */
import { notifyAccountChange, watchAccount } from './accountChange';
import { createAccountStore } from './createAccountStore';

it('empties every store on an account change, even when a listener throws', () => {
  const report = jest.spyOn(console, 'error').mockImplementation();
  const stores = [createAccountStore<string[]>(() => []), createAccountStore<string[]>(() => [])];
  for (const store of stores) store.set(['private']);
  // Subscribed only after the stores were filled, so the reset alone calls it, which makes one
  // report.
  stores[0]?.subscribe(() => {
    throw new Error('broken listener');
  });
  const isSameAccount = watchAccount();

  notifyAccountChange();

  expect(stores.map((store) => store.get())).toEqual([[], []]);
  expect(isSameAccount()).toBe(false);
  expect(report).toHaveBeenCalledTimes(1);
});

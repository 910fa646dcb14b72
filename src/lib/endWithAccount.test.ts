/*
 * Checks that a wrapped call passes its result on, but settles neither way when the account
 * changes before the answer.
 */
import { notifyAccountChange } from './accountChange';
import { endWithAccount } from './endWithAccount';

it('lets nothing follow once the account has changed', async () => {
  const answers = [Promise.withResolvers<string>(), Promise.withResolvers<string>()];
  const { shrink } = endWithAccount({ shrink: (place: number) => answers[place]?.promise });
  const told: unknown[] = [];

  void shrink(0)?.then((photo) => told.push(photo));
  answers[0]?.resolve('small.jpg');
  await shrink(0);
  void shrink(1)?.then(
    () => told.push('sent'),
    () => told.push('failed'),
  );
  notifyAccountChange();
  answers[1]?.resolve('late.jpg');
  // Lets pending promise callbacks run first, so a late one would show in `told`.
  await new Promise(setImmediate);
  expect(told).toEqual(['small.jpg']);
});

import { createFollowUp } from './createFollowUp';

it('follows up the list that is open by then, once for all news', async () => {
  const followUp = createFollowUp();
  const answer = Promise.withResolvers<void>();
  const [first, other] = [jest.fn(() => answer.promise), jest.fn(async () => {})];
  const end = followUp(first);
  void followUp(first);
  void followUp(other);
  answer.resolve();
  await end;
  expect([first, other].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
});

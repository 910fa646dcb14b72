/*
 * Checks that two declines in a row both go out and both take their offer off the screen, although
 * the first is never answered.
 */
import { renderHook } from '@testing-library/react-native';
import { noop } from 'es-toolkit';

import { useOfferAnswers } from './useOfferAnswers';

it('declines the next offer also while the server has not heard of the last one', async () => {
  // `decline` returns a promise that never settles, so any lock waiting for it would hold back the
  // second call.
  const source = {
    accept: jest.fn(),
    accepted: jest.fn(),
    decline: jest.fn(() => new Promise(noop)),
    active: jest.fn(),
  };
  const outcome = {
    take: noop,
    dropOffer: jest.fn(),
    doubtOffer: noop,
    reloadActive: jest.fn(),
    reloadHistory: jest.fn(),
    goneText: '',
    errorText: String,
  };
  const { result } = await renderHook(() => useOfferAnswers(source, outcome));
  for (const id of ['1', '2']) result.current.decline({ id });
  expect(source.decline.mock.calls).toEqual([['1'], ['2']]);
  expect(outcome.dropOffer).toHaveBeenCalledTimes(2);
});

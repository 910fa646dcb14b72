import { DeviceEventEmitter, NativeModules } from 'react-native';

it('reports the link that started the app and each later one, but no failed look-up', async () => {
  NativeModules.RNBranch = {
    INIT_SESSION_SUCCESS: 'success',
    INIT_SESSION_ERROR: 'error',
    redeemInitSessionResult: async () => ({ error: null, params: { ref: 'FIRST' } }),
    notifyNativeToInit: jest.fn(),
  };
  const { branchAttribution } = await import('./branchAttribution');
  const listener = jest.fn();
  const unsubscribe = branchAttribution.subscribe(listener);
  await Promise.resolve();
  expect(listener).toHaveBeenLastCalledWith(expect.objectContaining({ ref: 'FIRST' }));

  DeviceEventEmitter.emit('error', { error: 'No network', params: { ref: 'LOST' } });
  DeviceEventEmitter.emit('success', { error: null, params: { ref: 'SECOND' } });
  unsubscribe();
  DeviceEventEmitter.emit('success', { error: null, params: { ref: 'LATE' } });
  expect(listener.mock.calls.map(([data]) => data.ref)).toEqual(['FIRST', 'SECOND']);
});

import { act, renderHook, waitFor } from '@testing-library/react-native';

import { useSellerStores } from '@/market/store/useSellerStores';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { useStoreStatus } from './useStoreStatus';

const sandbox = setUpSandbox();

const TERRA = '1';
const CASA_LUCE = '7';

it('loses no tap while the list reloads, and keeps what was agreed when that fails', async () => {
  await signInAs(sandbox, 'sofia');
  const { result } = await renderHook(
    () => {
      const stores = useSellerStores();
      return { stores, change: useStoreStatus(stores.reload) };
    },
    { wrapper: withStore },
  );
  const shown = () => result.current.stores.data?.map(({ id, status }) => `${id} ${status}`);
  await waitFor(() => expect(shown()).toEqual(['1 Active', '7 Active']));

  const loseReloads = await sandbox.stall('GET stores', { times: Infinity });
  const { change } = result.current;
  await act(async () => {
    change.draftStore(TERRA);
    change.closeStore(CASA_LUCE);
  });
  await waitFor(() => expect(shown()).toEqual(['1 Draft', '7 Close']));
  await act(async () => {
    change.activeStore(TERRA);
    change.hideStore(TERRA, new Date(), new Date());
    change.deleteStore(CASA_LUCE);
  });
  await waitFor(() => expect(shown()).toEqual(['1 Invisible']));
  await act(async () => loseReloads());
  await settle(sandbox);
  expect(shown()).toEqual(['1 Invisible']);
});

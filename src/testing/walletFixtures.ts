import type { AxiosInstance } from 'axios';

import { privateKeyToAccount } from '@/money/keys/chain/chainLibrary';
import { device } from '@/testing/device';

export const KEY_SERVICE = 'com.corvanta.app.wallet-key';
export const PHRASE_SERVICE = 'com.corvanta.app.wallet-mnemonic';
export const PENDING_SERVICE = 'corvanta.migration.new_mnemonic.v1';
export const ADDRESS_KEY = 'corvanta.wallet.publicAddress.v1';

export const secretOf = (service: string) => device.secureStore.entries.get(service)?.password;

/** Leaves a wallet on the phone as an older version did: with a key alone, and with no word on whose it is. */
export function leaveOldWallet(key: string) {
  device.secureStore.entries.set(KEY_SERVICE, {
    username: 'corvanta-eoa-v1',
    password: key,
    accessControl: 'BiometryAnyOrDevicePasscode',
  });
  device.storage.values.set(ADDRESS_KEY, privateKeyToAccount(key).address);
}

/** The node takes the next transaction, but a gateway's error page comes in the place of its answer. */
export function garbleNextSend(http: AxiosInstance) {
  const id = http.interceptors.response.use((answer) => {
    if (!String(answer.config.data).includes('eth_sendRawTransaction')) return answer;
    http.interceptors.response.eject(id);
    return { ...answer, data: '<html>Bad gateway</html>' };
  });
}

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

interface OldMigration {
  memberId: string;
  from: string;
  to: string;
  phrase: string;
}

/** Leaves an unfinished migration as an older version did, which outlived the wallet that it began with. */
export function leaveOldMigration({ memberId, from, to, phrase }: OldMigration) {
  const fields = { member_id: memberId, old_address: from, new_address: to, state: 'transferring' };
  for (const [field, value] of Object.entries(fields))
    device.storage.values.set(`corvanta.migration.${field}.v1`, value);
  device.secureStore.entries.set(PENDING_SERVICE, {
    username: 'corvanta-eoa-v1',
    password: phrase,
    accessControl: 'BiometryAnyOrDevicePasscode',
  });
}

/** The node takes the next transaction, but a gateway's error page comes in the place of its answer. */
export function garbleNextSend(http: AxiosInstance) {
  const id = http.interceptors.response.use((answer) => {
    if (!String(answer.config.data).includes('eth_sendRawTransaction')) return answer;
    http.interceptors.response.eject(id);
    return { ...answer, data: '<html>Bad gateway</html>' };
  });
}

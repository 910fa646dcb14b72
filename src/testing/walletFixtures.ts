import { device } from '@/testing/device';

export const KEY_SERVICE = 'com.corvanta.app.wallet-key';
export const PHRASE_SERVICE = 'com.corvanta.app.wallet-mnemonic';
export const PENDING_SERVICE = 'corvanta.migration.new_mnemonic.v1';
export const ADDRESS_KEY = 'corvanta.wallet.publicAddress.v1';

export const secretOf = (service: string) => device.secureStore.entries.get(service)?.password;

import { useIsFocused } from '@react-navigation/native';

import { mainApi } from '@/core/http/apiClient';
import { readRecord, unwrapData } from '@/lib/read';
import { useLoadWhile } from '@/lib/useLoadWhile';

const NO_ACCOUNT = { exists: false, active: false };

async function fetchStatus(signal: AbortSignal) {
  const { enabled, hasAccount, customer } = readRecord(
    unwrapData(await mainApi.get('bank/status', { signal })),
  );
  const exists = enabled === true && hasAccount === true;
  return { exists, active: exists && readRecord(customer).status === 'active' };
}

/** The state of the member's euro account; none until known. @provisional Until the bank has its client. */
export function useBankStatus() {
  return useLoadWhile(useIsFocused(), fetchStatus) ?? NO_ACCOUNT;
}

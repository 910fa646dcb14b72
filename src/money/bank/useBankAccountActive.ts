import { useIsFocused } from '@react-navigation/native';

import { mainApi } from '@/core/http/apiClient';
import { readRecord, unwrapData } from '@/lib/read';
import { useLoadWhile } from '@/lib/useLoadWhile';

async function fetchIsActive(signal: AbortSignal): Promise<boolean> {
  const { enabled, hasAccount, customer } = readRecord(
    unwrapData(await mainApi.get('bank/status', { signal })),
  );
  return enabled === true && hasAccount === true && readRecord(customer).status === 'active';
}

/** Whether the member has an active euro account; false until known. @provisional Until the bank has its client. */
export function useBankAccountActive(): boolean {
  return useLoadWhile(useIsFocused(), fetchIsActive) ?? false;
}

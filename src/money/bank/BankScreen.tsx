import { useIsFocused } from '@react-navigation/native';

import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { StatusBar } from '@/ui/primitives';

import { Bank } from './client/Bank';
import { isAccountActive } from './client/BankStatus';
import { Dashboard } from './Dashboard';
import { StatusPage } from './opening/StatusPage';

/** The one way into the bank: it shows the step that the member has come to. */
export function BankScreen() {
  const isFocused = useIsFocused();
  const status = useLoad(['bank-status'], Bank.status);
  const { data } = status;
  useOnReturn(isFocused, status.reload);

  return (
    <>
      {isFocused && <StatusBar barStyle="light-content" />}
      {data && isAccountActive(data) ? (
        <Dashboard schemes={data.schemes} testCredit={data.sandboxCredit} switcher={null} vcvqHint={null} />
      ) : (
        <StatusPage status={status} switcher={null} />
      )}
    </>
  );
}

/*
 * Chooses what a member sees of the bank from two loads: the account status and, once the bank is
 * enabled for them, the list of their businesses. From these come the switch between accounts, the
 * hint about exchanging, and one of three views. State that must outlast a change of view, such as
 * the transfer under way, is held here and handed down.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';

import { useLoad } from '@/lib/useLoad';
import { StatusBar } from '@/ui/primitives';
import { FormWork } from '@/ui/screen/FormWork';

import { BusinessDashboard } from './business/BusinessDashboard';
import { VcvqBusinessHint } from './business/VcvqBusinessHint';
import { Bank } from './client/Bank';
import { BankBusiness, managedBusinesses } from './client/BankBusiness';
import { isAccountActive } from './client/BankStatus';
import { Dashboard } from './Dashboard';
import { AccountSwitch, type AccountView } from './frame/AccountSwitch';
import { StatusPage } from './opening/StatusPage';
import { useTransfer } from './transfer/useTransfer';
import { useBankNews } from './useBankNews';

/** The one way into the bank: it shows the step that the member has come to, or their business accounts. */
export function BankScreen() {
  // The light status bar is meant for this screen alone, so it is rendered only while the screen
  // has the focus.
  const isFocused = useIsFocused();
  const [view, setView] = useState<AccountView>('personal');
  const status = useLoad(['bank-status'], Bank.status);
  const { data } = status;
  // The key stays null until the status says that the bank is enabled.
  const businesses = useLoad(data?.enabled ? ['bank-businesses'] : null, BankBusiness.list);
  useBankNews(() => Promise.all([status.reload(), businesses.reload()]));

  // Held above the views, so a transfer survives a look at the business account, and `FormWork`
  // knows of it even while the dashboard is unmounted.
  const transfer = useTransfer(data?.schemes ?? []);

  const items = managedBusinesses(businesses.data ?? []);
  // Choosing the business view is not enough. If the list turns out empty, the personal side
  // shows, although `view` still says business.
  const showsBusiness = view === 'business' && items.length > 0;
  const switcher = items.length > 0 && <AccountSwitch value={view} onChange={setView} />;
  const canExchange = data?.vcvqEur === true;
  // A member who has a business account, but can't exchange on it, needs no other. Nor does one who may have one.
  const hint = businesses.data !== undefined && (canExchange || items.length === 0) && (
    <VcvqBusinessHint hasBiz={canExchange && items.length > 0} onGoBusiness={() => setView('business')} />
  );

  // Exactly one of the three views is shown. The status page also covers the time before the first
  // status arrives and a failure to read it, as `data` is undefined then.
  return (
    <>
      {isFocused && <StatusBar barStyle="light-content" />}
      <FormWork sending={transfer.sending} />
      {showsBusiness && (
        <BusinessDashboard
          items={items}
          vcvqOn={canExchange}
          switcher={switcher}
          onPersonal={() => setView('personal')}
        />
      )}
      {!showsBusiness && data && isAccountActive(data) && (
        <Dashboard
          schemes={data.schemes}
          transfer={transfer}
          testCredit={data.sandboxCredit}
          switcher={switcher}
          vcvqHint={hint}
        />
      )}
      {!showsBusiness && !(data && isAccountActive(data)) && (
        <StatusPage status={status} switcher={switcher} />
      )}
    </>
  );
}

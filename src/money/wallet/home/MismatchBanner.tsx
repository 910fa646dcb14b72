/*
 * Warns that the account does not hold the phone's address and offers to bind it, handing the
 * whole `mismatch` to `rebindWallet`, which reports the outcome itself.
 */
import { shortenAddress } from '@/core/format/walletAddresses';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';

import { ActionNotice } from './ActionNotice';
import type { BindingMismatch } from './deviceWallet';
import { payHomeStrings } from './payHomeStrings';
import { rebindWallet } from './rebindWallet';

/** Goes away by itself once the member's record holds the phone's address. */
export function MismatchBanner({ mismatch }: { mismatch: BindingMismatch }) {
  const strings = usePack(payHomeStrings);
  const rebind = useSubmit(() => rebindWallet(mismatch));
  // `remote` is null while the account has no address, and the message then comes from
  // `unboundBody` instead of `mismatchBody`.
  const addresses = { local: shortenAddress(mismatch.local), remote: shortenAddress(mismatch.remote) };

  return (
    <ActionNotice
      tone="danger"
      title={strings.mismatchTitle}
      message={fill(mismatch.remote ? strings.mismatchBody : strings.unboundBody, addresses)}
      action={strings.rebind}
      busy={rebind.busy}
      onPress={rebind.submit}
    />
  );
}

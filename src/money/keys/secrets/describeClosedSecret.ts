import { getStrings } from '@/i18n/useStrings';
import { readRecord } from '@/lib/read';
import { friendlyWalletErrorRich } from '@/money/keys/errors/friendlyWalletError';

/** Why a key or phrase could not be shown. `cancelledText` is for all that another try may mend. */
export function describeClosedSecret(
  error: unknown,
  cancelledText: string,
): { title: string; message: string } {
  if (readRecord(error).message !== 'WALLET_SECRET_LOST')
    return { title: getStrings().wsecCancelled, message: cancelledText };
  const { title, body } = friendlyWalletErrorRich(error);
  return { title, message: body };
}

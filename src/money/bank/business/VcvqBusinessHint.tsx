/*
 * Reads the member's vCVQ balance while the screen is watched and shows a notice if there is any.
 * With hasBiz the notice leads to the business account inside the app, and without it to the
 * bank's web page.
 */
import { formatNumber } from '@/core/format/formatNumber';
import { useLoadWhile } from '@/lib/useLoadWhile';
import { WalletOffline } from '@/money/balance/client/WalletOffline';
import { Link } from '@/money/bank/consents/Link';
import { AmberNotice } from '@/money/bank/kit/AmberNotice';
import { B } from '@/money/bank/kit/B';
import { useT } from '@/money/bank/kit/useT';
import { useIsWatched } from '@/navigation/useIsWatched';

import { openBusinessBank } from './openBusinessBank';

interface Props {
  /** The member can exchange vCVQ already. */
  hasBiz: boolean;
  onGoBusiness: () => void;
}

async function fetchVcvq() {
  const balances = await WalletOffline.balances();
  // Fails rather than returning 0, so that absent balances aren't reported as an empty wallet.
  if (!balances) throw new Error('No balances');
  return balances.vCVQ;
}

/** Points a member who holds vCVQ to the account on which it becomes euros. */
export function VcvqBusinessHint({ hasBiz, onGoBusiness }: Props) {
  const t = useT();
  // Until an amount is known it counts as 0, so the notice doesn't flash up and vanish for members
  // who hold none.
  const vcvq = useLoadWhile(useIsWatched(), fetchVcvq) ?? 0;
  if (vcvq <= 0) return null;

  const have = t('bqVcHave', { amount: formatNumber(vcvq, 'en-US', 0, 2) });
  return (
    <AmberNotice
      icon="trending-up"
      title={hasBiz ? undefined : t('bqVcBizNeedTitle')}
      lines={[`${have} ${t(hasBiz ? 'bqVcBizHereText' : 'bqVcBizNeedText')}`]}
    >
      {hasBiz ? (
        <Link
          role="button"
          label={t('bqVcBizHereBtn')}
          icon="chevron-right"
          color={B.amberInk}
          onPress={onGoBusiness}
        />
      ) : (
        <Link label={t('bqVcBizNeedBtn')} color={B.amberInk} onPress={openBusinessBank} />
      )}
    </AmberNotice>
  );
}

/*
 * Card that adds up both balances at the current rates and, while something is locked, splits the
 * vCVQ into a free and a locked part. The free part goes through sendableBalances, the same rule
 * that limits a transfer, so the two agree: a balance of 100 with 60 free and 40 locked shows 60
 * and 40.
 */
import { money } from '@/core/format/money/money';
import { phoneDate } from '@/core/format/phoneDates';
import { usePack } from '@/i18n/usePack';
import { useTurn } from '@/lib/useTurn';
import { balanceStrings } from '@/money/balance/balanceStrings';
import type { WalletOfflineBalances } from '@/money/balance/client/WalletOffline';
import type { VcvqBalance } from '@/money/balance/getVcvqBalance';
import { sendableBalances } from '@/money/balance/transfer/transferRules';
import { DEFAULT_RATES } from '@/money/region/TokenRates';
import { useFiat } from '@/money/region/useFiat';
import { Card } from '@/ui/Card';
import { Line } from '@/ui/checkout/Line';

interface Props {
  /**
   * The total counts the whole vCVQ balance, including what is locked.
   */
  balances: WalletOfflineBalances;
  /** Undefined while it loads. */
  vesting: VcvqBalance | null | undefined;
}

/** What both balances are worth in the member's currency, and how much vCVQ is still vesting. */
export function BalanceDetails({ balances, vesting }: Props) {
  const s = usePack(balanceStrings);
  // How much may be spent is told however late the answer is.
  useTurn(vesting === undefined);
  const { format, rates } = useFiat();
  // Until rates are there the defaults stand in, so the total is shown at once and may change when
  // they arrive.
  const { USDC, VCVQ } = rates ?? DEFAULT_RATES;

  return (
    <Card>
      <Line
        strong
        label={s.walletTotal}
        value={format(balances.rAVUD * USDC + balances.vCVQ * VCVQ, 'USD')}
      />
      {vesting && vesting.locked > 0 && (
        <>
          <Line label={s.walletVcvqFree} value={money(sendableBalances(balances, vesting).vCVQ, 0)} />
          <Line label={s.walletVcvqLocked} value={money(vesting.locked, 0)} />
          {vesting.nextUnlockAt && (
            <Line
              label={s.walletNextUnlock}
              value={phoneDate(vesting.nextUnlockAt, { dateStyle: 'medium' })}
            />
          )}
        </>
      )}
    </Card>
  );
}

/*
 * Shows the money part of the menu: the pay home, the euro account with its state, assets, payouts
 * and the fund button. The only state read here is the bank status; the last three entries are
 * components that get no props.
 */
import { usePack } from '@/i18n/usePack';
import { useBankStatus } from '@/money/bank/useBankStatus';
import { routeToCorvantaPay } from '@/money/keys/routeToCorvantaPay';
import { YourAssetsRow } from '@/money/market/assets/YourAssetsRow';
import { PayoutsRow } from '@/money/payments/payout/PayoutsRow';
import { extraScreens } from '@/navigation/extraScreens';
import { navigate } from '@/navigation/navigate';
import { BrandRow } from '@/ui/rows/BrandRow';
import { BrandSection } from '@/ui/rows/BrandSection';

import { JoinFundButton } from './JoinFundButton';
import { menuStrings } from './menuStrings';

export function MoneySection() {
  const strings = usePack(menuStrings);
  const { isKnown, exists, active } = useBankStatus();
  // Two flags give three texts: without an account it is euroNone, with one it is euroActive or
  // euroPending. `active` therefore counts only when `exists` is true.
  const openedState = active ? strings.euroActive : strings.euroPending;
  const euroState = exists ? openedState : strings.euroNone;

  // The euro row shows no state until isKnown is true; otherwise a member who has an account could
  // read euroNone while the status is still unknown.
  return (
    <BrandSection title={strings.money}>
      <BrandRow
        icon="credit-card"
        label={strings.payHome}
        sub={strings.payHomeSub}
        onPress={() => void routeToCorvantaPay()}
      />
      <BrandRow
        icon={{ type: 'Ionicons', name: 'logo-euro' }}
        label={strings.euroAccount}
        value={isKnown ? euroState : undefined}
        onPress={() => navigate(extraScreens.corvantaBank)}
      />
      <YourAssetsRow />
      <PayoutsRow />
      <JoinFundButton />
    </BrandSection>
  );
}

import { isVTokenSwapLive } from '@/config/buildSwitches';
import { enterSellerMode } from '@/core/store/switchSide';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import type { AssetId } from '@/money/keys/portfolio/PortfolioAsset';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BrandOutlineButton } from '@/ui/buttons/BrandOutlineButton';
import { BrandPrimaryButton } from '@/ui/buttons/BrandPrimaryButton';
import { StyleSheet, View } from '@/ui/primitives';

import { portfolioStrings } from './portfolioStrings';

interface Subject {
  /** The member's own. */
  address?: string;
  token?: AssetId;
}

const OPENERS = {
  send: ({ token }: Subject) => navigate(screens.walletSendInternal, token ? { token } : undefined),
  receive: ({ address }: Subject) => navigate(screens.walletReceive, address ? { address } : undefined),
  // The flag may have been turned off since the asset was read.
  swap: () => {
    if (isVTokenSwapLive()) navigate(screens.walletSwapVToken, { fromToken: 'rAVUD' });
  },
  withdraw: () => navigate(screens.walletWithdrawVToken),
  seller: enterSellerMode,
};

type Action = keyof typeof OPENERS;

const ORDER: Action[] = ['send', 'receive', 'swap', 'withdraw', 'seller'];

/** As many letters as a quarter of a phone's width holds. */
const SHORT_LABEL_LENGTH = 7;

interface Props extends Partial<Record<Action, boolean>> {
  /** Whose page it is on. */
  token?: AssetId;
}

/** A row of buttons, one for each action that is turned on. It breaks where a word would. */
export function MoneyActions({ token, ...offered }: Props) {
  const strings = usePack(portfolioStrings);
  const address = useCurrentUser()?.smartAccountAddress;
  const actions = ORDER.filter((action) => offered[action]);
  if (actions.length === 0) return null;
  const isCrowded =
    actions.length > 3 && actions.some((action) => strings[action].length > SHORT_LABEL_LENGTH);
  const columns = isCrowded ? 2 : actions.length;

  return (
    <View style={styles.row}>
      {actions.map((action) => {
        const Button = action === 'send' ? BrandPrimaryButton : BrandOutlineButton;
        return (
          <Button
            key={action}
            title={strings[action]}
            onPress={() => OPENERS[action]({ address, token })}
            style={[styles.button, { minWidth: `${88 / columns}%` }]}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  button: { flexGrow: 1, minHeight: 46, marginBottom: 0, paddingHorizontal: 2, borderWidth: 1.5 },
});

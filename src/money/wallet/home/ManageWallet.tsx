/*
 * Lists what can be done with the wallet: view its words, export its key, claim the welcome tokens
 * or delete it. Rows that lead to a screen call `navigate`, while claiming and deleting run
 * through `useSubmit` and show a spinner in their row. Those two actions resolve to a boolean, and
 * only true leads to a follow-up.
 */
import { StackActions, useNavigation } from '@react-navigation/native';

import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { ActivityIndicator, View } from '@/ui/primitives';
import { BrandRow } from '@/ui/rows/BrandRow';
import { BrandSection } from '@/ui/rows/BrandSection';
import { Typography } from '@/ui/text/Typography';

import { deleteWallet } from './deleteWallet';
import { ownerStrings } from './ownerStrings';
import { payHomeStrings } from './payHomeStrings';
import { retryAirdrop } from './retryAirdrop';

interface Props {
  address: string;
  hasKey: boolean;
  hasPhrase: boolean;
  /** Of a migration that another wallet has overtaken. */
  hasKeptPhrase: boolean;
  onClaimed: () => Promise<void>;
}

export function ManageWallet({ address, hasKey, hasPhrase, hasKeptPhrase, onClaimed }: Props) {
  const strings = usePack(payHomeStrings);
  const { keptTitle, keptBody } = usePack(ownerStrings);
  const navigation = useNavigation();
  const claim = useSubmit(async () => {
    // An earlier claim or a refusal gives false, and then nothing is reloaded.
    if (await retryAirdrop(address)) await onClaimed();
  });
  const removal = useSubmit(async () => {
    // A cancelled or failed deletion gives false and leaves the member here. `hasPhrase` only
    // chooses the warning in the first question.
    if (await deleteWallet(hasPhrase)) navigation.dispatch(StackActions.popToTop());
  });

  // The row for the kept phrase does not depend on `hasKey`, so those words stay within reach on a
  // phone without a key. Both phrase rows open the same screen and differ in `mode`.
  return (
    <View>
      <BrandSection title={strings.manage}>
        {hasKey && hasPhrase && (
          <BrandRow
            icon="file-text"
            label={strings.viewPhrase}
            onPress={() => navigate(screens.walletBackupMnemonic, { mode: 'view' })}
          />
        )}
        {hasKeptPhrase && (
          <BrandRow
            icon="file-text"
            label={keptTitle}
            sub={keptBody}
            onPress={() => navigate(screens.walletBackupMnemonic, { mode: 'kept' })}
          />
        )}
        {hasKey && (
          <BrandRow icon="key" label={strings.exportKey} onPress={() => navigate(screens.walletExportKey)} />
        )}
        <BrandRow
          icon="gift"
          label={strings.claimWelcome}
          right={claim.busy && <ActivityIndicator />}
          onPress={claim.submit}
        />
        <BrandRow
          icon="trash-2"
          label={strings.deleteWallet}
          danger
          right={removal.busy && <ActivityIndicator />}
          onPress={removal.submit}
        />
      </BrandSection>
      <Typography variant="caption" center>
        {strings.footnote}
      </Typography>
    </View>
  );
}

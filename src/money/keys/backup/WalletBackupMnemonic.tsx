/*
 * Shows a backup phrase in one of three modes, which set the title, the unlock prompt and the
 * actions at the foot. The phrase comes either from the route, when the caller already holds it,
 * or from the phone's storage through `useStoredPhrase`. Until there is a phrase, the page shows a
 * waiting or an unavailable state instead.
 */
import { useNavigation } from '@react-navigation/native';

import { useStrings } from '@/i18n/useStrings';
import { copySecret } from '@/money/keys/secrets/copySecret';
import { PhraseGrid } from '@/money/keys/views/PhraseGrid';
import { PointsNotice } from '@/money/keys/views/PointsNotice';
import { WalletPage } from '@/money/keys/views/WalletPage';
import { Working } from '@/money/keys/views/Working';
import { goBack } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { BackChevron } from '@/ui/buttons/BackChevron';
import { BrandOutlineButton } from '@/ui/buttons/BrandOutlineButton';
import { BrandPrimaryButton } from '@/ui/buttons/BrandPrimaryButton';
import { EmptyState } from '@/ui/states/EmptyState';
import { Typography } from '@/ui/text/Typography';

import { FirstBackupActions } from './FirstBackupActions';
import { wordsOf } from './phraseChecks';
import { useStoredPhrase } from './useStoredPhrase';

/**
 * `prompt` is the title of the unlock request, so it is used only when the phrase has to be read
 * from storage.
 */
const MODES = {
  view: { title: 'YOUR BACKUP PHRASE', prompt: 'Confirm to view your backup phrase' },
  kept: { title: 'WORDS OF AN EARLIER WALLET', prompt: 'Confirm to view its backup phrase' },
  onboarding: { title: 'WRITE THESE 12 WORDS', prompt: "Confirm to view your new wallet's backup phrase" },
};

const HOUSE_RULES = [
  'NEVER share with anyone (Corvanta will never ask).',
  "Don't save in photos, email, or unencrypted cloud.",
  'Anyone with these 12 words can drain your wallet.',
  "Turning off this phone's screen lock erases the wallet from it. Only these words bring it back.",
];

export function WalletBackupMnemonic() {
  const navigation = useNavigation();
  const strings = useStrings();
  const { mode = 'onboarding', presetMnemonic } = useRouteParams(screens.walletBackupMnemonic);
  // A null prompt keeps storage locked, so a member whose phrase came with the route is not asked
  // to unlock. Only "kept" reads the other stored phrase; "view" and "onboarding" both read the
  // wallet's own.
  const stored = useStoredPhrase(
    presetMnemonic ? null : MODES[mode].prompt,
    strings.wsecReadPhraseError,
    mode === 'kept' ? mode : 'own',
  );
  // Tested for truthiness like the prompt above, so an empty preset counts as none in both places
  // and the stored phrase is used.
  const phrase = presetMnemonic || stored;

  // Null means that the read has failed, and `useStoredPhrase` then also raises an alert that
  // leads back. Undefined means that the unlocking is still under way.
  if (!phrase) {
    return (
      <WalletPage>
        {phrase === null ? (
          <EmptyState icon="lock" title={strings.wsecPhraseUnavailable} />
        ) : (
          <Working text={strings.wsecUnlocking} />
        )}
      </WalletPage>
    );
  }

  return (
    <WalletPage
      back={navigation.canGoBack() && <BackChevron label="" />}
      tag="BACKUP"
      title={MODES[mode].title}
      lead="These 12 words are the ONLY way to recover your wallet if you lose your phone or uninstall the app. Write them on paper, in order, keep them offline."
    >
      <PointsNotice title={strings.wsecHouseRules} points={HOUSE_RULES} />
      <PhraseGrid words={wordsOf(phrase)} />
      <BrandOutlineButton
        title={strings.wsecCopyAll}
        onPress={() => void copySecret(phrase, strings.wsecPhraseCopied)}
      />
      {mode === 'onboarding' ? (
        <FirstBackupActions phrase={phrase} />
      ) : (
        <BrandPrimaryButton title="DONE" onPress={goBack} />
      )}
      <Typography variant="caption" center>
        {
          "Note: this screen doesn't block screenshots. Make sure no one is watching or recording your device."
        }
      </Typography>
    </WalletPage>
  );
}

/*
 * Leads a member from a wallet without a recovery phrase to a new one that has it. The page frame
 * stays in place while the stage inside follows the state of the migration hook: introduction,
 * phrase, summary or error. The views hold no migration logic; their buttons call the hook's
 * actions, and the next stage comes back through it.
 */
import { useStrings } from '@/i18n/useStrings';
import { PointsNotice } from '@/money/keys/views/PointsNotice';
import { WalletPage } from '@/money/keys/views/WalletPage';
import { Working } from '@/money/keys/views/Working';
import { goBack } from '@/navigation/navigate';
import { BackChevron } from '@/ui/buttons/BackChevron';
import { BrandPrimaryButton } from '@/ui/buttons/BrandPrimaryButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { Card } from '@/ui/Card';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { MigrationPhrase } from './MigrationPhrase';
import { MigrationSummary } from './MigrationSummary';
import { useMigration } from './useMigration';

/**
 * Display text only: changing the reserve or the tokens named here does not change what is moved,
 * so it has to be kept in step with the transfer code.
 */
const WHAT_TO_KNOW = [
  'The migration costs a small POL fee for the on-chain transactions.',
  '0.05 POL stays on the old wallet as a gas reserve.',
  'vCVQ, USDC and POL are moved. Any other token stays on the old address: only an exported private key can reach it.',
  'Once complete, the old wallet is no longer recoverable from the app — only from the private key you exported earlier (if you did).',
];

function MigrationStage() {
  const strings = useStrings();
  const { stage, activity, generate, transfer, finish, retry } = useMigration();
  // Comes before the switch, so work in progress hides the current stage and its buttons and a
  // step cannot be pressed twice meanwhile.
  if (activity !== null) return <Working text={activity} />;

  // Has no default, so a phase added to the hook needs its own case here, or nothing is drawn for
  // it.
  switch (stage.phase) {
    case 'intro':
      return (
        <>
          <Typography color="mute">
            Your wallet was created with the previous version of the app, without a 12-word BIP39 backup
            phrase. The migration generates a new wallet with a backup phrase, moves all your funds to the new
            address, and removes the old wallet from this device.
          </Typography>
          <PointsNotice title={strings.migWhatToKnow} points={WHAT_TO_KNOW} />
          <BrandPrimaryButton title={strings.migGenerate} loading={generate.busy} onPress={generate.submit} />
        </>
      );
    case 'showing_mnemonic':
      // The stage itself serves as the wallet, since in this phase it carries the phrase and the
      // address. The transfer gets the very address that is on the screen.
      return <MigrationPhrase wallet={stage} onConfirm={() => transfer.submit(stage.newAddress)} />;
    case 'done':
      return (
        <>
          <MigrationSummary newAddress={stage.newAddress} transfers={stage.transfers} />
          <BrandPrimaryButton title={strings.migSavedBackup} loading={finish.busy} onPress={finish.submit} />
        </>
      );
    // Retrying goes through the hook, whereas the cancel button just leaves the screen and clears
    // nothing here.
    case 'error':
      return (
        <>
          <Card>
            <Typography role="alert">{`❌ ${stage.errorText}`}</Typography>
          </Card>
          <BrandPrimaryButton title={strings.swapRetry} onPress={retry} />
          <TextButton title={strings.migCancelForNow} color={P.ink} onPress={goBack} />
        </>
      );
  }
}

export function WalletLegacyMigration() {
  const strings = useStrings();
  return (
    <WalletPage back={<BackChevron />} title={strings.migTitle}>
      <MigrationStage />
    </WalletPage>
  );
}

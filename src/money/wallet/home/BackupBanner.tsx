import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { Notice } from '@/ui/states/Notice';

import { ActionNotice } from './ActionNotice';
import { payHomeStrings } from './payHomeStrings';
import type { WalletHome } from './useWalletHome';

const openMigration = () => navigate(screens.walletLegacyMigration);

/** The most pressing thing to say about whether the wallet could be recovered. */
export function BackupBanner({ hasKey, backup }: Pick<WalletHome, 'hasKey' | 'backup'>) {
  const strings = usePack(payHomeStrings);

  if (!backup) return null;
  if (backup.isMigrating)
    return (
      <ActionNotice
        title={strings.migrationTitle}
        message={strings.migrationBody}
        action={strings.resumeMigration}
        onPress={openMigration}
      />
    );
  if (!hasKey)
    return <Notice tone="neutral" title={strings.serverOnlyTitle} message={strings.serverOnlyBody} />;
  if (!backup.hasPhrase)
    return (
      <ActionNotice
        title={strings.legacyTitle}
        message={strings.legacyBody}
        action={strings.migrate}
        onPress={openMigration}
      />
    );
  if (backup.isConfirmed)
    return <Notice tone="success" title={strings.backedUpTitle} message={strings.backedUpBody} />;
  return (
    <ActionNotice
      title={strings.backupTitle}
      message={strings.backupBody}
      action={strings.confirmBackup}
      onPress={() => navigate(screens.walletConfirmBackup)}
    />
  );
}

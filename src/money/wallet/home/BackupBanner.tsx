/*
 * Picks at most one notice about recovering the wallet, testing the cases from top to bottom and
 * returning at the first that holds, so their order is their priority. Three of the notices open
 * another screen, one starts `createWalletHere`, and the one for a confirmed backup only informs.
 */
import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { Notice } from '@/ui/states/Notice';

import { ActionNotice } from './ActionNotice';
import { createWalletHere } from './createWalletHere';
import { ownerStrings } from './ownerStrings';
import { payHomeStrings } from './payHomeStrings';
import type { WalletHome } from './useWalletHome';

const openMigration = () => navigate(screens.walletLegacyMigration);

/** The most pressing thing to say about whether the wallet could be recovered. */
export function BackupBanner({
  hasKey,
  boundAddress,
  backup,
}: Pick<WalletHome, 'hasKey' | 'boundAddress' | 'backup'>) {
  const strings = usePack(payHomeStrings);
  const { createHere } = usePack(ownerStrings);

  if (!backup) return null;
  // Without a key on this phone, the notices below about migrating or confirming a phrase are
  // passed over, whatever `backup` says.
  if (!hasKey)
    return (
      <ActionNotice
        tone="neutral"
        title={strings.serverOnlyTitle}
        message={strings.serverOnlyBody}
        action={createHere}
        onPress={() => void createWalletHere(boundAddress)}
      />
    );
  // Tested ahead of the phrase: with `isMigrating` true and `hasPhrase` false the member is asked
  // to resume, not to begin.
  if (backup.isMigrating)
    return (
      <ActionNotice
        title={strings.migrationTitle}
        message={strings.migrationBody}
        action={strings.resumeMigration}
        onPress={openMigration}
      />
    );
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
    return <Notice isStanding tone="success" title={strings.backedUpTitle} message={strings.backedUpBody} />;
  return (
    <ActionNotice
      title={strings.backupTitle}
      message={strings.backupBody}
      action={strings.confirmBackup}
      onPress={() => navigate(screens.walletConfirmBackup)}
    />
  );
}

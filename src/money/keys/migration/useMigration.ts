/*
 * Holds the stage of the migration screen and its actions. Generating shows the phrase,
 * transferring starts the run, and the outcome arrives through onMigrationEnd, not from the call.
 */
import { useEffect, useState } from 'react';

import { useStore } from '@/lib/useStore';
import { useSubmit } from '@/lib/useSubmit';
import { friendlyWalletError } from '@/money/keys/errors/friendlyWalletError';
import { returnTo } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { toast } from '@/ui/toast';

import { clearMigrationProgress } from './migrationRecord';
import { migrationActivity, onMigrationEnd, runMigration, type MigrationOutcome } from './runMigration';
import { startMigration, type NewWallet } from './startMigration';

type Stage = { phase: 'intro' } | ({ phase: 'showing_mnemonic' } & NewWallet) | MigrationOutcome;

/** A screen that opens during a run follows that run. */
export function useMigration() {
  const [stage, setStage] = useState<Stage>({ phase: 'intro' });
  const activity = useStore(migrationActivity);
  // The returned unsubscribe is the effect's cleanup, so a closed screen gets no outcome.
  useEffect(() => onMigrationEnd(setStage), []);

  const generate = useSubmit(
    async () => setStage({ phase: 'showing_mnemonic', ...(await startMigration()) }),
    (error) => setStage({ phase: 'error', errorText: friendlyWalletError(error) }),
  );

  // Needs no error handler: runMigration reports failures as an outcome and never rejects.
  const transfer = useSubmit(runMigration);

  const finish = useSubmit(
    async () => {
      await clearMigrationProgress();
      returnTo(screens.corvantaPayHome);
    },
    (error) => toast.show(friendlyWalletError(error)),
  );

  // Retry only goes back to the intro; generating again answers the same pending phrase, so
  // nothing is lost.
  return { stage, activity, generate, transfer, finish, retry: () => setStage({ phase: 'intro' }) };
}
